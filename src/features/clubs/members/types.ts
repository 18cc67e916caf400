import type { ClubId, ClubMemberId, PersonFields } from "../types.ts";

export interface NickNameUpdate extends ClubMemberId {
  club_nick_name: string;
}

/** The marks go in both spellings. */
export interface NewPerson extends PersonFields {
  disabled_person: boolean;
  /** A professional. */
  type: boolean;
  female: boolean;
}

export interface NewPeople extends ClubId {
  new_member: NewPerson[];
}
