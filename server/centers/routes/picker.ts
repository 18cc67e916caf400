import { z } from "zod";

import type { CenterSearchAnswer } from "../../../src/features/centers/types.ts";
import { requireLevel } from "../../clubs/members.ts";
import { levels } from "../../clubs/rules.ts";
import { id, typed } from "../../fields.ts";
import { api } from "../../routes.ts";
import { all, type Sql, sql } from "../../store.ts";
import { distanceFrom } from "../places.ts";
import { requestCenter } from "../requests.ts";
import { centerRow } from "../serializers.ts";

const degrees = (limit: number) => z.number().min(-limit).max(limit).nullish();

const search = z.object({
  keyword: typed(50).pipe(z.string().min(1)),
  lat: degrees(90),
  long: degrees(180),
});

/** By name, and the others whose address has the word; the nearest first. Blanks don't count. */
api("center/search", { guest: true, body: search }, ({ body }): { data: CenterSearchAnswer } => {
  const { keyword, lat, long } = body;
  const position =
    typeof lat === "number" && typeof long === "number"
      ? { latitude: lat, longitude: long }
      : undefined;
  const hasKeyword = (text: Sql) =>
    sql`instr(replace(lower(${text}), ' ', ''), replace(lower(${keyword}), ' ', ''))`;
  const find = (which: Sql) =>
    all<{ id: number }>`
      select id from centers where requested_by is null and ${which}
      order by ${position ? distanceFrom(position) : sql`name`} limit 50`.map((center) =>
      centerRow(center.id, position),
    );

  const byName = hasKeyword(sql`name`);
  const byPlace = hasKeyword(sql`sido || gugun || dong || '|' || addr1`);
  return { data: { keyword: find(byName), distance: find(sql`${byPlace} and not ${byName}`) } };
});

const request = z.object({
  club_idx: id,
  center_name: typed(15).pipe(z.string().min(1)),
  area1: z.string(),
  area2: z.string(),
});

/** Any member of the club may ask: each of them may open a meetup. */
api("center/res/insert", { body: request }, ({ body, member }) => {
  requireLevel(body.club_idx, member.id, levels.associate);
  requestCenter(body.club_idx, body.center_name, { sido: body.area1, gugun: body.area2 });
});
