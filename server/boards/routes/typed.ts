/*
 * Lists four boards through one handler, registered once for each path. The order "location" adds
 * a condition to the query instead of sorting it: notices stay, and other posts must pass isNear.
 */
import { z } from "zod";

import type { BoardPost } from "../../../src/features/posts/types.ts";
import type { Member } from "../../auth/members.ts";
import { page } from "../../fields.ts";
import { boardIds } from "../../posts/boards.ts";
import { isListed, pageOfPosts } from "../../posts/lists.ts";
import { postRow } from "../../posts/serializers.ts";
import { refuse } from "../../refusal.ts";
import { apiv2 } from "../../routes.ts";
import { sql, type Sql } from "../../store.ts";

const boards = {
  "posts/events": boardIds.event,
  "posts/markets": boardIds.market,
  "posts/publicity": boardIds.publicity,
  "posts/competition": boardIds.competition,
};

const query = z.object({ page, order: z.enum(["latest", "location"]).default("latest") });

for (const [path, boardId] of Object.entries(boards))
  apiv2.get(path, { guest: true, query }, ({ query, member }): BoardPost[] => {
    // isNear runs only for "location", so guests and members without a home can still read the
    // latest posts.
    const region = query.order === "location" ? sql`and (is_notice or ${isNear(member)})` : sql``;
    return pageOfPosts(sql`board_id = ${boardId} and ${isListed} ${region}`, query.page).map(
      (post) => postRow(post, member?.id),
    );
  });

/** The post's place lies in the province of the member's home or of an activity center. */
function isNear(member: Member | undefined): Sql {
  if (!member?.dong) return refuse("관심지역을 설정해주세요.", { code: "RESIDENCE_NOT_FOUND" });
  // The first center found decides: the post's region center, then its own, then its club's. Only
  // market posts fall back to the writer's home. With no province at all the test yields null,
  // which leaves the post out.
  return sql`coalesce(
    (select sido from centers where id = coalesce(
      region_center_id, posts.center_id, (select center_id from clubs where id = posts.club_id))),
    (select sido from members where id = posts.member_id and board_id = ${boardIds.market})
  ) in (
    select ${member.sido} union
    select sido from member_centers join centers on centers.id = member_centers.center_id
    where member_centers.member_id = ${member.id})`;
}
