/*
 * Checks the attendance card, its payments and the doubling advertisement over HTTP, moving the
 * server's clock from day to day. The tests share one server, so its state is reset before each of
 * them and a fresh token is taken.
 */
import { beforeEach, expect, test } from "vitest";

import type {
  AttendanceInfo,
  BluepinRewardStatement,
} from "../../../src/features/rewards/types.ts";
import { people } from "../../auth/demo.ts";
import { shift } from "../../clock.ts";
import { startFileServer } from "../../testing/fileServer.ts";

const newcomer = people.withoutGames;
const server = await startFileServer();
let token: string;

beforeEach(async () => {
  // The fixed start at noon on 1 March keeps the 28 days of the first test within one month, which
  // its statement query relies on.
  await server.control("reset?at=2026-03-01 12:00:00");
  token = await server.signIn({ memberId: newcomer });
});

const get = async <Answer>(path: string, as = token) =>
  (await server.apiv2<Answer>("GET", path, undefined, as)).body;
const checkIn = (as = token) => server.apiv2("POST", "bluepin/attendance", undefined, as);
const card = async (as = token) => (await get<AttendanceInfo>("bluepin/attendance", as)).attendance;
const held = async () => (await get<{ totalBalance: number }>("bluepin/balances")).totalBalance;

const watchDoubling = (attendanceId: unknown) =>
  server.watchAd(token, newcomer, { action: "attendance-plus", attendanceId });

test("a day pays once, also for two phones, and a full card gives way the next day", async () => {
  const before = await held();
  const otherPhone = await server.signIn({ memberId: newcomer });
  const answers = await Promise.all([checkIn(), checkIn(otherPhone), checkIn()]);
  expect(answers.filter(({ status }) => status === 400)).toHaveLength(2);

  // Day 1 was paid above, so 27 more check-ins, each one second after midnight, fill the card to
  // 28 stamps.
  for (let days = 1; days < 28; days++) {
    await server.control("clock", { at: shift("2026-03-01 00:00:01", { days }) });
    await checkIn();
  }
  const full = await card();
  // The first stamp marked as today must be the last of the 28, so no earlier one carries the
  // mark.
  expect(full.map(({ isToday }) => isToday).indexOf(true)).toBe(27);
  const paid = full.reduce((sum, { earnPin }) => sum + earnPin, 0);
  expect(await held()).toBe(before + paid);

  const pages = await Promise.all(
    [1, 2, 3].map((page) =>
      get<BluepinRewardStatement[]>(`bluepin/reward/statements?page=${page}&year=2026&month=3`),
    ),
  );
  // Statements run newest first while the card runs oldest first, hence the reverse.
  expect(pages.flat().map((row) => row.originalRewardPin)).toEqual(
    full.map(({ earnPin }) => earnPin).reverse(),
  );

  // The full card disappears with the new day itself, before any check-in on it.
  await server.control("clock", { at: "2026-03-29 00:00:01" });
  expect(await card()).toEqual([]);
  await server.control("setting", { key: "attendance-open", value: false });
  expect((await checkIn()).status).toBe(400);
});

test("only the member's own check-in of today is doubled, and once", async () => {
  const mayWatch = async (id: unknown) =>
    (
      await get<{ valid?: boolean }>(
        `admob/reward/valid?action=attendance-plus&unique-id=attendance-plus-${String(id)}`,
      )
    ).valid;
  const before = await held();
  // Before the check-in the id is empty, so no number follows the last hyphen and the offer
  // stands.
  expect(await mayWatch("")).toBe(true);

  await checkIn();
  await server.control("clock", { at: "2026-03-02 09:00:00" });
  await checkIn();
  const demo = await server.signIn();
  await checkIn(demo);
  const [yesterday, today] = await card();
  // Yesterday's check-in, another member's check-in and a missing id must all pay nothing, which
  // leaves the 10 pins of the two check-ins.
  for (const id of [yesterday?.id, (await card(demo)).at(-1)?.id, undefined])
    await watchDoubling(id);
  expect(await held()).toBe(before + 10);
  // A refusal has no valid field, unlike the plain false given after doubling.
  expect(await mayWatch(yesterday?.id)).toBeUndefined();

  expect(await mayWatch(today?.id)).toBe(true);
  // Both reports name the same check-in, so its 5 pins are added once: 10 becomes 15.
  await Promise.all([watchDoubling(today?.id), watchDoubling(today?.id)]);
  expect(await held()).toBe(before + 15);
  expect(await mayWatch(today?.id)).toBe(false);
});
