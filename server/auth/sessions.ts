import { createHash, randomBytes } from "node:crypto";

import { now, shift } from "../clock.ts";
import { insert, one, run } from "../store.ts";
import type { Member } from "./members.ts";

const lifetime = { days: 90 };

/** The store holds only the hash: who reads it cannot sign in with it. */
export const hashOfToken = (token: string) =>
  createHash("sha256").update(token).digest("base64url");

/** Signs a member in, and returns the token that proves it. */
export function openSession(memberId: number): string {
  const token = randomBytes(32).toString("base64url");
  run`delete from sessions where expires_at <= ${now()}`;
  insert("sessions", {
    token: hashOfToken(token),
    member_id: memberId,
    expires_at: shift(now(), lifetime),
  });
  return token;
}

export const endSession = (token: string) =>
  run`delete from sessions where token = ${hashOfToken(token)}`;

export const endSessionsOf = (memberId: number) =>
  run`delete from sessions where member_id = ${memberId}`;

/** The member of a token; none once it has expired, was revoked or the member has left. */
export function memberOf(token: string): Member | undefined {
  const session = one<{ member_id: number; expires_at: string }>`
    select * from sessions where token = ${hashOfToken(token)} and expires_at > ${now()}`;
  if (!session) return undefined;

  const isHalfOver = session.expires_at < shift(now(), { days: lifetime.days / 2 });
  if (isHalfOver)
    run`update sessions set expires_at = ${shift(now(), lifetime)} where token = ${hashOfToken(token)}`;
  return one<Member>`select * from members where id = ${session.member_id} and deleted_at is null`;
}

/**
 * The member of a token whose account was removed minutes ago. Only the document store knows them
 * still: their phone writes the leave notices after the removal.
 */
export const leaverOf = (token: string) =>
  one<Member>`
    select members.* from sessions join members on members.id = member_id
    where token = ${hashOfToken(token)} and deleted_at > ${shift(now(), { minutes: -5 })}`;
