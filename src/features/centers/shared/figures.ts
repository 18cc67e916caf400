import type { CenterSummary } from "../types";

export const visibleAverage = ({ center_avr, center_game_number }: Partial<CenterSummary>) =>
  Boolean(Number(center_avr)) && Boolean(Number(center_game_number));

/** Cut down to one decimal; nothing when no distance is given. */
export function shownDistance(distance: CenterSummary["my_distance"]): string | undefined {
  const value = Number.parseFloat(String(distance));
  return Number.isNaN(value) ? undefined : String(Math.floor(value * 10) / 10);
}
