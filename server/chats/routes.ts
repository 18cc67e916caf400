import { z } from "zod";

import "./controls.ts";

import type {
  ChatAcceptance,
  ChatAnswer,
  ChatBlock,
  ChatInvitation,
  ChatLeave,
  ChatSettings,
  PushNotice,
  RawBlockedMember,
  RawInvitedRoom,
  RawListedRoom,
  RawRoomInfo,
  RoomBell,
  RoomKey,
} from "../../src/features/chats/types.ts";
import { millis, now } from "../clock.ts";
import { membershipOf } from "../clubs/members.ts";
import { levels } from "../clubs/rules.ts";
import { push } from "../core/pushes.ts";
import { anything, type Fields, flag, id } from "../fields.ts";
import { forbid, Refusal, refuse } from "../refusal.ts";
import { api } from "../routes.ts";
import { all, one, run, update } from "../store.ts";
import { readDocument, writeDocument } from "./documents.ts";
import {
  serializeCaller,
  serializeInvitedRoom,
  serializeListedRoom,
  serializeRoomInfo,
} from "./serializers.ts";
import {
  joinRoom,
  leaveRoom,
  openClubRoom,
  openRoomOfTwo,
  refuseOutsider,
  roomId,
  roomName,
  roomOfTwo,
  roomsOf,
  type RoomMember,
  findRoomMember,
} from "./rooms.ts";

/** Open to guests, because the unread badge requests it at every change of screen. */
api("chat/list", { guest: true }, ({ member }): ChatAnswer<RawListedRoom[]> =>
  member
    ? {
        data: roomsOf(member.id).map((room) => serializeListedRoom(room, member.id)),
        params: serializeCaller(member),
      }
    : { data: [], params: { member_idx: "" } },
);

const roomKey = z.object({
  cr_idx: id.nullish(),
  club_idx: id.nullish(),
  room_id: z.string().nullish(),
} satisfies Fields<RoomKey>);

/** A club gets its room with the first member who looks for it. */
function roomOfClub(clubId: number, memberId: number): number | undefined {
  const known = one<{ id: number }>`select id from chat_rooms where club_id = ${clubId}`;
  if (known) return known.id;
  const isInside = (membershipOf(clubId, memberId)?.level ?? 0) >= levels.associate;
  return isInside ? openClubRoom(clubId) : undefined;
}

api("chat/info", { body: roomKey }, ({ body, member }): ChatAnswer<RawRoomInfo> => {
  const { cr_idx, club_idx, room_id } = body;
  const found =
    cr_idx ?? (club_idx ? roomOfClub(club_idx, member.id) : undefined) ?? roomId(room_id ?? "");
  const own = findRoomMember(found, member.id);
  // A former club member still gets the room, to write the leave notice into it.
  const isKnown = own !== undefined && (own.state !== "F" || own.level !== null);
  return {
    data: isKnown ? serializeRoomInfo(found, member.id) : {},
    params: serializeCaller(member),
  };
});

/** A start in the future would hide every message from both members, so it becomes now. */
const startDate = z
  .string()
  .regex(/^\d{4}-\d\d-\d\d \d\d:\d\d:\d\d$/)
  .refine((date) => !Number.isNaN(millis(date)))
  .transform((date) => (date > now() ? now() : date));

const invitation = z.object({
  ot_mb_idx: id,
  reg_date: startDate,
} satisfies Fields<ChatInvitation>);

api(
  "chat/invite",
  { body: invitation },
  ({ body: { ot_mb_idx: otherId, reg_date }, member }): ChatAnswer<RawInvitedRoom> | Refusal => {
    if (member.is_barred) return refuse("토브린운영자에 의해 채팅사용이 제한되었습니다.");
    if (!member.is_identified)
      return refuse("1:1 채팅을 이용하기 위해\n최초 1회의 본인 확인이 필요합니다");
    const other = one<{ is_chat_invite: number }>`
      select * from members where id = ${otherId} and deleted_at is null`;
    if (!other || otherId === member.id)
      return refuse("존재하지 않는 회원입니다.", { status: 404 });
    if (isBlocked(member.id, otherId)) return refuse("차단해제 후 1:1채팅을 신청 할 수 있습니다.");
    if (isBlocked(otherId, member.id)) return refuse("차단.");

    const old = roomOfTwo(member.id, otherId);
    const data = old && serializeInvitedRoom(old.room_id);
    if (old && old.own !== "F" && old.other === "T") {
      if (old.own === "W") acceptRequest(old.room_id, member.id, otherId);
      return new Refusal("채팅방 존재함", { data, params: serializeCaller(member) });
    }
    if (old?.own === "T" && old.other === "W")
      return refuse("수락 대기.", { data, params: serializeCaller(member) });
    if (!other.is_chat_invite) return refuse("1:1 채팅신청을 수신거부한 회원입니다.");

    const room = old?.room_id ?? openRoomOfTwo();
    joinRoom(room, member.id, "T", reg_date);
    joinRoom(room, otherId, "W", reg_date);
    return { data: serializeInvitedRoom(room), params: serializeCaller(member) };
  },
);

/** Inviting one's inviter accepts their request; the mark's `reg_date` reloads their room list. */
function acceptRequest(room: number, memberId: number, otherId: number): void {
  joinRoom(room, memberId, "T");
  const mark = readDocument(String(otherId), roomName(room));
  writeDocument(String(otherId), roomName(room), { ...mark, reg_date: millis() });
}

const isBlocked = (by: number, whom: number) =>
  one`select 1 from blocks where member_id = ${by} and target_id = ${whom}` !== undefined;

const requireRoomMember = (cr_idx: number, memberId: number): RoomMember => {
  const own = findRoomMember(cr_idx, memberId);
  return own && own.state !== "F" ? own : refuseOutsider();
};

const notice = z.object({
  cr_idx: id,
  msg: z.string().min(1).max(20_000),
  exc_mb_idx: z.array(id).max(10_000).default([]),
} satisfies Fields<PushNotice>);

/** Notifies the other members, except the excluded and muted, with or without a preview. */
api("chat/push", { body: notice }, ({ body: { cr_idx, msg, exc_mb_idx }, member }) => {
  if (member.is_barred) return forbid("토브린운영자에 의해 글쓰기 권한이 제한되었습니다.");
  const own = requireRoomMember(cr_idx, member.id);
  const receivers = all<{ id: number; is_chat_preview: number }>`
    select members.id, is_chat_preview from room_members join members on members.id = member_id
    where room_id = ${cr_idx} and state <> 'F' and is_chat and members.id <> ${member.id}
      and members.id not in (select value from json_each(${exc_mb_idx}))
      and not exists (select 1 from chat_mutes
        where chat_mutes.room_id = ${cr_idx} and chat_mutes.member_id = members.id)`;

  const name = own.club_nick_name || member.nick_name;
  for (const [isPreview, text] of [
    [1, `${name}: ${msg.length > 100 ? `${msg.slice(0, 100)}…` : msg}`],
    [0, "새 메시지가 도착했습니다."],
  ] as const)
    push({
      to: receivers.filter((one) => one.is_chat_preview === isPreview).map((one) => one.id),
      kind: "chat",
      text,
      link: `tovrin://chat/${cr_idx}`,
      refId: cr_idx,
    });
});

const acceptance = z.object({
  cr_idx: id,
  ot_mb_idx: anything,
  is_active: anything,
  // A later start would hide the request itself.
  reg_date: anything,
} satisfies Fields<ChatAcceptance>);

api("chat/udt/accept", { body: acceptance }, ({ body: { cr_idx }, member }) => {
  requireRoomMember(cr_idx, member.id);
  run`update chat_members set state = 'T' where room_id = ${cr_idx} and member_id = ${member.id}`;
});

const leave = z.object({ cr_idx: id } satisfies Fields<ChatLeave>);

api("chat/udt/leave", { body: leave }, ({ body: { cr_idx }, member }) => {
  // A retry after a lost answer.
  if (findRoomMember(cr_idx, member.id)?.state === "F") return;
  const { level } = requireRoomMember(cr_idx, member.id);
  if (level !== null) return refuse("클럽 채팅방은 클럽을 탈퇴하면 나갈 수 있습니다.");
  leaveRoom(cr_idx, member.id);
});

const bell = z.object({ cr_idx: id, is_push: flag } satisfies Fields<RoomBell>);

api("chat/udt/alarm", { body: bell }, ({ body: { cr_idx, is_push }, member }) => {
  requireRoomMember(cr_idx, member.id);
  if (is_push) run`delete from chat_mutes where room_id = ${cr_idx} and member_id = ${member.id}`;
  else run`insert or ignore into chat_mutes (room_id, member_id) values (${cr_idx}, ${member.id})`;
});

const block = z.object({ ot_mb_idx: id, is_block: flag } satisfies Fields<ChatBlock>);

/** Whoever blocks somebody also leaves the room of the two. */
api(
  "chat/udt/block",
  { body: block },
  ({ body: { ot_mb_idx: otherId, is_block }, member }): Omit<ChatAnswer<never>, "data"> => {
    if (!one`select 1 from members where id = ${otherId} and id <> ${member.id}`)
      return refuse("존재하지 않는 회원입니다.", { status: 404 });
    if (is_block) {
      run`insert or ignore into blocks (member_id, target_id) values (${member.id}, ${otherId})`;
      const shared = roomOfTwo(member.id, otherId);
      if (shared) leaveRoom(shared.room_id, member.id);
    } else {
      run`delete from blocks where member_id = ${member.id} and target_id = ${otherId}`;
    }
    return { params: serializeCaller(member) };
  },
);

api("chat/blocklist", {}, ({ member }): { data: RawBlockedMember[] } => ({
  data: all<{ id: number; nick_name: string; name: string; picture: string }>`
    select members.* from blocks join members on members.id = target_id
    where member_id = ${member.id} order by nick_name`.map((target) => ({
    member_idx: String(target.id),
    nick_name: target.nick_name,
    member_name: target.name,
    picture: target.picture,
  })),
}));

const choices = z.object({
  is_chat: flag.optional(),
  is_chat_preview: flag.optional(),
  is_chat_invite: flag.optional(),
} satisfies Fields<ChatSettings>);

api("my/chat/update", { body: choices }, ({ body, member }) => {
  update("members", member.id, body);
});
