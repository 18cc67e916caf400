import type { AttendanceChoice } from "@/features/clubs/types";

export interface OwnChoice {
  choice: AttendanceChoice;
}

export interface MemberChoice extends OwnChoice {
  clubMemberId: number;
}

/** An entry of a game's attendance list. */
export interface GameMember extends MemberChoice {
  isMe?: boolean;
  /** When the answer was given. */
  createdAt?: string | null;
  clubMember: {
    /** May be empty for somebody without an account. */
    clubNickName?: string | null;
    memberName?: string | null;
    levelCode: number;
    user?: { picture?: string | null } | null;
  };
}

/** A person without an account, as the form holds and sends it. */
export interface CreateMember {
  id: number;
  memberName: string;
  birth: string;
  isFemale: boolean;
  isDisablePerson: boolean;
  isProPlayer: boolean;
  /** Empty where nothing is wrong; `message` is the server's. */
  error: { memberName: string; birth: string; message: string };
}

export interface CreateMembers {
  levelCode: 1;
  members: CreateMember[];
}
