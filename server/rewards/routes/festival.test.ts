/*
 * Spins the roulette over HTTP and checks who may spin, what it costs and how often it can be won.
 * The tests share one server without a reset; the second can count charges from zero because every
 * spin in the first is refused.
 */
import { expect, test } from "vitest";

import { people } from "../../auth/demo.ts";
import { shift, today } from "../../clock.ts";
import { startFileServer } from "../../testing/fileServer.ts";

const server = await startFileServer();

const spin = (token: string) => server.apiv2("POST", "roulette/1/spin", undefined, token);
const charges = () =>
  server.rows("select member_id, amount from pins where once like 'roulette:%'");

test("a spin needs a certified member with enough pins", async () => {
  expect((await spin("")).status).toBe(401);
  expect((await spin(await server.signIn({ memberId: people.uncertified }))).status).toBe(403);
  expect((await spin(await server.signIn({ memberId: people.senior }))).body).toMatchObject({
    message: "보유핀이 부족합니다.",
  });
  // A spin that fails for lack of pins must not leave a coupon behind.
  expect(await server.rows("select 1 from coupons where once like 'roulette:%'")).toEqual([]);
});

test("two phones at once win one coupon for one price, and the next day another", async () => {
  const token = await server.signIn();
  const answers = await Promise.all([spin(token), spin(token)]);
  // Either request may win the race, so sorting by status puts the 200 first.
  const [won, refused] = answers.sort((a, b) => a.status - b.status);
  expect(refused.body).toMatchObject({ code: "exceeded" });
  expect(await charges()).toEqual([{ member_id: people.demo, amount: -30 }]);

  const todayCoupon = async () =>
    (await server.apiv2("GET", "roulette/current", undefined, token)).body.myTodayCoupon;
  expect(await todayCoupon()).toEqual(won.body);

  await server.control("clock", { at: `${shift(today(), { days: 1 })} 00:00:01` });
  // The coupon's key contains the day, so one second after midnight there is none and the member
  // can spin again.
  expect(await todayCoupon()).toBeNull();
  expect((await spin(token)).status).toBe(200);
});
