import { type Honor, honors } from "../records/figures.ts";
import { one, type Sql, sql } from "../store.ts";

/** An entry leads to its member's page, so the hall holds only those who have one. */
const ofMembers = (games: Sql) =>
  sql`(${games}) and +member_id in (select id from members where deleted_at is null)`;

interface HonorNames {
  picture: string;
  member_name: string;
  club_nick_name: string;
  club_name: string;
  title: string;
  center_name: string;
}

interface Selection {
  series?: Honor["series"];
  limit: number;
  offset?: number;
}

/** The hall of fame of some games, latest first, with all that its cards name. */
export function hallOfFame(
  games: Sql,
  { series, limit, offset = 0 }: Selection,
): (Honor & HonorNames)[] {
  const entries = honors(ofMembers(games)).filter((honor) => !series || honor.series === series);
  return entries.slice(offset, offset + limit).flatMap((honor) => {
    const names = one<HonorNames>`
      select members.picture, members.name as member_name,
        coalesce(club_members.nick_name, members.nick_name) as club_nick_name,
        coalesce(clubs.name, '') as club_name, coalesce(games.title, '연습게임') as title,
        coalesce(centers.name, '') as center_name
      from members
        left join club_members on club_members.id = ${honor.club_member_id}
        left join clubs on clubs.id = ${honor.club_id}
        left join games on games.id = ${honor.game_id}
        left join centers on centers.id = ${honor.center_id}
      where members.id = ${honor.member_id}`;
    return names ? { ...honor, ...names } : [];
  });
}
