import { clamp } from "@/core/utils/numbers";

/** All in design units. */
export const ROW_HEIGHT = 108;
const VISIBLE_ROWS = 7;
const ROWS_ABOVE_OWN = 3;
const BAND_LENGTH = 660;

/** The row that is at the top when the list opens: the own one is then the fourth, where it can be. */
export function openingRow(rows: readonly { is_me?: string }[]): number {
  const own = rows.findIndex(({ is_me }) => is_me === "T");
  return clamp(own - ROWS_ABOVE_OWN, 0, rows.length - VISIBLE_ROWS);
}

/** The band's insets from the ends of the track: it spans the dots of the rows in view. */
export function bandOf(rows: readonly { dot: number }[], topRow: number) {
  if (rows.length <= VISIBLE_ROWS) return { top: -10, bottom: -18 };
  const first = clamp(topRow, 0, rows.length - VISIBLE_ROWS);
  // Members without a place come last whatever their average, so the dots need not be in order.
  const dots = rows.slice(first, first + VISIBLE_ROWS).map(({ dot }) => dot);
  return {
    top: (BAND_LENGTH * (100 - Math.max(...dots))) / 100 - 10,
    bottom: (BAND_LENGTH * Math.min(...dots)) / 100 - 18,
  };
}
