import { z } from "zod";

import type {
  BoardListAnswer,
  BoardPageRequest,
} from "../../src/features/posts/shared/board/types.ts";
import type { Member } from "../auth/members.ts";
import { type Fields, id, page } from "../fields.ts";
import { paged } from "../serializers.ts";
import { one, sql, type Sql } from "../store.ts";
import { boardOf, requireListable } from "./boards.ts";
import type { Post } from "./posts.ts";
import { postRow } from "./serializers.ts";

/** One page of the posts that meet a condition on `posts`: pinned notices, then the newest. */
export const pageOfPosts = (which: Sql, number: number): Post[] =>
  paged<Post>(
    sql`select * from posts where ${which}
      order by is_notice and deleted_at is null desc, written_at desc, id desc`,
    number,
  );

/** Posts that their authors deleted are in no list; the others leave a note. */
export const isListed = sql`deleted_by is not posts.member_id`;

export const boardListRequest = z.object({
  board_idx: id,
  page,
  search: z.string().nullish(),
  search_type: z.enum(["all", "title", "content", "center_name"]).default("all"),
} satisfies Fields<BoardPageRequest>);
type BoardListRequest = z.infer<typeof boardListRequest>;

/** Letter for letter, so that "%" and "_" are no patterns. What is deleted or blinded is never found. */
function matching(word: string, type: BoardListRequest["search_type"]): Sql {
  const has = (column: Sql) => sql`instr(lower(${column}), lower(${word})) > 0`;
  const conditions = {
    all: sql`${has(sql`title`)} or ${has(sql`content`)}`,
    title: has(sql`title`),
    content: has(sql`content`),
    center_name: sql`center_id in (select id from centers where ${has(sql`name`)})`,
  };
  return sql`deleted_at is null and not is_blind and (${conditions[type]})`;
}

/** A page of a board, or of a search in it. */
export function boardList(request: BoardListRequest, member?: Member): BoardListAnswer {
  const { board_idx, search, search_type } = request;
  requireListable(boardOf(board_idx), member);
  const which = sql`board_id = ${board_idx} and ${search ? matching(search, search_type) : isListed}`;
  return {
    data: pageOfPosts(which, request.page).map((post) => postRow(post, member?.id)),
    searchCountTotal: one<{ hits: number }>`select count(*) as hits from posts where ${which}`
      ?.hits,
  };
}
