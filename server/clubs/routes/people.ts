import { z } from "zod";

import type { NewPeople, NewPerson } from "../../../src/features/clubs/members/types.ts";
import type {
  CreatedMember,
  PersonFields,
  PersonUpdate,
} from "../../../src/features/clubs/types.ts";
import type {
  GuestFields,
  GuestUpdate,
  NewGuests,
} from "../../../src/features/meetups/shared/lineup/types.ts";
import { anything, type Fields, flag, id, whole } from "../../fields.ts";
import { answerGame } from "../../games/attendance.ts";
import { removeGuestEntry, requireGuestHost } from "../../games/guests.ts";
import { refuse } from "../../refusal.ts";
import { api } from "../../routes.ts";
import { insert, one, update } from "../../store.ts";
import { type ClubMember, leaveClub, requireLevel } from "../members.ts";
import { changeUnregistered, checkedName, enterUnregistered } from "../people.ts";
import { levels } from "../rules.ts";

/** With `game_idx` these requests are about that game's guests, else about unregistered members. */

const personFields = {
  new_member_name: z.string().default(""),
  new_birth: z.string().nullish(),
  is_female: flag.default(false),
  is_disabled_person: flag.default(false),
  player_type: z.enum(["P", "A"]).default("A"),
} satisfies Fields<PersonFields>;

const member_aver = z.union([z.string(), z.number()]).nullish();

const newcomer = z.object({
  ...personFields,
  member_aver,
  /** Of the form's row: a second try after a lost answer ends at the guest of the first. */
  id: z.string().max(40).optional(),
  // These say nothing new.
  member_name: anything,
  level_code: anything,
  disabled_person: anything,
  type: anything,
  female: anything,
} satisfies Fields<NewPerson & GuestFields>);

type Newcomer = z.infer<typeof newcomer>;

const personOf = (sent: Pick<Newcomer, keyof PersonFields>) => ({
  name: sent.new_member_name,
  birth: sent.new_birth ?? "",
  is_female: sent.is_female,
  is_disabled: sent.is_disabled_person,
  is_pro: sent.player_type === "P",
});

function guestColumns({
  new_member_name,
  member_aver,
}: Pick<Newcomer, "new_member_name" | "member_aver">) {
  const average = Number(member_aver ?? 0);
  if (!(average >= 0 && average <= 300)) refuse("에버는 0부터 300까지의 숫자로 입력해주세요.");
  return { nick_name: checkedName(new_member_name), average: average || null };
}

function addGuest(club_id: number, gameId: number, sent: Newcomer): number {
  const guest_key = sent.id;
  const row = { club_id, level: levels.guest, guest_of: gameId, guest_key, ...guestColumns(sent) };
  const same = one<{ id: number }>`
    select id from club_members where guest_of = ${gameId} and guest_key = ${guest_key}`;
  if (same) update("club_members", same.id, row);
  const guestId = same?.id ?? insert("club_members", row);
  answerGame(gameId, guestId, "T");
  return guestId;
}

/** The organiser of a meetup enters its attendees, and need not be a manager. */
function requireEnroller(clubId: number, memberId: number): void {
  const own = requireLevel(clubId, memberId, levels.associate);
  if (!one`select 1 from games where club_id = ${clubId} and type = 2 and owner_id = ${own.id}`)
    requireLevel(clubId, memberId, levels.manager);
}

const personIn = (clubId: number, clubMemberId: number) =>
  one<ClubMember>`
    select * from club_members
    where id = ${clubMemberId} and club_id = ${clubId} and member_id is null` ?? refuseUnknown();

const refuseUnknown = () => refuse("회원을 찾을 수 없습니다.", { status: 404 });

function serializeCreated(row: ClubMember): CreatedMember {
  const isGuest = row.level === levels.guest;
  return {
    clubmb_idx: String(row.id),
    club_nick_name: row.nick_name,
    member_name: isGuest ? "게스트" : row.nick_name,
    level_code: String(row.level),
    member_aver: row.average,
    ...(isGuest && { choice: "T" }),
  };
}

const newcomers = z.object({
  club_idx: id,
  game_idx: id.optional(),
  new_member: z.array(newcomer).min(1).max(300),
} satisfies Fields<NewPeople & NewGuests>);

api(
  "club/admin/member/newjoin",
  { body: newcomers },
  ({ body: { club_idx, game_idx, new_member }, member }): { data: CreatedMember[] } => {
    if (game_idx) requireGuestHost(club_idx, game_idx, member.id);
    else requireEnroller(club_idx, member.id);
    const ids = game_idx
      ? new_member.map((sent) => addGuest(club_idx, game_idx, sent))
      : enterUnregistered(club_idx, new_member.map(personOf));
    return { data: ids.map((added) => serializeCreated(personIn(club_idx, added))) };
  },
);

/** Of a guest the whole record comes back. */
const change = z.looseObject({
  ...personFields,
  member_aver,
  club_idx: id,
  clubmb_idx: id,
  game_idx: id.optional(),
  level_code: whole,
  isOut: anything,
} satisfies Fields<PersonUpdate> & Partial<Fields<GuestUpdate>>);

api("club/admin/member/update", { body: change }, ({ body, member }) => {
  const { club_idx, clubmb_idx, game_idx } = body;
  if (game_idx) requireGuestHost(club_idx, game_idx, member.id);
  else requireLevel(club_idx, member.id, levels.manager);

  const row = personIn(club_idx, clubmb_idx);
  if (row.guest_of !== (game_idx ?? null)) refuseUnknown();
  // Safe to repeat: the guest editor sends its removals again after a partly failed save.
  if (body.level_code === levels.out) {
    if (game_idx) removeGuestEntry(game_idx, row.id);
    leaveClub(row);
    return;
  }

  if (row.level !== (game_idx ? levels.guest : levels.unregistered)) refuseUnknown();
  if (game_idx) update("club_members", row.id, guestColumns(body));
  else changeUnregistered(row.id, personOf(body));
});
