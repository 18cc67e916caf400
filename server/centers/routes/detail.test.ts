/*
 * Compares what a manager, a guest and another member get as a center's `managers`.
 */
import { expect, test } from "vitest";

import type { Center } from "../../../src/features/centers/types.ts";
import { demoMember, secondMember } from "../../auth/demo.ts";
import { startTestServer } from "../../testing/testServer.ts";
import { places } from "../demo.ts";

test("only a center's managers read each other's addresses", async () => {
  await using server = await startTestServer();
  const managers = async (token?: string) =>
    (await server.api<{ data: Center }>("center/detail", { center_idx: places.managed }, token))
      .body.data.managers;

  const addresses = await managers(await server.signIn());
  // The main manager comes first and the demo member second, both readable to a manager.
  expect(addresses).toEqual([expect.not.stringContaining("hidden"), demoMember.email]);
  // The others still get entries, but none may equal a real address.
  for (const token of [undefined, await server.signIn({ email: secondMember.email })])
    expect((await managers(token)).filter((email) => addresses.includes(email))).toEqual([]);
});
