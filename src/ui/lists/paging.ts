import {
  CancelledError,
  infiniteQueryOptions,
  type InfiniteData,
  type QueryClient,
  type QueryKey,
} from "@tanstack/react-query";

export interface Answer<Row> {
  rows: readonly Row[];
  /** How many rows the server has in all, where it says so. */
  total?: number;
  /** For rows that were filtered: otherwise a page without rows is the last. */
  isLast?: boolean;
}

/** Asks the server for one page, counted from 1. */
export type GetPage<Row> = (
  page: number,
  signal: AbortSignal,
) => Promise<readonly Row[] | Answer<Row>>;

interface Page<Row> extends Answer<Row> {
  /** The server had nothing more to send. */
  isLast: boolean;
  /** How many rows it sent. */
  sent: number;
  /** How many rows were deleted since: those that follow have moved up by as many. */
  gone?: number;
}

type Pages<Row> = InfiniteData<Page<Row>, number>;

export function isRows<Row>(answer: readonly Row[] | Answer<Row>): answer is readonly Row[] {
  return Array.isArray(answer);
}

/** A paged list in the cache: page 1, 2, 3 … until one comes back empty. */
export function pagedQuery<Row>(queryKey: QueryKey, getPage: GetPage<Row>) {
  return infiniteQueryOptions({
    queryKey,
    queryFn: async ({ pageParam, signal }): Promise<Page<Row>> => {
      const answer = await getPage(pageParam, signal);
      const page: Answer<Row> = isRows(answer) ? { rows: answer } : answer;
      return { ...page, isLast: page.isLast ?? page.rows.length === 0, sent: page.rows.length };
    },
    initialPageParam: 1,
    getNextPageParam(page, pages, number) {
      if (page.isLast) return undefined;
      const size = Math.max(1, pages[0]?.sent ?? 0);
      return Math.max(1, number + 1 - Math.ceil((page.gone ?? 0) / size));
    },
  });
}

/**
 * The rows of all pages. While pages are asked for one by one, the server's list may move: a row that
 * comes a second time is left out.
 */
export function mergePages<Row>(
  pages: readonly Answer<Row>[],
  idOf: (row: Row) => string | number,
  keep: (row: Row) => boolean = () => true,
): Row[] {
  const rows = new Map<string, Row>();
  for (const row of pages.flatMap((page) => page.rows)) {
    const id = String(idOf(row));
    if (!rows.has(id) && keep(row)) rows.set(id, row);
  }
  return [...rows.values()];
}

/**
 * Whether the last page changes nothing on screen, so that no list asks for the next: its rows are all
 * hidden, or it was asked for again after deletions. A server that repeats itself is not asked on.
 */
export function isUnseen<Row>(
  { pages, pageParams }: Pages<Row>,
  idOf: (row: Row) => string | number,
  keep?: (row: Row) => boolean,
): boolean {
  const addsTo = (isCounted?: typeof keep) =>
    mergePages(pages, idOf, isCounted).length >
    mergePages(pages.slice(0, -1), idOf, isCounted).length;
  const wasRepeated = (pageParams.at(-1) ?? 0) <= (pageParams.at(-2) ?? 0);
  return !addsTo(keep) && (wasRepeated || addsTo());
}

/**
 * Begins again at page 1, whatever is being loaded. The old rows stay until the new first page is here,
 * and stay for good when it does not come.
 */
export async function reloadFirstPage<Row>(
  client: QueryClient,
  query: ReturnType<typeof pagedQuery<Row>>,
): Promise<void> {
  await client.cancelQueries({ queryKey: query.queryKey, exact: true });
  await client.infiniteQuery({ ...query, staleTime: 0, pages: 1 }).catch((error: unknown) => {
    // Leaving the screen cancels the query; that is no failure.
    if (!(error instanceof CancelledError)) throw error;
  });
}

/** For a list that is no longer shown: reopening it then refetches one page, not all. */
export function keepFirstPage(client: QueryClient, queryHash: string): void {
  const query = client.getQueryCache().get<Pages<unknown>>(queryHash);
  const data = query?.state.data;
  if (!query || !data || query.getObserversCount() > 0 || data.pages.length < 2) return;
  query.setData(
    { pages: data.pages.slice(0, 1), pageParams: data.pageParams.slice(0, 1) },
    { updatedAt: query.state.dataUpdatedAt, manual: true },
  );
}

/**
 * Changes a loaded list in place, after something in it was written, edited or deleted. `keepsPlaces`:
 * the server goes on counting what was deleted.
 */
export function changeRows<Row>(
  client: QueryClient,
  queryKey: QueryKey,
  change: (rows: readonly Row[]) => readonly Row[],
  { keepsPlaces = false } = {},
): void {
  client.setQueryData<Pages<Row>>(queryKey, (data) => {
    if (!data) return data;
    const before = data.pages.flatMap((page) => page.rows);
    const after = change(before);
    if (after === before) return data;
    const more = after.length - before.length;
    const gone = keepsPlaces ? 0 : Math.max(0, -more);
    let next = 0;
    return {
      ...data,
      // The rows need not stay in the pages they came with.
      pages: data.pages.map((page, index) => {
        const isLast = index === data.pages.length - 1;
        const first = next;
        next += page.rows.length;
        return {
          ...page,
          rows: after.slice(first, isLast ? undefined : next),
          total: page.total === undefined ? undefined : page.total + more,
          gone: (page.gone ?? 0) + gone,
        };
      }),
    };
  });
}
