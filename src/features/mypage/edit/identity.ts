/*
 * Turns a certification record into the user fields it settles: missing values become empty
 * strings, the birthday loses its hyphens, and a plain phone number of 10 or 11 digits gains them.
 */
import type { AuthUser } from "@/core/session/types";
import type { IdentityRecord } from "@/features/auth/types";

type CertifiedFacts = Pick<
  AuthUser,
  "member_name" | "gender" | "birth" | "phone" | "is_identified"
>;

/** What a certification makes of the member. */
export const certifiedFacts = (record: IdentityRecord): CertifiedFacts => ({
  is_identified: "T",
  member_name: record.name ?? "",
  gender: record.gender ?? "",
  birth: (record.birthday ?? "").replaceAll("-", ""),
  phone: (record.phone ?? "").replace(/(\d{3})(\d{3,4})(\d{4})/, "$1-$2-$3"),
});
