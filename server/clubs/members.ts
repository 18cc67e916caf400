import { refuse } from "../refusal.ts";
import { one, type Sql, sql } from "../store.ts";
import { levels } from "./rules.ts";

export interface ClubMember {
  id: number;
  club_id: number;
  member_id: number | null;
  level: number;
  nick_name: string;
  memo: string;
  birth: string | null;
  is_female: number | null;
  is_disabled: number | null;
  is_pro: number | null;
  handicap: number | null;
  average: number | null;
  guest_of: number | null;
  joined_at: string | null;
}

/** What a member is to a club, from applicant to master; nothing for whoever is out of it. */
export const membershipOf = (clubId: number, memberId: number | undefined) =>
  one<ClubMember>`
    select * from club_members
    where club_id = ${clubId} and member_id = ${memberId} and level > ${levels.out}`;

const refusals: Record<number, string> = {
  [levels.associate]: "클럽 회원만 가능합니다.",
  [levels.manager]: "운영진만 가능합니다.",
  [levels.master]: "클럽장만 가능합니다.",
};

/** Refuses everybody below a level; gives the membership of the others. */
export function requireLevel(clubId: number, memberId: number, level: number): ClubMember {
  const membership = membershipOf(clubId, memberId);
  return membership && membership.level >= level
    ? membership
    : refuse(refusals[level] ?? "권한이 없습니다.", { status: 403 });
}

/** Whom a club counts: registered members, and the people its managers entered. */
export const isCounted: Sql = sql`(level = ${levels.unregistered} or level >= ${levels.associate})`;
