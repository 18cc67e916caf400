/*
 * Feeds the board lists made-up pages and checks which pages they ask for and when. `serve` stands
 * in for the server and returns a growing record of page numbers, while each journey decides what
 * a page contains, sometimes changing its mind midway or holding an answer back. The lists are
 * then scrolled by jumps, and the record is compared with the pages that should have been needed.
 */
import { expect } from "vitest";

import type { App } from "../support/app.ts";
import { pullDown } from "../support/gestures.ts";
import { journey } from "../support/journey.ts";

const inData = (data: object[]) => ({ data });
const bare = (rows: object[]) => rows;

/**
 * For each screen, the path it asks and the envelope its rows come in. A screen that changes its
 * endpoint needs its entry changed too, or `serve` no longer catches its requests.
 */
const boards = {
  FreesIndex: { path: "api/board/list", wrap: inData },
  NoticesIndex: { path: "api/board/list", wrap: inData },
  IssuesIndex: { path: "api/board/hotissue/list", wrap: inData },
  VideosIndex: { path: "api/board/movie/list", wrap: inData },
  ReporterIndex: {
    path: "api/board/reporter/couponlist",
    wrap: (aPostList: object[]) => ({ data: { aPostList } }),
  },
  BuysIndex: { path: "apiv2/posts/markets", wrap: bare },
  EventsIndex: { path: "apiv2/posts/events", wrap: bare },
  PublicitiesIndex: { path: "apiv2/posts/publicity", wrap: bare },
  CompetitionsIndex: { path: "apiv2/posts/competition", wrap: bare },
  BuysSearch: { path: "api/board/list", wrap: inData },
};
type Board = keyof typeof boards;
type Rows = object[] | "fails";

const PAGE_SIZE = 100;
const email = "writer@example.com";

/** A page of rows as bare as a server may send them. */
const rowsOf = (page: number, word: string, more: object = {}) =>
  Array.from({ length: PAGE_SIZE }, (_, index) => {
    // Numbers run on across pages: page 2 starts at (2 - 1) * 100 + 0 + 1 = 101, so a title tells
    // which page it came from.
    const post_idx = (page - 1) * PAGE_SIZE + index + 1;
    const title = `${word} ${post_idx}번`;
    return { board_idx: 2, post_idx, title, email, reg_date: "2024-03-02 10:00:00", ...more };
  });

/** Answers the list of a board in the server's place, and returns the pages that are asked for. */
async function serve(app: App, board: Board, answer: (page: number) => Rows | Promise<Rows>) {
  const { path, wrap } = boards[board];
  const asked: number[] = [];
  await app.page.route(
    (url) => url.pathname === `/${path}`,
    async (route) => {
      const request = route.request();
      const body = request.postDataJSON() as { page: number } | null;
      // Some lists send the page in a JSON body, others in the address; without a body the query
      // is read.
      const page = body?.page ?? Number(new URL(request.url()).searchParams.get("page"));
      // Noted before the answer is awaited, so a page that is still held back counts as asked for.
      asked.push(page);
      const rows = await answer(page);
      await route.fulfill(
        rows === "fails"
          ? { status: 400, json: { message: "점검 중입니다." } }
          : { json: wrap(rows) },
      );
    },
  );
  // The same array goes on growing after the return, so journeys can poll it or empty it in place.
  return asked;
}

/** Jumps to one end of the list in front until something holds. */
async function jump(app: App, end: "top" | "bottom", until: () => boolean | Promise<boolean>) {
  await app.page.mouse.move(195, 500);
  // A million pixels overshoots any of these lists and stops at its end. Each page that arrives
  // moves the end, so the jump is repeated until the condition holds.
  const step = () => app.page.mouse.wheel(0, end === "top" ? -1e6 : 1e6).then(until);
  await expect.poll(step, { timeout: 40_000, interval: 100 }).toBe(true);
}

const shows = (app: App, text: string) => () => app.page.getByText(text).first().isVisible();

/**
 * Leaves out `BuysSearch`, which asks for nothing until a word is entered.
 */
const lists = Object.keys(boards).filter((board): board is Board => board.endsWith("Index"));

for (const board of lists)
  journey(`${board} fails, is empty, and pages through a thousand rows`, async ({ app }) => {
    let answer: (page: number) => Rows = () => "fails";
    // The wrapper looks up `answer` at each request, so assigning a new function below changes the
    // replies without a new route.
    const asked = await serve(app, board, (page) => answer(page));
    await app.open(board);
    await app.see("점검 중입니다.");
    answer = () => [];
    await app.press("다시 시도");
    await app.see("게시물이 없습니다.");

    let failingPage = 3;
    // Page 2 holds nothing but deleted posts, page 3 fails at first, and page 12 is empty. The
    // last title is therefore 11 * 100 = 1100.
    answer = (page) => {
      if (page === failingPage) return "fails";
      return page > 11 ? [] : rowsOf(page, "글", page === 2 ? { whodel: email } : {});
    };
    // Emptied in place, because the route still writes to this very array.
    asked.length = 0;
    await app.start();
    await app.open(board);
    await app.see("글 1번");
    await jump(app, "bottom", shows(app, "다시 시도"));
    await app.see("글 100번");
    await app.settle();
    // The client may repeat a request once by itself, but the list must not keep asking.
    expect(asked.filter((page) => page === 3).length).toBeLessThanOrEqual(2);
    failingPage = 0;
    await app.press("다시 시도");
    await jump(app, "bottom", () => asked.includes(12));
    await jump(app, "bottom", shows(app, "글 1100번"));
    await app.settle();
    // Page 3 is left out because its number of tries may vary. The others must come once each and
    // in order, even though page 2 adds no visible row.
    expect(asked.filter((page) => page !== 3)).toEqual([1, 2, 4, 5, 6, 7, 8, 9, 10, 11, 12]);
  });

/** How far the list in front is scrolled. */
const placeOf = (app: App) =>
  app.page.evaluate(() => {
    let element = document.elementFromPoint(195, 500);
    // Climbs from the element in the middle of the screen to the nearest one that is scrolled;
    // when none is, the place is 0.
    while (element && element.scrollTop === 0) element = element.parentElement;
    return element?.scrollTop ?? 0;
  });

journey("beneath other screens a list keeps its place and asks for nothing", async ({ app }) => {
  const covered = ["FreesIndex", "VideosIndex", "BuysIndex", "EventsIndex"] as const;
  const places: number[] = [];
  const asked: number[][] = [];
  for (const board of covered) {
    const pages = await serve(app, board, (page) => (page > 9 ? [] : rowsOf(page, board)));
    asked.push(pages);
    await app.open(board);
    await app.see(`${board} 1번`);
    await jump(app, "bottom", () => pages.includes(2));
    await app.settle();
    places.push(await placeOf(app));
  }
  await app.open("Terms");
  await app.see("이용약관");
  await app.settle();
  const askedBefore = asked.map((pages) => pages.length);

  // The screens lie in a stack, so the last list opened is the first to reappear, and the places
  // are read backwards.
  for (const place of places.reverse()) {
    expect(place).toBeGreaterThan(2000);
    await app.press("뒤로");
    await app.rest();
    // A precision of -1 allows a difference of less than 5 pixels.
    expect(await placeOf(app)).toBeCloseTo(place, -1);
  }
  await app.settle();
  expect(asked.map((pages) => pages.length)).toEqual(askedBefore);
  // Nine pages were on offer; fewer than five asked for shows that a list does not load ahead
  // without end.
  expect(Math.max(...askedBefore)).toBeLessThan(5);
});

for (const board of ["FreesIndex", "EventsIndex"] as const)
  journey(`${board} drops the page that a refresh has overtaken`, async ({ app }) => {
    // Keeps the old page 2 unanswered until the journey releases it, after the refresh has
    // finished.
    const late = Promise.withResolvers<Rows>();
    let answer = (page: number): Rows | Promise<Rows> =>
      page === 1 ? rowsOf(1, "옛 글") : late.promise;
    const asked = await serve(app, board, (page) => answer(page));
    await app.open(board);
    await app.see("옛 글 1번");
    await jump(app, "bottom", () => asked.includes(2));
    // The pull to refresh starts from the top of the list.
    await jump(app, "top", shows(app, "옛 글 1번"));

    const fresh = Promise.withResolvers<Rows>();
    answer = (page) => (page === 1 ? fresh.promise : page === 2 ? rowsOf(2, "새 글") : []);
    await pullDown(app);
    await expect.poll(() => asked).toEqual([1, 2, 1]);
    // The two boards differ while the refresh is pending: the events clear their old rows, the
    // free board keeps them.
    await (board === "EventsIndex" ? app.seeNo("옛 글 1번") : app.see("옛 글 1번"));
    fresh.resolve(rowsOf(1, "새 글"));
    await app.see("새 글 1번");
    // The old page 2 arrives after the new page 1. It must be dropped, so post 200 of the new rows
    // can only come from asking for page 2 again.
    late.resolve(rowsOf(2, "옛 글"));
    await jump(app, "bottom", shows(app, "새 글 200번"));
    await app.settle();
    // Two requests before the refresh and three after it, the last of them finding the empty page
    // that ends the list.
    expect(asked).toEqual([1, 2, 1, 2, 3]);
  });

journey("a search goes on after a first page of deleted posts, and anew", async ({ app }) => {
  // The first page has no row to show, so the search must fetch the second by itself; its first
  // title is number 101.
  let pages = [rowsOf(1, "공", { whodel: email }), rowsOf(2, "공")];
  await serve(app, "BuysSearch", (page) => pages[page - 1] ?? []);
  await app.open("BuysSearch");
  await app.field("검색어를 입력하세요.").fill("공");
  await app.field("검색어를 입력하세요.").press("Enter");
  await app.see("공 101번");

  pages = [rowsOf(1, "새 공")];
  // The word is unchanged, yet submitting it again must fetch the list afresh.
  await app.field("검색어를 입력하세요.").press("Enter");
  await app.see("새 공 1번");
});

journey("the notices have no pull to refresh", async ({ app }) => {
  const asked = await serve(app, "NoticesIndex", (page) => rowsOf(page, "공지"));
  await app.open("NoticesIndex");
  await app.see("공지 1번");
  await pullDown(app);
  await app.settle();
  // A refresh would have added a second 1 to the record.
  expect(asked).toEqual([1]);
});
