import type {
  RawChatCaller,
  RawChatMember,
  RawInvitedRoom,
  RawListedRoom,
  RawRoomInfo,
} from "../../src/features/chats/types.ts";
import type { Member } from "../auth/members.ts";
import { toFlag } from "../serializers.ts";
import { all, one } from "../store.ts";
import { roomName, type RoomMember } from "./rooms.ts";

export const serializeCaller = (member: Member): RawChatCaller => ({
  member_idx: String(member.id),
  nick_name: member.nick_name,
  member_name: member.name,
});

interface MemberRow extends RoomMember {
  nick_name: string;
  name: string;
  picture: string;
  is_gone: number;
  is_muted: number;
  is_blocked: number;
}

/** Includes members who left, because their messages still need a name. */
function serializeMembers(room: number, viewerId: number): RawChatMember[] {
  const rows = all<MemberRow>`
    select room_members.*, members.nick_name, members.name, members.picture,
      members.deleted_at is not null or level = 0 as is_gone,
      exists (select 1 from chat_mutes as mute
        where mute.room_id = room_members.room_id and mute.member_id = members.id) as is_muted,
      exists (select 1 from blocks
        where blocks.member_id = ${viewerId} and target_id = members.id) as is_blocked
    from room_members join members on members.id = room_members.member_id
    where room_id = ${room} order by level desc, members.id`;
  return rows.map((row) => ({
    member_idx: String(row.member_id),
    nick_name: row.nick_name,
    club_nick_name: row.level === null ? undefined : row.club_nick_name,
    member_name: row.name,
    picture: row.picture,
    level_code: row.level === null ? null : String(row.level),
    is_del: toFlag(row.is_gone),
    is_active: row.state,
    is_push: toFlag(!row.is_muted),
    reg_date: row.since_at,
    is_blocked: toFlag(row.is_blocked),
  }));
}

export function serializeListedRoom(room: number, viewerId: number): RawListedRoom {
  const club = one<{ id: number; name: string; symbol: string }>`
    select clubs.* from clubs join chat_rooms on chat_rooms.club_id = clubs.id
    where chat_rooms.id = ${room}`;
  const members = serializeMembers(room, viewerId);
  const me = members.find(({ member_idx }) => member_idx === String(viewerId));
  return {
    room_id: roomName(room),
    cr_idx: room,
    type: club ? "C" : "P",
    club_info: club && [{ club_idx: String(club.id), club_name: club.name, symbol: club.symbol }],
    member_idx: String(viewerId),
    is_push: me?.is_push ?? "T",
    is_active: me?.is_active ?? "F",
    user_cnt: members.filter(({ is_active }) => is_active !== "F").length,
    user_list: members,
  };
}

export function serializeRoomInfo(room: number, viewerId: number): RawRoomInfo {
  const { user_list, ...room_info } = serializeListedRoom(room, viewerId);
  // A former member needs the room for the leave notice, but may not see its members.
  return { room_info, user_list: room_info.is_active === "F" ? [] : user_list };
}

export const serializeInvitedRoom = (room: number): RawInvitedRoom => ({
  room_id: roomName(room),
  cr_idx: room,
});
