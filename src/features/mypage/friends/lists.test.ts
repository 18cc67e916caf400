/*
 * Checks the list updates behind the friends screen and the naming of a card. The same members
 * stand in several fixture lists, so an update has to reach each copy while untouched records keep
 * their identity.
 */
import { expect, it } from "vitest";

import type { Friend } from "@/features/rankings/types";

import { displayName, type FriendLists, withFavorite, withFollow } from "./lists";

/**
 * The nickname doubles as the id, so expected orders can be read as names.
 */
const friend = (nick_name: string, more: Partial<Friend> = {}): Friend => ({
  member_idx: nick_name,
  nick_name,
  ...more,
});
const names = (list: Friend[]) => list.map(({ member_idx }) => member_idx);

const newcomer = friend("나비", { is_follow: "F" });
const favorite = friend("하늘", { is_follow: "T", is_favorite: "T" });
/**
 * `following` starts out of sorted order, which lets the tests tell a sort from a patch in place.
 */
const lists: FriendLists = {
  following: [friend("다람", { is_follow: "T" }), favorite, friend("가을", { is_follow: "T" })],
  follower: [favorite, newcomer],
  recommend: [newcomer],
  randomRecommends: [newcomer],
  recommend_club: { 새벽: [{ ...newcomer, club_nick_name: "새벽나비" }] },
};

it("sorts a new friend in and marks them in every list, leaving other records alone", () => {
  // The newcomer is not in `following` yet, so the list gets sorted: the favourite 하늘 first, then
  // 가을, 나비 and 다람 by name.
  const next = withFollow(lists, { ...newcomer, is_follow: "T", club_nick_name: "저녁나비" });
  expect(names(next.following)).toEqual(["하늘", "가을", "나비", "다람"]);
  for (const entry of [next.follower[1], next.recommend[0], next.randomRecommends[0]])
    expect(entry?.is_follow).toBe("T");
  // The update carries another club nickname, but only the follow flag is copied, so this club's
  // own nickname stays.
  expect(next.recommend_club["새벽"]).toMatchObject([
    { is_follow: "T", club_nick_name: "새벽나비" },
  ]);
  // `toBe` compares identity: an equal copy would fail.
  expect(next.follower[0]).toBe(favorite);
});

it("keeps the order when a friend is unfollowed or becomes a favourite", () => {
  // Unfollowing clears the favourite flag as well, hence the "F" expected for 하늘 below.
  const unfollowed = withFollow(lists, { ...favorite, is_follow: "F" });
  const next = withFavorite(unfollowed, friend("가을", { is_favorite: "T" }));
  expect(next.following).toMatchObject([
    { member_idx: "다람" },
    { member_idx: "하늘", is_follow: "F", is_favorite: "F" },
    { member_idx: "가을", is_follow: "T", is_favorite: "T" },
  ]);
});

it.each([
  ["P", { member_name: "김나비", club_nick_name: "총무" }, "나비(김나비)"],
  ["C", { member_name: "김나비", club_nick_name: "총무" }, "총무(김나비)"],
  ["C", { member_name: "김나비" }, "나비(김나비)"],
  ["C", { member_name: "", club_nick_name: "총무" }, "나비"],
] as const)("names a card of type %s with %j", (type, more, name) => {
  expect(displayName(friend("나비", more), type)).toBe(name);
});
