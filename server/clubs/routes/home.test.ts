/*
 * Checks the club home page's routes against rows read straight from the database: game lists, the
 * last game's podium, honours and the leaderboard. Expected values are computed from the stored
 * scores, so they follow the seeded data rather than fixed numbers. The tests share one server and
 * one signed-in member and only read, so their order does not matter.
 */
import { expect, test } from "vitest";

import type { Honor, LastGame, LastGameRankRow } from "../../../src/features/clubs/home/types.ts";
import type { ClubRecordRow } from "../../../src/features/clubs/records/types.ts";
import type { GameScheduleItem } from "../../../src/features/clubs/types.ts";
import { games } from "../../games/demo.ts";
import { startFileServer } from "../../testing/fileServer.ts";
import { clubs } from "../demo.ts";

const server = await startFileServer();
const demo = await server.signIn();

const get = <Answer>(path: string, token?: string) =>
  server.apiv2<Answer>("GET", `clubs/${path}`, undefined, token);

/**
 * Asks for page 1, 2, 3 and so on until a page comes back empty. The path must already hold a
 * query, because the page is appended with an ampersand, and a route that ignored the page would
 * keep this loop running.
 */
async function allPages<Row>(path: string, token?: string): Promise<Row[]> {
  const rows: Row[] = [];
  for (let page = 1; ; page++) {
    const { body } = await get<Row[]>(`${path}&page=${page}`, token);
    if (body.length === 0) return rows;
    rows.push(...body);
  }
}

test("the games of a year come once each, by kind, and a choice only for its member", async () => {
  const years = (await get<number[]>(`${clubs.own}/games/years`)).body;
  const listed: GameScheduleItem[] = [];
  for (const year of years)
    listed.push(...(await allPages<GameScheduleItem>(`${clubs.own}/games?year=${year}`)));
  const stored = await server.rows<{ id: number }>(
    "select id from games where club_id = ?",
    clubs.own,
  );
  // Both id lists are sorted the same way before comparison, so a game that is missing, or listed
  // under two years, fails the test.
  expect(listed.map(({ id }) => id).sort()).toEqual(stored.map(({ id }) => id).sort());
  expect(listed.filter(({ isApply }) => isApply)).toEqual([]);

  // The first year is the current one if it has games, otherwise the newest, as the years route
  // orders them.
  expect(await allPages(`${clubs.own}/games?year=${years[0]}&type=2`)).toEqual(
    listed.filter(
      ({ gameType, gameDate }) => gameType === 2 && gameDate.startsWith(String(years[0])),
    ),
  );
  const recent = (await get<GameScheduleItem[]>(`${clubs.own}/games/recent`, demo)).body;
  expect(recent).toContainEqual(expect.objectContaining({ id: games.toAnswer, isApply: "W" }));
});

test("anybody reads the last game's podium and the honours, but no other game's results", async () => {
  const last = (await get<LastGame>(`${clubs.own}/games/last`)).body;
  expect(last.id).toBe(games.yesterday);
  const ranks = async (club: number, gameId: number, type: string) =>
    (await get<LastGameRankRow[]>(`${club}/ranks/last?gameId=${gameId}&type=${type}`)).body;
  for (const type of ["sum", "one"]) {
    const podium = await ranks(clubs.own, last.id, type);
    // Matching an array also compares its length, so the members' route must give three rows too,
    // though each may hold more fields.
    expect(podium).toHaveLength(3);
    expect(
      (await get(`${clubs.own}/games/${last.id}/ranks?type=${type}`, demo)).body,
    ).toMatchObject(podium);
  }

  const [older] = await server.rows<{ game_id: number }>(
    "select game_id from bowled where club_id = ? and kind = 1 order by played_on limit 1",
    clubs.own,
  );
  expect(await ranks(clubs.own, older?.game_id ?? 0, "sum")).toEqual([]);
  // The game is the right one here but the club is not, so the club's own last game decides.
  expect(await ranks(clubs.lonely, last.id, "sum")).toEqual([]);

  const honors = (await get<Honor[]>(`${clubs.own}/honors?limit=2`)).body;
  expect(honors.map(({ clubName }) => clubName)).toEqual([
    "잠실 스트라이커즈",
    "잠실 스트라이커즈",
  ]);
});

test.each(["records", "records/years"])("%s is for members only", async (path) => {
  expect((await get(`${clubs.own}/${path}`)).status).toBe(401);
  expect((await get(`${clubs.applied}/${path}`, demo)).status).toBe(403);
  expect((await get(`${clubs.lonely}/${path}`, demo)).status).toBe(403);
});

test("the leaderboard counts the regular games of the months asked for, or of all time", async () => {
  const scores = await server.rows<{
    score: number;
    game_id: number;
    played_on: string;
    id: number;
  }>(
    `select score, game_id, played_on, club_member_id as id from bowled
     where club_id = ? and kind = 1 and member_id = (select member_id from club_members where club_id = ? and level = 99)
     order by played_on`,
    clubs.own,
    clubs.own,
  );
  // Scores are ordered by date, so this is the earliest month with a score of the club's master.
  const month = scores[0]?.played_on.slice(0, 7) ?? "";
  const path = `${clubs.own}/records?startedAt=${month}&endedAt=${month}`;

  for (const [isTotal, orderBy] of [
    [false, "average"],
    [true, "sum"],
    [true, "moimCount"],
  ] as const) {
    const rows = await allPages<ClubRecordRow>(
      `${path}&isTotal=${isTotal}&orderBy=${orderBy}`,
      demo,
    );
    // All-time rows ignore the months even though the path still names them.
    const own = scores.filter(({ played_on }) => isTotal || played_on.startsWith(month));
    const sum = own.reduce((pins, { score }) => pins + score, 0);
    // Filtering all pages down to one member also proves that the member appears once. A precision
    // of 0.9 allows a difference of about 0.063, enough for an average rounded to one decimal.
    expect(rows.filter(({ clubMemberId }) => clubMemberId === own[0]?.id)).toMatchObject([
      {
        sum,
        average: expect.closeTo(sum / own.length, 0.9),
        gameCount: own.length,
        moimCount: new Set(own.map(({ game_id }) => game_id)).size,
      },
    ]);
    const values = rows.map((row) => row[orderBy]);
    expect(values).toEqual(values.toSorted((one, other) => Number(other) - Number(one)));
  }
});
