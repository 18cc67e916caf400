/*
 * Two routes create members: one takes accounts backed by a stored certification, with either a
 * password or a provider's account, and one takes Apple accounts, which come without
 * certification. Both get a parsed form, run their refusals, insert the row through addMember and
 * answer with a new session through signUpAnswer. The refusals have to come before the insert,
 * while linking an account and consuming an identity have to come after it, because they need the
 * new member's id. A third route looks up a member's name by referral code.
 */
import { randomBytes } from "node:crypto";

import { z } from "zod";

import type {
  ReferralAnswer,
  ReferralRequest,
  SignUpAnswer,
  SignUpForm,
} from "../../src/features/auth/types.ts";
import { now } from "../clock.ts";
import { picturePath } from "../core/pictures.ts";
import { registerPhone } from "../core/pushes.ts";
import { setting } from "../core/settings.ts";
import { anything, type Fields, flag } from "../fields.ts";
import { Refusal, refuse } from "../refusal.ts";
import { api } from "../routes.ts";
import { insert, one } from "../store.ts";
import { emailAddress, consumeVerifiedEmail } from "./emailCodes.ts";
import {
  freshIdentity,
  identityField,
  refuseBarred,
  refuseMember,
  consumeIdentity,
  withHyphens,
} from "./identities.ts";
import { type Member, memberByEmail } from "./members.ts";
import { freeNickName, isNickNameFree, nickName, nickNameTaken } from "./nickNames.ts";
import { chosenPassword, hashPassword } from "./passwords.ts";
import { openSession } from "./sessions.ts";
import { linkAccount, ownerOf, refuseUnproven, socialAccount } from "./social.ts";

/**
 * A consent that parses to false already fails with the body, before a route's own checks run.
 */
const agreed = flag.refine(Boolean, "필수 약관에 동의해주세요.");

/** The app sends its form whole. Each kind of account checks the fields that it needs. */
const form = {
  terms: agreed,
  privacy: agreed,
  location: agreed,
  is_push: flag.default(false),
  email: emailAddress,
  token_id: z.string().max(200).nullish(),

  id: anything,
  sns_type: anything,
  sns_token: anything,
  passwd: anything,
  certificationData: anything,
  member_name: anything,
  nick_name: anything,
  picture: anything,
  ref: anything,
  is_disabled_person: anything,
  player_type: anything,

  // No account needs these.
  all: anything,
  name: anything,
  gender: anything,
  birth: anything,
  phone: anything,
  passwd_confirmation: anything,
  member_type: anything,
  device_type: anything,
  certifie_timer: anything,
} satisfies Fields<SignUpForm>;

/**
 * The spread has to come first: the fields below it replace the loose ones of the same name.
 * sns_type and passwd stay loose, since which of them counts depends on the request and is settled
 * in the route.
 */
const certifiedForm = z.object({
  ...form,
  certificationData: identityField,
  nick_name: nickName,
  picture: picturePath.default(""),
  ref: z.string().max(40).default(""),
  is_disabled_person: flag.default(false),
  player_type: z.enum(["A", "P"]).default("A"),
});

/**
 * Kept apart from the form because it is parsed only when no provider is named, so a provider's
 * account may leave passwd out.
 */
const passwordForm = z.object({ passwd: chosenPassword });

/** Names the field that a refusal is about, so that the app can return to its step. */
function forField<Result>(field: string, check: () => Result): Result {
  try {
    return check();
  } catch (error) {
    // Other errors pass through untouched, so a failure of the program isn't reported as a mistake
    // in a field.
    if (!(error instanceof Refusal)) throw error;
    // The refusal keeps its message and its other details; only a data entry among them would give
    // way to the field.
    return refuse(error.message, { ...error.details, data: { field } });
  }
}

/** Every account but Apple's. The member's identity comes from the stored certification, not from the request. */
api("member/auth/signup", { anyToken: true, body: certifiedForm }, ({ body }): SignUpAnswer => {
  // A filled sns_type makes this a provider's account and its id, provider and token are checked
  // now; otherwise account stays undefined and a valid password is required.
  const account = body.sns_type ? z.object(socialAccount).parse(body) : undefined;
  const password_hash = account ? null : hashPassword(passwordForm.parse(body).passwd);

  // The identity is only read here. It is consumed after the insert, when there is an id to tie it
  // to.
  const identity = forField("certificationData", () => {
    const certified = freshIdentity(body.certificationData.imp_uid);
    refuseBarred(certified);
    refuseMember(certified);
    return certified;
  });
  // Passing the e-mail makes the provider's token prove that too, which is why the code mailed to
  // an address is consumed for password accounts only.
  if (account) refuseAccount(account, body.email);
  forField("email", () => {
    refuseKnownEmail(body.email);
    if (!account) consumeVerifiedEmail(body.email);
  });
  forField("nick_name", () => isNickNameFree(body.nick_name) || refuse(nickNameTaken));

  // A referral code that finds nobody doesn't stop the sign-up; referrer_id is then undefined.
  const id = addMember({
    email: body.email,
    password_hash,
    nick_name: body.nick_name,
    name: identity.name,
    gender: identity.gender,
    birth: identity.birth,
    phone: withHyphens(identity.phone),
    picture: body.picture,
    is_identified: true,
    is_disabled: body.is_disabled_person,
    is_pro: body.player_type === "P",
    is_push: body.is_push,
    referrer_id: referrerOf(body.ref)?.id,
  });
  consumeIdentity(identity, id);
  if (account) linkAccount(account, id);
  return signUpAnswer(id, body.token_id);
});

/**
 * The literal has to follow the spread of socialAccount, whose sns_type would admit the other
 * providers. The name is trimmed before its length is checked, so blanks alone are refused.
 */
const appleForm = z.object({
  ...form,
  ...socialAccount,
  sns_type: z.literal("apple"),
  member_name: z.string().trim().min(1).max(40),
});

/** Apple accounts sign up without a certification; it is asked for later, where it is needed. */
api("member/auth/sns/signup", { anyToken: true, body: appleForm }, ({ body }): SignUpAnswer => {
  refuseAccount(body, body.email);
  refuseKnownEmail(body.email);
  // The columns for gender, birth and phone can't be null, so they get empty strings, and
  // is_identified stays at the table's default of 0.
  const id = addMember({
    email: body.email,
    nick_name: freeNickName(body.member_name),
    name: body.member_name,
    gender: "",
    birth: "",
    phone: "",
    is_push: body.is_push,
  });
  linkAccount(body, id);
  return signUpAnswer(id, body.token_id);
});

/**
 * Proof comes before ownership, so a request without a valid token gets a 403 and doesn't learn
 * whether the account is taken. ownerOf skips deleted members, so their accounts can sign up again
 * and linkAccount replaces the old row.
 */
function refuseAccount(account: Parameters<typeof refuseUnproven>[0], email: string): void {
  refuseUnproven(account, email);
  if (ownerOf(account)) refuse("이미 가입된 계정입니다. 로그인해주세요.", { status: 409 });
}

function refuseKnownEmail(email: string): void {
  if (memberByEmail(email)) refuse("이미 가입된 이메일이 존재합니다.", { status: 409 });
}

/**
 * The code and the date follow the spread, so a caller can't override them. Four bytes make eight
 * hex digits: 0a ff 00 1b becomes "0AFF001B".
 */
const addMember = (member: Parameters<typeof insert>[1]) =>
  insert("members", {
    ...member,
    ref_code: randomBytes(4).toString("hex").toUpperCase(),
    joined_at: now(),
  });

/** While it runs, the app of a new member looks for the coupons of the event. */
const couponEvent = setting("signup-coupon-event", false);

/**
 * Without a push id no phone is registered. The coupon setting is read for each answer, not once
 * at start.
 */
function signUpAnswer(memberId: number, pushId: string | null | undefined): SignUpAnswer {
  if (pushId) registerPhone(pushId, memberId);
  return {
    token: openSession(memberId),
    couponIssued: { is_qualified: couponEvent.read(), exist_valid_coupon: false },
  };
}

/**
 * The code is compared letter for letter with the stored capitals, and a deleted member's code
 * finds nobody.
 */
const referrerOf = (code: string) =>
  one<Member>`select * from members where ref_code = ${code} and deleted_at is null`;

/** Who referred a guest. The app also asks with an empty code. */
const lookUp = z.object({
  type: z.literal("ref"),
  str: z.string().max(40),
} satisfies Fields<ReferralRequest>);

api("member/available", { anyToken: true, body: lookUp }, ({ body }): ReferralAnswer => ({
  data: { member_name: referrerOf(body.str)?.name ?? null },
}));
