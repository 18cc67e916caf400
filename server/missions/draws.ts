import { randomInt } from "node:crypto";

import { now } from "../clock.ts";
import { all, update } from "../store.ts";
import type { Mission } from "./missions.ts";

/** The column `prizes` of a draw in which so many members win the same thing. */
export const drawPrizes = (winners: number, name: string): string =>
  JSON.stringify(Array.from({ length: winners }, () => name));

/** A whole number from 0 to below `limit`. */
type Chance = (limit: number) => number;

/** Every entry is one ticket, and nobody wins twice. */
function drawWinners({ id, prizes }: Mission, chance: Chance): void {
  let entries = all<{ id: number; member_id: number; count: number }>`
    select mission_entries.id, member_id, count
    from mission_entries join members on members.id = member_id
    where mission_id = ${id} and deleted_at is null order by mission_entries.id`;

  for (const prize of JSON.parse(prizes) as string[]) {
    const tickets = entries.flatMap((entry) => Array.from({ length: entry.count }, () => entry));
    const winner = tickets.length > 0 && tickets[chance(tickets.length)];
    if (!winner) return;
    update("mission_entries", winner.id, { prize });
    entries = entries.filter((entry) => entry.member_id !== winner.member_id);
  }
}

/** The first request for winners after a draw's announcement draws them, once and for all. */
export function drawDueWinners(chance: Chance = randomInt): void {
  const due = all<Mission>`
    select * from missions
    where type = 'draw' and coalesce(announce_at, ends_at) < ${now()} and not exists (
      select 1 from mission_entries where mission_id = missions.id and prize is not null)
    order by id`;
  for (const mission of due) drawWinners(mission, chance);
}
