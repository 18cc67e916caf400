/*
 * Plays the certification gateway on this server and gives the app what was certified there. The
 * page offers three people; posting one stores it through certify and answers with its imp_uid.
 * The app then asks for that id together with a purpose, which decides what can still refuse it
 * before the record is returned.
 */
import { z } from "zod";

import type { IdentityAnswer } from "../../src/features/auth/types.ts";
import type { GatewayResponse } from "../../src/platform/checkout/types.ts";
import { twoDigits } from "../clock.ts";
import { sendPage } from "../http/pages.ts";
import { createRandom } from "../random.ts";
import { refuse, refuseGuest } from "../refusal.ts";
import { apiv2, web } from "../routes.ts";
import { one } from "../store.ts";
import { people } from "./demo.ts";
import {
  certify,
  freshIdentity,
  identityRecord,
  type Person,
  refuseBarred,
  refuseMember,
  refuseOtherOwner,
  reserveIdentity,
} from "./identities.ts";

// The stand-in for the gateway: its certification page and the request that the page sends.

const certificationPage = new URL("./pages/certification.html", import.meta.url);

/** Somebody who has no account yet, another one at every opening of the page. */
function newcomer(): Person {
  const random = createRandom(String(Math.random()));
  // Days stop at 28 so that every month has the one drawn: 1987, 3 and 9 give "19870309".
  return {
    name: random.pick(["김새봄", "이한결", "박나래", "최다온", "정가람", "한겨울"]),
    gender: random.pick(["male", "female"]),
    birth: `${random.between(1975, 2003)}${twoDigits(random.between(1, 12))}${twoDigits(random.between(1, 28))}`,
    phone: `010${random.between(20000000, 99999999)}`,
  };
}

function personOf(memberId: number): Person | undefined {
  const person = one<Person>`select name, gender, birth, phone from members where id = ${memberId}`;
  // The schema below takes phones without hyphens, so "010-1234-5678" becomes "01012345678".
  // Without a row the result is undefined, and spreading that adds no fields.
  return person && { ...person, phone: person.phone.replaceAll("-", "") };
}

web.get("gateway/certification", ({ response }) =>
  sendPage(response, certificationPage, {
    seconds: 180,
    people: [
      { who: "새로운 회원", ...newcomer() },
      { who: "데모 회원", ...personOf(people.demo) },
      { who: "차단된 회원", ...personOf(people.barred) },
    ],
  }),
);

const person = z.object({
  name: z.string().trim().min(1).max(20),
  gender: z.enum(["male", "female"]),
  birth: z.string().regex(/^(19|20)\d\d(0[1-9]|1[0-2])(0[1-9]|[12]\d|3[01])$/),
  phone: z.string().regex(/^01\d{8,9}$/),
});

apiv2.post(
  "gateway/certifications",
  { anyToken: true, withoutKey: true, body: person },
  ({ body }): GatewayResponse => ({ imp_uid: certify(body) }),
);

// The routes of the app

const purposes = ["signup", "password", "mypage"];

/** The certified identity, for a sign-up, a password reset or the profile editor. */
apiv2.get(
  "users/identity/:impUid/:purpose",
  { guest: true },
  ({ params, member }): IdentityAnswer => {
    const { impUid, purpose } = params;
    if (!purposes.includes(purpose)) refuse("요청한 기능을 찾을 수 없습니다.", { status: 404 });

    // An id that is unknown, already tied to a member or older than an hour is refused here, so
    // the checks below have an identity to compare.
    const identity = freshIdentity(impUid);
    refuseBarred(identity);
    if (purpose === "signup") refuseMember(identity);
    if (purpose === "mypage") {
      if (!member) return refuseGuest();
      refuseOtherOwner(identity, member.id);
      // Comes after the owner check, so that somebody else's certification is not reserved for
      // this member.
      reserveIdentity(identity, member.id);
    }

    return { response: identityRecord(identity) };
  },
);
