import type { InfiniteData } from "@tanstack/react-query";

import { lookAfter } from "@/core/createMutation";
import { queryClient } from "@/core/query";
import { type Answer, isRows } from "@/ui/lists/paging";

import type { BoardComment } from "../types";
import { withLineBreaks, type Draft } from "./draft";
import type { CommentRequests } from "./queries";

const loadedPages = ({ queryKey }: CommentRequests) =>
  queryClient.getQueryData<InfiniteData<Answer<BoardComment>>>(queryKey)?.pages ?? [];

/**
 * Asks anew for the loaded pages, where a reply may be, and for the end of the thread, where new comments
 * come. Not through the cache: when the login expires meanwhile, that gives its old rows in place of a failure.
 */
async function fetchThread(requests: CommentRequests): Promise<BoardComment[]> {
  const loaded = Math.max(1, loadedPages(requests).length);
  const { signal } = new AbortController();
  const rows = new Map<string, BoardComment>();
  for (let page = 1; ; page++) {
    const answer = await requests.getPage(page, signal);
    const { rows: more, total = 0 } = isRows(answer) ? { rows: answer } : answer;
    const before = rows.size;
    for (const row of more) rows.set(String(row.comment_idx), row);
    if (rows.size === before) return [...rows.values()];
    // The count may leave out deleted comments: from that page on, each is read.
    if (page === loaded) page = Math.max(page, Math.ceil((total * page) / rows.size) - 1);
  }
}

/** New comments that the app knows to be stored, and that a long thread may no longer show. */
export const knownComments = new Set<string>();

/** The `look` of a new comment: one that was not shown before and says the same. */
export function lookForComment(requests: CommentRequests, writerId: string | undefined) {
  return (draft: Draft) => {
    const shown = new Set(
      loadedPages(requests).flatMap(({ rows }) => rows.map((row) => String(row.comment_idx))),
    );
    return lookAfter(async ({ content, image, edited }: Draft, isSince) => {
      // An edit may be sent twice.
      if (edited) return undefined;
      return (await fetchThread(requests)).find(
        (row) =>
          !shown.has(String(row.comment_idx)) &&
          !knownComments.has(String(row.comment_idx)) &&
          isSince(row.reg_date) &&
          Number(row.member_idx) === Number(writerId) &&
          withLineBreaks(row.content) === content.trim() &&
          (row.image || "") === (image || ""),
      );
    })(draft);
  };
}
