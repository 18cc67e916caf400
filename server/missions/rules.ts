/*
 * Derives a mission's phase by comparing time strings, which works because zero-padded "YYYY-MM-DD
 * HH:MM:SS" text sorts in time order.
 */
import type { MissionProgress } from "../../src/features/missions/types.ts";
import { shift } from "../clock.ts";

/** A mission is "new" for so many days. */
const newDays = 3;

export function progressAt(
  { starts_at, ends_at }: { starts_at: string; ends_at: string },
  now: string,
): MissionProgress {
  if (now < starts_at) return "yet";
  if (now > ends_at) return "close";
  // Tested before "new", so a mission that starts and ends on one day reads "today" from its
  // start.
  if (now.slice(0, 10) === ends_at.slice(0, 10)) return "today";
  return now < shift(starts_at, { days: newDays }) ? "new" : "open";
}
