/*
 * Builds the SQL conditions that tell whether a game has scores and is finished, and the query
 * that lists games for one viewer. The conditions are fragments that refer to the table games, so
 * they fit only into queries that select from it. The query computes them for each row, and the
 * mapping turns the numbers into flags.
 */
import type { AttendanceChoice, ClubGameType } from "../../src/features/clubs/types.ts";
import { today } from "../clock.ts";
import { levels } from "../clubs/rules.ts";
import { toFlag } from "../serializers.ts";
import { all, type Sql, sql } from "../store.ts";

/** Conditions on `games`. */
export const isRecorded = sql`exists (
  select 1 from scores join game_entries on game_entries.id = entry_id
  where game_id = games.id and score > 0)`;

/** A regular game is closed by hand, a meetup by the day after its scores. */
export const isFinished = (): Sql => sql`(
  state = 'final' or (type = 2 and played_on < ${today()} and ${isRecorded}))`;

interface Row {
  id: number;
  type: ClubGameType;
  title: string;
  played_on: string;
  start_time: string;
  center_name: string | null;
  /**
   * 1 or 0, worked out by isFinished and not read from the state alone. A started meetup with
   * scores gives 0 on its own day and 1 from the next.
   */
  is_finished: number;
  is_recorded: number;
  /**
   * Null when the viewer has no entry in the game.
   */
  choice: AttendanceChoice | null;
  /**
   * Tells what a missing choice means: a viewer of associate level or higher is shown as
   * undecided, W, and others get null.
   */
  is_member: number;
}

/** Games as the lists of a club show them: `gameRows(sql\`club_id = ${id}\`, member?.id, sql\`limit 20\`)`. */
export const gameRows = (which: Sql, viewerId: number | undefined, more = sql``) =>
  all<Row>`
    select games.*, ${isFinished()} as is_finished, ${isRecorded} as is_recorded,
      (select name from centers where id = center_id) as center_name,
      (select choice from game_entries join club_members on club_members.id = club_member_id
        where game_id = games.id and member_id = ${viewerId}) as choice,
      exists (select 1 from club_members where club_id = games.club_id
        and member_id = ${viewerId} and level >= ${levels.associate}) as is_member
    from games where ${which}
    order by played_on desc, start_time desc, id desc ${more}`.map((game) => ({
    id: game.id,
    gameType: game.type,
    title: game.title,
    gameDate: game.played_on,
    gameTime: game.start_time,
    centerName: game.center_name ?? "",
    isFinish: toFlag(game.is_finished),
    isRecorded: toFlag(game.is_recorded),
    isApply: game.choice ?? (game.is_member ? "W" : null),
  }));
