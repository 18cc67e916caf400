/*
 * Walks sign-up over HTTP on a started server that is reset before each test. An address is proved
 * by a code, a person by a certification, and only then does the form make an account. `verified`
 * and `certify` do these two steps, and `signUp` sends the form with whatever a test changes in
 * it. The last test takes the other way in, where a company's token stands for the proof.
 */
import { beforeEach, expect, test } from "vitest";

import { now, shift } from "../clock.ts";
import { startFileServer } from "../testing/fileServer.ts";

const server = await startFileServer();
beforeEach(() => server.control("reset"));

const email = "newcomer@tovrin.example";
const newcomer = { name: "김새봄", gender: "female", birth: "19950314", phone: "01012345678" };

/**
 * Makes a new certification on each call, even for the same person; the tests on reuse depend on
 * that.
 */
async function certify(person = newcomer) {
  const { body } = await server.apiv2("POST", "gateway/certifications", person);
  return body.imp_uid;
}

const send = (address = email) => server.apiv2("POST", "auth/email/request", { email: address });
const verify = (authNumber: string, address = email) =>
  server.apiv2("POST", "auth/email/verify", { email: address, authNumber });

/**
 * Reads the code from the store in place of the mail. The address must be spelled as stored there,
 * in lower case for the demo member; without a row the code is empty.
 */
async function codeOf(address = email): Promise<string> {
  const [row] = await server.rows<{ code: string }>(
    "select code from email_codes where email = ?",
    address,
  );
  return row?.code ?? "";
}
/**
 * Differs from the code in any case, even if that happens to be "000000".
 */
const wrong = (code: string) => (code === "000000" ? "111111" : "000000");

async function verified(address = email) {
  await send(address);
  await verify(await codeOf(address), address);
}

const form = {
  email,
  passwd: "strike300",
  terms: true,
  privacy: true,
  location: true,
  nick_name: "새봄볼러",
  token_id: null,
};

/**
 * `own` is spread last, so it can replace any field, the certification included.
 */
const signUp = async (own: object = {}) =>
  server.api<{ token?: string; message?: string; data?: object }>("member/auth/signup", {
    ...form,
    certificationData: { imp_uid: await certify() },
    ...own,
  });

test("who signs up is who was certified, referred by whom the link came from", async () => {
  await verified();
  const [friend] = await server.rows<{ ref_code: string }>(
    "select ref_code from members where id=1",
  );
  // The name given here must lose to the certified one, while the player type is taken from the
  // form.
  const { body } = await signUp({
    member_name: "다른이름",
    ref: friend?.ref_code,
    player_type: "P",
  });

  const info = await server.api("member/modify/info", {}, body.token);
  expect(info.body.data).toMatchObject({
    email,
    member_name: "김새봄",
    gender: "female",
    birth: "19950314",
    phone: "010-1234-5678",
    nick_name: "새봄볼러",
    is_identified: "T",
    player_type: "P",
    is_push: "F",
  });
  expect(await server.rows("select referrer_id from members where email = ?", email)).toEqual([
    { referrer_id: 1 },
  ]);
  const signin = { email, passwd: form.passwd };
  expect((await server.api("member/auth/signin", signin)).status).toBe(200);
});

test("a code counts for its address, for a while, once, and not after five wrong ones", async () => {
  await send();
  const code = await codeOf();
  await send("other@tovrin.example");
  const other = await codeOf("other@tovrin.example");
  const refused = (message: string) => ({
    status: 401,
    body: { code: 401, message: expect.stringContaining(message) },
  });

  // Two codes can be equal by chance, and then the other address's code would rightly be accepted.
  if (other !== code) expect(await verify(other)).toMatchObject(refused("일치하지 않습니다"));
  await server.control("clock", { at: shift(now(), { minutes: 11 }) });
  expect(await verify(code)).toMatchObject(refused("만료"));
  // With the clock set back the same code is accepted, so the expired try did not use it up.
  await server.control("clock", { at: null });
  expect((await verify(code)).status).toBe(200);
  // Again, as the answer may have been lost.
  expect((await verify(code)).status).toBe(200);
  if (other !== code) expect(await verify(other)).toMatchObject(refused("일치하지 않습니다"));

  // A new code starts with a count of its own: misses on the earlier one would otherwise bring the
  // limit before the fifth try here.
  await send();
  const next = await codeOf();
  for (let count = 0; count < 5; count++)
    expect(await verify(wrong(next))).toMatchObject(refused("일치하지 않습니다"));
  // After five misses even the right code is refused.
  expect(await verify(next)).toMatchObject(refused("5번"));
});

test("only the owner of an address learns that it has an account", async () => {
  const known = "Demo@tovrin.app";
  // Requesting a code and entering a wrong one look the same as for an unknown address. Only the
  // right code, which the owner alone receives, brings the 409.
  expect((await send(known)).status).toBe(200);
  const code = await codeOf("demo@tovrin.app");
  expect((await verify(wrong(code), known)).status).toBe(401);
  expect(await verify(code, known)).toMatchObject({
    status: 409,
    body: { code: 409, message: "이미 가입된 이메일이 존재합니다." },
  });
});

test("nobody signs up with what was not proved, and a refusal names its field", async () => {
  const refused = (field: string, message: string) => ({
    status: expect.any(Number),
    body: { message: expect.stringContaining(message), data: { field } },
  });
  // No address has been verified yet, so the refusal names the e-mail although the rest of the
  // form is in order.
  expect(await signUp()).toMatchObject(refused("email", "이메일 인증"));

  await verified();
  const unknown = { certificationData: { imp_uid: "imp_1" } };
  expect(await signUp(unknown)).toMatchObject(refused("certificationData", "본인인증"));
  // This nickname belongs to the demo member.
  expect(await signUp({ nick_name: "볼링하늘" })).toMatchObject(refused("nick_name", "사용 중"));
  expect((await signUp({ passwd: "onlyletters" })).status).toBe(400);
  expect((await signUp({ location: false })).status).toBe(400);

  const used = { certificationData: { imp_uid: await certify() } };
  expect((await signUp(used)).status).toBe(200);
  const again = { ...used, email: "second@tovrin.example", nick_name: "두번째계정" };
  await verified(again.email);
  // The first sign-up used this certification up, so it proves nothing for a second account.
  expect(await signUp(again)).toMatchObject(refused("certificationData", "본인인증"));
  // A new certification is accepted as proof, but it shows a person who already has an account.
  // The message tells the two refusals apart.
  const samePerson = { ...again, certificationData: { imp_uid: await certify() } };
  expect(await signUp(samePerson)).toMatchObject(refused("certificationData", "가입되어 있습니다"));
});

test("an account of a company counts when the company's token proves it", async () => {
  const id = "apple-1";
  const { body } = await server.apiv2("POST", "signin/apple/tokens", { id, email });
  // The nickname is the demo member's. Here that is no refusal: the account gets the next free
  // one, "볼링하늘2".
  const apple = { ...form, id, sns_type: "apple", member_name: "볼링하늘", nick_name: "볼링하늘" };
  const join = (own: object) => server.api("member/auth/sns/signup", { ...apple, ...own });

  expect((await join({ sns_token: "made-up" })).status).toBe(403);
  // The token is genuine but was made for another address, so it doesn't prove this one.
  const foreign = { sns_token: body.token, email: "somebody.else@tovrin.example" };
  expect((await join(foreign)).status).toBe(403);
  const { body: answer } = await join({ sns_token: body.token });
  const info = await server.api("member/modify/info", {}, String(answer.token));
  // A company's token is no certification of the person, so the member stays unidentified and has
  // no gender.
  expect(info.body.data).toMatchObject({ nick_name: "볼링하늘2", is_identified: "F", gender: "" });

  const signin = { id, sns_type: "apple", sns_token: body.token };
  expect((await server.api("member/auth/sns/signin", signin)).body).toHaveProperty("token");
  // The same company account can't be joined twice, though its token still signs in.
  expect((await join({ sns_token: body.token })).status).toBe(409);
});
