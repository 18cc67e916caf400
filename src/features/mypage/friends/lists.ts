import { compareTexts } from "@/core/utils/collation";
import type { FollowList, Friend } from "@/features/rankings/types";

export interface FriendLists extends FollowList {
  /** The members of the strip in the first tab. */
  randomRecommends: Friend[];
}

const sortName = (friend: Friend) => friend.nick_name || friend.club_nick_name || "";

const favoritesFirst = (a: Friend, b: Friend) =>
  Number(b.is_favorite === "T") - Number(a.is_favorite === "T") ||
  compareTexts(sortName(a), sortName(b));

/** All other records stay the same objects, so that their cards are not redrawn. */
export const patchMember = (list: Friend[], memberId: string, patch: Partial<Friend>) =>
  list.map((friend) => (friend.member_idx === memberId ? { ...friend, ...patch } : friend));

/** A member who is unfollowed keeps their row; one who is new is sorted in. */
export function withFollow(lists: FriendLists, updated: Friend): FriendLists {
  const { member_idx, is_follow } = updated;
  // Only a followed member can be a favourite.
  const patch: Partial<Friend> =
    is_follow === "T" ? { is_follow } : { is_follow, is_favorite: "F" };
  const change = (list: Friend[]) => patchMember(list, member_idx, patch);
  const isListed = lists.following.some((friend) => friend.member_idx === member_idx);
  return {
    following: isListed
      ? change(lists.following)
      : [...lists.following, updated].sort(favoritesFirst),
    follower: change(lists.follower),
    recommend: change(lists.recommend),
    randomRecommends: change(lists.randomRecommends),
    recommend_club: Object.fromEntries(
      Object.entries(lists.recommend_club).map(([name, list]) => [name, change(list)]),
    ),
  };
}

export function withFavorite(lists: FriendLists, { member_idx, is_favorite }: Friend): FriendLists {
  return { ...lists, following: patchMember(lists.following, member_idx, { is_favorite }) };
}

/** "P" names a member by the main nickname, "C" by the one in a club. */
export function displayName(friend: Friend, type: "P" | "C"): string {
  if (!friend.member_name) return friend.nick_name;
  const nickName = (type === "C" && friend.club_nick_name) || friend.nick_name;
  return `${nickName}(${friend.member_name})`;
}
