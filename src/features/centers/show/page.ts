/*
 * Derives what the centre page shows from its record: the address, the map link, the order of the
 * clubs and the known facilities. The functions leave their input alone; sortedClubs copies the
 * array first, since sort works in place and the record may be shared.
 */
import { compareKorean } from "@/core/utils/collation";
import type { CardClub } from "@/ui/cards/club";

import type { Center } from "../types";

export const addressOf = ({ full_addr1, full_addr2 }: Center) => `${full_addr1} ${full_addr2}`;

/**
 * Each part is escaped before the join, so the only bare commas left are the two that separate
 * name, latitude and longitude.
 */
export const placeLink = (center: Pick<Center, "center_name" | "latitude" | "longitude">) =>
  `https://map.kakao.com/link/map/${[center.center_name, center.latitude, center.longitude]
    .map(encodeURIComponent)
    .join(",")}`;

/** The largest first. */
export const sortedClubs = (clubs: CardClub[]) =>
  [...clubs].sort(
    (a, b) =>
      Number(b.member_count ?? 0) - Number(a.member_count ?? 0) ||
      compareKorean(a.club_name, b.club_name),
  );

/** The facilities that are known. */
export const featuresOf = (center: Center) =>
  (
    [
      { type: "lanes", label: "레인수", value: Number(center.lane_cnt) > 0 ? center.lane_cnt : "" },
      { type: "lane-type", label: "레인타입", value: center.lane_type },
      { type: "pinsetter", label: "핀세터", value: center.pinsetter },
      { type: "center-type", label: "시설타입", value: center.center_type },
    ] as const
  ).filter(({ value }) => value !== "");
