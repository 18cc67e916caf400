/*
 * Plays the card draw over HTTP: a draw is made under a uid chosen by the client, an advertisement
 * is reported, and the confirmation pays the prize. The tests check that no order, repetition or
 * second member yields more than one payment per draw, and that midnight moves no draw to another
 * day.
 */
import { randomUUID } from "node:crypto";

import { beforeEach, expect, test } from "vitest";

import { people, secondMember } from "../../auth/demo.ts";
import { shift, today } from "../../clock.ts";
import { startFileServer } from "../../testing/fileServer.ts";

const server = await startFileServer();
let token: string;
beforeEach(async () => {
  await server.control("reset");
  token = await server.signIn();
});

const path = "missions/daily/lucky-draw/1";
const draw = (uid: string, as = token) =>
  server.apiv2<{ data: { reward: number } }>("POST", path, { uid }, as);
const confirm = async (uid: string, as = token) =>
  (await server.apiv2("POST", `${path}/reward`, { uid }, as)).status;
const paid = () =>
  server.rows("select amount from pins where member_id = ? and once like 'card:%'", people.demo);
const drawsToday = async () =>
  (await server.apiv2<{ data: { todayDrawCount: number } }>("GET", path, undefined, token)).body
    .data.todayDrawCount;

async function watchAd() {
  const ad = { platform: "android", unit: "pin", action: "lucky-draw" };
  expect((await server.watchAd(token, people.demo, ad)).status).toBe(200);
}

test("a prize is paid once, to who drew it, after a verified advertisement", async () => {
  const uid = randomUUID();
  const { reward } = (await draw(uid)).body.data;
  // Sending the same uid again returns the stored draw, so a lost answer can be asked for again.
  expect((await draw(uid)).body.data.reward).toBe(reward);
  expect(await confirm(uid)).toBe(400);

  await watchAd();
  const other = await server.signIn({ email: secondMember.email });
  expect((await draw(uid, other)).status).toBe(404);
  // The other member's delete must leave the draw in place, as the confirmations below still find
  // and pay it.
  await server.apiv2("DELETE", `${path}?uid=${uid}`, undefined, other);
  expect(await confirm(uid, other)).toBe(404);
  expect(await paid()).toEqual([]);

  // Both confirmations succeed, but only one pays; the repeated one finds the pin entry and ends
  // quietly.
  expect(await Promise.all([confirm(uid), confirm(uid)])).toEqual([200, 200]);
  expect(await paid()).toEqual([{ amount: reward }]);
});

test("drawing again neither changes the prize nor keeps the earlier draw", async () => {
  await watchAd();
  const uids = Array.from({ length: 12 }, () => randomUUID());
  const rewards = await Promise.all(uids.map(async (uid) => (await draw(uid)).body.data.reward));
  // All twelve draws are for the same unpaid turn, so they share one seed and therefore one prize.
  expect(new Set(rewards).size).toBe(1);
  // With two views reported, advertisements would allow two payments. Only one follows, because
  // each new draw removed the unpaid one before it.
  await watchAd();
  await Promise.all(uids.map((uid) => confirm(uid)));
  expect(await paid()).toHaveLength(1);
});

test("there are two draws a day, each for an advertisement of its own", async () => {
  for (const count of [1, 2]) {
    const uid = randomUUID();
    await draw(uid);
    // In the second round the first view is already used up by the first paid draw, so a new one
    // is needed.
    expect(await confirm(uid)).toBe(400);
    await watchAd();
    await confirm(uid);
    expect(await drawsToday()).toBe(count);
  }
  // The third draw is refused when it is made, not only when it is confirmed.
  expect((await draw(randomUUID())).status).toBe(400);

  await server.control("clock", { at: `${shift(today(), { days: 1 })} 00:00:01` });
  expect(await drawsToday()).toBe(0);
  expect((await draw(randomUUID())).status).toBe(200);
});

test("a card drawn just before midnight is paid after it, and takes no turn of the new day", async () => {
  await server.control("clock", { at: `${today()} 23:59:00` });
  const uid = randomUUID();
  await draw(uid);
  await watchAd();

  await server.control("clock", { at: `${shift(today(), { days: 1 })} 00:00:01` });
  expect(await confirm(uid)).toBe(200);
  expect(await paid()).toHaveLength(1);
  // The payment falls on the new day, but the draw counts for the day on which the card was drawn.
  expect(await drawsToday()).toBe(0);
});
