import { randomBytes, scryptSync, timingSafeEqual } from "node:crypto";

import { z } from "zod";

import { millis } from "../clock.ts";
import { refuse } from "../refusal.ts";
import { onReset } from "../store.ts";

/** The rule for a new password. */
export const chosenPassword = z
  .string()
  .regex(/^(?=.*\d)(?=.*[a-z]).{8,20}$/i, "영문+숫자 8자 이상 입력해주세요.");

export function hashPassword(password: string): string {
  const salt = randomBytes(16);
  return `${salt.toString("base64url")}.${scryptSync(password, salt, 32).toString("base64url")}`;
}

function matches(password: string, hash: string): boolean {
  const [salt = "", key = ""] = hash.split(".");
  const wanted = Buffer.from(key, "base64url");
  return timingSafeEqual(scryptSync(password, Buffer.from(salt, "base64url"), 32), wanted);
}

/** Compared with when there is no such account, so that both refusals take the same time. */
let dummyHash = "";

const freeTries = 4;
const longestWait = 15 * 60;

/** Wrong passwords by e-mail. In memory, because a refusal undoes what was written to the store. */
const failures = new Map<string, { count: number; waitUntil: number }>();
onReset(() => failures.clear());

/** After a new password nobody has to wait. */
export const clearFailures = (email: string) => failures.delete(email.toLowerCase());

/** Checks a password; after a few wrong ones each further try has to wait twice as long. */
export function isPassword(email: string, password: string, hash: string | null = null): boolean {
  const key = email.toLowerCase();
  const { count, waitUntil } = failures.get(key) ?? { count: 0, waitUntil: 0 };
  const wait = Math.ceil((waitUntil - millis()) / 1000);
  if (wait > 0) {
    const time = wait < 60 ? `${wait}초` : `${Math.ceil(wait / 60)}분`;
    refuse(`비밀번호를 여러 번 잘못 입력했습니다. ${time} 후에 다시 시도해주세요.`, {
      status: 429,
    });
  }

  const isRight = matches(password, hash ?? (dummyHash ||= hashPassword(""))) && hash !== null;
  if (isRight) failures.delete(key);
  else {
    const seconds = count < freeTries ? 0 : Math.min(longestWait, 5 * 2 ** (count - freeTries));
    failures.set(key, { count: count + 1, waitUntil: millis() + seconds * 1000 });
  }
  return isRight;
}
