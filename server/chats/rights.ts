import { z } from "zod";

import type { ChatMessage, ChatReadMark } from "../../src/features/chats/types.ts";
import type { Member } from "../auth/members.ts";
import { millis } from "../clock.ts";
import { levels } from "../clubs/rules.ts";
import { picturePath } from "../core/pictures.ts";
import { forbid } from "../refusal.ts";
import { one } from "../store.ts";
import { readDocument } from "./documents.ts";
import { refuseOutsider, roomId, roomName, type RoomMember, findRoomMember } from "./rooms.ts";

/**
 * Who may do what in the document store. `services/firestore.rules` says the same for the cloud, as
 * far as its language goes: change them together.
 */

/** Read marks are their member's, messages those of everybody in the room. */
export function mayRead(member: Member | undefined, collection: string): boolean {
  if (!member) return false;
  if (collection === String(member.id)) return true;
  const own = findRoomMember(roomId(collection), member.id);
  return own !== undefined && own.state !== "F";
}

const size = z.number().positive().max(20_000).optional();
/** How far a phone's clock may be ahead before its times are replaced. */
const CLOCK_TOLERANCE = 5_000;

/**
 * A time in the future would move read marks past every later message, so it is stored as now. The
 * milliseconds stay, because an offset of 1 orders documents within a second.
 */
const time = z
  .number()
  .nonnegative()
  .transform((sent) => (sent > millis() + CLOCK_TOLERANCE ? millis() + (sent % 1000) : sent));
const memberId = z.union([z.string(), z.number()]).transform(String);

const name = z.string().max(100).default("");

/** Other fields are dropped: a join request also holds what only the managers may read. */
const joinedMember = z.object({
  member_idx: memberId,
  nick_name: name,
  club_nick_name: name,
  member_name: name,
  level_code: z.coerce.string().max(2).default("10"),
});

const message = z
  .object({
    msg: z.string().max(20_000),
    timestamp: time,
    mb_idx: memberId,
    image: picturePath.optional(),
    width: size,
    height: size,
    notify: z.enum(["invite", "out", "register"]).optional(),
    member: joinedMember.optional(),
  })
  .refine(({ msg, image }) => Boolean(msg || image), "보낼 내용이 없습니다.");

const mark = z.object({
  lastest: z.coerce.number().pipe(time).optional(),
  reg_date: time.optional(),
});

/** Validates a document that a member writes and returns what to store; refuses without the right. */
export function checkWrite(
  member: Member | undefined,
  collection: string,
  doc: string,
  data: object,
) {
  if (!member) return refuseOutsider();
  const room = roomId(collection);
  return room
    ? checkMessage(member, room, doc, message.parse(data))
    : checkReadMark(member, Number(collection), doc, mark.parse(data));
}

function checkMessage(member: Member, room: number, doc: string, sent: ChatMessage) {
  const own = findRoomMember(room, member.id) ?? refuseOutsider();
  const before = readDocument(roomName(room), doc);
  // Messages never change. The same sender is retrying after a lost answer.
  if (before)
    return "mb_idx" in before && before.mb_idx === sent.mb_idx ? before : refuseOutsider();

  const isManager = own.state === "T" && (own.level ?? 0) >= levels.manager;
  const isOwn = sent.mb_idx === String(member.id);
  const permissions = {
    invite: () => isOwn && own.state === "T" && own.level === null,
    out: () => isManager || (isOwn && (own.state === "T" || !hasLeaveNotice(own))),
    register: () => isManager,
    ordinary: () => isOwn && own.state === "T",
  };
  if (!permissions[sent.notify ?? "ordinary"]()) return refuseOutsider();
  if (member.is_barred && !sent.notify)
    return forbid("토브린운영자에 의해 글쓰기 권한이 제한되었습니다.");
  return sent;
}

/** A member who has left may still write one leave notice. */
const hasLeaveNotice = ({ room_id, member_id }: RoomMember): boolean =>
  one<{ notify: string | null }>`
    select json_extract(body, '$.notify') as notify from documents
    where collection = ${roomName(room_id)} and json_extract(body, '$.mb_idx') = ${String(member_id)}
    order by json_extract(body, '$.timestamp') desc, doc desc limit 1`?.notify === "out";

/** A member writes their own marks, and another's only when that one's membership begins. */
function checkReadMark(member: Member, owner: number, doc: string, sent: ChatReadMark) {
  if (owner === member.id) return sent;
  const own = findRoomMember(roomId(doc), member.id);
  const other = findRoomMember(roomId(doc), owner);
  const isBeginning = own?.level === null || (own?.level ?? 0) >= levels.manager;
  return own?.state === "T" && other && isBeginning && sent.reg_date ? sent : refuseOutsider();
}

/** Members may delete their own read marks, as withdrawal does; nobody deletes messages. */
export const mayRemove = (member: Member | undefined, collection: string) =>
  member !== undefined && collection === String(member.id);
