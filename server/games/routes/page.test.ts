/*
 * Checks a game's page, comments and ranks over HTTP against the demo data: who may read them,
 * which state flags they show, and how the podium and comments are told. The tests share one
 * server and one signed-in member, and apart from signing in they only read, so their order does
 * not matter.
 */
import { expect, test } from "vitest";

import type { ClubGameComment } from "../../../src/features/games/comments/types.ts";
import type { GameRankRow } from "../../../src/features/games/ranking/types.ts";
import { clubs } from "../../clubs/demo.ts";
import { startFileServer } from "../../testing/fileServer.ts";
import { games } from "../demo.ts";

const server = await startFileServer();
const token = await server.signIn();

const final = `clubs/${clubs.own}/games/${games.yesterday}`;
const get = <Answer>(path: string, as = token) => server.apiv2<Answer>("GET", path, undefined, as);

test.each([
  "",
  "/likes",
  "/comments?page=1",
  "/comments/count",
  "/ranks?type=sum",
  "/ranks/summary",
])("the game's page%s is for the members of its own club", async (rest) => {
  // The null check is needed because "not in" against a list that holds a null is never true in
  // SQL, and no stranger would be found.
  const [stranger] = await server.rows(
    `select email from members where id > 20 and id not in (
        select member_id from club_members where club_id = ? and member_id is not null)`,
    clubs.own,
  );
  expect((await get(final + rest)).status).toBe(200);
  expect((await get(final + rest, await server.signIn(stranger))).status).toBe(403);
  // The member can open games of this other club, as the next test does, so the 404 comes from
  // pairing the game with a club that is not its own.
  expect((await get(`clubs/${clubs.managed}/games/${games.yesterday}${rest}`)).status).toBe(404);
});

test.each([
  [clubs.own, games.toAnswer, { isOwner: true, isLaneComplete: false, isFinish: false }],
  [clubs.managed, games.tonight, { isOwner: false, isLaneComplete: true, isFinish: false }],
  [clubs.own, games.yesterday, { isOwner: true, isLaneComplete: true, isFinish: true }],
])("club %i, game %i: %o", async (club, game, state) => {
  expect((await get(`clubs/${club}/games/${game}`)).body).toMatchObject(state);
});

// The type "one" is answered in the field bestScore, hence the pairs.
test.each([
  ["sum", "sum"],
  ["ocha", "ocha"],
  ["one", "bestScore"],
] as const)("the podium by %s holds three, highest first", async (type, figure) => {
  const { body } = await get<GameRankRow[]>(`${final}/ranks?type=${type}`);
  const figures = body.map((row) => row[figure] ?? 0);
  expect(figures).toHaveLength(3);
  expect(figures).toEqual(figures.toSorted((a, b) => b - a));
});

test("comments are told as the app shows them, and a deleted one is not counted", async () => {
  const { body } = await get<ClubGameComment[]>(`${final}/comments?page=1`);
  const [author] = await server.rows<{ nick_name: string }>(
    "select nick_name from club_members where club_id = ? and member_id = ?",
    clubs.own,
    body[0]?.user?.id ?? 0,
  );
  // An array has to match in length too, so page one holds exactly four comments, the deleted one
  // among them. The count below is therefore 4 - 1 = 3.
  expect(body).toMatchObject([
    { nickName: author?.nick_name, createdAt: expect.stringMatching(/^[\d-]+T[\d:]+\+09:00$/) },
    { parentNickName: author?.nick_name },
    { isDel: true, content: "", delMemo: "작성자에 의해 삭제되었습니다" },
    { images: [{ filePath: expect.any(String) }] },
  ]);
  expect((await get(`${final}/comments/count`)).body).toBe(3);
  expect((await get(`${final}/comments?page=2`)).body).toEqual([]);
});
