import { randomInt } from "node:crypto";

import { z } from "zod";

import type { EmailCode as SentCode, MailRequest } from "../../src/features/auth/types.ts";
import { now, shift } from "../clock.ts";
import type { Fields } from "../fields.ts";
import { refuse } from "../refusal.ts";
import { apiv2 } from "../routes.ts";
import { onReset, one, run } from "../store.ts";
import { sendMail } from "./mails.ts";
import { memberByEmail } from "./members.ts";

interface EmailCode {
  code: string;
  sent_at: string;
  verified_at: string | null;
}

const maxTries = 5;

/** Wrong codes by e-mail. In memory, because a refusal undoes what was written to the store. */
const wrongCodes = new Map<string, number>();
onReset(() => wrongCodes.clear());

export const emailAddress = z
  .string()
  .max(200)
  .toLowerCase()
  .regex(/^[^@\r\n]+@[^\s@]+\.[^\s@.]{2,}$/, "이메일 형식이 아닙니다.");

apiv2.post(
  "auth/email/request",
  { anyToken: true, body: z.object({ email: emailAddress } satisfies Fields<MailRequest>) },
  ({ body: { email } }) => {
    const code = String(randomInt(1_000_000)).padStart(6, "0");
    run`insert or replace into email_codes (email, code, sent_at) values (${email}, ${code}, ${now()})`;
    wrongCodes.delete(email);
    sendMail({
      email,
      subject: "토브린 이메일 인증",
      text: `인증번호는 ${code}입니다. 10분 안에 입력해주세요.`,
    });
  },
);

const wrong = { status: 401, code: 401 };

const typedCode = z.object({
  email: emailAddress,
  authNumber: z.string().max(20),
} satisfies Fields<SentCode>);

apiv2.post(
  "auth/email/verify",
  { anyToken: true, body: typedCode },
  ({ body: { email, authNumber } }) => {
    const sent = one<EmailCode>`select * from email_codes where email = ${email}`;
    const tries = wrongCodes.get(email) ?? 0;

    if (!sent || sent.sent_at < shift(now(), { minutes: -10 }))
      return refuse("인증번호가 만료되었습니다. 메일을 다시 받아주세요.", wrong);
    // Again by whoever missed the answer.
    if (sent.verified_at && sent.code === authNumber) return;
    if (tries >= maxTries)
      refuse(`인증번호를 ${maxTries}번 잘못 입력했습니다. 메일을 다시 받아주세요.`, wrong);
    if (sent.code !== authNumber) {
      wrongCodes.set(email, tries + 1);
      refuse("인증번호가 일치하지 않습니다.", wrong);
    }
    // Only now: whoever can't read the mails of an address doesn't learn whether it has an account.
    if (memberByEmail(email))
      refuse("이미 가입된 이메일이 존재합니다.", { status: 409, code: 409 });

    run`update email_codes set verified_at = ${now()} where email = ${email}`;
  },
);

/** An address counts as verified for an hour and for one sign-up. */
export function consumeVerifiedEmail(email: string): void {
  const since = shift(now(), { hours: -1 });
  if (!run`delete from email_codes where email = ${email} and verified_at > ${since}`)
    refuse("이메일 인증이 만료되었습니다. 이메일을 다시 인증해주세요.");
}
