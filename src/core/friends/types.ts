import type { FollowedMember } from "@/core/member/types";
import type { Flag } from "@/core/wire";

/** A row of the friends ranking; the member's own is among them. */
export interface FriendRank {
  member_idx: string;
  nick_name: string;
  member_name: string;
  picture: string;
  tier: string;
  average: number | string | null;
  game_count: number;
  /** Empty or 0 for a member without a rank. */
  ranking: number | string | null;
  /** Places gained since the last ranking; null for a new entry. */
  rankingInc: number | null;
  is_me: Flag;
  /** Place on the chart, 0 to 100. */
  dot: number;
}

export interface FriendRankingAnswer {
  ranking_list?: Omit<FriendRank, "dot">[] | null;
}

export interface Friends {
  rankingValue: FriendRank[];
  dashboardValue: FollowedMember[];
}
