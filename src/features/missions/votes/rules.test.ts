/*
 * Pins down the voting rules with small worked cases: limits, typed counts, percentages and the
 * order of a live ranking. The expected values sit at the edges, where a changed comparison or
 * rounding would show.
 */
import { expect, test } from "vitest";

import { exceedsLimit, liveRanking, percentOf, readCount, voteRefusal } from "./rules";

/**
 * Strings, as the rules must convert them: 3 votes in the whole mission, 2 of them today.
 */
const totalVotes = { myTotal: "3", today: "2" };

// Each case asks for one more vote: 3 + 1 passes a limit of 4 but not 3, and a daily limit counts
// from 2.
test.each([
  ["yet", "once", 3, "투표가능기간 아닙니다."],
  ["open", "once", 3, "3회만 투표할 수 있습니다."],
  ["open", "once", 4, undefined],
  ["new", "day", 2, "하루에 2회만 투표할 수 있습니다."],
  ["new", "day", 3, undefined],
  ["today", "none", 0, undefined],
] as const)("a vote in %s, limited to %s %i", (progress, registLimit, registLimitCount, text) => {
  expect(voteRefusal({ progress, registLimit, registLimitCount, totalVotes })).toBe(text);
});

test("several votes may reach the limit but not pass it", () => {
  const record = { registLimit: "once", registLimitCount: 5, totalVotes } as const;
  expect([2, 3].map((votes) => exceedsLimit(record, votes))).toEqual([false, true]);
});

test("a count is a whole number, never below 0", () => {
  expect(["", "abc", "-2", "007", "2.9"].map(readCount)).toEqual([0, 0, 0, 7, 2]);
});

// 29 of 200 is 14.5 percent and becomes 15.
test("percentages round halves up, and are 0 without votes", () => {
  expect([percentOf(29, "200"), percentOf(1, 3), percentOf(0, 0)]).toEqual([15, 33, 0]);
});

const row = (clubId: number, votes: number) => ({
  clubId,
  votes,
  rank: 0,
  clubName: "",
  symbol: "",
});

// The fetched order is 2:7 1:5 3:4 throughout.
test.each([
  ["a club overtakes", [row(3, 9)], "3:9 2:7 1:5"],
  ["equal votes stand by id", [row(1, 7)], "1:7 2:7 3:4"],
  ["an unlisted club is not added", [row(8, 99)], "2:7 1:5 3:4"],
  ["a message older than the page changes nothing", [row(2, 1)], "2:7 1:5 3:4"],
])("live ranking: %s", (_, sent, expected) => {
  const live = new Map(sent.map((one) => [one.clubId, one]));
  const rows = liveRanking([row(2, 7), row(1, 5), row(3, 4)], live);
  expect(rows.map(({ clubId, votes }) => `${clubId}:${votes}`).join(" ")).toBe(expected);
});
