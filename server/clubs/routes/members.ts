/*
 * Lists a club's members and join requests, and changes nicknames and levels. Each handler first
 * calls requireLevel for the asker's own row, which serves later as the row to update or as the
 * rank to compare with. The two level routes then load the target through registered, and split
 * the work by its current level: one decides on applicants, the other moves or removes those who
 * are already members.
 */
import { z } from "zod";

import type { LevelUpdate, MemberUpdate } from "../../../src/features/clubs/admin/members/types.ts";
import type { NickNameUpdate } from "../../../src/features/clubs/members/types.ts";
import type { ClubJoinRequest, ClubMember } from "../../../src/features/clubs/types.ts";
import { now } from "../../clock.ts";
import { push } from "../../core/pushes.ts";
import { type Fields, flag, id, page, whole } from "../../fields.ts";
import { forbid, refuse } from "../../refusal.ts";
import { api, apiv2 } from "../../routes.ts";
import { breaks, limitTo } from "../../serializers.ts";
import { all, one, sql, update } from "../../store.ts";
import { clubOf } from "../figures.ts";
import { type ClubMember as MemberRow, isCounted, leaveClub, requireLevel } from "../members.ts";
import { checkedNickName } from "../nickNames.ts";
import { levels } from "../rules.ts";
import { clubMembers } from "../serializers.ts";

apiv2.get(
  "clubs/:clubId/members",
  { query: z.object({ page, keyword: z.string().default("") }) },
  ({ params, query, member }): ClubMember[] => {
    const own = requireLevel(params.clubId, member.id, levels.associate);
    const keyword = query.keyword.trim().toLowerCase();
    // Searching by position, not by pattern, keeps percent signs and underscores in a keyword
    // literal.
    const which = sql`${isCounted} and (instr(lower(club_members.nick_name), ${keyword})
      or instr(lower(members.name), ${keyword}))`;
    // The id settles ties between equal levels and nicknames; without it such members could be
    // repeated or skipped from one page to the next.
    const order = sql`order by level desc, club_members.nick_name, club_members.id ${limitTo(query.page)}`;
    const rows = clubMembers(params.clubId, which, member.id, order);
    // Only the managers' editors need birth dates.
    return own.level >= levels.manager ? rows : rows.map((row) => ({ ...row, birth: "" }));
  },
);

const nickName = { club_idx: id, clubmb_idx: id, club_nick_name: z.string() };

api(
  "club/member/update",
  { body: z.object(nickName satisfies Fields<NickNameUpdate>) },
  ({ body, member }) => {
    // The caller's own row is what gets updated; the id in the body serves only to refuse a
    // request aimed at somebody else.
    const own = requireLevel(body.club_idx, member.id, levels.associate);
    if (own.id !== body.clubmb_idx) forbid("본인의 닉네임만 변경할 수 있습니다.");
    update("club_members", own.id, { nick_name: checkedNickName(body.club_nick_name) });
  },
);

apiv2.get("clubs/:clubId/members/requests", {}, ({ params, member }): ClubJoinRequest[] => {
  requireLevel(params.clubId, member.id, levels.manager);
  return all<ClubJoinRequest & { memo: string }>`
    select club_members.id, member_id as userId, club_members.nick_name as clubNickName,
      name as memberName, members.nick_name as nickName, picture, members.birth, gender, memo
    from club_members join members on members.id = member_id
    where club_id = ${params.clubId} and level = ${levels.applicant} and deleted_at is null
    order by club_members.id`.map((request) => ({ ...request, memo: breaks(request.memo) }));
});

/**
 * Each route passes the levels it may give, so any other level is turned away before its handler
 * runs.
 */
const levelUpdate = (...allowed: number[]) =>
  ({
    club_idx: id,
    clubmb_idx: id,
    level_code: whole.refine((level) => allowed.includes(level)),
  }) satisfies Fields<LevelUpdate>;

type Registered = MemberRow & { member_id: number; own_disabled: number; own_pro: number };

/**
 * The join leaves out members without an account, so they come back as undefined here. Matching
 * the club as well keeps a manager from reaching a row of another club by its id. The two extra
 * columns hold the profile's marks, apart from the club's own.
 */
const registered = (clubId: number, clubMemberId: number) =>
  one<Registered>`
    select club_members.*, members.is_disabled as own_disabled, members.is_pro as own_pro
    from club_members join members on members.id = member_id
    where club_members.id = ${clubMemberId} and club_id = ${clubId} and deleted_at is null`;

const { out, associate, regular, manager, master } = levels;

api(
  "club/admin/member/level",
  { body: z.object(levelUpdate(out, associate, regular)) },
  ({ body: { club_idx, clubmb_idx, level_code }, member }) => {
    requireLevel(club_idx, member.id, manager);
    const applicant = registered(club_idx, clubmb_idx);
    // Accepting or refusing changes the level, so a second decision on the same request ends here.
    if (applicant?.level !== levels.applicant)
      return refuse("이미 처리된 가입 신청입니다.", { status: 404 });

    // Refusing gives the level out and no joining date; the applicant is told in either case.
    const isAccepted = level_code !== out;
    update("club_members", applicant.id, {
      level: level_code,
      joined_at: isAccepted ? now() : undefined,
    });
    const outcome = isAccepted ? "가입되셨습니다." : "가입이 거절되었습니다.";
    push({
      to: [applicant.member_id],
      kind: isAccepted ? "club-yes" : "club-no",
      refId: club_idx,
      text: `${clubOf(club_idx).name} 클럽에 ${outcome}`,
      link: `tovrin://club/${club_idx}`,
    });
  },
);

const memberUpdate = z.object({
  ...levelUpdate(out, associate, regular, manager, master),
  is_disabled_person: flag,
  player_type: z.enum(["P", "A"]),
} satisfies Fields<MemberUpdate>);

/** A mark that agrees with the member's profile is not stored, so that it keeps following it. */
const override = (mark: boolean, profile: number) => (mark === Boolean(profile) ? null : mark);

api("club/admin/member/pc/update", { body: memberUpdate }, ({ body, member }) => {
  const isHandOver = body.level_code === master;
  // Only a master can give the master level; for the other levels a manager will do.
  const own = requireLevel(body.club_idx, member.id, isHandOver ? master : manager);
  const target = registered(body.club_idx, body.clubmb_idx);
  // Applicants and people who have left are below associate and count as not found.
  if (!target || target.level < associate)
    return refuse("회원을 찾을 수 없습니다.", { status: 404 });
  // Equal levels are refused too: a manager at 95 cannot move another at 95, and nobody can move
  // themselves. That also stops a master from stepping down without an heir.
  if (target.level >= own.level) forbid("권한이 없습니다.");

  if (body.level_code === out) {
    leaveClub(target);
    return;
  }
  // With a profile that says pro, P is stored as null and A as false; with one that does not, P is
  // stored as true and A as null.
  update("club_members", target.id, {
    level: body.level_code,
    is_disabled: override(body.is_disabled_person, target.own_disabled),
    is_pro: override(body.player_type === "P", target.own_pro),
  });
  // The heir was raised just above, so the old master becomes a regular member and one master
  // remains.
  if (isHandOver) update("club_members", own.id, { level: regular });
});
