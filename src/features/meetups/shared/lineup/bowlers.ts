import { compareTexts } from "@/core/utils/collation";
import { LEVEL } from "@/features/clubs/shared/levels";

import { numberOf, RecordParser } from "../RecordParser";
import type { Bowler, GuestChanges } from "./types";

export const keyOf = (bowler: Pick<Bowler, "clubmb_idx">) => String(bowler.clubmb_idx);

/** What stands in place of a guest's own name. */
export const GUEST_NAME = "게스트";

/** Not every list tells the levels. */
export const isGuest = ({ level_code, member_name }: Bowler) =>
  level_code ? Number(level_code) === LEVEL.guest : member_name === GUEST_NAME;

/** The average by which a bowler is placed; 0 without any. */
export const averageOf = (bowler: Bowler) => numberOf(RecordParser.standAver(bowler));

/** The guests among these bowlers, by nickname. */
export const guestsOf = <T extends Bowler>(bowlers: T[]) =>
  bowlers.filter(isGuest).sort((a, b) => compareTexts(a.club_nick_name, b.club_nick_name));

/** Members follow in the order in which they came. */
export const guestsFirst = <T extends Bowler>(bowlers: T[]) => [
  ...guestsOf(bowlers),
  ...bowlers.filter((bowler) => !isGuest(bowler)),
];

export function without<T extends Bowler>(bowlers: T[], leaving: Bowler[]): T[] {
  const keys = new Set(leaving.map(keyOf));
  return bowlers.filter((bowler) => !keys.has(keyOf(bowler)));
}

/** A team, a lane or the waiting list without the removed guests and with the edited ones' values. */
export function withGuestChanges<T extends Bowler>(bowlers: T[], changes: GuestChanges): T[] {
  return without(bowlers, changes.removed).map((bowler) => ({
    ...bowler,
    ...changes.edited.find((guest) => keyOf(guest) === keyOf(bowler)),
  }));
}

/** Who stands where in a plan, as texts that can be compared. */
export type Places = string[];

export const placesOf = <T extends Bowler>(bowlers: T[], placeOf: (bowler: T) => string): Places =>
  bowlers.map((bowler) => `${keyOf(bowler)} ${placeOf(bowler)}`).sort();
