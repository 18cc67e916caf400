import { all, sql } from "../store.ts";
import { type Average, figures, honors, kinds, rounded, within } from "./figures.ts";
import { fewestGames, wholeYear } from "./rules.ts";

/** The diary of a year: a member's own figures. */
export function yearOf(memberId: number, year: number) {
  const games = sql`member_id = ${memberId} and ${within(wholeYear(year))}`;
  const byKind = all<{ kind: number; games: number }>`
    select kind, count(*) as games from bowled where ${games} group by kind`;
  const count = (kind: number) => byKind.find((row) => row.kind === kind)?.games ?? 0;
  return {
    ...figures(games),
    regular: count(kinds.regular),
    meetup: count(kinds.meetup),
    practice: count(kinds.practice),
    honors: honors(games),
    months: all<{ month: number } & Average>`
      select cast(substr(played_on, 6, 2) as integer) as month, count(*) as games,
        round(avg(score), 1) as average
      from bowled where ${games} group by month order by month`,
  };
}

interface YearMember extends Average {
  id: number;
  gender: string;
  sido: string | null;
  decade: number;
}

/** Everybody who bowled enough in a year, the best first. */
const membersOf = (year: number) => all<YearMember>`
  select members.id, gender, sido, cast((${year} - substr(birth, 1, 4)) / 10 as integer) * 10 as decade,
    count(*) as games, avg(score) as average
  from bowled join members on members.id = member_id
  where ${within(wholeYear(year))} and deleted_at is null
  group by members.id having count(*) >= ${fewestGames} order by average desc`;

const mean = (members: Average[]) =>
  members.length
    ? rounded(members.reduce((sum, { average }) => sum + average, 0) / members.length)
    : undefined;

/** What members averaged in a year: all, men and women; undefined where nobody did. */
export function yearAverages(year: number) {
  const members = membersOf(year);
  const of = (gender: string) => mean(members.filter((member) => member.gender === gender));
  return { total: mean(members), male: of("male"), female: of("female") };
}

/** A member's places in a year, among all and among those alike. */
export function yearRanks(memberId: number, year: number) {
  const members = membersOf(year);
  const own = members.find(({ id }) => id === memberId);
  if (!own) return [];

  const placed = (title: string, among: YearMember[]) => {
    const rank = among.filter(({ average }) => average > own.average).length + 1;
    return { title, count: among.length, rank, percent: rounded((rank / among.length) * 100) };
  };
  const alike = (key: "gender" | "sido" | "decade") =>
    members.filter((member) => member[key] === own[key]);
  return [
    placed("전체", members),
    placed(own.gender === "female" ? "여성" : "남성", alike("gender")),
    placed(`${own.decade}대`, alike("decade")),
    ...(own.sido ? [placed(own.sido, alike("sido"))] : []),
  ];
}
