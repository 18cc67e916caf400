import { now } from "../clock.ts";
import { refuse } from "../refusal.ts";
import { all, insert, one, run } from "../store.ts";

/** On the wire a room's name never equals the id of a member. */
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

/** What somebody is to a room. */
export interface Seat {
  room_id: number;
  member_id: number;
  /** T in, F left, W invited. */
  state: "T" | "F" | "W";
  since_at: string;
  /** In club rooms only. */
  level: number | null;
  club_nick_name: string;
}

export const seatOf = (room: number, memberId: number | undefined) =>
  one<Seat>`select * from room_members where room_id = ${room} and member_id = ${memberId}`;

export const refuseOutsider = () => refuse("참여 중인 채팅방이 아닙니다.", { status: 403 });

/** The one-to-one room of two people, however they stand to it now. */
export const roomOfTwo = (memberId: number, otherId: number) =>
  one<{ room_id: number; own: Seat["state"]; other: Seat["state"] }>`
    select mine.room_id, mine.state as own, theirs.state as other
    from chat_members as mine join chat_members as theirs using (room_id)
    where mine.member_id = ${memberId} and theirs.member_id = ${otherId}`;

/** Lets somebody in, or asks them in. Only who had left begins anew, without the messages of before. */
export function seat(room: number, memberId: number, state: "T" | "W", since = now()): void {
  run`
    insert into chat_members (room_id, member_id, state, since_at)
    values (${room}, ${memberId}, ${state}, ${since})
    on conflict do update set state = excluded.state,
      since_at = iif(state = 'F', excluded.since_at, since_at)`;
}

/** A question that has not been answered goes with whoever asked it. */
export const leaveRoom = (room: number, memberId: number) =>
  run`
    update chat_members set state = 'F'
    where room_id = ${room} and (member_id = ${memberId} or state = 'W')`;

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
