/*
 * Serves the ten latest winners to anyone, with names and phone numbers masked. Winners are
 * determined on demand: due draws and solo contests are settled first, and only then does the
 * query look for entries with a prize.
 */
import type { MissionWinner } from "../../../src/features/missions/tab/types.ts";
import { now } from "../../clock.ts";
import { apiv2 } from "../../routes.ts";
import { all } from "../../store.ts";
import { drawDueWinners } from "../draws.ts";
import { maskedName, maskedPhone } from "../masks.ts";
import type { Mission } from "../missions.ts";
import { settleContest } from "../solo.ts";

apiv2.get("missions/winners/open", { guest: true }, (): MissionWinner[] => {
  drawDueWinners();
  all<Mission>`select * from missions where type = 'solo'`.forEach(settleContest);
  // Grouping shows a member once per mission even with several winning entries. A mission without
  // an announcement time counts from its end.
  return all<MissionWinner & { phone: string }>`
    select name, phone, title as missionTitle, type as missionType
    from mission_entries
    join missions on missions.id = mission_id
    join members on members.id = member_id
    where prize is not null and deleted_at is null and coalesce(announce_at, ends_at) < ${now()}
    group by mission_id, member_id
    order by coalesce(announce_at, ends_at) desc, min(mission_entries.id)
    limit 10`.map((winner) => ({
    ...winner,
    name: maskedName(winner.name),
    phone: maskedPhone(winner.phone),
  }));
});
