import { toFlag } from "@/core/wire";
import type { ScoreMark } from "@/ui/fields/ScoreField";

import { bowlersOf, findGame } from "../board/sameGame";
import { type Edits, resultOf } from "../shared/scoreEdits";
import type { MeetupGame, TeamMember } from "../types";

export type Result = Pick<TeamMember, "score" | "allcover" | "perfect">;

/** What has been entered on the screen, by `entryKey`. */
export type Entries = Edits<Result>;

export const entryKey = (game: MeetupGame, member: TeamMember) =>
  `${game.game_seq} ${member.gm_idx}`;

/** The two marks exclude each other. */
export const toggleMark = ({ allcover, perfect }: Result, mark: ScoreMark): Result => ({
  allcover: toFlag(mark === "allCover" && allcover !== "T"),
  perfect: toFlag(mark === "perfect" && perfect !== "T"),
});

const isEmpty = ({ score, allcover, perfect }: Result) =>
  !score && allcover !== "T" && perfect !== "T";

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
      else if (!isEmpty(entered.edited)) lost.push(member);
    }
  }
  return { moved, lost };
}

/**
 * Every game is sent with all its bowlers, with what was entered here over what is stored, but for those
 * who had and have no result: somebody else's may be on its way. A server that takes what is left out as
 * empty has it empty, too.
 */
export const recordOf = (games: MeetupGame[], entries: Entries) =>
  games.map((game) => ({
    game_seq: String(game.game_seq),
    score: bowlersOf(game).flatMap((member) => {
      const { allcover, perfect, score } = resultOf<Result>(
        member,
        entries[entryKey(game, member)],
      );
      if (isEmpty(member) && isEmpty({ allcover, perfect, score })) return [];
      return { allcover, gm_idx: member.gm_idx, member_idx: member.member_idx, perfect, score };
    }),
  }));
