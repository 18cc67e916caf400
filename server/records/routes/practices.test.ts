import { expect, test } from "vitest";

import { people } from "../../auth/demo.ts";
import { places } from "../../centers/demo.ts";
import { shift } from "../../clock.ts";
import { startBench } from "../../testing/bench.ts";

interface Found {
  data: { sidx: string; intime: string }[];
}

test("a member's practices are kept as typed, or as the lane machine marked them", async () => {
  await using bench = await startBench();
  const token = await bench.signIn();
  const { now } = await bench.control<{ now: string }>("clock", { at: null });
  const game_date = now.slice(0, 10);
  const save = (how: "insert" | "update", practice: object, login = token) =>
    bench.api<{ message?: string; data?: { aPractice: { pgr_seq: string } } }>(
      `my/practice/${how}`,
      { game_date, memo: "", is_lps: "F", lpsData: [], ...practice },
      login,
    );

  const first = { center_idx: places.home, memo: "한 줄\n두 줄", game1_score: "0" };
  const typed = { game2_score: "150", game2_is_allcover: "T", game3_score: "", game24_score: 300 };
  const pgr_seq = (await save("insert", { ...first, ...typed })).body.data?.aPractice.pgr_seq;
  const info = async () =>
    (await bench.api<{ data: Record<string, unknown> }>("my/practice/info", { pgr_seq }, token))
      .body.data;
  expect(await info()).toMatchObject({
    center_idx: "1",
    memo: "한 줄\n두 줄",
    game_count: 2,
    is_lps: "F",
    game1_score: "",
    game2_score: "150",
    game2_is_allcover: "T",
    game24_score: "300",
  });

  const refused = [
    [{ game1_score: "301" }, token],
    [{ game1_score: "0" }, token],
    [{ game1_score: "150", game_date: "2999-01-01" }, token],
    [{ game1_score: "150" }, await bench.signIn({ memberId: people.second })],
  ] as const;
  for (const [practice, login] of refused)
    expect((await save("update", { pgr_seq, ...practice }, login)).status).toBeGreaterThan(399);
  expect(await info()).toMatchObject({ game_count: 2 });

  const place = { center_idx: places.home, game_date };
  const search = async (more: object) =>
    (
      await bench.api<{ data: { sidx: string; intime: string }[] }>(
        "lps/list",
        { ...place, lane: 7, ...more },
        token,
      )
    ).body.data;
  const found = await search({ bname: "김하늘" });
  expect(found).toHaveLength(4);
  expect(await search({ bname: "" })).toHaveLength(8);
  const [, second, third] = found.map(({ intime }) => intime);
  expect(await search({ bname: "김하늘", intime: second, endtime: third })).toHaveLength(2);
  // The hours before midnight and after it: all but what lies between.
  expect(await search({ bname: "김하늘", intime: third, endtime: second })).toHaveLength(4);

  // Without its centre, and with the scores that the machine says.
  const [game] = found;
  await save("update", { pgr_seq, is_lps: "T", lpsData: [{ ...game, score: 300 }] });
  const [kept] = await bench.rows("select score from lane_games where id = ?", Number(game?.sidx));
  expect(await info()).toMatchObject({
    center_idx: "",
    is_lps: "T",
    game1_score: String(kept?.["score"]),
    game2_score: "",
  });
  expect((await bench.api("lps/info", { center_idx: 3, game_date }, token)).status).toBe(400);
});
