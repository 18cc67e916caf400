/*
 * Ends a membership in steps: leave the clubs, leave the chats of two, remove follows, centers and
 * phones, then erase the member.
 */
import { z } from "zod";

import type { Withdrawal } from "../../../src/features/mypage/withdrawal/types.ts";
import { eraseMember } from "../../auth/members.ts";
import { leaveRoomsOfTwo } from "../../chats/rooms.ts";
import { type ClubMember, leaveClub } from "../../clubs/members.ts";
import { levels } from "../../clubs/rules.ts";
import { forgetPhones } from "../../core/pushes.ts";
import { type Fields, id } from "../../fields.ts";
import { forbid } from "../../refusal.ts";
import { api } from "../../routes.ts";
import { all, run } from "../../store.ts";
import { saveActivityCenters } from "../locations.ts";

const withdrawal = z.object({ mb_idx: id } satisfies Fields<Withdrawal>);

/** Removes the caller's account. The master of a club with other members is refused. */
api("member/modify/out", { body: withdrawal }, ({ body, member }) => {
  // The id in the body only confirms whose account is meant; the steps below work on the signed-in
  // member.
  if (body.mb_idx !== member.id) forbid("본인의 계정만 탈퇴할 수 있습니다.");

  const memberships = all<ClubMember>`
    select club_members.* from club_members join clubs on clubs.id = club_id
    where member_id = ${member.id} and level > ${levels.out} and clubs.deleted_at is null`;
  // Clubs come first because leaving one can be refused, and nothing else should be gone by then.
  memberships.forEach(leaveClub);
  leaveRoomsOfTwo(member.id);

  // Follows are removed in both directions. The tables' cascades act only when a member's row
  // itself is deleted, so these rows are cleared explicitly.
  run`delete from follows where member_id = ${member.id} or target_id = ${member.id}`;
  saveActivityCenters(member.id, []);
  forgetPhones(member.id);
  eraseMember(member);
});
