/*
 * Serves lists of posts that follow their own rules: videos, hot issues, reporters' posts and the
 * FAQ. Each route picks its posts by board and further conditions, and all but the FAQ give them
 * the app's shape through the shared post helpers. Guests may read them, so the member can be
 * undefined and is passed on as such.
 */
import { z } from "zod";

import type { PageRequest } from "../../../src/core/api/types.ts";
import type { FaqAnswer, FaqTerms } from "../../../src/features/boards/faq/types.ts";
import type { ReporterListAnswer } from "../../../src/features/boards/reporters/types.ts";
import type { BoardListAnswer } from "../../../src/features/posts/shared/board/types.ts";
import { now, shift } from "../../clock.ts";
import { levels } from "../../clubs/rules.ts";
import { type Fields, page } from "../../fields.ts";
import { boardIds } from "../../posts/boards.ts";
import { boardList, boardListRequest, isListed, pageOfPosts } from "../../posts/lists.ts";
import type { Post } from "../../posts/posts.ts";
import { commentCount, likeCount, postRow } from "../../posts/serializers.ts";
import { api } from "../../routes.ts";
import { paged } from "../../serializers.ts";
import { all, one, sql } from "../../store.ts";

const pageRequest = {
  guest: true,
  body: z.object({ page } satisfies Fields<PageRequest>),
} as const;

// The board follows the spread, so the video board wins over whichever board the request names.
api(
  "board/movie/list",
  { guest: true, body: boardListRequest },
  ({ body, member }): BoardListAnswer => boardList({ ...body, board_idx: boardIds.video }, member),
);

api("board/hotissue/list", pageRequest, ({ body, member }): BoardListAnswer => {
  const { free, video, market, event } = boardIds;
  // Likes and comments weigh the same: 3 likes and 2 comments beat 4 likes, whatever the hits.
  // Hits break ties, then the newer id, which leaves no two posts equal and keeps the order steady
  // between pages.
  const hottest = sql`
    select * from posts
    where board_id in (${free}, ${video}, ${market}, ${event})
      and written_at >= ${shift(now(), { days: -30 })}
      and deleted_at is null and not is_blind and not is_notice
    order by ${likeCount} + ${commentCount} desc, hits desc, id desc`;
  return { data: paged<Post>(hottest, body.page).map((post) => postRow(post, member?.id)) };
});

/** The center that a reporter covers, and the club in which they rank highest. */
const affiliationOf = (memberId: number) => one<{
  /**
   * Null when the member is no center's reporter; the outer select still yields its row.
   */
  center_name: string | null;
  /**
   * Null when no club has them at regular level or above. SQLite takes the first row of such a
   * subquery, so the descending order picks the highest level.
   */
  club_name: string | null;
}>`
  select
    (select name from centers join center_staff on center_id = centers.id
      where center_staff.member_id = ${memberId} and role = 'reporter') as center_name,
    (select clubs.name from clubs join club_members on club_id = clubs.id
      where club_members.member_id = ${memberId} and level >= ${levels.regular}
      order by level desc) as club_name`;

api("board/reporter/couponlist", pageRequest, ({ body, member }): ReporterListAnswer => {
  const posts = pageOfPosts(sql`board_id = ${boardIds.reporter} and ${isListed}`, body.page);
  // The affiliation is that of the post's author, while postRow gets the id of the member who is
  // reading.
  const aPostList = posts.map((post) => ({
    ...postRow(post, member?.id),
    ...affiliationOf(post.member_id),
  }));
  return { data: { aPostList } };
});

const faqRequest = z.object({
  category: z.string(),
  keyword: z.string().default(""),
} satisfies Fields<FaqTerms>);

// The category has to equal the whole tags column. The keyword is sought in titles only, and instr
// takes it literally, so a percent sign is no wildcard.
api("board/faq/list", { guest: true, body: faqRequest }, ({ body }): FaqAnswer => ({
  data: all`
    select cast(id as text) as post_idx, title, content from posts
    where board_id = ${boardIds.faq} and tags = ${body.category} and deleted_at is null
      and instr(lower(title), lower(${body.keyword.trim()})) > 0
    order by id`,
}));
