/*
 * Takes one practice through its life over the API: typed in, read back, protected from refused
 * updates, and finally given a game of the lane machine in place of the typed scores. The steps
 * share pgr_seq and the stored practice, so each relies on those before it. In between, the lane
 * search is tried with names and time windows, and its first result feeds the last update.
 */
import { expect, test } from "vitest";

import { people } from "../../auth/demo.ts";
import { places } from "../../centers/demo.ts";
import { shift } from "../../clock.ts";
import { startTestServer } from "../../testing/testServer.ts";

interface Found {
  data: { sidx: string; intime: string }[];
}

test("a member's practices are kept as typed, or as the lane machine marked them", async () => {
  await using server = await startTestServer();
  const token = await server.signIn();
  // The day comes from the server's clock, so that the practice is not dated after the server's
  // own today.
  const { now } = await server.control<{ now: string }>("clock", { at: null });
  const game_date = now.slice(0, 10);
  // The practice is spread last and so overrides the defaults, the date included.
  const save = (how: "insert" | "update", practice: object, login = token) =>
    server.api<{ message?: string; data?: { aPractice: { pgr_seq: string } } }>(
      `my/practice/${how}`,
      { game_date, memo: "", is_lps: "F", lpsData: [], ...practice },
      login,
    );

  // A zero beside real scores is accepted. Games 2 and 24 make the game_count of 2, and game 1
  // reads back as "".
  const first = { center_idx: places.home, memo: "한 줄\n두 줄", game1_score: "0" };
  const typed = { game2_score: "150", game2_is_allcover: "T", game3_score: "", game24_score: 300 };
  const pgr_seq = (await save("insert", { ...first, ...typed })).body.data?.aPractice.pgr_seq;
  const info = async () =>
    (await server.api<{ data: Record<string, unknown> }>("my/practice/info", { pgr_seq }, token))
      .body.data;
  expect(await info()).toMatchObject({
    center_idx: 1,
    memo: "한 줄\n두 줄",
    game_count: 2,
    is_lps: "F",
    game1_score: "",
    game2_score: "150",
    game2_is_allcover: "T",
    game24_score: "300",
  });

  // In turn: a score above 300, no score but zero, a day in the future, and another member's
  // token.
  const refused = [
    [{ game1_score: "301" }, token],
    [{ game1_score: "0" }, token],
    [{ game1_score: "150", game_date: "2999-01-01" }, token],
    [{ game1_score: "150" }, await server.signIn({ memberId: people.second })],
  ] as const;
  for (const [practice, login] of refused)
    expect((await save("update", { pgr_seq, ...practice }, login)).status).toBeGreaterThan(399);
  // None of the refused updates may have touched the stored games.
  expect(await info()).toMatchObject({ game_count: 2 });

  // The member was there two days ago, from ten past eight on.
  const visit = { center_idx: places.home, game_date: shift(game_date, { days: -2 }), lane: "11" };
  const search = async (more: object) => {
    const answer = await server.api<Found>("lps/list", { ...visit, ...more }, token);
    return answer.body.data;
  };
  const found = await search({ bname: "김하늘" });
  expect(found.map(({ intime }) => intime)).toEqual(["20:10", "20:35", "21:00", "21:25"]);
  expect(await search({ bname: "" })).toEqual(found);
  expect(await search({ bname: "이민준" })).toEqual([]);
  // From 20:30 to 21:10 leaves 20:35 and 21:00, the second and third game.
  expect(await search({ intime: "20:30", endtime: "21:10" })).toEqual(found.slice(1, 3));
  // The end lies before the start, so the window runs over midnight: 21:00 and 21:25 match as not
  // earlier than 21:00.
  expect(await search({ intime: "21:00", endtime: "01:00" })).toEqual(found.slice(2));

  // Without its centre, and with the scores that the machine says.
  const [game] = found;
  // Only sidx is taken from a lane game, so the 300 sent along has no effect.
  await save("update", { pgr_seq, is_lps: "T", lpsData: [{ ...game, score: 300 }] });
  const [kept] = await server.rows("select score from lane_games where id = ?", Number(game?.sidx));
  expect(await info()).toMatchObject({
    center_idx: null,
    is_lps: "T",
    game1_score: String(kept?.["score"]),
    game2_score: "",
  });
  expect((await server.api("lps/info", { center_idx: 3, game_date }, token)).status).toBe(400);

  // All lanes of the centre, also on a day without games.
  const [home] = await server.rows<{ lanes: number }>(
    "select lanes from centers where id = ?",
    places.home,
  );
  const quietDay = { center_idx: places.home, game_date: "2001-01-01" };
  const { data: lanes } = (await server.api<{ data: number[] }>("lps/info", quietDay, token)).body;
  expect([lanes.length, lanes[0], lanes.at(-1)]).toEqual([home?.lanes, 1, home?.lanes]);
});
