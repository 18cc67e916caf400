import type { Flag, Id } from "@/core/wire";
import type { PickedCenter } from "@/features/centers/types";
import type { AttendanceChoice, ClubId, HandicapInclusion } from "@/features/clubs/types";

/** Scores, handicaps and averages come as numbers or as text; empty or absent is none. */
export type Figure = number | string | null;

/** A meetup or a regular game, as routes and requests to the `api` host name it. */
export interface GameParams extends ClubId {
  game_idx: Id;
}

/** A meetup or a regular game, as the `api` host tells it. */
export interface ScheduleRecord {
  club_idx: Id;
  game_idx: Id;
  /** 1 a regular game, 2 a meetup. */
  game_type: Id;
  title: string;
  /** "YYYY-MM-DD" */
  game_date: string;
  /** "HH:mm" */
  game_time: string;
  center_idx?: Id | null;
  center_name?: string | null;
  /** The organiser's. */
  club_nick_name?: string | null;
  content?: string | null;
  push?: boolean | string | null;
  fee?: string | null;
  game_number?: Id | null;
  /** 999 is no limit. */
  limit_member?: Id | null;
  /** What the typed scores of this game hold; empty where the club's setting holds. */
  handi_socre_type?: HandicapInclusion | "" | null;
  is_finish?: Flag;
}

/** What the forms of meetups and regular games hold, and send. */
export interface GameValues extends Partial<ScheduleRecord> {
  club_idx: Id;
  /** As the picker handed it back. */
  center?: PickedCenter;
}

export interface RecentGame extends ClubId {
  /** Without it, a regular game. */
  game_type?: 2;
}

export interface GameDay extends GameParams {
  game_date: string;
}

/** One game of a meetup. */
export interface MeetupGameIds extends GameParams {
  game_seq: Id;
}

export interface GameAnswer extends GameParams {
  /** Without it, the signed-in member. */
  clubmb_idx?: Id;
  choice: AttendanceChoice;
}

/** Somebody of the club in one game: in its attendance list, in a team or on a lane. */
export interface GameMember {
  clubmb_idx: Id;
  member_idx?: Id | null;
  club_nick_name: string;
  member_name?: string | null;
  picture?: string | null;
  /** "2" is a guest. */
  level_code?: Id;
  choice?: AttendanceChoice;
  /** When the choice was made, "YYYY-MM-DD HH:mm:ss". */
  reg_date?: string | null;
  is_me?: Flag;
  /** The member's own handicap; in a saved team, the handicap of that game. */
  member_handi?: Figure;
  club_member_handi?: Figure;
  member_aver?: Figure;
  club_member_avr?: Figure;
  aver?: Figure;
  is_female?: Flag;
  is_disabled_person?: Flag;
  is_senior?: Flag;
  player_type?: "P" | "A";
}

/** A bowler of a saved team, with the result of that game. */
export interface TeamMember extends GameMember {
  gm_idx: Id;
  score?: Figure;
  allcover?: Flag;
  perfect?: Flag;
}

export interface MeetupTeam {
  teamHandi?: Figure;
  joins?: TeamMember[] | null;
}

export interface MeetupGame {
  game_seq: Id;
  bIsSetted: Flag;
  bIsSubmitted: Flag;
  /** By team name: "개인전", or "A팀", "B팀" … */
  aTeams?: Record<string, MeetupTeam> | null;
}

/** One bowler's day at a meetup. */
export interface MeetupRecordRow {
  club_nick_name: string;
  picture?: string | null;
  sum?: Figure;
  average?: Figure;
  /** The best game. */
  high?: Figure;
  /** The base average. */
  standard?: Figure;
  /** The day's average less the base average. */
  gap?: Figure;
  record?:
    { game_seq: Id; score?: Figure; handicap?: Figure; allcover?: Flag; perfect?: Flag }[] | null;
}

/** A bowler in the saved lane plan of a regular game. */
export interface SeatedMember extends GameMember {
  lane_number: Id;
  lane_seat: Id;
}

/** The answer of "club/game/detail": a meetup has `aGames`, a regular game `aJoin`. */
export interface MeetupDetailAnswer {
  aGameSchedule: ScheduleRecord;
  aGames?: MeetupGame[] | null;
  aJoin?: SeatedMember[] | null;
  club_member_list?: GameMember[] | null;
  is_owner?: Flag;
  is_remind_push?: Flag;
  like?: { is_like: Flag; count: number | string } | null;
}

export interface MeetupDetail extends MeetupDetailAnswer {
  aGames: MeetupGame[];
  aJoin: SeatedMember[];
  club_member_list: GameMember[];
  like: { is_like: Flag; count: number };
}

export interface MeetupStateQuery extends GameParams {
  mode: "get";
}

export interface MeetupStart extends GameParams {
  mode: "set";
  game_state: "start";
}

export interface MeetupStateAnswer {
  /** Only "start" has a meaning: teams have been saved. */
  game_state?: string | null;
}

export interface GameLikeAnswer {
  isLike: Flag;
  likeCount: number | string;
}
