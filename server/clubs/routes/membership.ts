/*
 * Takes a member into a club as an applicant and lets them leave again. Joining either inserts a
 * club_members row or turns the member's earlier row back into an application, and leaving finds
 * that row by club and member and hands it to leaveClub. Both routes act for the signed-in member,
 * never for an id sent in the body.
 */
import { z } from "zod";

import type { JoinAnswer, JoinRequest } from "../../../src/features/clubs/types.ts";
import { anything, type Fields, flag, id, typed } from "../../fields.ts";
import { forgetAnswers } from "../../games/attendance.ts";
import { refuse } from "../../refusal.ts";
import { api } from "../../routes.ts";
import { insert, one, update } from "../../store.ts";
import { clubOf, ofClub } from "../figures.ts";
import { type ClubMember, leaveClub, requireLevel } from "../members.ts";
import { checkedNickName } from "../nickNames.ts";
import { levels } from "../rules.ts";

const joinRequest = z.object({
  club_idx: id,
  member_name: anything,
  club_nick_name: z.string(),
  memo: typed(50).default(""),
  terms: flag,
} satisfies Fields<JoinRequest>);

api("club/member/join", { body: joinRequest }, ({ body, member }): { data: JoinAnswer } => {
  const club = clubOf(body.club_idx);
  if (!body.terms) refuse("정보제공을 동의하지 않았습니다.");
  const known = one<ClubMember>`
    select * from club_members where club_id = ${club.id} and member_id = ${member.id}`;
  // A row that passes this check and the next is neither an applicant's nor at associate level or
  // above, and is taken up again below.
  if (known?.level === levels.applicant) refuse("이미 가입 신청한 클럽입니다.");
  if (known && known.level >= levels.associate) refuse("이미 가입한 클럽입니다.");

  const request = {
    level: levels.applicant,
    nick_name: checkedNickName(body.club_nick_name),
    memo: body.memo,
  };
  // Whoever comes back gets the old row, and with it the old records.
  if (known) {
    update("club_members", known.id, request);
    forgetAnswers(known.id);
  }
  // A returning member keeps the old id, so the insert runs only when no row was found.
  const row =
    known?.id ?? insert("club_members", { club_id: club.id, member_id: member.id, ...request });
  return { data: { clubmb_idx: String(row) } };
});

api("club/member/out", { body: ofClub }, ({ body, member }) => {
  leaveClub(requireLevel(clubOf(body.club_idx).id, member.id, levels.associate));
});
