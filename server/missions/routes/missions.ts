/*
 * Lists missions for guests and members, shows a single one and counts its views. Festival rounds
 * stay out of both lists but can still be fetched by id. The running condition is shared by the
 * open filter and the list of new missions, and a signed-in member's id goes into the serializer
 * with each mission.
 */
import { z } from "zod";

import type { MissionInfo } from "../../../src/features/missions/types.ts";
import { now } from "../../clock.ts";
import { id, page } from "../../fields.ts";
import { apiv2 } from "../../routes.ts";
import { paged } from "../../serializers.ts";
import { all, sql, update } from "../../store.ts";
import { type Mission, progressOf, requireMission } from "../missions.ts";
import { missionInfo } from "../serializers.ts";
import { broadcast } from "../socket.ts";

const listQuery = z.object({
  page,
  type: z.enum(["", "open", "vote", "club", "solo", "quiz", "draw"]).default(""),
  limit: id.refine((limit) => limit <= 100).default(10),
});

/**
 * A function, so that the clock is read for each request. Both ends of the period belong to it.
 */
const isRunning = () => sql`${now()} between starts_at and ends_at`;

/** Those that run, then those to come, then the closed ones; the latest first. */
apiv2.get("missions", { guest: true, query: listQuery }, ({ query, member }): MissionInfo[] => {
  const { type } = query;
  // The default type equals the literal in the list, so every row passes; "quiz" matches only rows
  // whose column says so.
  const filter = type === "open" ? isRunning() : sql`${type} in ('', type)`;
  // A comparison yields 0 or 1 and 0 sorts first, which puts closed missions last and coming ones
  // just before them.
  const missions = sql`
    select * from missions where not is_festival and ${filter}
    order by ends_at < ${now()}, starts_at > ${now()}, starts_at desc, id`;
  return paged<Mission>(missions, query.page, query.limit).map((mission) =>
    missionInfo(mission, member?.id),
  );
});

apiv2.get("missions/new", { guest: true }, ({ member }): MissionInfo[] => {
  if (!member) return [];
  return all<Mission>`
    select * from missions where not is_festival and ${isRunning()} order by starts_at desc, id`
    .filter((mission) => progressOf(mission) === "new")
    .map((mission) => missionInfo(mission, member.id));
});

apiv2.get("missions/:id", { guest: true }, ({ params, member }): MissionInfo =>
  missionInfo(requireMission(params.id), member?.id),
);

apiv2.patch("missions/views/:id", { guest: true }, ({ params }) => {
  const mission = requireMission(params.id);
  const views = mission.views + 1;
  update("missions", mission.id, { views });
  broadcast(mission.id, "missionViews", { id: mission.id, views });
});
