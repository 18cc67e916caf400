/*
 * Checks the scoring of lane marks on games worked out by hand. Marks go through `totalsOf` to
 * running totals, which `finalScore` then reads as one text together with the marks. The later
 * tests cover unreadable frames, the counts of a single game and the percentages over several.
 */
import { expect, test } from "vitest";

import { finalScore, isAllcover, laneFigures, laneSummary, totalsOf } from "./tenpin.ts";

/**
 * Two spaces part the frames, and the tenth may hold three balls.
 */
const game = (...frames: string[]) => frames.join("  ");
const nine = (frame: string) => Array<string>(9).fill(frame);

// The open tenth shows the bonus balls: seven frames of 30 make 210, the eighth adds 10 + 10 + 8,
// the ninth 10 + 8 + 1 and the tenth 9, so 266.
test.each([
  ["nothing but gutters", game(...nine("--"), "--"), 0],
  ["nine and a miss", game(...nine("9-"), "9-"), 90],
  ["all strikes", game(...nine("X"), "XXX"), 300],
  ["eleven strikes, then nine", game(...nine("X"), "XX9"), 299],
  ["all spares with five", game(...nine("5/"), "5/5"), 150],
  ["all spares with nine", game(...nine("9/"), "9/9"), 190],
  ["strike and spare in turn", game("X", "9/", "X", "9/", "X", "9/", "X", "9/", "X", "9/X"), 200],
  ["spare and strike in turn", game("5/", "X", "5/", "X", "5/", "X", "5/", "X", "5/", "X5/"), 200],
  ["an open tenth", game(...nine("X"), "81"), 266],
  ["a spare after a strike in the tenth", game(...nine("--"), "X-/"), 20],
  ["a spare that took all ten", game("-/", "5-", ...Array<string>(8).fill("--")), 20],
  ["a mixed game", game("X", "7/", "9-", "X", "-8", "8/", "-6", "X", "X", "X81"), 167],
])("%s", (_, marks, score) => {
  const totals = totalsOf(marks);
  expect(totals.at(-1)).toBe(score);
  expect(finalScore(marks, totals.join(" "))).toBe(score);
});

test("an unreadable frame adds nothing, and an unread end leaves the last total", () => {
  // The first strike looks past the unreadable frame for its bonus: 10 + 9 + 0 = 19. That frame
  // then repeats the 19.
  const middle = game("X", "ER", "9-", "X", "X", "X", "9-", "9-", "9-", "9-");
  expect(totalsOf(middle)).toEqual([19, 19, 28, 58, 87, 106, 115, 124, 133, 142]);
  const end = game(...nine("9-"), " ER");
  // The closing 0 of the totals is passed over, so 81 stands.
  expect(finalScore(end, "9 18 27 36 45 54 63 72 81 0")).toBe(81);
  expect(finalScore("", "")).toBe(0);
});

// In the last row "ER" counts as no ball and ends the run of two strikes. The tenth, "X9-", adds
// two first balls and a missed spare chance, yet no open frame: 6 chances, 5 open.
test.each([
  // first balls, strikes, chances of a spare, spares, open frames, longest run
  [game(...nine("X"), "XXX"), [12, 12, 0, 0, 0, 12], true],
  [game(...nine("9/"), "9/X"), [11, 1, 10, 10, 0, 1], true],
  [game(...nine("9-"), "9-"), [10, 0, 10, 0, 10, 0], false],
  [game("X", "X", "ER", "X", ...Array<string>(5).fill("81"), "X9-"), [10, 4, 6, 0, 5, 2], false],
])("figures of %s", (marks, figures, allcover) => {
  // The figures are compared by position, so the order of the properties `laneFigures` returns
  // matters here.
  expect(Object.values(laneFigures(marks))).toEqual(figures);
  expect(isAllcover(marks)).toBe(allcover);
});

test("a record's games together; without games all is 0", () => {
  const games = [game(...nine("X"), "XXX"), game(...nine("9-"), "9-")].map((marks) => ({
    marks,
    totals: totalsOf(marks).join(" "),
  }));
  expect(laneSummary(games)).toMatchObject({
    average: 195,
    sum: 390,
    highScore: 300,
    lowScore: 90,
  });
  // 12 strikes in 22 first balls are 54.5, rounded to 55. The 10 open frames are measured against
  // 10 spare chances, not against 20 frames, which would give 50.
  expect(laneSummary(games)).toMatchObject({
    strikePercent: 55,
    sparePercent: 0,
    openPercent: 100,
  });
  // A game of strikes leaves no spare chance, and that counts as 100 percent, not as a division by
  // zero.
  expect(laneSummary(games.slice(0, 1))).toMatchObject({ sparePercent: 100, openPercent: 0 });
  // With no games at all even the spare percentage is 0, unlike the 100 above.
  expect(new Set(Object.values(laneSummary([])))).toEqual(new Set([0]));
});
