import { z } from "zod";

import type { ChatMessage, ChatReadMark } from "../../src/features/chats/types.ts";
import type { Member } from "../auth/members.ts";
import { levels } from "../clubs/rules.ts";
import { picturePath } from "../core/pictures.ts";
import { refuse } from "../refusal.ts";
import { one } from "../store.ts";
import { readDocument } from "./documents.ts";
import { refuseOutsider, roomId, roomName, type Seat, seatOf } from "./rooms.ts";

/**
 * Who may do what in the document store. `services/firestore.rules` says the same for the cloud, as
 * far as its language goes: change them together.
 */

/** Read marks are their member's, messages those of everybody in the room. */
export function mayRead(member: Member | undefined, collection: string): boolean {
  if (!member) return false;
  if (collection === String(member.id)) return true;
  const seat = seatOf(roomId(collection), member.id);
  return seat !== undefined && seat.state !== "F";
}

const size = z.number().positive().max(20_000).optional();
const when = z.number().nonnegative();
const memberId = z.union([z.string(), z.number()]).transform(String);

const message = z
  .object({
    msg: z.string().max(20_000),
    timestamp: when,
    mb_idx: memberId,
    image: picturePath.optional(),
    width: size,
    height: size,
    notify: z.enum(["invite", "out", "register"]).optional(),
    member: z.looseObject({ member_idx: memberId }).optional(),
  })
  .refine(({ msg, image }) => Boolean(msg || image), "보낼 내용이 없습니다.");

const mark = z.object({ lastest: z.coerce.number().optional(), reg_date: when.optional() });

/** What goes into the store for a document that a member sends; refuses what is not theirs to say. */
export function accepted(
  member: Member | undefined,
  collection: string,
  doc: string,
  data: object,
) {
  if (!member) return refuseOutsider();
  const room = roomId(collection);
  return room
    ? acceptedMessage(member, room, doc, message.parse(data))
    : acceptedMark(member, Number(collection), doc, mark.parse(data));
}

function acceptedMessage(member: Member, room: number, doc: string, sent: ChatMessage) {
  const seat = seatOf(room, member.id) ?? refuseOutsider();
  const before = readDocument(roomName(room), doc);
  // The phone did not hear that it had arrived, or somebody tries to change what was said.
  if (before)
    return "mb_idx" in before && before.mb_idx === sent.mb_idx ? before : refuseOutsider();

  const isManager = seat.state === "T" && (seat.level ?? 0) >= levels.manager;
  const isOwn = sent.mb_idx === String(member.id);
  const may = {
    invite: () => isOwn && seat.state === "T" && seat.level === null,
    out: () => isManager || (isOwn && (seat.state === "T" || !hasSaidGoodbye(seat))),
    register: () => isManager,
    nothing: () => isOwn && seat.state === "T",
  };
  if (!may[sent.notify ?? "nothing"]()) return refuseOutsider();
  if (member.is_barred && !sent.notify)
    return refuse("토브린운영자에 의해 글쓰기 권한이 제한되었습니다.", { status: 403 });
  return sent;
}

/** Whoever has left may say so, once. */
const hasSaidGoodbye = ({ room_id, member_id }: Seat): boolean =>
  one<{ notify: string | null }>`
    select json_extract(body, '$.notify') as notify from documents
    where collection = ${roomName(room_id)} and json_extract(body, '$.mb_idx') = ${String(member_id)}
    order by json_extract(body, '$.timestamp') desc, doc desc limit 1`?.notify === "out";

/** One's own, and that of somebody with whom a room begins. */
function acceptedMark(member: Member, owner: number, doc: string, sent: ChatReadMark) {
  if (owner === member.id) return sent;
  const own = seatOf(roomId(doc), member.id);
  const other = seatOf(roomId(doc), owner);
  const isBeginning = own?.level === null || (own?.level ?? 0) >= levels.manager;
  return own?.state === "T" && other && isBeginning && sent.reg_date ? sent : refuseOutsider();
}

/** Only an account that ends takes its read marks along; messages stay. */
export const mayRemove = (member: Member | undefined, collection: string) =>
  member !== undefined && collection === String(member.id);
