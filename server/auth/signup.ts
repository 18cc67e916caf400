import { randomBytes } from "node:crypto";

import { z } from "zod";

import { now } from "../clock.ts";
import { picturePath } from "../core/pictures.ts";
import { registerPhone } from "../core/pushes.ts";
import { setting } from "../core/settings.ts";
import { flag } from "../fields.ts";
import { Refusal, refuse } from "../refusal.ts";
import { api } from "../routes.ts";
import { insert, one } from "../store.ts";
import { emailAddress, useVerifiedEmail } from "./emailCodes.ts";
import {
  freshIdentity,
  handedIdentity,
  maskedEmail,
  memberOfPerson,
  refuseBarred,
  useIdentity,
} from "./identities.ts";
import { memberByEmail } from "./members.ts";
import { isNickNameFree, nickName, nickNameTaken } from "./nickNames.ts";
import { hashPassword } from "./passwords.ts";
import { openSession } from "./sessions.ts";

/** What only a later step of the form can put right names its field, so that the phone goes there. */
function refusedAt<Result>(field: string, check: () => Result): Result {
  try {
    return check();
  } catch (error) {
    if (!(error instanceof Refusal)) throw error;
    return refuse(error.message, { ...error.details, data: { field } });
  }
}

const agreed = flag.refine(Boolean, "필수 약관에 동의해주세요.");

const consents = {
  terms: agreed,
  privacy: agreed,
  location: agreed,
  is_push: flag.default(false),
  token_id: z.string().max(200).nullish(),
};
