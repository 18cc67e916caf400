import type { ClubMemberSummary } from "../../src/features/clubs/types.ts";
import { now } from "../clock.ts";
import { forbid, refuse } from "../refusal.ts";
import { one, run, type Sql, sql, update } from "../store.ts";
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
    : forbid(refusals[level] ?? "권한이 없습니다.");
}

/** Whom a club counts: registered members, and the people its managers entered. */
export const isCounted: Sql = sql`(level = ${levels.unregistered} or level >= ${levels.associate})`;

export function headCounts(clubId: number): ClubMemberSummary {
  const count = (which: Sql) =>
    one<{ count: number }>`
      select count(*) as count from club_members where club_id = ${clubId} and ${which}`?.count ??
    0;
  return {
    total: count(isCounted),
    unregister: count(sql`level = ${levels.unregistered}`),
    wait: count(sql`level = ${levels.applicant}`),
    regular: count(sql`level >= ${levels.associate}`),
  };
}

/**
 * Takes somebody out of a club, whether they leave, are put out or withdraw from the app. Their
 * records and posts stay. The master can leave only as the last member, and that closes the club.
 */
export function leaveClub({ id, club_id, level }: ClubMember): void {
  if (level !== levels.master) return update("club_members", id, { level: levels.out });

  if (headCounts(club_id).regular > 1) refuse("클럽장을 양도한 후에 탈퇴하실 수 있습니다.");
  run`update club_members set level = ${levels.out} where club_id = ${club_id}`;
  update("clubs", club_id, { deleted_at: now() });
}
