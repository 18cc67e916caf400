import { toFlag } from "@/core/wire";
import type { ScoreMark } from "@/ui/fields/ScoreField";

import { bowlersOf, findGame } from "../board/sameGame";
import type { MeetupGame, TeamMember } from "../types";

export type Result = Pick<TeamMember, "score" | "allcover" | "perfect">;

/** What has been entered on the screen, by `entryKey`. */
export type Entries = Record<string, Result>;

export const entryKey = (game: MeetupGame, member: TeamMember) =>
  `${game.game_seq} ${member.gm_idx}`;

/** The two marks exclude each other. */
export const toggleMark = ({ allcover, perfect }: Result, mark: ScoreMark): Result => ({
  allcover: toFlag(mark === "allCover" && allcover !== "T"),
  perfect: toFlag(mark === "perfect" && perfect !== "T"),
});

/**
 * The entries at the places that their bowlers have by now. A deleted game moves the later ones up; whoever
 * is in no team any more is `lost`.
 */
export function moveEntries(entries: Entries, shown: MeetupGame[], now: MeetupGame[]) {
  const moved: Entries = {};
  const lost: TeamMember[] = [];
  for (const game of shown) {
    const place = findGame(now, game, shown);
    for (const member of bowlersOf(game)) {
      const entered = entries[entryKey(game, member)];
      if (!entered) continue;
      const isThere = bowlersOf(place).some(({ gm_idx }) => gm_idx === member.gm_idx);
      if (place && isThere) moved[entryKey(place, member)] = entered;
      else if (entered.score || entered.allcover === "T" || entered.perfect === "T")
        lost.push(member);
    }
  }
  return { moved, lost };
}

/** Every game and every bowler is sent, with what was entered here over what is stored. */
export const recordOf = (games: MeetupGame[], entries: Entries) =>
  games.map((game) => ({
    game_seq: String(game.game_seq),
    score: bowlersOf(game).map((member) => {
      const { allcover, perfect, score } = { ...member, ...entries[entryKey(game, member)] };
      return { allcover, gm_idx: member.gm_idx, member_idx: member.member_idx, perfect, score };
    }),
  }));
