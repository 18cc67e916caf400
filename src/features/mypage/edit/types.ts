import type { IdentityRecord } from "../../auth/types.ts";

/** Saves a certification: the record goes back whole. */
export interface CertifiedMember extends IdentityRecord {
  /** The member's own id. */
  userId: string;
}

export interface NickNameChange {
  nickname: string;
}
