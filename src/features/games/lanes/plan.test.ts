/*
 * Checks the plan functions on plain data. Small builders make bowlers and guests, and two helpers
 * reduce a plan to strings such as "2-1 a" and to the names of those waiting, which keeps the
 * expectations short. Three of the tests start from one plan built at module level; they can share
 * it because the functions that change a plan return a new one and leave their argument alone.
 */
import { expect, test } from "vitest";

import type { Bowler, Guest } from "@/features/meetups/shared/lineup/types";

import {
  addBowlers,
  applyGuests,
  laneNumbers,
  laneTotal,
  planError,
  planOf,
  removeBowler,
  seatsOf,
  setLanesInUse,
} from "./plan";
import type { LanePlan } from "./types";

const bowler = (name: string, more?: Partial<Bowler>): Bowler => ({
  clubmb_idx: name,
  club_nick_name: name,
  choice: "T",
  ...more,
});
const guest = (name: string, more?: Partial<Bowler>): Guest => ({
  ...bowler(name, more),
  id: "row",
  level_code: "2",
  new_member_name: name,
  member_name: "게스트",
});
const [a, b, c, d, e] = [bowler("a"), bowler("b"), bowler("c"), bowler("d"), bowler("e")];
const seating = (plan: LanePlan) =>
  seatsOf(plan).map((seat) => `${seat.lane_number}-${seat.lane_seat} ${seat.club_nick_name}`);
const waiting = (plan: LanePlan) => plan.waits.map(({ club_nick_name }) => club_nick_name);

/**
 * Lane 2 seats a, b and c on 1 to 3, while d and e wait.
 */
const laneOfThree = addBowlers(planOf([[2], "SELF"], [a, b, c, d, e]), 2, [a, b, c], 1);

test("seats close up when a bowler is taken off, and go on in the order of the picks", () => {
  // With b gone, c moves from seat 3 to 2. Then e and d take 3 and 4 as picked, although d stood
  // before e among those waiting.
  const plan = addBowlers(removeBowler(laneOfThree, 2, b), 2, [e, d], 1);
  expect(seating(plan)).toEqual(["2-1 a", "2-2 c", "2-3 e", "2-4 d"]);
  expect(waiting(plan)).toEqual(["b"]);
});

test("a saved plan has nobody both seated and waiting, and no attendee out of reach", () => {
  // The id is the number 7 here and the string "7" in the member list. Both must count as one
  // person, or a would be seated and waiting at once.
  const seat = { ...a, clubmb_idx: 7, lane_number: "12", lane_seat: "1" };
  const plan = planOf([[seat]], [{ ...a, clubmb_idx: "7", choice: "F" }, b]);
  expect([seating(plan), waiting(plan)]).toEqual([["12-1 a"], ["b"]]);
});

test("guests that are removed, renamed and created", () => {
  // Removal reaches both a on the lane and d among those waiting. The renamed c keeps its place in
  // the order, and the new f joins those who wait.
  const plan = applyGuests(laneOfThree, {
    removed: [guest("a"), guest("d")],
    edited: [guest("c", { club_nick_name: "C" })],
    created: [guest("f")],
  });
  expect([seating(plan), waiting(plan)]).toEqual([
    ["2-1 b", "2-2 C"],
    ["e", "f"],
  ]);
});

test("lanes stand in numeric order, and the first empty one is reported", () => {
  // Lane 2 keeps its three bowlers and the two new lanes are empty, so 3 is reported ahead of 12.
  const plan = setLanesInUse(laneOfThree, [12, 2, 3]);
  expect(laneNumbers(plan)).toEqual([2, 3, 12]);
  expect(planError(plan)).toBe("3레인에 선수가 없습니다.\n확인해주세요.");
  expect(planError(setLanesInUse(plan, [2]))).toBeUndefined();
  expect(planError(setLanesInUse(plan, []))).toBe("사용 레인이 없습니다.");
});

// The first row adds up to 370.56 and expects 370.5: the total is cut, not rounded. In the third,
// a member_aver of 0 gives way to the club average of 170.5.
test.each([
  [[{ member_aver: 180.56 }, { member_aver: "190" }], 370.5],
  [[{ member_aver: 180.1 }, { member_aver: 190.2 }], 370.3],
  [[{ member_aver: 0, club_member_avr: "170.5" }, { aver: 150 }], 320.5],
  [[{ club_member_avr: "", aver: 150 }], 0],
])("bowlers of %j placed by hand total %d", (averages, total) => {
  const picked = averages.map((fields, index) => bowler(String(index), fields));
  expect(laneTotal(seatsOf(addBowlers(planOf([[1], "SELF"], picked), 1, picked, 1)))).toBe(total);
});
