/*
 * Fetches the general and the keyword notifications page by page and sends the member's changes to
 * the server. Each list is described by a query key, a page fetcher and an id getter, and each has
 * a hook with mutations to read or delete one row or all rows. The server is asked first: on
 * success the cached rows are edited to match, and on failure the list is invalidated so that it
 * shows what the server really holds.
 */
import type { QueryKey } from "@tanstack/react-query";

import { type ApiBody, apiClient, apiClientV2 } from "@/core/api/client";
import type { PageRequest } from "@/core/api/types";
import { useMutation } from "@/core/mutation";
import type { PushItem, PushStatus } from "@/core/push/types";
import { QUERY_KEY, queryClient } from "@/core/query";
import { flash } from "@/core/utils/flash";
import { changeRows } from "@/ui/lists/paging";

import type { KeywordNotification, ReadAnswer } from "./types";

/** What is refused may have been deleted already: on another phone, or by a try without an answer. */
const reload = (queryKey: QueryKey) => void queryClient.invalidateQueries({ queryKey });

const DELETED = "삭제되었습니다.";
const DONE = "완료되었습니다.";
const FAILED = "오류가 발생했습니다";

/**
 * Binds an editor to one list. The caller passes a function from the old rows to the new ones, and
 * a toast only where the member is to be told; reading a single row stays silent.
 */
function editorOf<Row>(queryKey: QueryKey) {
  return (change: (rows: readonly Row[]) => readonly Row[], toast?: string) => {
    changeRows(queryClient, queryKey, change);
    // An answer that is on its way would bring the former rows back.
    if (queryClient.isFetching({ queryKey })) void queryClient.invalidateQueries({ queryKey });
    if (toast) flash(toast);
  };
}

export const generalList = {
  queryKey: QUERY_KEY.PUSHES.GENERAL,
  // An answer without data counts as an empty page, so the list gets an array either way.
  getPage: async (page: number) =>
    (await apiClient.post<ApiBody<PushItem[] | null>, PageRequest>("my/push/list", { page }))
      .data ?? [],
  idOf: (push: PushItem) => push.pm_idx,
};

const editGeneral = editorOf<PushItem>(generalList.queryKey);
/**
 * General pushes have one endpoint for all changes: a pm_idx addresses one push, and `all: true`
 * in its place addresses the whole list.
 */
const setStatus = (status: PushStatus) =>
  apiClient.post<unknown, PushStatus>("my/push/status", status);

export function useUpdatePushesGeneral() {
  const readPush = useMutation({
    mutationFn: ({ pm_idx }: PushItem) => setStatus({ pm_idx, is_del: "F", is_read: "T" }),
    // Rows are copied and not changed in place. With pushes 4, 5 and 6 and an answer for 5, the
    // new array holds the same objects for 4 and 6 and a new one for 5.
    onSuccess: (_, { pm_idx }) =>
      editGeneral((rows) =>
        rows.map((row) => (row.pm_idx === pm_idx ? { ...row, is_read: "T" } : row)),
      ),
    onError: () => reload(generalList.queryKey),
  });
  const removePush = useMutation({
    // The push's own is_read goes along unchanged, so that deleting an unread push does not report
    // it as read.
    mutationFn: ({ pm_idx, is_read }: PushItem) => setStatus({ pm_idx, is_del: "T", is_read }),
    keyOf: generalList.idOf,
    onSuccess: (_, { pm_idx }) =>
      editGeneral((rows) => rows.filter((row) => row.pm_idx !== pm_idx), DELETED),
    onError: () => reload(generalList.queryKey),
  });
  const allRemove = useMutation({
    mutationFn: () => setStatus({ all: true, is_del: "T" }),
    onSuccess: () => editGeneral(() => [], DELETED),
    onError: () => reload(generalList.queryKey),
  });
  const allMarkAsRead = useMutation({
    mutationFn: () => setStatus({ all: true, is_read: "T" }),
    onSuccess: () => editGeneral((rows) => rows.map((row) => ({ ...row, is_read: "T" })), DONE),
    onError: () => reload(generalList.queryKey),
  });
  return { readPush, removePush, allRemove, allMarkAsRead };
}

async function fetchKeywordPage(page: number): Promise<KeywordNotification[]> {
  const path = `/notifications/keywords?page=${page}`;
  return (await apiClientV2.get<KeywordNotification[] | null>(path)).data || [];
}

export const keywordList = {
  queryKey: QUERY_KEY.PUSHES.KEYWORD,
  getPage: fetchKeywordPage,
  idOf: (notification: KeywordNotification) => notification.id,
};

const editKeywords = editorOf<KeywordNotification>(keywordList.queryKey);

export function useUpdatePushesKeyword() {
  const readPush = useMutation({
    mutationFn: ({ id }: KeywordNotification) =>
      apiClientV2.patch<ReadAnswer>(`/notifications/keywords/${id}/read`),
    // The time is the one in the server's answer, not the phone's. The card takes a non-empty
    // readAt as read.
    onSuccess: ({ data }, { id }) =>
      editKeywords((rows) =>
        rows.map((row) => (row.id === id ? { ...row, readAt: data.readAt } : row)),
      ),
    onError: () => reload(keywordList.queryKey),
  });
  const removePush = useMutation({
    mutationFn: ({ id }: KeywordNotification) =>
      apiClientV2.delete(`/notifications/keywords/${id}/delete`),
    keyOf: keywordList.idOf,
    onSuccess: (_, { id }) => editKeywords((rows) => rows.filter((row) => row.id !== id)),
    onError: () => reload(keywordList.queryKey),
  });
  const allRemove = useMutation({
    mutationFn: () => apiClientV2.delete("/notifications/keywords/delete"),
    errorMessage: FAILED,
    onSuccess: () => editKeywords(() => [], DELETED),
    onError: () => reload(keywordList.queryKey),
  });
  const allMarkAsRead = useMutation({
    mutationFn: () => apiClientV2.patch<ReadAnswer>("/notifications/keywords/read"),
    errorMessage: FAILED,
    // The single time in the answer is written to every cached row, also to those that were read
    // earlier.
    onSuccess: ({ data }) =>
      editKeywords((rows) => rows.map((row) => ({ ...row, readAt: data.readAt })), DONE),
    onError: () => reload(keywordList.queryKey),
  });
  return { readPush, removePush, allRemove, allMarkAsRead };
}
