import type { FollowListAnswer } from "../../../src/features/rankings/types.ts";
import { levels } from "../../clubs/rules.ts";
import { api } from "../../routes.ts";
import { all, sql } from "../../store.ts";
import { friendsWhere } from "../friends.ts";

const mostRecommended = 30;

/**
 * Recommended are the members of one's clubs, one's followers, friends' friends and neighbours, and
 * the most followed members, so that a newcomer has somebody, too.
 */
api("follow/list", {}, ({ member }): { data: FollowListAnswer } => {
  const followed = sql`select target_id from follows where member_id = ${member.id}`;
  const followers = sql`select member_id from follows where target_id = ${member.id}`;
  const isNew = sql`
    id <> ${member.id} and not is_barred and id not in (${followed})
    and id not in (select target_id from blocks where member_id = ${member.id})
    and id not in (select member_id from blocks where target_id = ${member.id})`;
  const isOfInterest = sql`
    id in (${followers}) or id in (select target_id from follows where member_id in (${followed}))
    or (sido, gugun) = (select sido, gugun from members where id = ${member.id})
    or id in (select target_id from follows group by target_id order by count(*) desc limit 10)`;

  const clubs = all<{ id: number; name: string }>`
    select clubs.id, name from clubs join club_members on club_id = clubs.id
    where member_id = ${member.id} and level >= ${levels.associate} and deleted_at is null
    order by clubs.id`;

  function clubmates(clubId: number) {
    const registered = sql`from club_members where club_id = ${clubId} and level >= ${levels.associate}`;
    const names = all<{
      id: number;
      name: string;
    }>`select member_id as id, nick_name as name ${registered}`;
    const nameOf = new Map(names.map(({ id, name }) => [String(id), name]));
    return friendsWhere(member.id, sql`${isNew} and id in (select member_id ${registered})`).map(
      (friend) => ({ ...friend, club_nick_name: nameOf.get(friend.member_idx) }),
    );
  }

  const recommend = friendsWhere(member.id, sql`${isNew} and is_followable and (${isOfInterest})`);
  return {
    data: {
      following: friendsWhere(member.id, sql`id in (${followed})`),
      follower: friendsWhere(member.id, sql`id in (${followers})`),
      recommend: recommend.slice(0, mostRecommended),
      recommend_club: Object.fromEntries(clubs.map(({ id, name }) => [name, clubmates(id)])),
    },
  };
});
