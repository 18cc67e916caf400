import type { InfiniteData, QueryKey } from "@tanstack/react-query";

import { lookAfter } from "@/core/createMutation";
import { queryClient } from "@/core/query";
import { type Answer, isRows } from "@/ui/lists/paging";

import type { BoardComment } from "../types";
import { withLineBreaks, type Draft } from "./draft";
import type { CommentRequests } from "./queries";

const loadedPages = (queryKey: QueryKey) =>
  queryClient.getQueryData<InfiniteData<Answer<BoardComment>>>(queryKey)?.pages ?? [];

/** The loaded comments, and the end of the thread, where new ones come, if that is not among them. */
async function fetchKnown({ queryKey, getPage }: CommentRequests): Promise<BoardComment[]> {
  const pages = loadedPages(queryKey);
  const loaded = pages.flatMap(({ rows }) => rows);
  const { rows = [], total = 0 } = pages[0] ?? {};
  if (loaded.length >= total || rows.length === 0) return loaded;

  const last = Math.max(pages.length + 1, Math.ceil(total / rows.length));
  const { signal } = new AbortController();
  const end = await Promise.all([last, last + 1].map((page) => getPage(page, signal)));
  return [...loaded, ...end.flatMap((answer) => (isRows(answer) ? answer : answer.rows))];
}

/** The `look` of a new comment: after silence its thread is asked for anew. */
export function lookForComment(requests: CommentRequests, writerId: string | undefined) {
  const { queryKey } = requests;
  return (draft: Draft) => {
    const shown = new Set(
      loadedPages(queryKey).flatMap(({ rows }) => rows.map((row) => String(row.comment_idx))),
    );
    return lookAfter(async ({ content, image, edited }: Draft, isSince) => {
      // An edit may be sent twice.
      if (edited) return undefined;
      await queryClient.refetchQueries({ queryKey, exact: true }, { throwOnError: true });
      return (await fetchKnown(requests)).find(
        (row) =>
          !shown.has(String(row.comment_idx)) &&
          isSince(row.reg_date) &&
          Number(row.member_idx) === Number(writerId) &&
          withLineBreaks(row.content) === content.trim() &&
          (row.image || "") === (image || ""),
      );
    })(draft);
  };
}
