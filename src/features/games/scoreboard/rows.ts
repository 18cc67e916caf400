/*
 * Turns one record row into what the scoreboard draws: its height, key, handicap, place and
 * summary cells. The functions are pure and accept rows with missing fields, since a lane total
 * carries no person.
 */
import { appliedHandicap } from "@/core/utils/format";
import { isHigh } from "@/core/utils/score";

import type { GameRecordRow, RecordSort } from "./types";

/** In design units. Both halves of the table take their heights from here, which keeps them aligned. */
export const HEADER_HEIGHT = 100;
export const rowHeight = ({ clubMember }: GameRecordRow) => (clubMember ? 116 : 90);

/**
 * Lane totals have no bowler to take an id from, so they fall back on their position.
 */
export const rowKey = ({ clubMember, id }: GameRecordRow, index: number) =>
  clubMember && id ? `record-${id}` : `row-${index}`;

export const getHandicap = ({ memberHandicap, clubHandicap }: GameRecordRow) =>
  appliedHandicap(memberHandicap, clubHandicap);

export function placeOf(
  { laneNumber, laneSubNumber }: GameRecordRow,
  sort: RecordSort,
  index: number,
) {
  // `index` counts from 0, so index 4 reads "5".
  if (sort !== "lane") return String(index + 1);
  return laneNumber ? `${laneNumber}-${laneSubNumber ?? ""}` : "-";
}

export const summaryHeaders = ["총핀", "에버", "기준에버", "오차", "단게임"];

/** The cells under `summaryHeaders`. */
export function summaryOf({ sum, average, standAverage, ocha, oneGame }: GameRecordRow) {
  // The order must match `summaryHeaders`. A 0 reads "-" in the other cells, but a base average of
  // 0 stays "0" and a missing one is blank.
  return [
    { text: sum && sum > 0 ? String(sum) : "-", isRed: false },
    { text: average ? average.toFixed(1) : "-", isRed: isHigh(average ?? 0) },
    { text: String(standAverage ?? ""), isRed: isHigh(standAverage ?? 0) },
    { text: String(ocha || "-"), isRed: (ocha ?? 0) < 0 },
    { text: String(oneGame || "-"), isRed: isHigh(oneGame ?? 0) },
  ];
}
