import { insert, one } from "../store.ts";

/** On the wire a room's name never equals the id of a member. */
export const roomName = (id: number) => `room-${id}`;

/** Gives a club its room; members from associate on are in it. */
export const openClubRoom = (clubId: number): number => insert("chat_rooms", { club_id: clubId });

/** The name of a club's room, or nothing when it has none. */
export function clubRoom(clubId: number): string {
  const room = one<{ id: number }>`select id from chat_rooms where club_id = ${clubId}`;
  return room ? roomName(room.id) : "";
}
