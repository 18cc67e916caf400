import { createHmac, randomBytes, timingSafeEqual } from "node:crypto";

import { z } from "zod";

import type { SocialSignInAnswer, SocialSignInRequest } from "../../src/features/auth/types.ts";
import type { SocialAccount as ProviderAccount } from "../../src/platform/signin/types.ts";
import { millis } from "../clock.ts";
import { registerPhone } from "../core/pushes.ts";
import { anything, type Fields } from "../fields.ts";
import { sendPage } from "../http/pages.ts";
import { createRandom } from "../random.ts";
import { refuse } from "../refusal.ts";
import { api, apiv2, web } from "../routes.ts";
import { all, one, run } from "../store.ts";
import { demoMember } from "./demo.ts";
import { openSession } from "./sessions.ts";

const providers = { kakao: "카카오", naver: "네이버", google: "구글", apple: "애플" };
const provider = z.enum(["kakao", "naver", "google", "apple"]);
type Provider = z.infer<typeof provider>;

// The stand-in for the providers: their sign-in page and their tokens.

/** Signs the stand-in's tokens; a restart invalidates them. */
const secret = randomBytes(32);
const hour = 3_600_000;

const signatureOf = (content: string) => createHmac("sha256", secret).update(content).digest();

/** A token in the form of a JSON Web Token, for whoever signed in on the provider's page. */
function issueToken(company: Provider, account: { id: string; email?: string }): string {
  const encode = (value: object) => Buffer.from(JSON.stringify(value)).toString("base64url");
  const { id: sub, email } = account;
  const content = `${encode({ alg: "HS256" })}.${encode({ iss: company, sub, email, exp: millis() + hour })}`;
  return `${content}.${signatureOf(content).toString("base64url")}`;
}

const claims = z.object({
  iss: z.string(),
  sub: z.string(),
  email: z.string().optional(),
  exp: z.number(),
});

/** What a provider's token proves; nothing when the token isn't its own or too old. */
function verifyToken(company: Provider, token: string): { id?: string; email?: string } {
  const [header = "", body = "", signature = ""] = token.split(".");
  const wanted = signatureOf(`${header}.${body}`);
  const given = Buffer.from(signature, "base64url");
  if (given.length !== wanted.length || !timingSafeEqual(given, wanted)) return {};
  const { iss, sub, email, exp } = claims.parse(
    JSON.parse(Buffer.from(body, "base64url").toString()),
  );
  return iss === company && exp > millis() ? { id: sub, email } : {};
}

const signinPage = new URL("./pages/signin.html", import.meta.url);

web.get("signin/:provider", ({ params, response }) => {
  const company = provider.parse(params.provider);
  const newcomer = createRandom(randomBytes(8).toString("hex")).between(1000, 9999);
  sendPage(response, signinPage, {
    provider: company,
    company: providers[company],
    accounts: [
      { id: `${company}-demo`, name: "김하늘", email: demoMember.email },
      { id: `${company}-${newcomer}`, name: "박나래", email: `bowler${newcomer}@tovrin.example` },
      { id: `${company}-${newcomer}-private`, name: "이한결" },
    ],
  });
});

const account = z.object({
  id: z.string().min(1).max(100),
  email: z.string().optional(),
  name: anything,
});

apiv2.post(
  "signin/:provider/tokens",
  { anyToken: true, withoutKey: true, body: account },
  ({ params, body }): Pick<ProviderAccount, "token"> => ({
    token: issueToken(provider.parse(params.provider), body),
  }),
);

// The routes of the app

/** What every request that names an account of a provider has to hold. */
export const socialAccount = {
  id: z.string().min(1).max(200),
  sns_type: provider,
  /** The provider's own token; it has to prove the account. */
  sns_token: z.string().max(4000).default(""),
};

interface SocialAccount {
  id: string;
  sns_type: Provider;
  sns_token: string;
}

/** Refuses unless the provider's token proves the account, and the e-mail when one is given. */
export function refuseUnproven({ id, sns_type, sns_token }: SocialAccount, email?: string): void {
  const proven = verifyToken(sns_type, sns_token);
  const isOwnEmail = email === undefined || proven.email?.toLowerCase() === email.toLowerCase();
  if (proven.id !== id || !isOwnEmail)
    refuse(`${providers[sns_type]} 로그인을 확인할 수 없습니다. 다시 로그인해주세요.`, {
      status: 403,
    });
}

export const ownerOf = ({ id, sns_type }: SocialAccount) =>
  one<{ id: number }>`
    select members.id from social_accounts join members on members.id = member_id
    where provider = ${sns_type} and account = ${id} and deleted_at is null`;

/** From now on the account signs this member in. */
export const linkAccount = ({ id, sns_type }: SocialAccount, memberId: number) =>
  run`
    insert or replace into social_accounts (provider, account, member_id)
    values (${sns_type}, ${id}, ${memberId})`;

/** The providers through which a member signs in. */
export const providerNamesOf = (memberId: number) =>
  all<{ provider: Provider }>`
    select provider from social_accounts where member_id = ${memberId} order by rowid`.map(
    (row) => providers[row.provider],
  );

const signIn = z.object({
  ...socialAccount,
  token_id: z.string().max(200).nullish(),
  email: anything,
  device_type: anything,
} satisfies Fields<SocialSignInRequest>);

/** Without a token in the answer, no member owns the account yet. */
api("member/auth/sns/signin", { anyToken: true, body: signIn }, ({ body }): SocialSignInAnswer => {
  refuseUnproven(body);
  const member = ownerOf(body);
  if (!member) return {};
  if (body.token_id) registerPhone(body.token_id, member.id);
  return { token: openSession(member.id) };
});
