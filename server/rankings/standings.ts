import { shift, today } from "../clock.ts";
import { levels } from "../clubs/rules.ts";
import { kinds, rankedGames, rounded, within } from "../records/figures.ts";
import { type Bowler, fewestGames, monthsUpTo, productHandicap, tierOf } from "../records/rules.ts";
import { all, type Sql } from "../store.ts";
import { type Contender, fewestMeetings, fewestMembers, rank } from "./rules.ts";

/** The pins with handicap of all games that count on a day, summed up by member or by club. */
function totalsBy(column: "member_id" | "club_id", day: string) {
  const bowlers = all<Bowler & { id: number }>`
    select id, gender = 'female' as is_female, is_pro, is_disabled, birth from members`;
  const handicaps = new Map(bowlers.map((bowler) => [bowler.id, productHandicap(bowler, day)]));
  const rows = all<{ member_id: number; club_id: number; scores: string }>`
    select member_id, club_id, group_concat(score) as scores from bowled
    where ${rankedGames(day)} group by club_member_id`;

  const totals = new Map<number, { games: number; pins: number }>();
  for (const row of rows) {
    const total = totals.get(row[column]) ?? { games: 0, pins: 0 };
    for (const score of row.scores.split(",")) {
      total.games += 1;
      total.pins += Math.min(300, Number(score) + (handicaps.get(row.member_id) ?? 0));
    }
    totals.set(row[column], total);
  }

  return (id: number) => {
    const { games = 0, pins = 0 } = totals.get(id) ?? {};
    return { games, average: games && pins / games };
  };
}

/** Today's ranking, with the change since yesterday's. */
const standings = <Row extends Contender>(contendersOn: (day: string) => Row[]) =>
  rank(contendersOn(today()), contendersOn(shift(today(), { days: -1 })));

interface RankedMember {
  id: number;
  nick_name: string;
  name: string;
  picture: string;
  gender: string;
}

/** The members who meet a condition on `members`, placed among themselves. */
export function memberStandings(condition: Sql) {
  const members = all<RankedMember>`
    select id, nick_name, name, picture, gender from members
    where deleted_at is null and (${condition})`;

  return standings((day) => {
    const averageOf = totalsBy("member_id", day);
    return members.map((member) => {
      const { games, average } = averageOf(member.id);
      const tier = tierOf({ games, average }) ?? "";
      return {
        ...member,
        games,
        tier,
        average: rounded(average),
        isQualified: games >= fewestGames,
      };
    });
  });
}

interface RankedClub {
  id: number;
  name: string;
  symbol: string;
  members: number;
  meetings: number;
}

/** The clubs that meet a condition on `clubs` and their `centers`, placed among themselves. */
export function clubStandings(condition: Sql) {
  return standings((day) => {
    const clubs = all<RankedClub>`
      select clubs.id, clubs.name, clubs.symbol,
        (select count(*) from club_members
          where club_id = clubs.id and level >= ${levels.associate} and member_id is not null
        ) as members,
        (select count(*) from games
          where club_id = clubs.id and type = ${kinds.regular}
            and ${within(monthsUpTo(shift(day, { days: -1 }), 3))}
            and exists (select 1 from game_entries join scores on entry_id = game_entries.id
              where game_id = games.id and score > 0)
        ) as meetings
      from clubs left join centers on centers.id = clubs.center_id
      where clubs.deleted_at is null and (${condition})`;

    const averageOf = totalsBy("club_id", day);
    return clubs.map((club) => {
      const { games, average } = averageOf(club.id);
      const isQualified =
        games > 0 && club.meetings >= fewestMeetings && club.members >= fewestMembers;
      return { ...club, games, average: rounded(average), isQualified };
    });
  });
}
