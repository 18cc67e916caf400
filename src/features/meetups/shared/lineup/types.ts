import type { Id } from "../../../../core/wire.ts";
import type { AttendanceChoice } from "../../../clubs/types.ts";
import type { Figure, GameParams } from "../../types.ts";

/** A club member or guest who can be placed in a team or on a lane. */
export interface Bowler {
  clubmb_idx: Id;
  id?: Id;
  club_nick_name: string;
  member_name?: string | null;
  picture?: string | null;
  level_code?: Id | null;
  choice?: AttendanceChoice | null;
  member_handi?: Figure;
  /** Entered by hand. */
  member_aver?: Figure;
  club_member_avr?: Figure;
  aver?: Figure;
  /** In the game whose teams are arranged. */
  score?: Figure;
}

/** What the guests modal adds to a member's record. */
export interface GuestFields {
  /** Of the row in the modal. */
  id: string;
  level_code: "2";
  new_member_name: string;
  member_name: string;
  member_aver?: Figure;
}

export type Guest = Bowler & GuestFields;

export interface NewGuests extends GameParams {
  new_member: GuestFields[];
}

/** The guest's whole record. */
export interface GuestUpdate extends GameParams, Omit<Guest, "level_code"> {
  /** "0" removes the guest. */
  level_code: "2" | "0";
}

export interface GuestChanges {
  created: Bowler[];
  edited: Guest[];
  removed: Guest[];
}
