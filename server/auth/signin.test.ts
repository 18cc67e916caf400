/*
 * Checks sign-in and the life of a login over HTTP, on a started server with seeded members that
 * is reset before each test. `signIn` returns the whole answer, and its token is then used to ask
 * for data. Time is set through the server's clock instead of waited for. The last tests look at
 * what the store keeps and whose e-mail a viewer gets to see.
 */
import { beforeEach, expect, test } from "vitest";

import { now, shift } from "../clock.ts";
import { startFileServer } from "../testing/fileServer.ts";
import { demoMember, people } from "./demo.ts";

const server = await startFileServer();
beforeEach(() => server.control("reset"));

const signIn = (passwd: string, email = demoMember.email) =>
  server.api<{ token: string }>("member/auth/signin", {
    email,
    passwd,
    token_id: null,
    device_type: "android",
  });

test("a password opens a login that both hosts know", async () => {
  // The space and the capitals are part of the test: the address is trimmed, and looked up
  // regardless of case.
  const { body } = await signIn(demoMember.password, " Demo@Tovrin.app");
  const info = await server.api("member/modify/info", undefined, body.token);
  expect(info.body).toMatchObject({
    data: {
      member_idx: "1",
      email: demoMember.email,
      is_identified: "T",
      is_block: "F",
      player_type: "A",
    },
  });
  const { body: places } = await server.apiv2("GET", "members/locations", undefined, body.token);
  expect(places).toMatchObject({ residence: { sido: "서울", gugun: "송파구", dong: "잠실동" } });
});

test("neither a wrong password nor an unknown e-mail tells which of them it was", async () => {
  const wrong = await signIn("wrong");
  expect(wrong).toMatchObject({ status: 400 });
  expect(await signIn("wrong", "nobody@tovrin.app")).toEqual(wrong);
  // The seed gives this member the demo password too, so only the removal can be the reason for
  // the refusal.
  expect(await signIn(demoMember.password, "member14@tovrin.app")).toEqual(wrong); // has left
});

test("after a few wrong passwords even the right one has to wait", async () => {
  // The fifth failure is still answered with 400; it sets the wait of 5 seconds that the next try
  // meets.
  for (let count = 0; count < 5; count++) expect((await signIn("wrong")).status).toBe(400);
  expect(await signIn(demoMember.password)).toMatchObject({
    status: 429,
    body: { message: expect.stringContaining("초 후에") },
  });
  // Failures are counted by address, so another account can sign in meanwhile.
  expect((await signIn(demoMember.password, "second@tovrin.app")).status).toBe(200);

  // Ten seconds suffice, because a try refused for waiting is not counted and doesn't lengthen the
  // wait.
  await server.control("clock", { at: shift(now(), { seconds: 10 }) });
  expect((await signIn(demoMember.password)).status).toBe(200);
});

test("a login lasts while it is used, ends when it is not, and can be revoked", async () => {
  // Counts from the present, not from the last setting of the clock: 80, 160 and 260 are days
  // since the sign-in.
  const days = (count: number) => server.control("clock", { at: shift(now(), { days: count }) });
  const { token } = (await signIn(demoMember.password)).body;
  const status = async () => (await server.api("member/modify/info", {}, token)).status;

  // A login lasts 90 days and is renewed when used with less than 45 left. On day 80 it is
  // extended to day 170, on day 160 to day 250, so on day 260 it is over.
  await days(80);
  expect(await status()).toBe(200);
  await days(160);
  expect(await status()).toBe(200);
  await days(260);
  expect(await status()).toBe(401);

  // An expired login is refused but not deleted by asking, so it works again once the clock is
  // back. The 401 below is therefore due to the revocation.
  await server.control("clock", { at: null });
  expect(await status()).toBe(200);
  await server.control("session/end", { token });
  expect(await status()).toBe(401);
});

test("the store holds neither passwords nor tokens", async () => {
  const { token } = (await signIn(demoMember.password)).body;
  const rows = await server.rows("select token, password_hash from sessions, members");
  expect(JSON.stringify(rows)).not.toContain(token);
  expect(JSON.stringify(rows)).not.toContain(demoMember.password);
});

test("a member's e-mail shows to that member alone, the operator's to all; others get a stand-in", async () => {
  const emailOf = async (ot_mb_idx: number, token?: string) =>
    (await server.api<{ data: { member: { email: string } } }>("my/info", { ot_mb_idx }, token))
      .body.data.member.email;
  const { token } = (await signIn(demoMember.password)).body;
  expect(await emailOf(people.demo, token)).toBe(demoMember.email);
  expect(await emailOf(people.operator, token)).toBe("operator@tovrin.app");

  const standIn = await emailOf(people.second, token);
  expect(standIn).not.toMatch(/^$|second|tovrin/);
  // It stays the same for a guest, but differs from member to member.
  expect(await emailOf(people.second)).toBe(standIn);
  expect(await emailOf(people.demo)).not.toBe(standIn);
});
