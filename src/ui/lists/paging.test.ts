/*
 * Runs the paging functions on a real query client, with promises or an array in memory as the
 * server. In the first group `watch` subscribes an observer, which asks for page 1 at once; the
 * test then answers or refuses requests, lets the cache settle, and compares the merged ids and
 * the pages asked for. The later groups load two pages up front and change them with `changeRows`,
 * or give `isUnseen` pages made by hand. A new client and server before each test keep cached rows
 * from carrying over.
 */
import { InfiniteQueryObserver, QueryClient } from "@tanstack/react-query";
import { afterEach, beforeEach, describe, expect, it } from "vitest";

import { wait } from "@/core/utils/wait";

import {
  changeRows,
  isUnseen,
  keepFirstPage,
  mergePages,
  pagedQuery,
  reloadFirstPage,
} from "./paging";

interface Post {
  id: number;
}

const idOf = (post: Post) => post.id;
const posts = (...ids: number[]) => ids.map((id) => ({ id }));

/** A server whose answers the test sends off one by one. */
function createServer() {
  // Requests stay here in the order they came, so `at(-1)` is the latest and an earlier one can
  // still be answered late.
  const asked: { page: number; answer: (ids: number[]) => void; refuse: () => void }[] = [];
  const getPage = (page: number) =>
    new Promise<Post[]>((resolve, reject) => {
      asked.push({
        page,
        answer: (ids) => resolve(posts(...ids)),
        refuse: () => reject(new Error("refused")),
      });
    });
  return { asked, getPage, pages: () => asked.map(({ page }) => page) };
}

/**
 * Promise callbacks and the cache's own updates have to run between an answer and the check that
 * follows.
 */
const settled = () => wait(0);

let client: QueryClient;
let server: ReturnType<typeof createServer>;

beforeEach(() => {
  // With retries on, a refused page would be asked for again after a delay instead of failing at
  // once.
  client = new QueryClient({ defaultOptions: { queries: { retry: false } } });
  server = createServer();
});
afterEach(() => client.clear());

function watch(filter = "latest") {
  const query = pagedQuery(["posts", filter], server.getPage);
  const observer = new InfiniteQueryObserver(client, query);
  const stop = observer.subscribe(() => undefined);
  return {
    query,
    observer,
    stop,
    ids: () => mergePages(observer.getCurrentResult().data?.pages ?? [], idOf).map(idOf),
    // Without `cancelRefetch: false` a second call would cancel the page on its way and ask anew;
    // so it joins the running request.
    next: () => void observer.fetchNextPage({ cancelRefetch: false }),
    async answer(...ids: number[]) {
      server.asked.at(-1)?.answer(ids);
      await settled();
    },
  };
}

describe("a paged list", () => {
  it("asks for one page at a time, until one comes back empty", async () => {
    const list = watch();
    list.next();
    expect(server.pages()).toEqual([1]);
    await list.answer(1, 2);

    list.next();
    list.next();
    expect(server.pages()).toEqual([1, 2]);
    await list.answer(3);
    list.next();
    await list.answer();

    expect(list.observer.getCurrentResult().hasNextPage).toBe(false);
    expect(list.ids()).toEqual([1, 2, 3]);
  });

  it("asks again for a page that failed and keeps the others", async () => {
    const list = watch();
    await list.answer(1, 2);
    list.next();
    server.asked.at(-1)?.refuse();
    await settled();
    expect(list.observer.getCurrentResult().isFetchNextPageError).toBe(true);

    list.next();
    await list.answer(3);
    // A failed page is not stored, so the last page is still 1 and the next is 2 again.
    expect(server.pages()).toEqual([1, 2, 2]);
    expect(list.ids()).toEqual([1, 2, 3]);
  });

  it("shows a row once when the server's list has moved", async () => {
    const list = watch();
    await list.answer(3, 2);
    list.next();
    await list.answer(2, 1);
    expect(list.ids()).toEqual([3, 2, 1]);
  });

  it("drops a page that was on its way when the list began again", async () => {
    const list = watch();
    await list.answer(2, 1);
    list.next();
    const late = server.asked.at(-1);

    // Not awaited yet, as it waits for an answer that is sent further down. Settling first lets
    // the cancellation pass and the new request for page 1 go out.
    const reloaded = reloadFirstPage(client, list.query);
    await settled();
    late?.answer([0]);
    await settled();
    expect(list.ids()).toEqual([2, 1]);

    await list.answer(4, 3);
    await reloaded;
    expect(list.ids()).toEqual([4, 3]);
    list.next();
    expect(server.pages()).toEqual([1, 2, 1, 2]);
  });

  it("keeps all rows when the reload fails", async () => {
    const list = watch();
    await list.answer(2, 1);
    list.next();
    await list.answer(0);

    const reloaded = reloadFirstPage(client, list.query);
    await settled();
    server.asked.at(-1)?.refuse();
    await expect(reloaded).rejects.toThrow("refused");
    expect(list.ids()).toEqual([2, 1, 0]);
  });

  it("keeps the answer to another filter out", async () => {
    const near = watch("near");
    const late = server.asked.at(-1);
    // The observer moves to another key while `late` still belongs to "near", so its answer has no
    // way into the rows shown.
    near.observer.setOptions(pagedQuery(["posts", "latest"], server.getPage));
    await near.answer(5);
    late?.answer([9]);
    await settled();
    expect(near.ids()).toEqual([5]);
  });

  it("comes back with its first page only", async () => {
    const list = watch();
    await list.answer(2, 1);
    list.next();
    await list.answer(0);

    const [cached] = client.getQueryCache().getAll();
    // Changes nothing while the observer is subscribed; once it has stopped, the same call cuts
    // the list to page 1.
    keepFirstPage(client, cached?.queryHash ?? "");
    expect(list.ids()).toEqual([2, 1, 0]);

    list.stop();
    keepFirstPage(client, cached?.queryHash ?? "");
    const again = watch();
    expect(again.ids()).toEqual([2, 1]);
    await again.answer(3, 2);
    expect(server.pages()).toEqual([1, 2, 1]);
  });
});

it("changes loaded rows without losing the place in the paging", async () => {
  const query = pagedQuery<Post>(["comments"], async (page) => ({
    rows: page === 1 ? posts(1, 2) : posts(3),
    total: 9,
  }));
  await client.infiniteQuery({ ...query, pages: 2 });
  // The rows 1, 2, 3 become 2, 3 and are dealt out again: page 1 held two and takes both, page 2
  // is left empty. It still does not count as the last, because `isLast` was set when it was
  // loaded.
  changeRows<Post>(client, query.queryKey, (rows) => rows.filter(({ id }) => id !== 1));

  const observer = new InfiniteQueryObserver(client, query);
  const { data, hasNextPage } = observer.getCurrentResult();
  expect(mergePages(data?.pages ?? [], idOf)).toEqual(posts(2, 3));
  expect(data?.pages.at(-1)?.total).toBe(8);
  expect(hasNextPage).toBe(true);
});

describe("after deletions", () => {
  /** A server with 12 rows in pages of three. */
  async function open(pages: number) {
    const stored = posts(...Array.from({ length: 12 }, (_, index) => index));
    const asked: number[] = [];
    const query = pagedQuery<Post>(["inbox"], async (page) => {
      asked.push(page);
      return stored.slice((page - 1) * 3, page * 3);
    });
    await client.infiniteQuery({ ...query, pages });
    const observer = new InfiniteQueryObserver(client, query);
    return {
      asked,
      observer,
      shown: () => mergePages(observer.getCurrentResult().data?.pages ?? [], idOf).map(idOf),
      remove(...ids: number[]) {
        const isLeft = ({ id }: Post) => !ids.includes(id);
        // The server's rows move up too, which is what would make a plain page 3 skip some.
        stored.splice(0, stored.length, ...stored.filter(isLeft));
        changeRows<Post>(client, query.queryKey, (rows) => rows.filter(isLeft));
      },
    };
  }

  it.each([
    { name: "one", deletions: [[1]], next: 2 },
    { name: "several, one by one", deletions: [[0], [4], [5]], next: 2 },
    { name: "more than a page", deletions: [[0, 1, 2, 3]], next: 1 },
    { name: "all that are loaded", deletions: [[0, 1, 2, 3, 4, 5]], next: 1 },
  ])("no row is skipped: $name", async ({ deletions, next }) => {
    const list = await open(2);
    for (const ids of deletions) list.remove(...ids);
    while (list.observer.getCurrentResult().hasNextPage) await list.observer.fetchNextPage();

    // Pages 1 and 2 were asked for on opening, so this is the first request after the deletions.
    // With three rows a page, one deletion gives 2 + 1 - ceil(1 / 3) = 2, and four give 2 + 1 -
    // ceil(4 / 3) = 1. Rows that come twice are merged away.
    expect(list.asked[2]).toBe(next);
    const gone = deletions.flat();
    expect(list.shown()).toEqual([...Array(12).keys()].filter((id) => !gone.includes(id)));
  });
});

describe("a page that shows no new row is passed over", () => {
  const pages = (...ids: number[][]) => ({
    pages: ids.map((page) => ({ rows: posts(...page), isLast: false, sent: page.length })),
    pageParams: ids.map((_, index) => index + 1),
  });
  // Stands for the filter: odd ids are hidden. So 5 and 7 are new but unseen and the page is
  // passed over, while a second 2 and 3 bring nothing new even unfiltered, and paging stops there.
  const isEven = ({ id }: Post) => id % 2 === 0;

  it.each([
    { name: "with hidden rows only", data: pages([2, 4], [5, 7]), isPassed: true },
    {
      name: "asked for again",
      data: { ...pages([2], [4], [4]), pageParams: [1, 2, 2] },
      isPassed: true,
    },
    { name: "not one with a visible row", data: pages([2, 4], [5, 6]), isPassed: false },
    { name: "not of a server that repeats itself", data: pages([2, 3], [2, 3]), isPassed: false },
  ])("$name", ({ data, isPassed }) => {
    expect(isUnseen(data, idOf, isEven)).toBe(isPassed);
  });
});
