/*
 * Looks up a center that lists may show, reads its staff by role and rewrites its managers. Staff
 * order lives in `sort`, which `setManagers` numbers from 1.
 */
import { refuse } from "../refusal.ts";
import { all, insert, one, run } from "../store.ts";
import { type Center, isPartner } from "./serializers.ts";

export const listedCenter = (centerId: number) =>
  one<Center & { is_partner: number }>`
    select centers.*, ${isPartner} as is_partner from centers
    where id = ${centerId} and requested_by is null` ??
  refuse("볼링장을 찾을 수 없습니다.", { status: 404 });

export const staffOf = (centerId: number, role: "manager" | "reporter") =>
  all<{ id: number; email: string; nick_name: string; picture: string }>`
    select members.* from center_staff join members on members.id = member_id
    where center_id = ${centerId} and role = ${role} order by sort`;

/** Replaces a center's managers; the first becomes the main one. */
export function setManagers(centerId: number, memberIds: number[]): void {
  // Old rows go first, since a manager who stays would otherwise clash with the primary key.
  run`delete from center_staff where center_id = ${centerId} and role = 'manager'`;
  // The Set keeps first places: [7, 3, 7] stores 7 with sort 1 and 3 with sort 2.
  for (const [index, member_id] of [...new Set(memberIds)].entries())
    insert("center_staff", { center_id: centerId, member_id, role: "manager", sort: index + 1 });
}
