import type { Flag, Id } from "../../core/wire.ts";

type Numeric = number | string;

/** A member as the follow requests name them. */
export interface FriendAnswer {
  member_idx: Id;
  nick_name: string;
  member_name?: string | null;
  /** In the lists of `recommend_club`. */
  club_nick_name?: string | null;
  picture?: string | null;
  is_follow?: Flag | null;
  is_favorite?: Flag | null;
  /** "F" for a member who refuses followers. */
  is_followable?: Flag | null;
  is_me?: Flag | null;
}

export interface Friend extends FriendAnswer {
  member_idx: string;
}

export interface FollowListAnswer {
  following?: FriendAnswer[] | null;
  follower?: FriendAnswer[] | null;
  recommend?: FriendAnswer[] | null;
  /** By the club's name. */
  recommend_club?: Record<string, FriendAnswer[] | null> | null;
}

export interface FollowList {
  following: Friend[];
  follower: Friend[];
  recommend: Friend[];
  recommend_club: Record<string, Friend[]>;
}

export type HonorKind = "perfect" | "800" | "700";

/** A perfect game or a high series, as the hall of fame lists it. */
export interface Honor {
  member_idx: Id;
  picture?: string | null;
  club_nick_name?: string | null;
  member_name?: string | null;
  club_name?: string | null;
  honor: string;
  /** 1 is a regular game, 2 a meetup, anything else practice. */
  type: Numeric;
  title?: string | null;
  center_name?: string | null;
  game_date: string;
  honor_score: Numeric;
  honor_game_list?: { score: Numeric }[] | null;
}

export interface HonorFilter {
  club_idx?: string;
  honor: HonorKind | "";
  rYear: string;
  /** "" for the whole year, a quarter ("1q"), a half ("PQ", "LQ") or a month ("03"). */
  rPeriod: string;
}

export interface HonorsRequest extends HonorFilter {
  page: number;
}

export interface HonorsAnswer {
  honor_year?: Numeric[] | null;
  honor_list?: Honor[] | null;
}

/** A member of a ranking when `member_idx` is set, else a club. */
export interface RankingRow {
  member_idx?: Id | null;
  nick_name?: string | null;
  member_name?: string | null;
  picture?: string | null;
  tier?: string | null;
  gender?: string | null;
  club_idx?: Id | null;
  club_name?: string | null;
  symbol?: string | null;
  /** Regular games of the club in the period. */
  moim_count?: Numeric | null;
  club_member_count?: Numeric | null;
  /** Null or 0 without a place. */
  ranking?: Numeric | null;
  /** Places gained since the day before; null for a new entry. */
  rankingInc?: number | null;
  percent?: Numeric | null;
  average?: Numeric | null;
  game_count?: Numeric | null;
  is_me?: Flag;
  /** Added by the app, to the own rows that stand before the list. */
  visibleGuide?: boolean;
}

/** "P" ranks members, "C" clubs. */
export type RankingType = "P" | "C";

export interface RankingFilter {
  type: RankingType;
  location: string;
  gender: "all" | "male" | "female";
}

export interface RankingListRequest extends RankingFilter {
  page: number;
}

export interface RankingSearch {
  type: RankingType;
  keyword: string;
}

export interface RankingListAnswer {
  ranking_list?: RankingRow[] | null;
  my_ranking?: RankingRow | null;
  my_club_ranking?: RankingRow[] | null;
}
