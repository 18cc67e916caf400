/*
 * Plays the timer challenge through its routes against one server, with a clock that the tests
 * move themselves. Before each test the data is reset, the clock is set and the demo member signs
 * in. The helpers share that token and read it when they are called, so a test that assigns
 * `token` changes who stops, claims and watches from then on. Statuses tell refusals apart: 400
 * for a try or claim that is out of turn, 404 for a reward that the asker does not have.
 */
import { beforeEach, expect, test } from "vitest";

import type { SecondChallengeEvent, TimerTry } from "../../../src/features/rewards/timer/types.ts";
import { people, secondMember } from "../../auth/demo.ts";
import { shift, today } from "../../clock.ts";
import { startFileServer } from "../../testing/fileServer.ts";

const server = await startFileServer();
let token: string;
beforeEach(async () => {
  await server.control("reset");
  // Ten minutes are left before midnight, more than the passes of time below add up to in a test,
  // so the count of the day does not start over by accident.
  await server.control("clock", { at: `${today()} 23:50:00` });
  token = await server.signIn();
});

const path = "missions/daily/second-challenge/2";
const stop = (second: string) => server.apiv2<{ data: TimerTry }>("POST", path, { second }, token);
const claim = async ({ id, rewardType }: TimerTry, as = token) =>
  (await server.apiv2("POST", `${path}/reward/${id}?type=${rewardType}`, undefined, as)).status;
const event = async () =>
  (await server.apiv2<{ data: SecondChallengeEvent }>("GET", path, undefined, token)).body.data;
/**
 * The table name becomes part of the SQL text, so it is limited to two literals; the member is
 * bound as a value. Seeded members hold `timer:` pins as well, hence the filter by member.
 */
const won = (table: "pins" | "coupons", memberId: number) =>
  server.rows(`select id from ${table} where member_id = ? and once like 'timer:%'`, memberId);

const pass = (seconds: number) => server.control("clock/pass", { seconds });

async function watchAd(memberId: number = people.demo) {
  expect((await server.watchAd(token, memberId, { action: "second-challenge" })).status).toBe(200);
}

test("a free hit is paid once, to its member, in its kind, after a verified advertisement", async () => {
  await server.control("rewards/timer", { rewardType: "pin" });
  const hit = (await stop("07.77")).body.data;
  expect(await claim(hit)).toBe(400);

  await watchAd();
  expect(await claim(hit, await server.signIn({ email: secondMember.email }))).toBe(404);
  expect(await claim({ ...hit, rewardType: "coupon" })).toBe(404);
  // By then 07.78 is no longer too soon, and the advertisement that released the hit also pays for
  // this second try.
  await pass(8);
  const miss = (await stop("07.78")).body.data;
  expect(await claim({ ...miss, rewardType: "pin" })).toBe(404);
  expect(await won("pins", people.demo)).toEqual([]);

  // Both requests get 200 though a single entry is written: the key `timer:{id}` is taken after
  // the first.
  expect(await Promise.all([claim(hit), claim(hit)])).toEqual([200, 200]);
  expect(await won("pins", people.demo)).toHaveLength(1);
  // Three seeded winners and this hit; the miss is not listed.
  expect((await event()).winnerList).toHaveLength(4);
});

test("a coupon is issued once, and only to a member who is linked with the shop", async () => {
  await server.control("rewards/timer", { rewardType: "coupon" });
  token = await server.signIn({ email: secondMember.email });
  const hit = (await stop("07.77")).body.data;
  await watchAd(people.second);
  // The advertisement has been watched, so what is refused here is the missing link with the shop.
  expect(await claim(hit)).toBe(400);

  await server.apiv2("GET", `tessavo/register?memberIdx=${people.second}`, undefined, token);
  expect(await Promise.all([claim(hit), claim(hit)])).toEqual([200, 200]);
  expect(await won("coupons", people.second)).toHaveLength(1);
  expect(await won("pins", people.second)).toEqual([]);
});

test("there are five tries a day, all but the first for an advertisement each", async () => {
  // Seconds need two digits before the point.
  expect((await stop("7.77")).status).toBe(400);
  for (const count of [1, 2, 3, 4, 5, 5]) {
    // Two equal requests make one try. In the sixth round both are refused, and the count stays at
    // 5.
    await Promise.all([stop("01.00"), stop("01.00")]);
    expect((await event()).todayDrawCount).toBe(count);
    await pass(1);
    await watchAd();
    // Times are compared in whole seconds. Without this step the view could share the next try's
    // second and count as seen after it, and the twin request would no longer pass for a repeat.
    await pass(1);
  }

  await server.control("clock", { at: `${shift(today(), { days: 1 })} 00:00:01` });
  expect(await event()).toMatchObject({ todayDrawCount: 0, winnerList: [] });
  expect((await stop("01.00")).status).toBe(200);
});

test("a time that is sent again is the same try, and none ends before it can have been played", async () => {
  await server.control("rewards/timer", { rewardType: "pin" });
  const hit = (await stop("07.77")).body;
  await pass(30);
  expect((await stop("07.77")).body).toEqual(hit);

  await watchAd();
  // With two views the refusal of 07.76 below must come from its being too soon, as a third try
  // needs no more than two.
  await watchAd();
  const second = (await stop("07.77")).body;
  expect(second).not.toEqual(hit);
  expect((await stop("07.77")).body).toEqual(second);
  expect((await stop("07.76")).status).toBe(400);
  expect((await event()).todayDrawCount).toBe(2);
});

test("a free hit of the event's last evening is claimed after midnight", async () => {
  await server.control("rewards/timer", { rewardType: "pin" });
  const [last] = await server.rows<{ to_on: string }>(
    "select to_on from daily_events where id = 2",
  );
  await server.control("clock", { at: `${last?.to_on} 23:59:55` });
  token = await server.signIn();
  const hit = (await stop("07.77")).body.data;
  await pass(10);
  const check = "admob/reward/valid?action=second-challenge";
  const isValid = async () => (await server.apiv2("GET", check, undefined, token)).body.valid;
  // The event is over, so the free hit alone keeps the advertisement on offer; once it is watched,
  // nothing is left to offer.
  expect(await isValid()).toBe(true);
  await watchAd();
  expect(await claim(hit)).toBe(200);
  expect(await isValid()).toBe(false);
  expect(await won("pins", people.demo)).toHaveLength(1);
});
