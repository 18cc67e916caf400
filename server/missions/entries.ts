import type { MissionType } from "../../src/features/missions/types.ts";
import { requireCertified, type Member } from "../auth/members.ts";
import { now, shift, today } from "../clock.ts";
import { refuse } from "../refusal.ts";
import { spendPins } from "../rewards/pins.ts";
import { insert, one } from "../store.ts";
import { type Mission, progressOf } from "./missions.ts";

/** Votes or entries of everybody, those for an advertisement too. */
export const entryCount = (missionId: number): number =>
  one<{ total: number }>`
    select total(count) as total from mission_entries where mission_id = ${missionId}`?.total ?? 0;

/** What counts towards a member's limit: an entry for an advertisement does not. */
export const ownCounts = (missionId: number, memberId: number) =>
  one<{ total: number; today: number }>`
    select total(count) as total, total(count) filter (where made_at >= ${today()}) as today
    from mission_entries
    where mission_id = ${missionId} and member_id = ${memberId} and not is_ad` ?? {
    total: 0,
    today: 0,
  };

/** Pins left in a quiz, or entries left in a solo contest; nothing where there is no limit. */
export function remainingOf({ id, type, pool, reward }: Mission): number | undefined {
  if (pool === null) return undefined;
  const each = type === "quiz" ? (reward ?? 0) : 1;
  return Math.max(pool - entryCount(id) * each, 0);
}

const verbs: Record<MissionType, string> = {
  vote: "투표",
  club: "투표",
  draw: "응모",
  solo: "참가",
  quiz: "참여",
};

/** The gates of every entry: a certified member, a running mission. */
export function requireOpenTo(mission: Mission, member: Member): void {
  requireCertified(member);
  const progress = progressOf(mission);
  if (progress === "yet") refuse(`${verbs[mission.type]}가능기간 아닙니다.`);
  if (progress === "close") refuse("종료된 미션입니다.");
}

interface Entry {
  count?: number;
  /** The item or club that is voted for. */
  target?: number;
  /** The cost that the member agreed to; the entry is refused when it is not the real one. */
  agreedCost?: number;
  /** For an advertisement: free, beside the limit, and once a mission. */
  isAd?: boolean;
}

/** Every vote and entry is made here: gates, limits and cost. Returns the entry's id. */
export function enterMission(mission: Mission, member: Member, entry: Entry = {}): number {
  const { count = 1, target, agreedCost, isAd = false } = entry;
  requireOpenTo(mission, member);
  if (remainingOf(mission) === 0) refuse("모두 마감되었습니다.");

  if (isAd) {
    if (!mission.is_ad || hasAdEntry(mission.id, member.id)) refuse("추가 응모를 할 수 없습니다.");
  } else {
    requireWithinLimit(mission, member.id, count);
    if (isDoubled(mission, member.id, count, target)) refuse("이미 처리된 요청입니다.");
    const price = mission.price * count;
    if (agreedCost !== undefined && agreedCost !== price) refuse("필요한 핀이 변경되었습니다.");
    const title = `${mission.title} ${verbs[mission.type]}`;
    if (price > 0) spendPins(member.id, { price, title });
  }

  return insert("mission_entries", {
    mission_id: mission.id,
    member_id: member.id,
    target_id: target,
    count,
    is_ad: isAd,
    made_at: now(),
  });
}

export const hasAdEntry = (missionId: number, memberId: number): boolean =>
  one`
    select 1 from mission_entries
    where mission_id = ${missionId} and member_id = ${memberId} and is_ad` !== undefined;

function requireWithinLimit(mission: Mission, memberId: number, count: number): void {
  if (mission.limit_kind === "none") return;
  const own = ownCounts(mission.id, memberId);
  const used = mission.limit_kind === "day" ? own.today : own.total;
  if (used + count > mission.limit_count)
    refuse(`${verbs[mission.type]}가능 횟수를 초과하였습니다.`);
}

/**
 * Requests carry no idempotency key, so the same vote or draw entry within a second counts as the
 * same request. A solo entry is told apart by its games.
 */
function isDoubled(mission: Mission, memberId: number, count: number, target?: number): boolean {
  if (mission.type === "solo") return false;
  const same = one`
    select 1 from mission_entries
    where mission_id = ${mission.id} and member_id = ${memberId} and not is_ad
      and target_id is ${target} and count = ${count}
      and made_at between ${shift(now(), { seconds: -1 })} and ${now()}`;
  return same !== undefined;
}
