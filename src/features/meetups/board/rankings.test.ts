/*
 * Checks the ranking helpers on small tables of bowlers: capped totals, shared ranks, tie-breaks
 * and the order of the overall table. Builders turn short tuples into members and teams, and
 * expected ranks are written as the number followed by the name.
 */
import { expect, test } from "vitest";

import type { Figure, TeamMember } from "../types";
import { rankedMembers, rankedTeams, sortedJoins, totalSum } from "./rankings";

type Line = [name: string, score: Figure, handicap?: Figure];

/**
 * The name also fills both ids, so a tuple needs no more than name, score and handicap.
 */
const bowler = ([club_nick_name, score, member_handi]: Line): TeamMember => ({
  clubmb_idx: club_nick_name,
  gm_idx: club_nick_name,
  club_nick_name,
  score,
  member_handi,
});
const team = (name: string, lines: Line[], teamHandi?: Figure) => ({
  name,
  teamHandi,
  joins: lines.map(bowler),
});

// prettier-ignore
test.each<[string, Line[], Figure, number]>([
  ["bowlers are capped, the team's handicap is not", [["가", 295, 10], ["나", 150]], 20, 470],
  ["texts are numbers", [["가", "180", "-5"]], "-10", 165],
  ["no score is 0 and the handicap", [["가", null, 12], ["나", "", ""]], null, 12],
])("team total: %s", (_, lines, teamHandi, total) => {
  // First case: 295 and 10 are capped to 300, then 150 and the team's 20 make 470.
  expect(totalSum(team("A팀", lines, teamHandi))).toBe(total);
});

// prettier-ignore
test.each<[string, Line[], string]>([
  ["the smaller handicap wins a tie", [["가", 180, 20], ["나", 190, 10]], "1나 2가"],
  ["equals share a rank, by name", [["다", 150], ["나", 200], ["가", "200", 0]], "1가 1나 3다"],
  ["the cap does not count", [["가", 300], ["나", 295, 10]], "1나 2가"],
  ["without a score the handicap counts", [["가", null], ["나", null, 8]], "1나 2가"],
])("ranks: %s", (_, lines, order) => {
  // Each bowler gets a team of their own, so the ranks must come from comparison across teams.
  const ranks = rankedMembers(lines.map((line) => team(line[0], [line])), true);
  expect(ranks.map((member) => `${member.rank}${member.club_nick_name}`).join(" ")).toBe(order);
});

// prettier-ignore
const teams = [
  team("C팀", [["가", 100], ["나", 100]]),
  team("A팀", [["다", 199]]),
  team("B팀", [["라", 190]], 10),
];

// B팀 reaches 200 through its handicap and ties with C팀; two totals above 199 put A팀 third.
test("teams with equal totals share a rank", () => {
  expect(rankedTeams(teams).map(({ rank, name }) => `${rank}${name}`)).toEqual([
    "1B팀",
    "1C팀",
    "3A팀",
  ]);
});

// C팀 has two members and the others one each, in the order given.
test("before the scores, numbers begin anew in each team", () => {
  expect(rankedMembers(teams, false).map(({ rank }) => rank)).toEqual([1, 2, 1, 1]);
});

// Compared as text, "999" would beat "1000"; 250 and "250" count as equal.
test("the overall table orders by value, and keeps the order of equals", () => {
  const rows = [
    { club_nick_name: "가", sum: null, high: null },
    { club_nick_name: "나", sum: "999", high: 250 },
    { club_nick_name: "다", sum: "1000", high: "250" },
  ];
  const order = (by: "sum" | "high") => sortedJoins(rows, by).map((row) => row.club_nick_name);
  expect(order("sum")).toEqual(["다", "나", "가"]);
  expect(order("high")).toEqual(["나", "다", "가"]);
});
