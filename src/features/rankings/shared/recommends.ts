import type { FollowList, Friend } from "../types";

const MOST_RECOMMENDS = 10;

/** Up to ten of the recommended members who are not followed yet, each once, in random order. */
export function pickRecommends(
  { recommend, recommend_club }: Pick<FollowList, "recommend" | "recommend_club">,
  random = Math.random,
): Friend[] {
  const firsts = new Map<string, Friend>();
  for (const friend of [recommend, ...Object.values(recommend_club)].flat())
    if (!firsts.has(friend.member_idx)) firsts.set(friend.member_idx, friend);

  return [...firsts.values()]
    .filter(({ is_follow }) => is_follow !== "T")
    .map((friend) => ({ friend, lot: random() }))
    .sort((a, b) => a.lot - b.lot)
    .slice(0, MOST_RECOMMENDS)
    .map(({ friend }) => friend);
}
