import { now } from "../clock.ts";
import { handicapsIn } from "../clubs/figures.ts";
import { heldPoints, type Include } from "../clubs/rules.ts";
import { bowledScore, typedScore } from "../games/scoring.ts";
import { refuse } from "../refusal.ts";
import { all, insert, one, run, sql, update } from "../store.ts";
import { finalScore, isAllcover } from "./tenpin.ts";

/** One game of a record. All scores are written by this file, whichever way they were entered. */
export interface Game {
  gameNo: number;
  score: number | null;
  isAllcover?: boolean;
  isPerfect?: boolean;
}

/** The record that games belong to: a practice, or what a club member bowled in a club's game. */
type Owner = { practiceId: number } | { entryId: number };

const columns = (owner: Owner) =>
  "practiceId" in owner
    ? { practice_id: owner.practiceId, entry_id: null }
    : { practice_id: null, entry_id: owner.entryId };

const belongsTo = (owner: Owner) =>
  "practiceId" in owner ? sql`practice_id = ${owner.practiceId}` : sql`entry_id = ${owner.entryId}`;

/** Writes pins as bowled. Games that are not named stay as they are. */
export function writeGames(owner: Owner, games: Game[]): void {
  const { practice_id, entry_id } = columns(owner);
  for (const { gameNo, score, isAllcover = false, isPerfect = false } of games)
    run`
      insert into scores (practice_id, entry_id, game_no, score, is_allcover, is_perfect)
      values (${practice_id}, ${entry_id}, ${gameNo}, ${score}, ${isAllcover}, ${isPerfect})
      on conflict do update set score = excluded.score, is_allcover = excluded.is_allcover,
        is_perfect = excluded.is_perfect`;
}

/**
 * What typed scores of a record hold beyond the pins: a regular game's own setting says it, else
 * the club's. Scores of meetups hold nothing. `typedScore` gives back what was typed.
 */
export function heldBy(entryId: number): number {
  const entry = one<{ type: number; club_id: number; club_member_id: number; include: Include }>`
    select type, club_id, club_member_id, coalesce(games.include, clubs.include) as include
    from game_entries join games on games.id = game_id join clubs on clubs.id = club_id
    where game_entries.id = ${entryId}`;
  if (!entry) return refuse("기록을 찾을 수 없습니다.", { status: 404 });
  const handicap = handicapsIn(entry.club_id).get(entry.club_member_id);
  return handicap && entry.type === 1 ? heldPoints(entry.include, handicap) : 0;
}

/** Scores of a club's game as somebody typed them. Only the games sent change. */
export function saveScores(entryId: number, games: Game[]): void {
  const held = heldBy(entryId);
  const before = all<{ game_no: number; score: number | null }>`
    select game_no, score from scores where entry_id = ${entryId}`;
  writeGames(
    { entryId },
    games.map((game) => {
      const stored = before.find(({ game_no }) => game_no === game.gameNo)?.score;
      const score = bowledScore(game.score, held, { stored, isPerfect: game.isPerfect });
      return { ...game, score };
    }),
  );
}

/** Whether a score of a club's game is sent back as it was read. */
export function isStored(entryId: number, { gameNo, score }: Game): boolean {
  const row = one<{ score: number | null }>`
    select score from scores where entry_id = ${entryId} and game_no = ${gameNo}`;
  return typedScore(row?.score ?? null, heldBy(entryId)) === score;
}

/** Games as their lane machine marked them. */
export const machineGames = (games: Pick<LaneGame, "marks" | "totals">[]): Game[] =>
  games.map(({ marks, totals }, index) => {
    const score = finalScore(marks, totals);
    const isPerfect = score === 300;
    return { gameNo: index + 1, score, isPerfect, isAllcover: !isPerfect && isAllcover(marks) };
  });

export interface PracticeInput {
  played_on: string;
  center_id?: number | null;
  memo: string;
  /** The name on the lane monitor and the hours searched. */
  player_name?: string;
  from_time?: string | null;
  to_time?: string | null;
  /** Typed games, unless lane games were picked. */
  games: Game[];
  /** Ids of lane games: only these are believed, the scores are the machine's. */
  laneGames?: number[];
}

/** Adds a practice, or changes the one with an id, and returns its id. */
export function savePractice(memberId: number, form: PracticeInput, id?: number): number {
  const { games, laneGames = [], ...practice } = form;
  if (practice.center_id && !one`select 1 from centers where id = ${practice.center_id}`)
    refuse("볼링장을 찾을 수 없습니다.");

  if (id) {
    requireOwnPractice(memberId, id);
    update("practices", id, practice);
  }
  const practiceId =
    id ?? insert("practices", { ...practice, member_id: memberId, saved_at: now() });

  const owner = { practiceId };
  linkLaneGames(owner, laneGames);
  replaceGames(
    practiceId,
    laneGames.length
      ? machineGames(laneGamesOf(owner))
      : games.filter(({ score, isAllcover, isPerfect }) => score || isAllcover || isPerfect),
  );
  return practiceId;
}

/** A game that stays keeps its row, by which a contest knows it. */
function replaceGames(practiceId: number, games: Game[]): void {
  const isKept = (entered: EnteredGame) =>
    games.some(
      ({ gameNo, score, isAllcover = false, isPerfect = false }) =>
        gameNo === entered.game_no &&
        score === entered.score &&
        Number(isAllcover) === entered.is_allcover &&
        Number(isPerfect) === entered.is_perfect,
    );
  if (!enteredGames(practiceId).every(isKept)) refuseEntered();

  const numbers = games.map(({ gameNo }) => gameNo);
  run`
    delete from scores where practice_id = ${practiceId}
      and game_no not in (select value from json_each(${numbers}))`;
  writeGames({ practiceId }, games);
}

export function deletePractice(memberId: number, id: number): void {
  requireOwnPractice(memberId, id);
  if (enteredGames(id).length > 0) refuseEntered();
  run`delete from practices where id = ${id}`;
}

function requireOwnPractice(memberId: number, id: number): void {
  if (!one`select 1 from practices where id = ${id} and member_id = ${memberId}`)
    refuse("기록을 찾을 수 없습니다.", { status: 404 });
}

interface EnteredGame {
  game_no: number;
  score: number | null;
  is_allcover: number;
  is_perfect: number;
}

/** The games of a practice that take part in a contest: they stay as they are. */
const enteredGames = (practiceId: number) => all<EnteredGame>`
  select * from scores
  where practice_id = ${practiceId} and id in (select score_id from solo_games)`;

const refuseEntered = () => refuse("솔로토브린에 참가한 기록은 수정하거나 삭제할 수 없습니다.");

export interface LaneGame {
  id: number;
  center_id: number;
  lane: number;
  played_on: string;
  start_time: string;
  player_name: string;
  mode: "OPEN" | "LEAGUE";
  marks: string;
  totals: string;
  /** As the machine shows it: perhaps with a handicap. */
  score: number;
}

/** Attaches lane games in place of those before. The scores of a club's game stay as typed. */
export function linkLaneGames(owner: Owner, ids: number[]): void {
  run`delete from lane_links where ${belongsTo(owner)}`;
  for (const id of new Set(ids)) {
    if (!one`select 1 from lane_games where id = ${id}`) refuse("잘못된 기록입니다.");
    insert("lane_links", { lane_game_id: id, ...columns(owner) });
  }
}

/** The lane games of a record, in the order in which they were bowled. */
export const laneGamesOf = (owner: Owner): LaneGame[] => all<LaneGame>`
  select lane_games.* from lane_links join lane_games on lane_games.id = lane_game_id
  where ${belongsTo(owner)} order by played_on, start_time, lane_games.id`;
