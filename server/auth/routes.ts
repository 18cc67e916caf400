/*
 * Signs members in by e-mail and password, and returns the signed-in member's own data. The bare
 * imports are needed for their effect: loading a module such as `recovery.ts` registers its
 * routes. The token that sign-in returns is what later identifies the member to
 * `member/modify/info`.
 */
import { z } from "zod";

import "./certification.ts";
import "./mails.ts";
import "./recovery.ts";
import "./signup.ts";
import "./social.ts";
import "./terms.ts";

import type { AuthUser } from "../../src/core/session/types.ts";
import type { SignInAnswer, SignInRequest } from "../../src/features/auth/types.ts";
import { registerPhone } from "../core/pushes.ts";
import { anything, type Fields } from "../fields.ts";
import { refuse } from "../refusal.ts";
import { api } from "../routes.ts";
import { authUser } from "./serializers.ts";
import { memberByEmail } from "./members.ts";
import { isPassword } from "./passwords.ts";
import { openSession } from "./sessions.ts";

const credentials = z.object({
  email: z.string().trim().min(1).max(200),
  passwd: z.string().min(1).max(200),
  token_id: z.string().max(200).nullish(),
  device_type: anything,
} satisfies Fields<SignInRequest>);

api(
  "member/auth/signin",
  { guest: true, anyToken: true, body: credentials },
  ({ body }): SignInAnswer => {
    const member = memberByEmail(body.email);
    // `isPassword` has to run first: for an unknown address it gets no hash, still does a full
    // comparison and counts the failure. Testing `member` before it would make that refusal
    // quicker.
    if (!isPassword(body.email, body.passwd, member?.password_hash) || !member)
      return refuse("이메일 또는 비밀번호가 일치하지 않습니다.");

    if (body.token_id) registerPhone(body.token_id, member.id);
    return { token: openSession(member.id) };
  },
);

api("member/modify/info", {}, ({ member }): { data: AuthUser } => ({ data: authUser(member) }));
