/*
 * Pins the rules of the lineup functions: what may be typed, how teams are named, dealt and saved,
 * and what becomes of a handicap when a bowler moves.
 */
import { expect, test } from "vitest";

import { addMembers, dealtTeams, HANDICAP, removeMember, teamNames, teamsToSave } from "./lineup";

// One comparison covers both lists: filtering the mixed texts must give back exactly the taken
// ones, in order.
test.each([
  ["team", ["", ".", "-", ".5", "-123"], ["1234", "1.5", "+1"]],
  ["member", ["", "-", "-5", "12"], ["123", ".5", "+1"]],
] as const)("what the handicap of a %s takes", (kind, taken, refused) => {
  expect([...taken, ...refused].filter((text) => HANDICAP[kind].test(text))).toEqual(taken);
});

// Letters start at code 65, so the twentieth is 65 + 19 = 84, a T.
test("one team is individual play, twenty end at T", () => {
  expect(teamNames(1)).toEqual(["개인전"]);
  expect(teamNames(20).at(-1)).toBe("T팀");
});

const bowler = { clubmb_idx: 7, club_nick_name: "가", handicap: "8" };

test("a proposal may give a team as one record, or as nothing", () => {
  const rows = [
    { teamName: "A팀", teamHandi: "0", teamMember: bowler },
    { teamName: "B팀", teamHandi: 5 },
  ];
  expect(dealtTeams(rows)).toEqual([
    { teamName: "A팀", teamHandi: null, teamMember: [{ ...bowler, member_handi: 8 }] },
    { teamName: "B팀", teamHandi: 5, teamMember: [] },
  ]);
});

test.each([
  [".5", "5"],
  [null, "null"],
  [-12, "-12"],
])("the team handicap %j is saved as %j", (teamHandi, sent) => {
  expect(teamsToSave([{ teamName: "A팀", teamHandi, teamMember: [] }])[0]?.teamHandi).toBe(sent);
});

test.each([
  ["-5", -5],
  ["-", ""],
])("a bowler with the handicap %j changes teams with %j", (typed, member_handi) => {
  const mover = { ...bowler, member_handi: typed };
  const teams = [
    { teamName: "A팀", teamHandi: null, teamMember: [mover] },
    { teamName: "B팀", teamHandi: null, teamMember: [] },
  ];
  // The waiting bowler still has the typed text; joining B팀 is what turns "-5" into a number and a
  // lone minus into an empty handicap.
  const waiting = removeMember({ teams, waits: [] }, "A팀", mover);
  expect(addMembers(waiting, "B팀", waiting.waits)).toMatchObject({
    teams: [{ teamMember: [] }, { teamMember: [{ clubmb_idx: 7, member_handi }] }],
    waits: [],
  });
});
