import type {
  LpsGame,
  LpsRecordGame,
  ScoreRecordAnswer,
} from "../../src/features/records/types.ts";
import { handicapsIn } from "../clubs/figures.ts";
import { levels } from "../clubs/rules.ts";
import { sumOf } from "../numbers.ts";
import { breaks, toFlag } from "../serializers.ts";
import { all, type Sql, sql } from "../store.ts";
import { kinds } from "./figures.ts";
import type { LaneGame } from "./scores.ts";
import { framesOf, laneFigures } from "./tenpin.ts";

/** A lane game as the search of the lane system gives it. */
export const foundLaneGame = (game: LaneGame): LpsGame => ({
  sidx: String(game.id),
  bname: game.player_name,
  indate: game.played_on,
  game_date: game.played_on,
  intime: game.start_time,
  lane: String(game.lane),
  mode: game.mode,
  v_data: game.marks,
  s_data: game.totals,
  score: String(game.score),
});

/** A lane game as it is kept with a record. */
export function keptLaneGame(game: LaneGame): LpsRecordGame {
  const { marks, totals, ...found } = { ...game, ...laneFigures(game.marks) };
  const running = totals.trim().split(" ");
  const frames = framesOf(marks).flatMap((frame, index) => [
    [`frame${index + 1}_data`, frame],
    [`frame${index + 1}_score`, running[index] ?? "0"],
  ]);
  return {
    sidx: String(found.id),
    indate: found.played_on,
    game_date: found.played_on,
    intime: found.start_time,
    lane: String(found.lane),
    mode: found.mode,
    ...(Object.fromEntries(frames) as Record<string, string>),
    spare_chance_cnt: String(found.spareChances),
    spare_cnt: String(found.spares),
    first_ball_cnt: String(found.firstBalls),
    strike_cnt: String(found.strikes),
    open_frame_cnt: String(found.openFrames),
    strike_repeat_cnt: String(found.longestRun),
  };
}

interface RecordRow {
  kind: number;
  practice_id: number | null;
  entry_id: number | null;
  member_id: number | null;
  club_member_id: number | null;
  club_id: number | null;
  club_name: string | null;
  is_my_club: number;
  game_id: number | null;
  title: string;
  played_on: string;
  start_time: string | null;
  center_id: number | null;
  center_name: string | null;
  is_lps: number | null;
  memo: string;
  own_handicap: number | null;
}

interface GameRow {
  practice_id: number | null;
  entry_id: number | null;
  game_no: number;
  score: number | null;
  is_allcover: number;
  is_perfect: number;
}

/**
 * Records as the app lists them, latest first. The condition is one on the view `records`, and more
 * may follow it: `sql\`limit 20\``.
 */
export function scoreRecords(
  which: Sql,
  viewerId: number | undefined,
  more = sql``,
): ScoreRecordAnswer[] {
  const rows = all<RecordRow>`
    select chosen.*, centers.name as center_name, is_lps, clubs.name as club_name,
      handicap as own_handicap, exists (
        select 1 from club_members as viewer where viewer.club_id = chosen.club_id
          and viewer.member_id = ${viewerId} and viewer.level >= ${levels.associate}) as is_my_club
    from (select * from records where ${which}
      order by played_on desc, coalesce(practice_id, entry_id) desc ${more}) as chosen
      left join centers on centers.id = chosen.center_id
      left join clubs on clubs.id = chosen.club_id
      left join club_members on club_members.id = chosen.club_member_id
    order by played_on desc, coalesce(practice_id, entry_id) desc`;

  const ofThese = sql`
    practice_id in (select value from json_each(${ids(rows, "practice_id")}))
    or entry_id in (select value from json_each(${ids(rows, "entry_id")}))`;
  const key = (row: { practice_id: number | null; entry_id: number | null }) =>
    row.practice_id ? `practice-${row.practice_id}` : `entry-${row.entry_id}`;
  const games = Map.groupBy(
    all<GameRow>`select * from scores where ${ofThese} order by game_no`,
    key,
  );
  const laneGames = Map.groupBy(
    all<LaneGame & GameRow>`
      select lane_games.*, practice_id, entry_id
      from lane_links join lane_games on lane_games.id = lane_game_id
      where ${ofThese} order by played_on, start_time, lane_games.id`,
    key,
  );
  const clubs = new Set(rows.flatMap(({ club_id }) => club_id ?? []));
  const handicaps = new Map([...clubs].flatMap((id) => [...handicapsIn(id)]));
  const progress = practiceProgress(rows);

  return rows.map((row): ScoreRecordAnswer => {
    const own = games.get(key(row)) ?? [];
    const scores = own.flatMap(({ score }) => score || []);
    const sum = sumOf(scores);
    return {
      ...(row.practice_id ? { pgr_seq: String(row.practice_id) } : {}),
      ...(row.entry_id ? { record_idx: String(row.entry_id) } : {}),
      club_idx: text(row.club_id),
      game_idx: text(row.game_id),
      club_name: row.club_name,
      center_name: row.center_name,
      title: row.title,
      game_date: row.played_on,
      is_practice: toFlag(row.kind === kinds.practice),
      is_meetup: toFlag(row.kind === kinds.meetup),
      is_me: toFlag(row.member_id === viewerId),
      is_my_club: toFlag(row.is_my_club),
      is_lps: toFlag(row.is_lps),
      iMhandi: String(row.own_handicap ?? 0),
      club_handi: String(handicaps.get(row.club_member_id ?? 0)?.club ?? 0),
      ...flatGames(own),
      sum: String(sum),
      avr: scores.length ? (sum / scores.length).toFixed(1) : "0",
      game_count: String(scores.length),
      pre_game_data: progress.get(row.practice_id ?? 0) ?? "",
      memo: row.memo ? breaks(row.memo) : null,
      lpsData: laneGames.get(key(row))?.map(keptLaneGame),
    };
  });
}

const text = (id: number | null) => (id === null ? "" : String(id));

const ids = (rows: RecordRow[], column: "practice_id" | "entry_id") =>
  rows.flatMap((row) => row[column] ?? []);

/** "game1_score", "game1_is_allcover", "game1_is_perfect", "game2_score" … */
export const flatGames = (games: Omit<GameRow, "practice_id" | "entry_id">[]) =>
  Object.fromEntries(
    games.flatMap(({ game_no, score, is_allcover, is_perfect }) => [
      [`game${game_no}_score`, String(score ?? "")],
      [`game${game_no}_is_allcover`, toFlag(is_allcover)],
      [`game${game_no}_is_perfect`, toFlag(is_perfect)],
    ]),
  ) as Record<string, string>;

/** By how many points the average of a practice differs from the member's practice before it. */
function practiceProgress(rows: RecordRow[]): Map<number, string> {
  const members = new Set(
    rows.flatMap(({ practice_id, member_id }) => (practice_id && member_id) || []),
  );
  const practices = all<{ practice_id: number; difference: number | null }>`
    select practice_id, round(avg(score) - lag(avg(score)) over (
      partition by member_id order by played_on, practice_id)) as difference
    from bowled where kind = ${kinds.practice}
      and member_id in (select value from json_each(${[...members]}))
    group by practice_id`;
  return new Map(
    practices.map(({ practice_id, difference }) => [practice_id, String(difference ?? "")]),
  );
}
