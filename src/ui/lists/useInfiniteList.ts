import { hashKey, useInfiniteQuery, useQueryClient, type QueryKey } from "@tanstack/react-query";
import { useEffect } from "react";

import { messageOf } from "@/core/api/client";
import { flash } from "@/core/utils/flash";

import {
  changeRows,
  type GetPage,
  isUnseen,
  keepFirstPage,
  mergePages,
  pagedQuery,
  reloadFirstPage,
} from "./paging";
import { isCloseToBottom, type ScrollReport } from "./scrollPosition";

interface InfiniteListOptions<Row> {
  /** Includes the filter, order and search word, so that answers to an earlier one are dropped. */
  queryKey: QueryKey;
  getPage: GetPage<Row>;
  idOf: (row: Row) => string | number;
  /** Rows that the server sends and nobody may see. */
  keep?: (row: Row) => boolean;
  /** While false nothing is asked for, as before the first search. */
  enabled?: boolean;
}

export interface InfiniteList<Row> {
  rows: readonly Row[];
  /** How many rows the server has in all, where it says so. */
  total: number | undefined;
  /** All but "filled" say why there are no rows. */
  state: "idle" | "loading" | "failed" | "empty" | "filled";
  /** What becomes of the next page. */
  next: "waiting" | "loading" | "failed" | "done";
  error: unknown;
  idOf: (row: Row) => string | number;
  /** Asks for the next page, or again for the one that failed. Safe to call at any time. */
  pull: () => void;
  /** Loads page 1 anew and then shows it in place of all rows. Settles when that is over. */
  refresh: () => Promise<void>;
  /** Drops all rows and loads page 1, with the loading state in between. */
  reset: () => void;
  /** Changes loaded rows in place, see `changeRows`. */
  change: (
    change: (rows: readonly Row[]) => readonly Row[],
    options?: { keepsPlaces?: boolean },
  ) => void;
  /** For rows that lie in a plain scroll view; `PagedList` pages by itself. */
  onScroll: (event: ScrollReport) => void;
}

/** The paged list of every screen. */
export function useInfiniteList<Row>({
  queryKey,
  getPage,
  idOf,
  keep,
  enabled = true,
}: InfiniteListOptions<Row>): InfiniteList<Row> {
  const client = useQueryClient();
  const paged = pagedQuery(queryKey, getPage);
  const query = useInfiniteQuery({
    ...paged,
    enabled,
    // No automatic refetch: it would request every loaded page again.
    refetchOnWindowFocus: false,
    refetchOnReconnect: false,
  });
  const rows = mergePages(query.data?.pages ?? [], idOf, keep);

  const hash = hashKey(queryKey);
  useEffect(() => () => queueMicrotask(() => keepFirstPage(client, hash)), [client, hash]);

  async function pull() {
    if (query.isFetchingNextPage) return;
    // A reload is under way: its end decides which page is next.
    if (query.isFetching) await query.refetch({ cancelRefetch: false });
    await query.fetchNextPage({ cancelRefetch: false });
  }

  // A page that shows no new row triggers no `onEndReached`, so the next one is loaded here.
  const isStuck =
    query.hasNextPage &&
    !query.isFetching &&
    !query.isError &&
    (rows.length === 0 || (query.data !== undefined && isUnseen(query.data, idOf, keep)));
  const { fetchNextPage } = query;
  useEffect(() => {
    if (isStuck) void fetchNextPage({ cancelRefetch: false });
  }, [isStuck, fetchNextPage]);

  const next = nextPage();
  function nextPage(): InfiniteList<Row>["next"] {
    if (query.isFetchingNextPage) return "loading";
    if (query.isFetchNextPageError) return "failed";
    return query.hasNextPage ? "waiting" : "done";
  }

  function state(): InfiniteList<Row>["state"] {
    if (rows.length > 0) return "filled";
    if (query.isFetching || isStuck) return "loading";
    if (query.isError || query.isPaused) return "failed";
    return query.isSuccess ? "empty" : "idle";
  }

  return {
    rows,
    total: query.data?.pages.findLast((page) => page.total !== undefined)?.total,
    state: state(),
    next,
    error: query.error,
    idOf,
    pull: () => void pull(),
    refresh: () =>
      reloadFirstPage(client, paged).catch((error: unknown) => flash(messageOf(error))),
    reset: () => void client.resetQueries({ queryKey, exact: true }),
    change: (change, options) => changeRows(client, queryKey, change, options),
    onScroll: (event) => {
      if (next === "waiting" && isCloseToBottom(event)) void pull();
    },
  };
}
