/*
 * Answers three lists of the signed-in member: posts written, commented on and liked. `usersPosts`
 * builds the select for a kind, the route adds the board filter and the order, `paged` takes out
 * the page asked for, and `usersPost` shapes its rows.
 */
import { z } from "zod";

import type { UserPostItem } from "../../../src/features/posts/types.ts";
import { id, page } from "../../fields.ts";
import { apiv2 } from "../../routes.ts";
import { paged, toIsoTime } from "../../serializers.ts";
import { sql, type Sql } from "../../store.ts";
import type { Post } from "../posts.ts";
import { postRow } from "../serializers.ts";

/** Which posts each list of a member holds. Those of clubs open only inside their club. */
export function usersPosts(kind: "posts" | "comments" | "posts-liked", memberId: number): Sql {
  // `in` keeps a post single however many comments the member left on it. Deleted comments don't
  // count.
  const isChosen = {
    posts: sql`member_id = ${memberId}`,
    comments: sql`id in (
      select post_id from comments where member_id = ${memberId} and deleted_at is null)`,
    "posts-liked": sql`id in (
      select target_id from likes where kind = 'post' and member_id = ${memberId})`,
  }[kind];
  // Ends inside its `where` clause, so a caller can append further `and` conditions and an order.
  return sql`
    select * from posts where ${isChosen} and deleted_at is null
      and board_id in (select id from boards where club_id is null)`;
}

function usersPost(post: Post): UserPostItem {
  const row = postRow(post);
  const { center_name, sido, gugun } = row;
  return {
    id: post.id,
    boardId: post.board_id,
    title: post.title,
    files: row.boardFile?.map(({ file_path }) => ({ filePath: file_path })),
    center: post.center_id
      ? { id: post.center_id, centerName: center_name ?? "", sido: sido ?? "", gugun: gugun ?? "" }
      : null,
    nickName: row.nick_name,
    regDate: toIsoTime(post.written_at) ?? "",
    hit: post.hits,
    commentCount: row.comment_count ?? 0,
  };
}

const filter = z.object({ page, board_id: id.optional() });

for (const kind of ["posts", "comments", "posts-liked"] as const) {
  apiv2.get(`users/${kind}`, { query: filter }, ({ query, member }): UserPostItem[] => {
    const onBoard = query.board_id ? sql`and board_id = ${query.board_id}` : sql``;
    // Posts written at the same moment are ordered by id, so that the order stays fixed from one
    // page to the next.
    const newestFirst = sql`${usersPosts(kind, member.id)} ${onBoard} order by written_at desc, id desc`;
    return paged<Post>(newestFirst, query.page).map(usersPost);
  });
}
