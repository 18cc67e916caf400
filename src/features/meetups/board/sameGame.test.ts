/*
 * Checks how a game is found again after the meetup's list has changed. Each list is a short
 * string, a letter or dash for each game, and the position gives its number.
 */
import { expect, test } from "vitest";

import type { MeetupGame } from "../types";
import { bowlersOf, findGameAt } from "./sameGame";

/** A letter for each game: its bowler, or "-" while it has no teams. */
const gamesOf = (text: string) =>
  [...text].map((gm_idx, index): MeetupGame => {
    // A repeated letter, as in "aa", means the same entry in two games, so entries cannot tell
    // them apart.
    const joins = [{ gm_idx, clubmb_idx: gm_idx, club_nick_name: gm_idx }];
    const aTeams = gm_idx === "-" ? undefined : { 개인전: { joins } };
    return { game_seq: String(index + 1), bIsSetted: "F", bIsSubmitted: "F", aTeams };
  });

// Columns are the list shown, the number opened, the list now, and the result as number and
// bowler. In the first case b held 2 and is found at 1, hence "1b".
test.each([
  ["its number has changed", "ab-", 2, "b-", "1b"],
  ["it was deleted", "ab", 2, "a", undefined],
  ["bowlers have one entry in all games, and its teams were set meanwhile", "a-", 2, "aa", "2a"],
  ["another took its number", "abc", 2, "ac", undefined],
  ["it was deleted, and another added", "ab", 2, "a-", "2-"],
  ["others have set its teams", "a-", 2, "ab", "2b"],
  ["others have changed its teams", "ab", 2, "ac", "2c"],
  ["one like it may have taken its number", "a--", 2, "--", "2-"],
  ["none has its number any more", "ab-", 3, "b-", "2-"],
  ["one was deleted and one added, so that another has its number", "a-c", 2, "-c-", undefined],
  ["the server does not list it before it has teams", "a", 2, "a", "2-"],
  ["bowlers have one entry in all games", "aa", 2, "aa", "2a"],
  ["bowlers have one entry in all games, and one was deleted", "aa", 2, "a", undefined],
])("the game that teams are for, where %s", (_, shown, number, now, found) => {
  // The current list goes before the one shown.
  const game = findGameAt(number, gamesOf(now), gamesOf(shown));
  expect(game && `${game.game_seq}${bowlersOf(game)[0]?.gm_idx ?? "-"}`).toBe(found);
});
