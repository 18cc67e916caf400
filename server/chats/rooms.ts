import { now } from "../clock.ts";
import { forbid } from "../refusal.ts";
import { all, insert, one, run } from "../store.ts";

/** The `room_id`. Rooms and members share the names of collections, so it must never be a member's id. */
export const roomName = (id: number) => `room-${id}`;

/** The room that a name belongs to; 0 when it names none. */
export const roomId = (name: string) => Number(/^room-(\d{1,15})$/.exec(name)?.[1] ?? 0);

/** Gives a club its room; members from associate on are in it. */
export const openClubRoom = (clubId: number): number => insert("chat_rooms", { club_id: clubId });

/** Gives two people their room. */
export const openRoomOfTwo = (): number => insert("chat_rooms", { club_id: null });

/** The name of a club's room, or nothing when it has none. */
export function clubRoom(clubId: number): string {
  const room = one<{ id: number }>`select id from chat_rooms where club_id = ${clubId}`;
  return room ? roomName(room.id) : "";
}

/** A row of `room_members`. */
export interface RoomMember {
  room_id: number;
  member_id: number;
  /** T in, F left, W invited. */
  state: "T" | "F" | "W";
  since_at: string;
  /** In club rooms only. */
  level: number | null;
  club_nick_name: string;
}

export const findRoomMember = (room: number, memberId: number | undefined) =>
  one<RoomMember>`select * from room_members where room_id = ${room} and member_id = ${memberId}`;

export const refuseOutsider = () => forbid("참여 중인 채팅방이 아닙니다.");

/** The one-to-one room of two people, whatever their states in it. */
export const roomOfTwo = (memberId: number, otherId: number) =>
  one<{ room_id: number; own: RoomMember["state"]; other: RoomMember["state"] }>`
    select mine.room_id, mine.state as own, theirs.state as other
    from chat_members as mine join chat_members as theirs using (room_id)
    where mine.member_id = ${memberId} and theirs.member_id = ${otherId}`;

/** Adds or invites a member. Only one who had left gets a new start date, which hides older messages. */
export function joinRoom(room: number, memberId: number, state: "T" | "W", since = now()): void {
  run`
    insert into chat_members (room_id, member_id, state, since_at)
    values (${room}, ${memberId}, ${state}, ${since})
    on conflict do update set state = excluded.state,
      since_at = iif(state = 'F', excluded.since_at, since_at)`;
}

/** Also withdraws an invitation that is still open. */
export const leaveRoom = (room: number, memberId: number) =>
  run`
    update chat_members set state = 'F'
    where room_id = ${room} and (member_id = ${memberId} or state = 'W')`;

export function leaveRoomsOfTwo(memberId: number): void {
  const rooms = all<{ room_id: number }>`
    select room_id from chat_members where member_id = ${memberId} and state <> 'F'`;
  for (const { room_id } of rooms) leaveRoom(room_id, memberId);
}

/**
 * Rooms that a member's phone lists. One that was asked for shows once the other has answered, unless
 * the member was in it before.
 */
export const roomsOf = (memberId: number) =>
  all<{ id: number }>`
    select room_id as id from room_members as mine
    where member_id = ${memberId} and state <> 'F' and not exists (
      select 1 from chat_members as other
      where other.room_id = mine.room_id and other.member_id <> ${memberId} and state = 'W'
        and other.since_at <= mine.since_at)
    order by room_id`.map(({ id }) => id);
