/*
 * Types an update of one member's level, alone or together with the mark fields.
 */
import type { ClubMemberId, MarkFields } from "../../types.ts";

export interface LevelUpdate extends ClubMemberId {
  level_code: string;
}

export interface MemberUpdate extends LevelUpdate, MarkFields {}
