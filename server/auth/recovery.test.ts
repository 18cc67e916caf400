/*
 * Walks the recovery of a password over HTTP on a started server. A person is certified at the
 * gateway, the certification is looked up for its keys, the keys buy a password key, and that key
 * sets the new password. `keyFor` chains the first three steps, `change` takes the last, and
 * `signIn` shows which password counts afterwards. The server is shared, so it is reset before
 * each test.
 */
import { beforeEach, expect, test } from "vitest";

import { now, shift } from "../clock.ts";
import { startFileServer } from "../testing/fileServer.ts";
import { demoMember, secondMember } from "./demo.ts";

const server = await startFileServer();
beforeEach(() => server.control("reset"));

const demo = { name: "김하늘", gender: "male", birth: "19880412", phone: "01012345678" };
const stranger = { name: "정가람", gender: "female", birth: "19950101", phone: "01087654321" };

async function certify(person: object): Promise<string> {
  const { body } = await server.apiv2<{ imp_uid: string }>(
    "POST",
    "gateway/certifications",
    person,
  );
  return body.imp_uid;
}

interface Identity {
  response: { name: string; unique_in_site: string; unique_key: string };
}

/**
 * Returns the whole answer, so that refusals can be checked too. The account is the demo member's
 * unless told otherwise: `keyFor(stranger)` asks for that account with somebody else's
 * certification.
 */
async function keyFor(person: typeof demo, email = demoMember.email) {
  const path = `users/identity/${await certify(person)}/password`;
  const { response } = (await server.apiv2<Identity>("GET", path)).body;
  const keys = { di: response.unique_in_site, ci: response.unique_key };
  return server.apiv2<string>("POST", "auth/passwordkey", { email, ...person, ...keys });
}

const change = (passwordKey: string, email = demoMember.email) =>
  server.apiv2("POST", "auth/newpassword", { email, passwordKey, password: "newball300" });

const signIn = (passwd: string) =>
  server.api("member/auth/signin", { email: demoMember.email, passwd, token_id: null });

test("the certified owner sets a new password once, which ends all other logins", async () => {
  const token = await server.signIn();
  // Four wrong tries cost no wait and the fifth sets one of 5 seconds. The sign-in below succeeds
  // at once only because the new password clears it.
  for (let count = 0; count < 5; count++) await signIn("wrong");

  const { body: key } = await keyFor(demo);
  expect((await change(key)).status).toBe(200);
  expect((await signIn("newball300")).status).toBe(200);
  expect((await signIn(demoMember.password)).status).toBe(400);
  expect((await server.api("member/modify/info", {}, token)).status).toBe(401);

  // The first use deleted the key, so it is refused just like one that is too old.
  expect(await change(key)).toMatchObject({
    status: 400,
    body: { message: expect.stringContaining("처음부터 다시") },
  });
});

test("a key is worth nothing for another account, or after half an hour", async () => {
  const { body: key } = await keyFor(demo);
  // This refusal leaves the key in the store, so the next one is due to the clock alone: 31
  // minutes against the 30 allowed.
  expect((await change(key, secondMember.email)).status).toBe(400);
  await server.control("clock", { at: shift(now(), { minutes: 31 }) });
  expect((await change(key)).status).toBe(400);
});

test("whoever is certified as somebody else gets no key", async () => {
  expect(await keyFor(stranger)).toMatchObject({ status: 400, body: { code: "NO_MATCH" } });

  // What a phone says about a person counts for nothing without a certification.
  const told = { email: demoMember.email, ...demo, di: "made", ci: "up" };
  const refused = await server.apiv2("POST", "auth/passwordkey", told);
  expect(refused).toMatchObject({
    status: 400,
    body: { message: expect.stringContaining("본인인증") },
  });
  // The NO_MATCH message speaks of 본인인증 as well; only the lack of a code shows that the keys
  // themselves were refused.
  expect(refused.body).not.toHaveProperty("code");
});

test.each([
  ["signup", stranger, 200],
  ["signup", demo, 409],
  ["mypage", stranger, 401],
  ["elsewhere", stranger, 404],
])("a certification is looked up for %s by %o: %i", async (purpose, person, status) => {
  expect(
    (await server.apiv2("GET", `users/identity/${await certify(person)}/${purpose}`)).status,
  ).toBe(status);
});

test("a member is certified only as a person who has no other account", async () => {
  const impUid = await certify(demo);
  const asked = (token: string) =>
    server.apiv2("GET", `users/identity/${impUid}/mypage`, undefined, token);
  // Looking a certification up doesn't use it up, so two members can ask about the same one.
  expect((await asked(await server.signIn())).status).toBe(200);
  expect((await asked(await server.signIn({ email: secondMember.email }))).status).toBe(409);
});

test("a barred person is told so, whatever the certification is for", async () => {
  const [barred] = await server.rows("select name, gender, birth from members where is_barred");
  // Seeded phones have a middle part of 2000 or more, so this number is not the member's: the
  // person is recognised without it.
  const impUid = await certify({ ...barred, phone: "01011112222" });
  expect(await server.apiv2("GET", `users/identity/${impUid}/signup`)).toMatchObject({
    status: 403,
    body: { errorCode: "USER_BLOCKED" },
  });
});
