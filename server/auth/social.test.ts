/*
 * Signs in with provider accounts against a started server, using tokens from its own token route.
 * It checks that a sign-in needs a token proving exactly the named account.
 */
import { expect, test } from "vitest";

import { startFileServer } from "../testing/fileServer.ts";

const server = await startFileServer();

async function tokenOf(company: string, id: string): Promise<string> {
  const { body } = await server.apiv2<{ token: string }>("POST", `signin/${company}/tokens`, {
    id,
  });
  return body.token;
}

const signIn = (sns_type: string, id: string, sns_token: string) =>
  server.api("member/auth/sns/signin", { id, sns_type, sns_token, token_id: null });

test("an account signs in its member; one that nobody owns leads to no login", async () => {
  const known = await signIn("kakao", "kakao-demo", await tokenOf("kakao", "kakao-demo"));
  expect(known.body).toHaveProperty("token");
  const unknown = await signIn("kakao", "kakao-new", await tokenOf("kakao", "kakao-new"));
  // The token is valid here, so a missing owner is no error: the empty body tells the app to offer
  // a sign-up.
  expect(unknown).toEqual({ status: 200, body: {} });
});

test("an account counts only with the company's own token for it", async () => {
  const other = await tokenOf("kakao", "kakao-other");
  const naver = await tokenOf("naver", "kakao-demo");
  const [head, , signature] = other.split(".");
  // The expiry lies far ahead and issuer and account both fit, so only the signature, made for
  // other claims, can give this token away.
  const claims = Buffer.from('{"iss":"kakao","sub":"kakao-demo","exp":9e15}').toString("base64url");

  for (const token of [other, naver, "", `${head}.${claims}.${signature}`])
    expect((await signIn("kakao", "kakao-demo", token)).status).toBe(403);
});
