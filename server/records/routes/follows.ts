import { z } from "zod";

import type { FollowChange } from "../../../src/features/records/types.ts";
import { type Fields, flag, id } from "../../fields.ts";
import { refuse } from "../../refusal.ts";
import { api } from "../../routes.ts";
import { one, run } from "../../store.ts";

const change = z.object({
  ot_mb_idx: id,
  is_follow: flag.optional(),
  is_favorite: flag.optional(),
} satisfies Fields<FollowChange>);

/** Follows a member or stops it, and marks one who is followed as a favourite. */
api("follow/update", { body: change }, ({ body, member }) => {
  const { ot_mb_idx: target, is_follow, is_favorite } = body;
  if (is_follow) follow(member.id, target);
  if (is_follow === false)
    run`delete from follows where member_id = ${member.id} and target_id = ${target}`;
  if (is_favorite === undefined) return;
  const isFollowed = run`
    update follows set is_favorite = ${is_favorite}
    where member_id = ${member.id} and target_id = ${target}`;
  if (is_favorite && !isFollowed) refuse("팔로우한 친구만 즐겨찾기할 수 있습니다.");
});

function follow(memberId: number, targetId: number): void {
  if (memberId === targetId) return refuse("자신을 팔로우할 수 없습니다.");
  const target = one<{ is_followable: number }>`
    select is_followable from members where id = ${targetId} and deleted_at is null`;
  if (!target) return refuse("탈퇴한 회원입니다.", { status: 404 });
  if (!target.is_followable) return refuse("팔로우를 거부한 회원입니다.");
  run`insert or ignore into follows (member_id, target_id) values (${memberId}, ${targetId})`;
}

/** Sent whenever a member opens the friends tab; there is nothing to store. */
api("follow/new", {}, () => undefined);
