/*
 * Checks the period label around month and year ends, and which own rows stand before a list and
 * carry the guide.
 */
import { expect, test } from "vitest";

import { ownRows, periodLabel } from "./rules";
import type { RankingFilter } from "./types";

// Three months before 31 May 2024 is cut to 29 February, and the added day makes it 1 March.
test.each([
  ["2024-05-15", "24.02.16~24.05.15"],
  ["2024-05-31", "24.03.01~24.05.31"],
  ["2025-01-01", "24.10.02~25.01.01"],
])("on %s the period is %s", (day, label) => {
  // A time without a zone is read as local, so the day stays the same wherever the test runs.
  expect(periodLabel(new Date(`${day}T12:00:00`))).toBe(label);
});

test.each<[RankingFilter["gender"], number, boolean[]]>([
  ["all", 8, [true]],
  ["all", 9, [false]],
  ["male", 0, [true]],
  ["female", 8, []],
])("a man's own row under %s, with %i games, has the guides %j", (gender, game_count, guides) => {
  const answer = { my_ranking: { member_idx: 1, gender: "male", game_count } };
  const rows = ownRows(answer, { type: "P", location: "전국", gender });
  expect(rows.map(({ visibleGuide }) => visibleGuide)).toEqual(guides);
});

test("all own clubs are marked, and only the first that falls short has the guide", () => {
  const filter = { type: "C", location: "전국", gender: "all" } as const;
  // The first club meets both minimums exactly. The second has too few meetings and the third too
  // few members, yet only the second gets the guide.
  const my_club_ranking = [
    { moim_count: 3, club_member_count: "5" },
    { moim_count: "2", club_member_count: 7 },
    { moim_count: 6, club_member_count: 3 },
  ];
  expect(ownRows({ my_club_ranking }, filter)).toMatchObject(
    [false, true, false].map((visibleGuide) => ({ is_me: "T", visibleGuide })),
  );
  expect(ownRows({ my_club_ranking: null }, filter)).toEqual([]);
});
