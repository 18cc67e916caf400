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
}

type Pages<Row> = InfiniteData<Page<Row>, number>;

function isRows<Row>(answer: readonly Row[] | Answer<Row>): answer is readonly Row[] {
  return Array.isArray(answer);
}

/** A paged list in the cache: page 1, 2, 3 … until one comes back empty. */
export function pagedQuery<Row>(queryKey: QueryKey, getPage: GetPage<Row>) {
  return infiniteQueryOptions({
    queryKey,
    queryFn: async ({ pageParam, signal }): Promise<Page<Row>> => {
      const answer = await getPage(pageParam, signal);
      const page: Answer<Row> = isRows(answer) ? { rows: answer } : answer;
      return { ...page, isLast: page.isLast ?? page.rows.length === 0 };
    },
    initialPageParam: 1,
    getNextPageParam: (page, _pages, number) => (page.isLast ? undefined : number + 1),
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

/** Changes a loaded list in place, after something in it was written, edited or deleted. */
export function changeRows<Row>(
  client: QueryClient,
  queryKey: QueryKey,
  change: (rows: readonly Row[]) => readonly Row[],
): void {
  client.setQueryData<Pages<Row>>(queryKey, (data) => {
    if (!data) return data;
    const before = data.pages.flatMap((page) => page.rows);
    const after = change(before);
    const more = after.length - before.length;
    return {
      ...data,
      // The rows need not stay in the pages they came with.
      pages: data.pages.map((page, index) => ({
        ...page,
        rows: index === 0 ? after : [],
        total: page.total === undefined ? undefined : page.total + more,
      })),
    };
  });
}
