/*
 * Lets members back in who forgot their password or their e-mail. A password key is given either
 * to a certified person who matches the account or by a mail to its address. Both ways end in
 * `auth/newpassword`, which spends the key, stores the new hash and ends the member's sessions.
 * Finding a forgotten e-mail needs no key: it matches personal data and answers with a masked
 * address and the way the account signs in.
 */
import { randomBytes } from "node:crypto";

import { z } from "zod";

import type {
  FindEmailAnswer,
  FindEmailRequest,
  MailRequest,
  NewPassword,
  PasswordKey,
  PasswordKeyRequest,
} from "../../src/features/auth/types.ts";
import { now, shift } from "../clock.ts";
import { anything, type Fields } from "../fields.ts";
import { sendPage } from "../http/pages.ts";
import { refuse } from "../refusal.ts";
import { api, apiv2, web } from "../routes.ts";
import { insert, one, run, update } from "../store.ts";
import { maskedEmail, personByKeys } from "./identities.ts";
import { sendMail } from "./mails.ts";
import { type Member, memberByEmail } from "./members.ts";
import { chosenPassword, clearFailures, hashPassword } from "./passwords.ts";
import { endSessionsOf, hashOfToken } from "./sessions.ts";
import { providerNamesOf } from "./social.ts";

const email = z.string().trim().max(200);

/**
 * Callers use the result without a check, which relies on `refuse` never returning.
 */
const requireMember = (address: string) =>
  memberByEmail(address) ?? refuse("가입되지 않은 이메일입니다.", { status: 404 });

// A new password

apiv2.get("users/exist/:email", { anyToken: true }, ({ params }) => {
  requireMember(params.email);
});

/** Lets its bearer set a new password once, within half an hour. Only its hash is kept. */
function makeKey(memberId: number): string {
  // Earlier keys of the member stay usable beside this one, until one of them sets a password.
  const key = randomBytes(24).toString("base64url");
  insert("password_keys", { key: hashOfToken(key), member_id: memberId, made_at: now() });
  return key;
}

const certified = z.object({
  email,
  name: z.string(),
  gender: z.string(),
  birth: z.string(),
  phone: z.string(),
  /** Keys of the certification provider: for this service, and for everywhere. */
  di: z.string(),
  ci: z.string(),
} satisfies Fields<PasswordKeyRequest>);

/** Gives a password key when the certified person owns the account. */
apiv2.post("auth/passwordkey", { anyToken: true, body: certified }, ({ body }): PasswordKey => {
  // The account is compared with the person stored under these keys. The name, gender, birth and
  // phone in the request decide nothing.
  const person = personByKeys(body.di, body.ci);
  const member = requireMember(body.email);
  // All three must be equal as text. The phone is left out, so a changed number doesn't stop the
  // owner.
  const isOwner = (["name", "gender", "birth"] as const).every(
    (key) => member[key] === person[key],
  );
  if (!isOwner) refuse("회원정보와 본인인증 정보가 일치하지 않습니다.", { code: "NO_MATCH" });

  // One certification gives one key. This comes after the refusal, so a mismatch doesn't use the
  // certification up.
  run`delete from identities where imp_uid = ${person.imp_uid}`;
  return makeKey(member.id);
});

const mailRequest = z.object({ email } satisfies Fields<MailRequest>);

/** For a member who can't be certified as the owner, but reads the account's mails. */
apiv2.post("auth/reset/password", { anyToken: true, body: mailRequest }, ({ body }) => {
  const member = requireMember(body.email);
  // The address comes from the member's row, so the link carries its stored spelling.
  // `URLSearchParams` escapes signs such as +, which would otherwise be read as a space.
  const query = new URLSearchParams({ email: member.email, key: makeKey(member.id) });
  sendMail({
    email: member.email,
    subject: "토브린 비밀번호 재설정",
    text: "아래 링크에서 새 비밀번호를 정해주세요.\n링크는 30분 동안 한 번만 사용할 수 있습니다.",
    link: `/password?${query.toString()}`,
  });
});

const passwordPage = new URL("./pages/password.html", import.meta.url);

// Showing the page neither checks nor spends the key, so the link can be opened repeatedly before
// a password is sent.
web.get("password", ({ query, response }) =>
  sendPage(response, passwordPage, { email: query.get("email"), passwordKey: query.get("key") }),
);

const newPassword = z.object({
  email,
  passwordKey: z.string().max(200),
  password: chosenPassword,
} satisfies Fields<NewPassword>);

/** Also asked by the page that the mail leads to, which has no key of the app. */
apiv2.post(
  "auth/newpassword",
  { anyToken: true, withoutKey: true, body: newPassword },
  ({ body }) => {
    // One query checks the key, its age, the address and that the member hasn't left, so each
    // failure gets the same answer. A key made at 12:00 no longer counts at 12:30.
    const member = one<Member>`
      select members.* from password_keys join members on members.id = member_id
      where key = ${hashOfToken(body.passwordKey)} and made_at > ${shift(now(), { minutes: -30 })}
        and lower(email) = lower(${body.email}) and deleted_at is null`;
    if (!member)
      return refuse("비밀번호를 변경할 수 있는 시간이 지났습니다. 처음부터 다시 시도해주세요.");

    // Deletes by member, not by key, so links from other mails end as well.
    run`delete from password_keys where member_id = ${member.id}`;
    // A member who so far signed in only through a provider has a null hash, and gets a password
    // here.
    update("members", member.id, { password_hash: hashPassword(body.password) });
    endSessionsOf(member.id);
    clearFailures(member.email);
  },
);

// A forgotten e-mail

const owner = z.object({
  member_name: z.string().trim(),
  gender: z.string(),
  birth: z.string(),
  phone: z.string().transform((text) => text.replace(/\D/g, "")),
  // Said once more by `birth`.
  birth_year: anything,
  birth_month: anything,
  birth_day: anything,
} satisfies Fields<FindEmailRequest>);

// Phones are compared by digits: `owner` strips the request's and the query drops the dashes of
// the stored one, so "010-1234-5678" equals "01012345678".
api("member/auth/emailfind", { anyToken: true, body: owner }, ({ body }): FindEmailAnswer => {
  const member = one<Member & { password_hash: string | null }>`
    select * from members
    where name = ${body.member_name} and gender = ${body.gender} and birth = ${body.birth}
      and replace(phone, '-', '') = ${body.phone} and deleted_at is null`;
  if (!member) return refuse("등록된 회원정보가 없습니다.", { status: 404 });

  const [providerName = "간편"] = providerNamesOf(member.id);
  // A password wins over linked providers: a member with both is told "일반". "간편" is left for one
  // with neither.
  const join_type = member.password_hash === null ? providerName : "일반";
  return { data: { email: maskedEmail(member.email), join_type } };
});
