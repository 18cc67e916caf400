import { z } from "zod";

import type {
  FollowedMember,
  MemberClub,
  MemberInfoAnswer,
  MemberInfoRequest,
} from "../../../src/core/member/types.ts";
import { clubRoom } from "../../chats/rooms.ts";
import { now, shift, today } from "../../clock.ts";
import { isCounted } from "../../clubs/members.ts";
import { levels } from "../../clubs/rules.ts";
import { toFlag, person } from "../../serializers.ts";
import { type Fields, id } from "../../fields.ts";
import { api } from "../../routes.ts";
import { all, one } from "../../store.ts";
import { ownerOf } from "../owner.ts";

/** A member's page: who it is, the clubs, and whom the member follows. */
api(
  "my/info",
  { guest: true, body: z.object({ ot_mb_idx: id.optional() } satisfies Fields<MemberInfoRequest>) },
  ({ body, member }): { data: MemberInfoAnswer } => {
    const memberId = ownerOf(body.ot_mb_idx, member);
    const clubs = clubsOf(memberId);
    const data = {
      member: { ...person(memberId, member?.id), ...followState(memberId, member?.id) },
      my_club: clubs.length > 0 ? clubs : undefined,
      follow: { following_list: followedBy(memberId) },
    };
    return { data };
  },
);

function followState(memberId: number, viewerId?: number) {
  const row = one<{ is_followable: number; is_follow: number }>`
    select is_followable, exists (
      select 1 from follows where member_id = ${viewerId} and target_id = members.id) as is_follow
    from members where id = ${memberId}`;
  return { is_followable: toFlag(row?.is_followable), is_follow: toFlag(row?.is_follow) };
}

interface ClubRow {
  club_id: number;
  name: string;
  symbol: string;
  sido: string | null;
  gugun: string | null;
  center_name: string | null;
  next_game: string | null;
  new_posts: number;
  members: number;
}

/** So many days a post counts as new. */
const newFor = 3;

/** Clubs joined, not those applied to; the own ones first. */
const clubsOf = (memberId: number) =>
  all<ClubRow>`
    select club_id, clubs.name, clubs.symbol, sido, gugun, centers.name as center_name,
      (select min(played_on || ' ' || start_time) from games
        where club_id = clubs.id and played_on >= ${today()}
          and played_on || ' ' || start_time >= ${now().slice(0, 16)}) as next_game,
      (select count(*) from posts join boards on boards.id = board_id
        where boards.club_id = clubs.id and read_level <= club_members.level
          and posts.deleted_at is null
          and written_at > ${shift(now(), { days: -newFor })}) as new_posts,
      (select count(*) from club_members where club_id = clubs.id and ${isCounted}) as members
    from club_members join clubs on clubs.id = club_id left join centers on centers.id = center_id
    where member_id = ${memberId} and level >= ${levels.associate} and clubs.deleted_at is null
    order by level desc, joined_at`.map((club): MemberClub => ({
    club_idx: String(club.club_id),
    club_name: club.name,
    symbol: club.symbol,
    sido: club.sido ?? "",
    gugun: club.gugun ?? "",
    center_name: club.center_name ?? "",
    ...(club.next_game ? { schedule: { str_game_date: dayAndTime(club.next_game) } } : {}),
    new_post: club.new_posts,
    club_member_cnt: club.members,
    room_id: clubRoom(club.club_id),
  }));

const weekdays = "일월화수목금토";

/** "2025-06-18 19:30" as "6월 18일(수) 19:30". */
function dayAndTime(at: string): string {
  const [day = "", time] = at.split(" ");
  const date = new Date(day);
  const weekday = weekdays[date.getUTCDay()];
  return `${date.getUTCMonth() + 1}월 ${date.getUTCDate()}일(${weekday}) ${time}`;
}

interface Followed {
  id: number;
  nick_name: string;
  name: string;
  picture: string;
  played_on: string | null;
  average: number | null;
  games: number;
}

/** Followed members with their last day of games, the most recent first. */
const followedBy = (memberId: number) =>
  all<Followed>`
    with days as (
      select member_id, played_on, round(avg(score), 1) as average, count(*) as games
      from bowled where member_id in (select target_id from follows where member_id = ${memberId})
      group by member_id, played_on),
    last as (
      select member_id, max(played_on) as played_on, average, games from days group by member_id)
    select members.id, nick_name, name, picture, played_on, average, coalesce(games, 0) as games
    from follows join members on members.id = target_id left join last on last.member_id = target_id
    where follows.member_id = ${memberId} and deleted_at is null
    order by played_on desc, members.id`.map((friend): FollowedMember => ({
    member_idx: String(friend.id),
    nick_name: friend.nick_name,
    member_name: friend.name,
    picture: friend.picture,
    game_date: friend.played_on,
    average: friend.average,
    game_number: friend.games,
  }));
