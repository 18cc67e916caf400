/*
 * Tests the solo contest from entering games to handing out prizes. The first test covers which
 * games can be entered and what then becomes of the practice they came from. The other two set the
 * clock before and after the announcement and compare the ranking that different members see.
 * Reading the ranking is also what settles the contest, so the payouts are looked up only after
 * such a read.
 */
import { expect, test } from "vitest";

import type { SoloPracticeGame } from "../../../src/features/missions/solo/types.ts";
import type { SoloEntry } from "../../../src/features/missions/types.ts";
import { people } from "../../auth/demo.ts";
import { startTestServer } from "../../testing/testServer.ts";
import { missions } from "../demo.ts";

const solo = `missions/${missions.solo}/solo`;

test("an entry is three own games in a row, paid once, and locks their practice", async () => {
  await using server = await startTestServer();
  const demo = await server.signIn();
  const get = async <Answer>(path: string) =>
    (await server.apiv2<Answer>("GET", path, undefined, demo)).body;
  const balance = async () =>
    (await get<{ totalBalance: number }>("bluepin/balances")).totalBalance;
  const games = await get<SoloPracticeGame[]>(`${solo}/record?page=1`);
  // Picks games by their position in the member's list and claims 300 for each, so a server that
  // believed the sent scores would be caught below.
  const enter = async (positions: number[], token = demo) => {
    const records = positions.map((at) => ({ ...games[at], score: 300 }));
    const { status, body } = await server.apiv2("POST", `${solo}/record`, { records }, token);
    return status === 200 ? "taken" : body.message;
  };
  const before = await balance();

  const other = await server.signIn({ memberId: people.second });
  const noRun = "대회 기간에 등록한 본인의 연속된 3개의 기록만 참가할 수 있습니다.";
  // The three refusals are a gap in the run, a game named twice and games that belong to somebody
  // else.
  expect(await enter([0, 1, 3])).toBe(noRun);
  expect(await enter([0, 0, 1])).toBe(noRun);
  expect(await enter([0, 1, 2], other)).toBe(noRun);
  const doubled = await Promise.all([enter([0, 1, 2]), enter([0, 1, 2])]);
  expect(doubled.sort()).toEqual(["taken", "이미 참가한 기록입니다."]);
  // Only the game at position 2 is shared with the first entry, and that is enough to refuse the
  // whole run.
  expect(await enter([2, 3, 4])).toBe("이미 참가한 기록입니다.");
  // Of all these attempts a single one was charged, at 30 pins.
  expect(await balance()).toBe(before - 30);

  // The positions are reversed because the entry lists its scores in the opposite order to the
  // record list. They are the bowled scores, not the 300 that was sent.
  const bowled = [2, 1, 0].map((at) => games[at]?.score).join();
  expect(await get(`${solo}/myrecords`)).toMatchObject([{ sequence: 1, scores: bowled }]);

  const [practice] = await server.rows<{ pgr_seq: number }>(
    "select practice_id as pgr_seq from scores where id = ?",
    games[0]?.id ?? 0,
  );
  const deletion = await server.api("my/practice/delete", { ...practice, is_del: "T" }, demo);
  expect(JSON.stringify(deletion)).toContain("솔로토브린에 참가한 기록은");

  // The evening goes on: only the games of the entry are locked, and it keeps them.
  const { data } = (await server.api<{ data: object }>("my/practice/info", practice, demo)).body;
  const entered = await get(`${solo}/myrecords`);
  // Sends the complete practice back with one change, the way a whole form is saved, so every
  // other game must come through untouched.
  const save = async (change: object) =>
    (await server.api("my/practice/update", { ...data, memo: "", is_lps: "F", ...change }, demo))
      .status;
  // Marks each score that belongs to some contest entry, which is how the test finds a locked
  // game.
  const rows = () =>
    server.rows<{ id: number; game_no: number; score: number; is_entered: number }>(
      `select scores.*, id in (select score_id from solo_games) as is_entered
       from scores where practice_id = ? order by game_no`,
      practice?.pgr_seq ?? 0,
    );
  const stored = await rows();
  const locked = stored.find((game) => game.is_entered)?.game_no;
  expect(await save({ game24_score: "155" })).toBe(200);
  // A locked game can be neither changed nor emptied, while the new game 24 before it was
  // accepted.
  expect(await save({ [`game${locked}_score`]: "300" })).toBe(400);
  expect(await save({ [`game${locked}_score`]: "" })).toBe(400);
  // Both refused saves left the stored rows alone; game 24 is the only addition and has the
  // highest number.
  expect(await rows()).toMatchObject([...stored, { game_no: 24, score: 155 }]);
  expect(await get(`${solo}/myrecords`)).toEqual(entered);
});

test("prizes are secret until the announcement, paid once, and a coupon is its winner's", async () => {
  await using server = await startTestServer();
  await server.control("reset?at=2025-06-18 12:00:00");
  const ranks = async (memberId: number = people.demo) => {
    const token = await server.signIn({ memberId });
    const path = `${solo}/ranks?page=1&giftOnly=1&keyword=`;
    return (await server.apiv2<SoloEntry[]>("GET", path, undefined, token)).body;
  };
  const payouts = () => server.rows("select amount from pins where once like 'solo:%'");

  const running = await ranks();
  // The handicap counts once per game: a sum of 600 with a handicap of 10 ranks as 630.
  const totals = running.map(({ sum, handicap }) => sum + 3 * handicap);
  expect(totals).toHaveLength(10);
  expect(totals).toEqual([...totals].sort((a, b) => b - a));
  // Before the announcement the place and its grade are visible, but the gift itself is withheld.
  expect(running[0]).toMatchObject({ rank: 1, isGift: true, grade: "gold", gift: null });
  expect(await payouts()).toEqual([]);

  await server.control("clock", { at: "2025-06-29 14:00:01" });
  // The demo member now sees what the first place won but not the coupon, which goes only to the
  // member who owns the entry.
  expect((await ranks())[0]).toMatchObject({ gift: "리액티브 볼링공", coupon: null });
  const winner = Number(running[0]?.memberId);
  const coupon = (await ranks(winner))[0]?.coupon;
  expect(coupon).toMatch(/^[\d-]{14}$/);
  // A second look must show the same coupon, not a newly issued one.
  expect((await ranks(winner))[0]?.coupon).toBe(coupon);
  // The ranking has been read several times since the announcement, yet there are just four
  // payments.
  expect(await payouts()).toEqual(Array(4).fill({ amount: 100 }));
});

test("whoever left before the announcement wins nothing, and the next one does", async () => {
  await using server = await startTestServer();
  await server.control("reset?at=2025-06-18 12:00:00");
  const token = await server.signIn();
  const ranks = async (giftOnly: 0 | 1) => {
    const path = `${solo}/ranks?page=1&giftOnly=${giftOnly}&keyword=`;
    return (await server.apiv2<SoloEntry[]>("GET", path, undefined, token)).body;
  };
  // Signs in as the member of the given entry, since the withdrawal is made with that member's own
  // token.
  const leave = async (entry?: SoloEntry) => {
    const own = await server.signIn({ memberId: entry?.memberId });
    const { status } = await server.api("member/modify/out", { mb_idx: entry?.memberId }, own);
    expect(status).toBe(200);
  };
  const [first, second] = await ranks(1);
  await leave(first);
  // The entry keeps its place in the full ranking under a neutral name, but no longer counts for a
  // prize.
  expect((await ranks(0))[0]).toMatchObject({ id: first?.id, name: "탈퇴한 회원", isGift: false });
  // The place shown stays 2 while the prize moves up, so rank and prize rank are separate numbers.
  expect((await ranks(1))[0]).toMatchObject({ id: second?.id, rank: 2, grade: "gold" });

  await server.control("clock", { at: "2025-06-29 14:00:01" });
  const winners = await ranks(1);
  expect(winners).toHaveLength(10);
  expect(winners[0]).toMatchObject({ id: second?.id, gift: "리액티브 볼링공" });
  // A prize that was won stays with its winner.
  await leave(second);
  // After settlement the prizes are fixed, so a later withdrawal moves nobody up.
  expect((await ranks(1)).map(({ id }) => id)).toEqual(winners.map(({ id }) => id));
});
