import { z } from "zod";

import type { DrawHistoryRow } from "../../../src/features/missions/draw/types.ts";
import type { DrawRound } from "../../../src/features/rewards/festival/types.ts";
import type {
  DrawEntry,
  DrawEntryAnswer,
  DrawWinner,
} from "../../../src/features/rewards/types.ts";
import type { Member } from "../../auth/members.ts";
import { rewardFor } from "../../core/advertisements.ts";
import { type Fields, id, whole } from "../../fields.ts";
import { refuse } from "../../refusal.ts";
import { apiv2 } from "../../routes.ts";
import { toIsoTime } from "../../serializers.ts";
import { all, one } from "../../store.ts";
import { drawDueWinners } from "../draws.ts";
import { enterMission, entryCount, hasAdEntry, ownCounts } from "../entries.ts";
import { maskedName, maskedPhone } from "../masks.ts";
import { isAnnounced, type Mission, progressOf, requireMission } from "../missions.ts";
import { imagesOf } from "../serializers.ts";

/** A mission counts entries, a festival round the members who have entered. */
function applyCountOf(draw: Mission): number {
  if (!draw.is_festival) return entryCount(draw.id);
  return (
    one<{ members: number }>`
      select count(distinct member_id) as members from mission_entries
      where mission_id = ${draw.id}`?.members ?? 0
  );
}

const period = z.object({ startedAt: z.iso.date(), endedAt: z.iso.date() });

apiv2.get("draw", { guest: true, query: period }, ({ query }): DrawRound[] =>
  all<Mission>`
    select * from missions
    where is_festival and date(starts_at) >= ${query.startedAt} and date(ends_at) <= ${query.endedAt}
    order by starts_at`.map((round) => ({
    id: round.id,
    progress: progressOf(round),
    startedAt: toIsoTime(round.starts_at) ?? "",
    endedAt: toIsoTime(round.ends_at) ?? "",
    applyCount: applyCountOf(round),
    needBluepin: round.price,
    images: imagesOf(round.id),
  })),
);

/** The festival sends no body. */
const entry = z.object({
  id: id.optional(),
  draws: id.optional(),
  needBluepin: whole.optional(),
} satisfies Fields<DrawEntry>);

apiv2.post("draw/:id/apply", { body: entry }, ({ params, body, member }): DrawEntryAnswer => {
  const draw = requireMission(params.id, "draw");
  enterMission(draw, member, { count: body.draws, agreedCost: body.needBluepin });
  return { memberisAd: hasAdEntry(draw.id, member.id), applyCount: applyCountOf(draw) };
});

apiv2.get("draw/:id/my", {}, ({ params, member }): DrawHistoryRow[] =>
  all<{ count: number; made_at: string }>`
    select count, made_at from mission_entries
    where mission_id = ${requireMission(params.id, "draw").id} and member_id = ${member.id}
    order by made_at desc, id desc`.map((row) => ({
    draws: row.count,
    createdAt: toIsoTime(row.made_at) ?? "",
  })),
);

apiv2.get("draw/:id/winners", {}, ({ params }): DrawWinner[] => {
  const draw = requireMission(params.id, "draw");
  if (!isAnnounced(draw)) return [];
  drawDueWinners();
  return all<{ name: string; phone: string }>`
    select name, phone from mission_entries join members on members.id = member_id
    where mission_id = ${draw.id} and prize is not null and deleted_at is null
    order by mission_entries.id`.map(({ name, phone }) => ({
    name: maskedName(name),
    phone: maskedPhone(phone),
  }));
});

// The extra entry comes on top of one that was paid for.
rewardFor("draw-plus", ({ memberId, details }) => {
  const draw = requireMission(Number(details.missionid) || 0, "draw");
  const member = one<Member>`select * from members where id = ${memberId}`;
  if (!member || ownCounts(draw.id, memberId).total === 0)
    return refuse("추가 응모를 할 수 없습니다.");
  enterMission(draw, member, { isAd: true });
});
