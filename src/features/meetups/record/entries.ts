import { toFlag } from "@/core/wire";
import type { ScoreMark } from "@/ui/fields/ScoreField";

import { teamsOf } from "../board/rankings";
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

const membersOf = (game: MeetupGame) => teamsOf(game).flatMap((team) => team.joins);

/** Every game and every bowler is sent: what was not entered here, as it stands in `current`. */
export function recordOf(games: MeetupGame[], entries: Entries, current: MeetupGame[]) {
  const stored = new Map(
    current.flatMap((game) => membersOf(game).map((member) => [entryKey(game, member), member])),
  );
  // After the deletion of a game the later ones have other numbers: only its id tells a seat.
  const moved = current.length < games.length ? current.flatMap(membersOf) : [];
  return games.map((game) => ({
    game_seq: String(game.game_seq),
    score: membersOf(game).map((member) => {
      const key = entryKey(game, member);
      const now = stored.get(key) ?? moved.find(({ gm_idx }) => gm_idx === member.gm_idx);
      const { allcover, perfect, score } = { ...(now ?? member), ...entries[key] };
      return { allcover, gm_idx: member.gm_idx, member_idx: member.member_idx, perfect, score };
    }),
  }));
}
