/*
 * Turns a mission row into the object that the app receives. Progress, remaining places and counts
 * are worked out on each call, so an answer reflects the tables at that moment.
 */
import type { MissionInfo } from "../../src/features/missions/types.ts";
import { toIsoTime } from "../serializers.ts";
import { all, one } from "../store.ts";
import { entryCount, remainingOf } from "./entries.ts";
import { isAnnounced, type Mission, progressOf } from "./missions.ts";

export const imagesOf = (id: number) =>
  all<MissionInfo["images"][number]>`
    select id, path as uri from files where owner = 'mission' and owner_id = ${id} order by sort`;

export function missionInfo(mission: Mission, viewerId?: number): MissionInfo {
  const { id, type } = mission;
  // One entry is enough, whatever its day or count, so `joined` stays true even when a daily limit
  // starts afresh.
  const ownEntry = one`
    select 1 from mission_entries where mission_id = ${id} and member_id = ${viewerId}`;

  // Spreading `false` adds nothing, so a club, solo or quiz mission has no `vote` or `draw` key at
  // all, rather than an empty one.
  return {
    id,
    type,
    title: mission.title,
    description: mission.description,
    startedAt: toIsoTime(mission.starts_at) ?? "",
    endedAt: toIsoTime(mission.ends_at) ?? "",
    images: imagesOf(id),
    views: mission.views,
    progress: progressOf(mission),
    isAlert: Boolean(mission.is_alert),
    remaining: remainingOf(mission),
    needBluepin: mission.price,
    registLimit: mission.limit_kind,
    registLimitCount: mission.limit_count,
    joined: ownEntry !== undefined,
    ...(type === "vote" && { vote: { applyCount: entryCount(id) } }),
    ...(type === "draw" && {
      draw: {
        isAd: Boolean(mission.is_ad),
        applyCount: entryCount(id),
        isShowWinnerTip: isAnnounced(mission),
      },
    }),
  };
}
