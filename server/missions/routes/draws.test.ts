/*
 * Runs the draw endpoints against a fresh test server whose clock the tests set themselves. One
 * test follows a priced mission from refused attempts to paid and advertised entries, checking the
 * member's own rows and the pin balance. The other moves a festival round past its announcement
 * and reads its winners before and after. Steps build on the entries made earlier in the same
 * test, so their order matters.
 */
import { expect, test } from "vitest";

import type { DrawHistoryRow } from "../../../src/features/missions/draw/types.ts";
import type { MissionInfo } from "../../../src/features/missions/types.ts";
import type { DrawRound } from "../../../src/features/rewards/festival/types.ts";
import type { DrawWinner } from "../../../src/features/rewards/types.ts";
import { people } from "../../auth/demo.ts";
import { startTestServer, type TestServer } from "../../testing/testServer.ts";
import { festivalRounds, missions } from "../demo.ts";

/**
 * The reset comes before the sign-in, so the token belongs to the data and the time that the test
 * asks for.
 */
async function demoAt(server: TestServer, time: string) {
  await server.control(`reset?at=${time}`);
  const token = await server.signIn();
  const get = async <Answer>(path: string) =>
    (await server.apiv2<Answer>("GET", path, undefined, token)).body;
  return {
    get,
    balance: async () => (await get<{ totalBalance: number }>("bluepin/balances")).totalBalance,
    // Gives the answer's body on success and only the message on a refusal, so a single
    // expectation covers either outcome.
    async enter(id: number, entry?: object) {
      const { status, body } = await server.apiv2("POST", `draw/${id}/apply`, entry, token);
      return status === 200 ? body : body.message;
    },
    watch: (missionid: number, view: string) =>
      server.watchAd(token, people.demo, { action: "draw-plus", missionid }, view),
  };
}

test("entries cost their price once, and an advertisement adds one beside the limit", async () => {
  await using server = await startTestServer();
  const { get, balance, enter, watch } = await demoAt(server, "2025-06-18 12:00:00");
  const { draw: id } = missions;
  const own = async () => (await get<DrawHistoryRow[]>(`draw/${id}/my`)).map((row) => row.draws);
  const before = await balance();
  // The demo data may already hold entries of other members, so later counts are checked relative
  // to this number.
  const others = (await get<MissionInfo>(`missions/${id}`)).draw?.applyCount ?? 0;

  // An extra entry needs an earlier one. This view comes too soon, and the empty history below
  // proves that it left nothing behind.
  await watch(id, "without-an-entry");
  expect(await enter(missions.vote)).toBe("미션을 찾을 수 없습니다.");
  expect(await enter(missions.waitingDraw)).toBe("종료된 미션입니다.");
  expect(await enter(id, { id, draws: 2, needBluepin: 1 })).toBe("필요한 핀이 변경되었습니다.");
  expect(await enter(id, { id, draws: 0, needBluepin: 0 })).toBe("입력한 내용을 확인해주세요.");
  expect(await own()).toEqual([]);

  // The same request is sent twice at once. One of them must report two more entries, and the
  // final balance shows that only one was charged.
  const two = { id, draws: 2, needBluepin: 40 };
  const doubled = await Promise.all([enter(id, two), enter(id, two)]);
  expect(doubled).toContainEqual({ memberisAd: false, applyCount: others + 2 });
  await watch(id, "first-view");
  await watch(id, "second-view");
  // Two paid entries, one from the advertisements and this one make four, although two views were
  // watched.
  expect(await enter(id, { id, draws: 1, needBluepin: 20 })).toEqual({
    memberisAd: true,
    applyCount: others + 4,
  });
  expect(await enter(id, two)).toBe("응모가능 횟수를 초과하였습니다.");
  // The newest come first: the single paid entry, the one from the advertisement, then the pair.
  expect(await own()).toEqual([1, 1, 2]);
  // Three paid entries at 20 pins make 60; the advertised one is free.
  expect(await balance()).toBe(before - 60);
});

test("a festival round is entered, and its winners are drawn once, when they are due", async () => {
  await using server = await startTestServer();
  const { get, enter } = await demoAt(server, "2023-11-20 12:00:00");
  const [, running, coming] = festivalRounds;
  const rounds = await get<DrawRound[]>("draw?startedAt=2023-11-01&endedAt=2024-01-07");
  expect(rounds.map((round) => round.progress)).toEqual(["close", "open", "yet", "yet", "yet"]);
  expect(await get<MissionInfo[]>("missions?type=draw")).toHaveLength(3);

  // A festival round counts distinct members, so the second entry a minute later leaves this
  // number as it is.
  const entrants = { applyCount: Number(rounds[1]?.applyCount) + 1 };
  expect(await enter(coming)).toBe("응모가능기간 아닙니다.");
  expect(await enter(running)).toMatchObject(entrants);
  await server.control("clock", { at: "2023-11-20 12:01:00" });
  expect(await enter(running)).toMatchObject(entrants);

  const winners = (id: number) => get<DrawWinner[]>(`draw/${id}/winners`);
  await server.control("clock", { at: "2023-11-29 13:59:00" });
  expect(await winners(running)).toEqual([]);
  await enter(coming);
  await server.control("clock", { at: "2023-11-29 14:01:00" });
  const drawn = await winners(running);
  expect(drawn).toHaveLength(3);
  for (const { name, phone } of drawn) expect(`${name}${phone}`).toMatch(/^.\*+.?(\(\d{4}\))?$/);
  // Reading again must not draw again.
  expect(await winners(running)).toEqual(drawn);

  // The only entrant wins one of the three prizes, however often they entered.
  await enter(coming);
  await server.control("clock", { at: "2023-12-14 00:00:00" });
  expect(await winners(coming)).toHaveLength(1);
});
