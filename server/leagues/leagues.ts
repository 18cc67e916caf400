/*
 * Reads competitions, their groups and registrations from the store, and passes on word of changed
 * places. The queries count entries afresh on each call, so `taken` is a snapshot. Watchers live
 * in this process's memory: `watchGroups` adds one, and `announceGroups` calls them with the
 * competition's id, not with the new numbers, so a watcher reads these itself.
 */
import type { Order } from "../core/orders.ts";
import { refuse } from "../refusal.ts";
import { all, one } from "../store.ts";

export interface LeagueRow {
  id: number;
  post_id: number | null;
  club_id: number | null;
  center_id: number;
  title: string;
  image: string;
  price: number;
  /**
   * Registration is open from this moment up to, but not including, `closes_at`.
   */
  opens_at: string;
  closes_at: string;
  pre_from_at: string | null;
  pre_to_at: string | null;
  tags: string;
  /**
   * JSON text, parsed by `handicapsOf`.
   */
  handicaps: string;
  lane_pattern: string | null;
  prizes: string;
  terms: string;
}

export interface GroupRow {
  id: number;
  league_id: number;
  title: string;
  starts_at: string;
  places: number;
  message: string;
  is_extra: number;
  is_final: number;
  /**
   * Null counts as 0 when the final's fee is worked out.
   */
  price: number | null;
  /** The number of its entries. */
  taken: number;
}

export interface RegistrationRow {
  id: number;
  league_id: number;
  member_id: number;
  average: number;
  is_disabled: number;
  is_pro: number;
  conditions: string;
}

export const requireLeague = (id: number): LeagueRow =>
  one<LeagueRow>`select * from leagues where id = ${id}` ??
  refuse("존재하지 않는 대회입니다.", { status: 404 });

/**
 * The final comes last, because `is_final` 0 sorts before 1.
 */
export const groupsOf = (leagueId: number) => all<GroupRow>`
  select *, (select count(*) from league_entries where group_id = league_groups.id) as taken
  from league_groups where league_id = ${leagueId} order by is_final, starts_at, id`;

export const registrationOf = (leagueId: number, memberId: number) => one<RegistrationRow>`
  select * from league_regs where league_id = ${leagueId} and member_id = ${memberId}`;

/** The groups that the entry fee covers, main group first; the final is not among them. */
export const registeredGroups = (registrationId: number) => all<Omit<GroupRow, "taken">>`
  select league_groups.* from league_entries join league_groups on league_groups.id = group_id
  where reg_id = ${registrationId} and not is_final order by is_extra, starts_at, group_id`;

/**
 * An order with any refund state no longer counts as paid, even though its `paid_at` is still set.
 */
export const paidOrderOf = (registrationId: number) => one<Order>`
  select * from orders where kind = 'league' and ref_id = ${registrationId}
    and paid_at is not null and refund_state is null`;

const watchers = new Set<(leagueId: number) => void>();

/** Calls back whenever places were taken or freed. Returns how to stop. */
export function watchGroups(watcher: (leagueId: number) => void): () => void {
  // The same function added twice is kept once, so one stop removes it.
  watchers.add(watcher);
  return () => void watchers.delete(watcher);
}

/** Tells the watchers, once the running transaction is over. */
export function announceGroups(leagueId: number): void {
  setImmediate(() => watchers.forEach((watcher) => watcher(leagueId)));
}
