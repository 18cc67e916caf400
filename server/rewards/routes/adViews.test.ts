/*
 * Reports advertisement views to a test server, then checks that the balance, the day's count and
 * the offer agree on the daily limit.
 */
import { expect, test } from "vitest";

import { people } from "../../auth/demo.ts";
import { startTestServer } from "../../testing/testServer.ts";

test("a view that is reported after the day's fifth pays nothing", async () => {
  await using server = await startTestServer();
  const token = await server.signIn();
  const get = (path: string) => server.apiv2("GET", path, undefined, token);
  const balance = async () => Number((await get("bluepin/balances")).body.totalBalance);
  const before = await balance();

  const data = encodeURIComponent('{"platform":"ios","unit":"pin","action":"adview"}');
  // View 1 is sent twice under one transaction_id, so seven requests make six views. Views 1 to 5
  // pay 5 pins each, 25 in all.
  for (const view of [1, 1, 2, 3, 4, 5, 6])
    await get(
      `admob/ssv?custom_data=${data}&transaction_id=123456789${view}&user_id=${people.demo}&signature=browser&key_id=browser`,
    );

  expect(await balance()).toBe(before + 25);
  expect((await get("admob/reward/count?action=adview")).body).toEqual({ count: 5 });
  expect((await get("admob/reward/valid?action=adview")).status).toBe(400);
});
