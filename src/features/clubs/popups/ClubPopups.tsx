import { useQuery } from "@tanstack/react-query";

import { DailyPopup } from "@/core/ads/DailyPopup";
import { DailyPromotion } from "@/core/ads/DailyPromotion";
import { useIsDue } from "@/core/ads/useIsDue";
import { links } from "@/platform/links";

import { clubPopupQuery } from "./queries";
import type { ClubAdPopup } from "./types";

/** One mark hides the advertisements of all clubs. */
const CLUB_AD_MARK = "clubAdModal";

/** The club's own advertisement, else the promotion that all clubs show. */
export function ClubPopups({ clubId }: { clubId: number }) {
  const { data: popup, isFetched } = useQuery(clubPopupQuery(clubId));
  const isAdAllowed = useIsDue(CLUB_AD_MARK);

  // Waiting for both keeps the promotion from rising, and counting a view, only to be replaced.
  if (!isFetched || isAdAllowed === undefined) return null;
  return popup && isAdAllowed ? <DailyAd adPopupData={popup} /> : <DailyPromotion location="CPB" />;
}

function DailyAd({ adPopupData }: { adPopupData: ClubAdPopup }) {
  return (
    <DailyPopup
      mark={CLUB_AD_MARK}
      label="클럽 광고"
      image={adPopupData.imageUri}
      buttons={adPopupData.buttons ?? []}
      onButton={({ buttonUri }) => void links.open(buttonUri)}
    />
  );
}
