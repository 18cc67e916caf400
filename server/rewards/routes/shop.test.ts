/*
 * Links a member with the shop over the API, then uses the resulting key to sign in on the shop's
 * web side. Each step depends on the one before, as the key exists only after registering.
 */
import { expect, test } from "vitest";

import type { Membership } from "../../../src/core/store/types.ts";
import { people, secondMember } from "../../auth/demo.ts";
import { startTestServer } from "../../testing/testServer.ts";

test("a member links only their own account, and its key alone signs in at the shop", async () => {
  await using server = await startTestServer();
  const token = await server.signIn({ email: secondMember.email });
  const ask = (path: string, id: number) =>
    server.apiv2<Membership>("GET", `tessavo/${path}?memberIdx=${id}`, undefined, token);

  expect((await ask("userCheck", people.demo)).status).toBe(403);
  expect((await ask("register", people.senior)).status).toBe(403);
  expect((await ask("userCheck", people.second)).body).toEqual({ result: false, data: null });

  await ask("register", people.second);
  const key = (await ask("userCheck", people.second)).body.data?.key ?? "";
  // Registering a second time must keep the key that the app may already hold.
  await ask("register", people.second);
  expect((await ask("userCheck", people.second)).body).toEqual({ result: true, data: { key } });

  const signIn = (change: Record<string, string>) => {
    const query = { userid: String(people.second), pcode: key, apiKey: "local", ...change };
    const url = `${server.url}/tessavo/api/tovrin/isAccount?${new URLSearchParams(query)}`;
    // Redirects are not followed, so that the status and location of the sign-in answer itself can
    // be checked.
    return fetch(url, { redirect: "manual" });
  };
  // Each round spoils one parameter and leaves the other two right, so each is shown to be
  // required.
  for (const [name, value] of [
    ["userid", String(people.demo)],
    ["pcode", ""],
    ["apiKey", "other"],
  ] as const)
    expect((await signIn({ [name]: value })).status).toBe(403);

  // A shop path is kept with its query; a foreign address or an empty one leads to the index page.
  for (const [return_url, location] of [
    [`${server.url}/tessavo/goods/view?no=3`, "/tessavo/goods/view?no=3"],
    ["https://other.example//other.example", "/tessavo/page/index"],
    ["", "/tessavo/page/index"],
  ] as const)
    expect((await signIn({ return_url })).headers.get("location")).toBe(location);
});
