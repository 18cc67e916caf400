import { shift } from "../../clock.ts";

/** Light enough for a black title to stay readable. */
export const highlightColours = ["#FFF59D", "#C8F7C5", "#FFD9E8", "#CDEBFF", "#FFE0B2"] as const;

/** How many full months lie between two times. */
export function wholeMonths(from: string, to: string): number {
  const monthOf = (at: string) => Number(at.slice(0, 4)) * 12 + Number(at.slice(5, 7));
  const months = monthOf(to) - monthOf(from);
  return Math.max(shift(from, { months }) > to ? months - 1 : months, 0);
}
