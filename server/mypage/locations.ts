/*
 * Reads and replaces the centers where a member bowls; the array index is stored as `sort`, so the
 * order survives.
 */
import type { ActivityCenter } from "../../src/core/store/types.ts";
import { all, insert, run } from "../store.ts";

export const activityCentersOf = (memberId: number) =>
  all<Required<ActivityCenter>>`
    select centers.id as centerId, name as centerName, sido, gugun, dong
    from member_centers join centers on centers.id = center_id
    where member_id = ${memberId} order by sort`;

export function saveActivityCenters(memberId: number, centerIds: number[]): void {
  // The old rows must go first, because member and `sort` form the primary key and the new rows
  // count from 0 again. An empty list just clears the member's centers.
  run`delete from member_centers where member_id = ${memberId}`;
  centerIds.forEach((center_id, sort) =>
    insert("member_centers", { member_id: memberId, sort, center_id }),
  );
}
