import type { Flag, Id } from "@/core/wire";

/** One of `LEVEL` in `shared/levels.ts`. The `api` host writes it as text. */
export type ClubLevelCode = number;

/** The last months (r1, r3, r6), or the last whole month, quarter or half-year. */
export type BaseAveragePeriod = "r1" | "r3" | "r6" | "l1" | "lq" | "lh";

/** How requests to the `api` host name a club. */
export interface ClubId {
  club_idx: Id;
}

/** And somebody in it. */
export interface ClubMemberId extends ClubId {
  clubmb_idx: Id;
}

/** What the signed-in user is to a club. The flags are the server's: never derive them from the level. */
export interface ClubStanding {
  isMyClub: boolean;
  levelCode?: ClubLevelCode | null;
  /** The master is a manager too. */
  isManager: boolean;
  isMaster: boolean;
  clubNickName: string;
  memberName: string;
}

export interface ClubAnswer {
  id: number;
  clubName: string;
  address?: string | null;
  centerId?: number | null;
  centerName?: string | null;
  symbol?: string | null;
  intro?: string | null;
  categories?: string[] | null;
  openAge: boolean;
  age?: { average?: number | null } | null;
  records?: { league?: { average: number; count: number } | null } | null;
  /** `permission` is the lowest level that may use the room. */
  chatRoom?: { roomId: string; permission: ClubLevelCode } | null;
  baseAveragePeriod?: BaseAveragePeriod;
  baseAverageGameCount?: number;
  my?: ClubStanding | null;
}

export interface Club extends ClubAnswer {
  address: string;
  centerId: number;
  centerName: string;
  /** "" without an emblem. */
  symbol: string;
  intro: string;
  categories: string[];
  age: { average: number };
  chatRoom?: { roomId: string; permission: ClubLevelCode };
  /** Absent for guests, and for users who have neither joined nor applied. */
  my?: ClubStanding;
}

/** The club as the `api` host gives it. */
export interface ClubInfo {
  club_idx: Id;
  club_name: string;
  symbol?: string | null;
  center_idx?: Id | null;
  center_name?: string | null;
  /** The caller's own membership. */
  member?: { member_idx: Id; club_nick_name: string; member_name: string } | null;
}

export interface ClubMemberSummary {
  total: number;
  /** Members without an account. */
  unregister: number;
  /** Join requests. */
  wait: number;
  /** Members with an account, the master included. */
  regular: number;
}

export interface ClubMember {
  /** The `clubmb_idx` of the `api` host. */
  id: number;
  clubId: number;
  /** Empty, like `user`, for a member without an account. */
  userId?: number | null;
  user?: { picture?: string | null } | null;
  levelCode: ClubLevelCode;
  levelCodeTitle: string;
  clubNickName: string;
  memberName: string;
  isMe: boolean;
  /** Set by the managers; 0 or empty means that the club's policy holds. */
  memberHandicap?: number | null;
  /** What the club's policy gives. */
  handicap: { score: { total: number } };
  /** Set by the managers; 0 or empty means that the club's policy holds. */
  memberAverage?: number | null;
  /** What the club's policy gives. */
  clubMemberAverage?: number | null;
  isFemale: boolean;
  isDisabledPerson: boolean;
  /** "P" professional, "A" amateur. */
  playerType: string;
  /** "YYYYMMDD", of members without an account. */
  birth?: string | null;
}

/** The marks that every member has. */
export interface MarkFields {
  is_disabled_person: Flag;
  player_type: "P" | "A";
}

/** What is entered about somebody who has no account. */
export interface PersonFields extends MarkFields {
  new_member_name: string;
  /** "YYYYMMDD", or empty. */
  new_birth: string;
  is_female: Flag;
}

export interface PersonUpdate extends ClubMemberId, PersonFields {
  level_code: string;
  isOut: Flag;
}

/** A row of "club/admin/member/newjoin": an unregistered member, or the guest of a game. */
export interface CreatedMember {
  clubmb_idx: Id;
  club_nick_name: string;
  member_name: string;
  level_code?: Id;
  member_aver?: number | string | null;
  choice?: AttendanceChoice;
}

/** A join request that waits for a decision. Only managers get it. */
export interface ClubJoinRequest {
  /** The `clubmb_idx` of the `api` host. */
  id: number;
  userId: number;
  clubNickName: string;
  memberName: string;
  nickName?: string | null;
  picture?: string | null;
  /** "YYYYMMDD" */
  birth?: string | null;
  /** Anything but "male" counts as a woman. */
  gender?: string | null;
  /** Line breaks come as "<br>". */
  memo?: string | null;
}

export interface JoinRequest extends ClubId {
  member_name: string;
  club_nick_name: string;
  memo?: string;
  terms: true;
}

export interface JoinAnswer {
  clubmb_idx: Id;
}

/** A name that may hold a forbidden word. */
export interface NameCheck {
  str: string;
}

/** What a typed score holds: "F" no handicap, "T" all of it, "FM" the women's share. */
export type HandicapInclusion = "F" | "T" | "FM";

/** Named by its switch in the policy. */
export type HandicapKind =
  "handicapTotal" | "handicapFemale" | "handicapPro" | "handicapDisabledPerson" | "handicapSenior";

export interface HandicapRules {
  totalLimit: number;
  femaleLimit: number;
  /** Never positive. */
  proLimit: number;
  disabledPersonLimit: number;
  seniorStartAge: number;
  maxSeniorScore: number;
}

export interface HandicapPolicy extends Record<HandicapKind, boolean> {
  clubId: number;
  rules: HandicapRules;
  include: HandicapInclusion;
}

/** The policy as the `api` host gives it. The flags tell which kinds the club applies. */
export interface ClubHandicapSetting {
  club_idx?: Id;
  include?: HandicapInclusion | null;
  handy_female?: Flag;
  handy_pro?: Flag;
  handy_disabled_person?: Flag;
  handy_senior?: Flag;
}

/** 1 a regular game, 2 a lightning meetup. */
export type ClubGameType = 1 | 2;

/** "T" attends, "F" is absent, "W" has not decided. */
export type AttendanceChoice = "T" | "F" | "W";

interface GameOutline {
  id: number;
  title: string;
  /** "YYYY-MM-DD" */
  gameDate: string;
  /** "HH:mm" */
  gameTime?: string | null;
  centerName?: string | null;
}

/** A regular game or a meetup in a club's lists. */
export interface GameScheduleItem extends GameOutline {
  gameType: ClubGameType;
  isFinish: Flag;
  isRecorded: Flag;
  /** The viewer's own choice. */
  isApply?: AttendanceChoice | null;
}

/** A regular game as its own screens read it from the `apiv2` host. */
export interface GameSchedule extends GameOutline {
  clubId: number;
  gameNumber: number;
  /** 999 means no limit. */
  limitMember: number;
  fee?: string | number | null;
  content?: string | null;
  /** The viewer may edit and delete it. */
  isOwner: boolean;
  isLaneComplete: boolean;
  /** Its scores are final. */
  isFinish: boolean;
  isRemindPush: boolean;
  /** "N": the club's choice holds. */
  handiSocreType?: HandicapInclusion | "N";
  club?: { id: number; clubName: string; symbol?: string | null };
}

/** The years in which a club has games or records; the first is the one to show. */
export type ClubYears = number[];
