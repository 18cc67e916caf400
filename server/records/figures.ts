import type { RecordsSummary } from "../../src/features/records/types.ts";
import { shift, today } from "../clock.ts";
import { levels } from "../clubs/rules.ts";
import { refuse } from "../refusal.ts";
import { all, one, type Sql, sql } from "../store.ts";
import { type Bowler, monthsUpTo, type Period, productHandicap, tierOf } from "./rules.ts";

/**
 * All statistics are queries on the view `bowled`. Functions here take a condition on it:
 *
 *     figures(sql`member_id = ${id} and kind = ${kinds.practice} and ${within(wholeYear(2025))}`)
 */
export const kinds = { regular: 1, meetup: 2, practice: 3 } as const;

export const within = ({ from, to }: Period) => sql`played_on between ${from} and ${to}`;

interface Figures {
  gameCount: number;
  average: number;
  bestScore: number | null;
  perfect: number;
  perfectDate: string | null;
  up200: number;
  allcover: number;
  firstDate: string | null;
  centers: number;
  /** Days at a center. */
  visits: number;
}

export function figures(games: Sql): Figures {
  const row = one<Figures>`
    select count(*) as gameCount,
      coalesce(round(avg(score), 1), 0) as average,
      max(score) as bestScore,
      count(*) filter (where score = 300) as perfect,
      max(played_on) filter (where score = 300) as perfectDate,
      count(*) filter (where score >= 200) as up200,
      coalesce(sum(is_allcover), 0) as allcover,
      min(played_on) as firstDate,
      count(distinct center_id) as centers,
      count(distinct played_on || center_id) as visits
    from bowled where ${games}`;
  return row ?? refuse("기록을 찾을 수 없습니다.");
}

export interface Average {
  games: number;
  average: number;
}

const averageOf = (games: Sql, handicap = 0) =>
  one<Average & { up200: number }>`
    select count(*) as games, coalesce(avg(min(300, score + ${handicap})), 0) as average,
      count(*) filter (where score + ${handicap} >= 200) as up200
    from bowled where ${games}` ?? { games: 0, average: 0, up200: 0 };

export const rounded = (average: number) => Math.round(average * 10) / 10;

/**
 * Games that count for the rankings of a day: regular ones of the three months before it, of
 * registered members, in clubs that have five or more of them.
 */
export const rankedGames = (day = today()) => sql`
  kind = ${kinds.regular} and ${within(monthsUpTo(shift(day, { days: -1 }), 3))}
  and club_member_id in (select id from club_members where level >= ${levels.associate})
  and member_id is not null
  and club_id in (
    select club_id from club_members
    where level >= ${levels.associate} and member_id is not null
    group by club_id having count(*) >= 5)`;

const bowler = (memberId: number) =>
  one<Bowler & { nick_name: string }>`
    select *, gender = 'female' as is_female from members where id = ${memberId}` ??
  refuse("존재하지 않는 회원입니다.", { status: 404 });

/** A member's average with handicap in the games that count for the rankings of a day. */
function rankingAverage(memberId: number, day = today()): Average {
  const handicap = productHandicap(bowler(memberId), day);
  return averageOf(sql`member_id = ${memberId} and ${rankedGames(day)}`, handicap);
}

/** The average cards of a member: clubs and practice of the last three months, and everything. */
export function recordsSummary(memberId: number): RecordsSummary {
  const { nick_name: nickName, ...person } = bowler(memberId);
  const own = sql`member_id = ${memberId}`;
  const recent = within(monthsUpTo(today(), 3));
  const handicap = productHandicap(person, today());

  const regular = sql`${own} and kind = ${kinds.regular} and ${recent}`;
  const { average, up200 } = averageOf(regular, handicap);
  const tier = tierOf(rankingAverage(memberId));
  const hof = one<{ series700: number; series800: number }>`
    select count(*) filter (where series = '700') as series700,
      count(*) filter (where series = '800') as series800
    from (${series(own)})`;

  const block = (games: Sql) => {
    const { centers, visits: count, ...rest } = figures(games);
    return { ...rest, nickName, visited: { centers, count } };
  };
  return {
    league: {
      ...block(regular),
      handicap: { average: rounded(average), up200 },
      tier: tier ? { label: tier } : null,
    },
    practice: block(sql`${own} and kind = ${kinds.practice} and ${recent}`),
    total: { ...block(own), hof },
  };
}

export interface Honor {
  series: "perfect" | "800" | "700";
  kind: number;
  member_id: number | null;
  club_member_id: number | null;
  club_id: number | null;
  game_id: number | null;
  center_id: number | null;
  played_on: string;
  /** The score of a perfect game, the sum of a series. */
  score: number;
  /** "234,245,256" */
  scores: string;
  /** The first of the games behind it. */
  id: number;
}

/** Games 1 to 3, 4 to 6 … of one record, when they add up to 700 or more. */
const series = (games: Sql) => sql`
  select iif(sum(score) >= 800, '800', '700') as series, kind, member_id, club_member_id, club_id,
    game_id, center_id, played_on, sum(score) as score,
    group_concat(score, ',' order by game_no) as scores, min(id) as id
  from bowled where ${games} group by entry_id, practice_id, (game_no - 1) / 3
  having count(*) = 3 and sum(score) >= 700`;

/** The hall of fame, latest first: every perfect game, and the series of 700 and of 800. */
export const honors = (games: Sql, more = sql``): Honor[] => all<Honor>`
  select 'perfect' as series, kind, member_id, club_member_id, club_id, game_id, center_id,
    played_on, score, cast(score as text) as scores, id
  from bowled where score = 300 and (${games})
  union all ${series(games)} order by played_on desc, id, series ${more}`;

/**
 * The period chart: for each day of the last year the average of the three months up to it, and the
 * figures of the periods that the chart offers.
 */
export function chartOf(games: Sql) {
  const now = today();
  const yearAgo = shift(now, { years: -1 });
  const days = all<{ played_on: string; games: number; pins: number }>`
    select played_on, count(*) as games, sum(score) as pins from bowled
    where (${games}) and ${within(monthsUpTo(now, 15))} group by played_on`;

  const averageIn = ({ from, to }: Period): Average => {
    const inside = days.filter(({ played_on }) => played_on >= from && played_on <= to);
    const count = inside.reduce((sum, day) => sum + day.games, 0);
    const pins = inside.reduce((sum, day) => sum + day.pins, 0);
    return { games: count, average: count && rounded(pins / count) };
  };

  const grid: { date: string; average: number }[] = [];
  for (let date = shift(yearAgo, { days: 1 }); date <= now; date = shift(date, { days: 1 }))
    grid.push({ date, average: averageIn(monthsUpTo(date, 3)).average });

  return {
    grid,
    periods: {
      "7days": averageIn({ from: shift(now, { days: -6 }), to: now }),
      "1months": averageIn(monthsUpTo(now, 1)),
      "3months": averageIn(monthsUpTo(now, 3)),
      "6months": averageIn(monthsUpTo(now, 6)),
      "12months": averageIn(monthsUpTo(now, 12)),
    },
  };
}

/** What was bowled at a center, by everybody. */
export const centerAverage = (centerId: number) => {
  const { games, average } = averageOf(sql`center_id = ${centerId}`);
  return { games, average: rounded(average) };
};

interface CenterFigures {
  center_id: number;
  name: string;
  regular: Average;
  meetup: Average;
  practice: Average;
  everybody: Average;
}

/** A member's own figures at every center, the one with most games first. */
export function centersOf(memberId: number): CenterFigures[] {
  const rows = all<Average & { center_id: number; name: string; kind: number }>`
    select center_id, name, kind, count(*) as games, round(avg(score), 1) as average
    from bowled join centers on centers.id = center_id
    where member_id = ${memberId} group by center_id, kind`;
  const total = (parts: Average[]) => parts.reduce((sum, { games }) => sum + games, 0);

  return [...Map.groupBy(rows, ({ center_id }) => center_id).values()]
    .sort((one, other) => total(other) - total(one))
    .flatMap((parts) => {
      const [first] = parts;
      if (!first) return [];
      const of = (kind: number): Average => {
        const { games = 0, average = 0 } = parts.find((part) => part.kind === kind) ?? {};
        return { games, average };
      };
      return {
        center_id: first.center_id,
        name: first.name,
        regular: of(kinds.regular),
        meetup: of(kinds.meetup),
        practice: of(kinds.practice),
        everybody: centerAverage(first.center_id),
      };
    });
}
