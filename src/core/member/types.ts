import type { Flag } from "@/core/wire";

export interface MemberInfoRequest {
  ot_mb_idx: number;
}

/** A member's public profile as "my/info" sends it: either list may be left out. */
export interface MemberInfoAnswer {
  member: ShownMember;
  my_club?: MemberClub[] | null;
  follow?: { following_list?: FollowedMember[] | null } | null;
}

/** The same profile as the cache holds it, with both lists. */
export interface MemberInfo {
  member: ShownMember;
  my_club: MemberClub[];
  follow: { following_list: FollowedMember[] };
}

export interface ShownMember {
  /** Digits. */
  member_idx: string;
  member_name: string;
  nick_name: string;
  email: string;
  /** Path on the image host, or "". */
  picture: string;
  /** Whether the signed-in member follows this one. */
  is_follow: Flag;
  /** "F" refuses new followers. */
  is_followable: Flag;
  /** Whether an active reporter. */
  is_active: Flag;
}

export interface MemberClub {
  club_idx: string;
  club_name: string;
  /** Path on the image host, or "". */
  symbol: string;
  sido: string;
  gugun: string;
  center_name: string;
  /** The club's next meeting, in the server's words. */
  schedule?: { str_game_date: string } | null;
  new_post: number | string;
  club_member_cnt: number | string;
  /** Names the club's chat room; "" when it has none. */
  room_id: string;
}

/** Somebody the member follows, with their last day of bowling. */
export interface FollowedMember {
  member_idx: string;
  nick_name: string;
  member_name: string;
  picture: string;
  /** "YYYY-MM-DD", or empty for somebody without games. */
  game_date: string | null;
  average: number | string | null;
  game_number: number | string | null;
}
