/*
 * Holds the server's answers against rows read straight from its store, using the demo members of
 * the seed. The first test fixes the clock through a reset, because its date limit is written out,
 * then recomputes each expected figure in plain code from the rows. The second scores the lane
 * marks again and compares them with the totals stored beside them. Each test starts a server of
 * its own, so neither depends on the other's data.
 */
import { expect, test } from "vitest";

import { people } from "../auth/demo.ts";
import { startTestServer } from "../testing/testServer.ts";
import type { recordsSummary } from "./figures.ts";
import { totalsOf } from "./tenpin.ts";

interface Game {
  kind: number;
  played_on: string;
  score: number;
  is_allcover: number;
}

/**
 * Rounds to one decimal: 572 pins in 3 games are 190.67, times ten and rounded 1907, so 190.7. An
 * empty list gives NaN.
 */
const mean = (games: Game[]) =>
  Math.round((games.reduce((sum, { score }) => sum + score, 0) / games.length) * 10) / 10;

test("the demo member's figures are the sums of the games in the store", async () => {
  await using server = await startTestServer();
  await server.control("reset?at=2025-06-18 10:00:00");
  // A score belongs to an entry or to a practice, so each half finds its own and the member id is
  // passed twice. `union all` keeps two games of equal day and score, which `union` would merge.
  // `score > 0` also drops null scores.
  const games = await server.rows<Game>(
    `select type as kind, played_on, score, is_allcover from scores, game_entries, games
       where entry_id = game_entries.id and game_id = games.id and score > 0
         and club_member_id in (select id from club_members where member_id = ?)
     union all
     select 3, played_on, score, is_allcover from scores, practices
       where practice_id = practices.id and member_id = ?`,
    people.demo,
    people.demo,
  );
  // Games must reach back more than a year, or the total could not be told from the blocks with a
  // date limit.
  const months = new Set(games.map(({ played_on }) => played_on.slice(0, 7)));
  expect(months.size).toBeGreaterThanOrEqual(13);

  const summary = async (memberId: number) =>
    (
      await server.apiv2<ReturnType<typeof recordsSummary>>(
        "GET",
        `records/summary?memberId=${memberId}`,
      )
    ).body;
  const { league, practice, total } = await summary(people.demo);
  // This day lies 91 days before the reset date. ISO dates compare correctly as text. The limit
  // applies to the league and practice blocks, while the total takes games of any age and also
  // meetups, kind 2.
  const recent = games.filter(({ played_on }) => played_on >= "2025-03-19");
  for (const [block, its] of [
    [league, recent.filter(({ kind }) => kind === 1)],
    [practice, recent.filter(({ kind }) => kind === 3)],
    [total, games],
  ] as const)
    expect(block).toMatchObject({
      gameCount: its.length,
      average: mean(its),
      bestScore: Math.max(...its.map(({ score }) => score)),
      up200: its.filter(({ score }) => score >= 200).length,
      allcover: its.filter((game) => game.is_allcover).length,
    });
  // The seed gives the demo member nine strikes and "XXX" on a visit 23 days back, within the
  // limit.
  expect(practice).toMatchObject({ perfect: 1, bestScore: 300 });
  expect(league?.tier?.label).toMatch(/볼(중수|고수)/);

  // Without games the best score is null, not 0.
  expect((await summary(people.withoutGames)).total).toMatchObject({
    gameCount: 0,
    bestScore: null,
  });
  // The seed leaves these members out of its random practices, so the counts are exact: 2
  // practices of 4 games, and 600 of 5, the oldest 1799 days back.
  expect((await summary(people.withFewGames)).total?.gameCount).toBe(8);
  expect((await summary(people.withManyGames)).total?.gameCount).toBe(3000);
});

test("lane machines hold games that add up, of today and of the last visits", async () => {
  await using server = await startTestServer();
  const laneGames = await server.rows<{ marks: string; totals: string; is_today: number }>(
    `select marks, totals, played_on = (select max(played_on) from lane_games) as is_today
     from lane_games where player_name = '김하늘'`,
  );
  expect(laneGames.filter(({ is_today }) => is_today).length).toBeGreaterThanOrEqual(4);
  expect(laneGames.length).toBeGreaterThan(20);
  // At least one unreadable frame must occur, so that the sums below are also tried on such a
  // game.
  expect(laneGames.some(({ marks }) => marks.includes("ER"))).toBe(true);
  for (const { marks, totals } of laneGames) expect(totalsOf(marks).join(" ")).toBe(totals);
});
