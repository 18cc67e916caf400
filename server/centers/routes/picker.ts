/*
 * Serves the choice of a center: a search among the listed ones, and a request for one that is
 * missing. The search builds SQL conditions from the keyword and runs them as two queries; the
 * request checks the club membership and leaves the rest to `requestCenter`.
 */
import { z } from "zod";

import type { CenterSearchAnswer, NewCenterRequest } from "../../../src/features/centers/types.ts";
import { requireLevel } from "../../clubs/members.ts";
import { levels } from "../../clubs/rules.ts";
import { anything, type Fields, id, typed } from "../../fields.ts";
import { api } from "../../routes.ts";
import { all, type Sql, sql } from "../../store.ts";
import { distanceFrom } from "../places.ts";
import { requestCenter } from "../requests.ts";
import { address, keywordSearch } from "../search.ts";
import { centerRow } from "../serializers.ts";

/** By name, and the others whose address has the word; the nearest first. */
api(
  "center/search",
  { guest: true, body: keywordSearch },
  ({ body }): { data: CenterSearchAnswer } => {
    const { position, hasKeyword } = body;
    // Centers that a club requested are left out. Without a position the order is by name, and
    // each of the two lists ends at 50.
    const find = (which: Sql) =>
      all<{ id: number }>`
      select id from centers where requested_by is null and ${which}
      order by ${position ? distanceFrom(position) : sql`name`} limit 50`.map((center) =>
        centerRow(center.id, position),
      );

    const byName = hasKeyword(sql`name`);
    const byPlace = hasKeyword(address);
    // A center that matches by name and address would otherwise stand in both lists.
    return { data: { keyword: find(byName), distance: find(sql`${byPlace} and not ${byName}`) } };
  },
);

const request = z.object({
  club_idx: id,
  center_idx: anything,
  center_name: typed(15).pipe(z.string().min(1)),
  area1: z.string(),
  area2: z.string(),
} satisfies Fields<NewCenterRequest>);

/** Any member of the club may ask: each of them may open a meetup. */
api("center/res/insert", { body: request }, ({ body, member }) => {
  // Comes first, so that a refused member creates no center.
  requireLevel(body.club_idx, member.id, levels.associate);
  requestCenter(body.club_idx, body.center_name, { sido: body.area1, gugun: body.area2 });
});
