import { clamp, sumOf } from "../numbers.ts";

/** The arithmetic of a club's evening. A score is null until it is entered. */

export const perfectScore = 300;

/** Whether a game counts in sums and averages, as in the view `bowled`. */
const counts = (score: number | null | undefined): score is number =>
  typeof score === "number" && score >= 1 && score <= perfectScore;

/** Points never lift a game above 300. */
const raised = (score: number, points: number) => clamp(score + points, 0, perfectScore);

/** What is no game (null, 0, 301) stays as it is. */
export const withPoints = (score: number | null, points: number) =>
  counts(score) ? raised(score, points) : score;

/** Stored pins as they are typed; `held` is what `heldPoints` or `heldBy` gives. */
export const typedScore = (bowled: number | null, held: number) => withPoints(bowled, held);

/**
 * The pins behind a typed score. A typed 300 may hide several: it stands for the `stored` pins when
 * these read the same, so that saving a form again changes nothing, and for 300 with a perfect mark.
 */
export function bowledScore(
  typed: number | null,
  held: number,
  { stored = null, isPerfect = false }: { stored?: number | null; isPerfect?: boolean } = {},
): number | null {
  if (typed === perfectScore && isPerfect) return perfectScore;
  return typed === typedScore(stored, held) ? stored : withPoints(typed, -held);
}

export interface BowledGame {
  /** Pins as bowled. */
  score: number | null;
  handicap: number;
}

export interface Totals {
  gameCount: number;
  /** With handicap. */
  sum: number;
  /** With handicap. */
  best: number;
  /** Of the pins as bowled, to one decimal. */
  average: number;
  /** The average less the base average; 0 without either. */
  ocha: number;
}

/** Handicaps count in the totals, and are no improvement on the base average. */
export function totalsOf(games: BowledGame[], baseAverage: number | null): Totals {
  const bowled = games.flatMap(({ score, handicap }) => (counts(score) ? { score, handicap } : []));
  const results = bowled.map(({ score, handicap }) => raised(score, handicap));
  const tenths =
    bowled.length && Math.round((sumOf(bowled.map(({ score }) => score)) * 10) / bowled.length);
  return {
    gameCount: bowled.length,
    sum: sumOf(results),
    best: Math.max(0, ...results),
    average: tenths / 10,
    ocha: tenths && baseAverage ? (tenths - Math.round(baseAverage * 10)) / 10 : 0,
  };
}

type Ranking = "sum" | "ocha" | "best";

interface Ranked extends Totals {
  handicap: number;
  nickName: string;
}

/** Highest first; ties go to the smaller handicap, then by name. Who has not bowled comes last. */
export const ranked = <Row extends Ranked>(rows: Row[], by: Ranking): Row[] =>
  rows.toSorted(
    (a, b) =>
      Math.sign(b.gameCount) - Math.sign(a.gameCount) ||
      b[by] - a[by] ||
      a.handicap - b.handicap ||
      a.nickName.localeCompare(b.nickName, "ko"),
  );

export const podium = <Row extends Ranked>(rows: Row[], by: Ranking): Row[] =>
  ranked(rows, by)
    .filter(({ gameCount }) => gameCount)
    .slice(0, 3);

/** The lanes in use with their bowlers by seat. */
export function byLane<Row extends { lane: number; seat: number }>(rows: Row[]) {
  const seated = rows.toSorted((a, b) => a.lane - b.lane || a.seat - b.seat);
  return [...Map.groupBy(seated, ({ lane }) => lane)].map(([lane, bowlers]) => ({ lane, bowlers }));
}

/** What a lane has scored together: each game with handicaps, null while nobody has bowled it. */
export function laneTotals(bowlers: { games: BowledGame[] }[], gameCount: number) {
  const games = Array.from({ length: gameCount }, (_, index) => {
    const { gameCount, sum } = totalsOf(
      bowlers.flatMap(({ games }) => games[index] ?? []),
      null,
    );
    return gameCount ? sum : null;
  });
  const { sum, average } = totalsOf(
    bowlers.flatMap(({ games }) => games),
    null,
  );
  return { games, sum, average, best: Math.max(0, ...games.map((game) => game ?? 0)) };
}
