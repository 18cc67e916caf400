/*
 * Fills the gaps in a centre's answer, so that screens read strings and lists without null checks,
 * and rebuilds its schedule around the day that the caller passes in.
 */
import dayjs from "dayjs";

import type { Center, CenterAnswer } from "./types";

/** Exactly seven days, `today` first. */
export function comingWeek(schedule: CenterAnswer["schedule"], today: Date): Center["schedule"] {
  // Whole calendar days in local time: from 2025-12-28 the last key is 2026-01-03.
  const days = Array.from({ length: 7 }, (_, day) =>
    dayjs(today).add(day, "day").format("YYYY-MM-DD"),
  );
  // A null schedule gives seven empty lists.
  return Object.fromEntries(days.map((day) => [day, schedule?.[day] ?? []]));
}

/**
 * `lane_cnt` uses `||`, so an empty string becomes "0" just as null does. The other defaults
 * replace only null and undefined.
 */
export const normalizeCenter = (center: CenterAnswer, today: Date): Center => ({
  center_idx: center.center_idx,
  center_name: center.center_name,
  tel: center.tel ?? "",
  open_time: center.open_time ?? "",
  charge: center.charge ?? "",
  rental: center.rental ?? "",
  full_addr1: center.full_addr1 ?? "",
  full_addr2: center.full_addr2 ?? "",
  latitude: center.latitude ?? "",
  longitude: center.longitude ?? "",
  lane_cnt: String(center.lane_cnt || 0),
  lane_type: center.lane_type ?? "",
  pinsetter: center.pinsetter ?? "",
  center_type: center.center_type ?? "",
  is_auth: center.is_auth ?? "F",
  is_lps: center.is_lps ?? "F",
  symbol: center.symbol ?? "",
  file: center.file ?? [],
  centerInfoFile: center.centerInfoFile ?? [],
  managers: center.managers ?? [],
  reporterList: center.reporterList ?? [],
  schedule: comingWeek(center.schedule, today),
  club: center.club ?? [],
});
