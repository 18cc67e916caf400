/*
 * Lets a member see the groups of a competition, read their own registration, and create or change
 * it. The form and the saving both go through choicesOf, so what is shown as full or ended is
 * judged by the same rules when it is sent. POST and PATCH end in register, which makes all its
 * checks before its first write. A paid registration can no longer be changed here.
 */
import { z } from "zod";

import type {
  LeagueGroupOption,
  LeagueRegistForm,
  LeagueRegistration,
  RegistrationBody,
} from "../../../src/features/leagues/types.ts";
import { requireCertified, type Member } from "../../auth/members.ts";
import { now, today } from "../../clock.ts";
import { anything, type Fields, flag, id } from "../../fields.ts";
import { recordsSummary } from "../../records/figures.ts";
import { refuse } from "../../refusal.ts";
import { apiv2 } from "../../routes.ts";
import { birthDay } from "../../serializers.ts";
import { insert, one, run, sql, update } from "../../store.ts";
import { repriceOpenOrder, requireOpen } from "../fees.ts";
import { handicapText } from "../handicaps.ts";
import {
  announceGroups,
  groupsOf,
  paidOrderOf,
  registeredGroups,
  registrationOf,
  requireLeague,
  type GroupRow,
  type LeagueRow,
} from "../leagues.ts";

/**
 * A member without league records has an average of 0.
 */
const baseAverage = (memberId: number) => recordsSummary(memberId).league?.average ?? 0;

/** The groups that can be registered for, each with how it stands for this member. */
function choicesOf(league: LeagueRow, memberId: number) {
  const registration = registrationOf(league.id, memberId);
  // A group is never full to a member who already holds a place in it: with 12 of 12 taken, one of
  // those 12 can still keep it. Without a registration the list is empty and the plain count
  // decides.
  const own = registration ? registeredGroups(registration.id).map((group) => group.id) : [];
  return groupsOf(league.id)
    .filter((group) => !group.is_final)
    .map((group) => ({
      ...group,
      isOwn: own.includes(group.id),
      isFull: !own.includes(group.id) && group.taken >= group.places,
      hasEnded: now() >= league.closes_at || now() >= group.starts_at,
    }));
}

/**
 * Number drops the leading zeros of month and day, so a start in month 03 on day 09 at 09:00:00
 * reads (3.9 09:00).
 */
const labelOf = ({ title, starts_at }: Pick<GroupRow, "title" | "starts_at">) =>
  `${title} (${Number(starts_at.slice(5, 7))}.${Number(starts_at.slice(8, 10))} ${starts_at.slice(11, 16)})`;

apiv2.get("leagues/:id/forms", {}, ({ params, member }): LeagueRegistForm => {
  const league = requireLeague(params.id);
  const choices = choicesOf(league, member.id);
  const isEarly = now() < league.opens_at;
  // Before opening, every group is disabled with that one reason, even a full one. A group that
  // has ended but is not full gets no reason text, only the ended flag.
  const options = (isExtra: boolean): LeagueGroupOption[] =>
    choices
      .filter((group) => Boolean(group.is_extra) === isExtra)
      .map((group) => ({
        id: group.id,
        label: labelOf(group),
        active: group.isOwn && !group.hasEnded,
        disabled: isEarly || group.isFull || group.hasEnded,
        disabledReason: isEarly ? "접수 전" : group.isFull ? "정원 초과" : "",
        ended: group.hasEnded,
      }));
  return {
    average: baseAverage(member.id),
    groups: options(false),
    groupsAdditional: options(true),
  };
});

apiv2.get("leagues/:id/register", {}, ({ params, member }): LeagueRegistration => {
  const league = requireLeague(params.id);
  const registration = registrationOf(league.id, member.id);
  if (!registration) return refuse("신청 내역이 없습니다.", { status: 404, code: "NOT_FOUND" });
  const order = paidOrderOf(registration.id);
  // These two come from the registration and override fields of the same name on the member, so
  // the handicap follows what was registered for this competition.
  const { is_pro, is_disabled } = registration;
  return {
    id: registration.id,
    name: member.name,
    genderString: member.gender === "male" ? "남자" : "여자",
    birthString: birthDay(member.birth, "."),
    phone: member.phone,
    average: registration.average,
    handiString: handicapText(league, { ...member, is_pro, is_disabled }, today()),
    groups: registeredGroups(registration.id).map(({ id, title }) => ({ id, title })),
    // An order has one payment, which goes by the order's id.
    order: order && { id: order.id, leaguePayment: { id: order.id, price: order.price } },
  };
});

const form = z.object({
  groupIds: z.array(id).max(50).optional(),
  /** It is the server's to work out. */
  average: anything,
  isDisabledPerson: flag.optional(),
  playerType: z.enum(["P", "A"]).optional(),
  preRegistText: z.string().max(1000).optional(),
} satisfies Fields<RegistrationBody>);

/**
 * Creates or changes the one registration that a member has. Its places are held from now on. What
 * is not sent stays as it was registered.
 */
function register(leagueId: number, member: Member, body: z.output<typeof form>): void {
  const league = requireLeague(leagueId);
  requireCertified(member);
  const earlier = registrationOf(league.id, member.id);
  // This stands before requireOpen, so a member who has paid gets this answer whether or not
  // registration is still open.
  if (earlier && paidOrderOf(earlier.id)) refuse("참가비 결제후에는 정보변경이 불가합니다.");
  requireOpen(league);

  const registered = earlier ? registeredGroups(earlier.id).map(({ id }) => id) : [];
  // Leaving groupIds out keeps the registered groups, while an empty list is refused below.
  // Repeats must go, or [11, 11] would find one group for two ids and fail the length check.
  const groupIds = [...new Set(body.groupIds ?? registered)];
  if (groupIds.length === 0) refuse("그룹(조)을 선택해주세요.");
  const chosen = choicesOf(league, member.id).filter((group) => groupIds.includes(group.id));
  // An id is missing from chosen when it is unknown, belongs to another competition or is a final,
  // since choicesOf leaves finals out.
  if (chosen.length < groupIds.length) refuse("존재하지 않는 조입니다.", { status: 404 });
  if (chosen.filter((group) => !group.is_extra).length > 1)
    refuse("기본 조는 하나만 선택할 수 있습니다.");
  // Groups the member already holds are checked too, so a change that keeps a group which has
  // started is refused.
  for (const { title, hasEnded, isFull } of chosen) {
    if (hasEnded) refuse(`${title} 접수가 마감되었습니다.`);
    if (isFull) refuse(`${title} 정원이 모두 찼습니다.`);
  }
  // One condition serves both the check and the delete, so what is checked is what goes. With
  // entries in 11 and 14 and [12, 14] sent, it matches the entry in 11. Entries in a final are
  // spared, because the form cannot name them.
  const dropped = sql`reg_id = ${earlier?.id}
    and group_id not in (select value from json_each(${groupIds}))
    and group_id not in (select id from league_groups where is_final)`;
  // The final's fee can be paid before the entry fee, and what it bought must stay.
  if (one`select 1 from league_entries where ${dropped} and final = 'confirm'`)
    refuse("결선 참가가 확정된 조는 변경할 수 없습니다.");

  // The average is worked out afresh at each save. With ?? a false or an empty text that was sent
  // still replaces the earlier value; only what is absent falls back.
  const facts = {
    average: baseAverage(member.id),
    is_disabled: body.isDisabledPerson ?? earlier?.is_disabled ?? false,
    is_pro: body.playerType ? body.playerType === "P" : (earlier?.is_pro ?? false),
    conditions: body.preRegistText ?? earlier?.conditions ?? "",
  };
  if (earlier) update("league_regs", earlier.id, facts);
  // The entries below need this id, so the registration is written before them.
  const reg_id =
    earlier?.id ?? insert("league_regs", { league_id: league.id, member_id: member.id, ...facts });

  run`delete from league_entries where ${dropped}`;
  for (const group of chosen)
    if (!group.isOwn) insert("league_entries", { reg_id, group_id: group.id });
  // The fee is per group and chosen is the whole new selection, not just the additions: two groups
  // at 20,000 make 40,000.
  repriceOpenOrder(reg_id, league.price * chosen.length);
  announceGroups(league.id);
}

// A phone whose lookup failed creates again, so this changes an existing registration too.
apiv2.post("leagues/:id/register", { body: form }, ({ params, member, body }) =>
  register(params.id, member, body),
);

apiv2.patch("leagues/:id/register/:registrationId", { body: form }, ({ params, member, body }) => {
  // register finds the registration by competition and member and never sees the id in the path,
  // so a mismatch has to be caught here.
  if (registrationOf(params.id, member.id)?.id !== params.registrationId)
    refuse("신청 내역이 없습니다.", { status: 404 });
  register(params.id, member, body);
});
