/*
 * Checks that pickRecommends drops repeated and followed members, and that it draws lots before it
 * cuts to ten.
 */
import { expect, test } from "vitest";

import type { Friend } from "../types";
import { pickRecommends } from "./recommends";

const friend = (id: number, more?: Partial<Friend>): Friend => ({
  member_idx: String(id),
  nick_name: `회원${id}`,
  ...more,
});

test("a member is recommended once, by their first entry, and never when followed", () => {
  // Member 2 is followed in the first entry, so the later one without the flag can't bring them
  // back. Equal lots keep the order.
  const picked = pickRecommends(
    {
      recommend: [friend(1), friend(2, { is_follow: "T" })],
      recommend_club: { 가: [friend(1, { nick_name: "또" }), friend(2)], 나: [friend(3)] },
    },
    () => 0,
  );
  expect(picked).toEqual([friend(1), friend(3)]);
});

test("the ten are drawn from all, not from the first ten", () => {
  let lot = 1;
  const recommend = Array.from({ length: 14 }, (_, index) => friend(index + 1));
  // Each lot is half the one before, so sorting reverses the list: members 14 down to 5 remain.
  const picked = pickRecommends({ recommend, recommend_club: {} }, () => (lot /= 2));
  expect(picked).toEqual(recommend.slice(4).reverse());
});
