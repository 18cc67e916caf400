import { createHash, randomBytes } from "node:crypto";

import { z } from "zod";

import type { IdentityRecord } from "../../src/features/auth/types.ts";
import { now, shift } from "../clock.ts";
import { refuse } from "../refusal.ts";
import { insert, one, run } from "../store.ts";
import type { Member } from "./members.ts";

export interface Person {
  name: string;
  gender: "male" | "female";
  /** "YYYYMMDD" */
  birth: string;
  /** Digits only. */
  phone: string;
}

interface Identity extends Person {
  imp_uid: string;
  site_key: string;
  person_key: string;
  looked_up_by: number | null;
}

/** The same for a person whatever phone they have, as the certification providers' own keys are. */
const keyOf = ({ name, gender, birth }: Person, use: string) =>
  createHash("sha256").update([use, name, gender, birth].join("\n")).digest("base64");

/** Stores a certification and returns its id. */
export function certify(person: Person): string {
  const imp_uid = `imp_${randomBytes(12).toString("hex")}`;
  insert("identities", {
    ...person,
    imp_uid,
    site_key: keyOf(person, "site"),
    person_key: keyOf(person, "person"),
    certified_at: now(),
  });
  return imp_uid;
}

/** Serializes an identity; the app sends it back whole with a sign-up or a profile change. */
export const identityRecord = ({
  birth,
  site_key,
  person_key,
  ...rest
}: Identity): IdentityRecord & { imp_uid: string } => ({
  imp_uid: rest.imp_uid,
  name: rest.name,
  gender: rest.gender,
  birthday: `${birth.slice(0, 4)}-${birth.slice(4, 6)}-${birth.slice(6)}`,
  phone: rest.phone,
  unique_in_site: site_key,
  unique_key: person_key,
});

/** An identity record in a request. Only its id is read: the rest comes from the store. */
export const identityField = z.looseObject({ imp_uid: z.string().max(100) });

/** A certification counts for an hour and for one member: then the phone has to be certified again. */
export function freshIdentity(impUid: string): Identity {
  const since = shift(now(), { hours: -1 });
  const identity = one<Identity>`
    select * from identities
    where imp_uid = ${impUid} and member_id is null and certified_at > ${since}`;
  return identity ?? refuse("본인인증 정보가 없거나 만료되었습니다. 본인인증을 다시 해주세요.");
}

/** The latest certification of the person with these keys. */
export function personByKeys(siteKey: string, personKey: string): Identity {
  const identity = one<Identity>`
    select * from identities
    where site_key = ${siteKey} and person_key = ${personKey} order by certified_at desc`;
  return freshIdentity(identity?.imp_uid ?? "");
}

/** Ties a certification to the member who was certified; it can't be used a second time. */
export const consumeIdentity = ({ imp_uid }: Identity, memberId: number) =>
  run`update identities set member_id = ${memberId} where imp_uid = ${imp_uid}`;

/** Only this member may then take the certification into their profile. */
export const reserveIdentity = ({ imp_uid }: Identity, memberId: number) =>
  run`update identities set looked_up_by = ${memberId} where imp_uid = ${imp_uid}`;

/** "010-1234-5678" */
export const withHyphens = (phone: string) => phone.replace(/^(\d{3})(\d+)(\d{4})$/, "$1-$2-$3");

/** Refuses a barred person, also when their account was deleted. */
export function refuseBarred({ name, gender, birth }: Person): void {
  const barred = one`
    select 1 from members
    where is_barred and name = ${name} and gender = ${gender} and birth = ${birth}`;
  if (barred)
    refuse("운영 정책 위반으로 이용이 제한된 회원입니다. 고객센터로 문의해주세요.", {
      status: 403,
      code: "USER_BLOCKED",
    });
}

/** The account that a person has already. */
const memberOfPerson = ({ name, gender, birth }: Person) =>
  one<Member>`
    select * from members
    where name = ${name} and gender = ${gender} and birth = ${birth} and deleted_at is null`;

/** A person may have only one account. */
export function refuseMember(person: Person): void {
  const owner = memberOfPerson(person);
  if (owner) refuse(`${maskedEmail(owner.email)} 계정으로 가입되어 있습니다.`, { status: 409 });
}

/** A member can't be certified as somebody who has another account. */
export function refuseOtherOwner(person: Person, memberId: number): void {
  const owner = memberOfPerson(person);
  if (owner && owner.id !== memberId)
    refuse("다른 계정에서 이미 본인인증을 한 회원입니다.", { status: 409 });
}

/** Enough of an address for its owner to know it by: "ha***@tovrin.app". */
export const maskedEmail = (email: string) =>
  email.replace(/^(.{1,2})[^@]*/, (_, start: string) => `${start}***`);
