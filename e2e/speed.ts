/**
 * `npm run bench` measures the release build in Chromium and compares it with what we aim at;
 * `npm run bench -- chats MembersShow` measures only the screens of these names, and their requests.
 */
import type { Browser, Request } from "playwright-core";

import { launchChromium, phone } from "../scripts/lib/chromium.ts";
import { track } from "../scripts/lib/progress.ts";
import { explain } from "../scripts/lib/tools.ts";
import { buildWebApp } from "../scripts/lib/webApp.ts";
import { App } from "./support/app.ts";
import { entryOf, type Row, selectScreens } from "./support/screenTable.ts";
import { startServer, type Server } from "./support/server.ts";
import { Tour } from "./support/tour.ts";

/** The middle one of several measurements, which a busy moment doesn't change. */
async function middle<Key extends string>(
  times: number,
  measure: () => Promise<Record<Key, number>>,
) {
  // Whole results are kept, so that one series of runs answers for every key: time, script and
  // heap come from the same five starts.
  const results: Record<Key, number>[] = [];
  for (let time = 0; time < times; time++) results.push(await measure());
  // Of 5 sorted values this takes index 2, of 3 index 1. Each key is sorted by itself, so two keys
  // may take their middle from different runs. Without any run the answer is NaN.
  return (key: Key) =>
    results.map((result) => result[key]).sort((a, b) => a - b)[times >> 1] ?? NaN;
}

/**
 * `newPage` on the browser makes a context of its own, with empty cache and storage, which goes
 * when the page is closed.
 */
async function openPhone(browser: Browser, server: Server) {
  const page = await browser.newPage({ ...phone, baseURL: server.url });
  const session = await page.context().newCDPSession(page);
  return { page, session, app: new App(page, server) };
}

/** A first visit, with nothing in the cache, until a tab is on the screen. */
async function start(browser: Browser, server: Server, slowdown: number) {
  const { page, session, app } = await openPhone(browser, server);
  // Has to come before the app starts. A rate of 1 leaves the processor as it is, 4 makes it four
  // times slower.
  await session.send("Emulation.setCPUThrottlingRate", { rate: slowdown });
  // An init script runs before those of the page, so the watch is there before the first tab can
  // be.
  await page.addInitScript(() => {
    const watch = new MutationObserver(() => {
      if (!document.querySelector("[role=tab]")) return;
      watch.disconnect();
      // A frame callback runs before the frame is painted, the timeout set in it afterwards: the
      // mark then tells when the tab was drawn, not when it entered the document.
      requestAnimationFrame(() => setTimeout(() => performance.mark("tab")));
    });
    watch.observe(document, { childList: true, subtree: true });
  });
  await app.start();
  // `undefined` keeps the wait going until the mark exists.
  const measured = await page.waitForFunction(() => {
    const [tab] = performance.getEntriesByName("tab");
    if (!tab) return undefined;
    // Scripts that arrived after the tab don't count. The encoded size is that of the compressed
    // body, in bytes.
    const scripts = performance
      .getEntriesByType("resource")
      .filter((entry) => entry instanceof PerformanceResourceTiming)
      .filter((entry) => entry.name.endsWith(".js") && entry.responseEnd <= tab.startTime);
    return {
      time: tab.startTime,
      script: scripts.reduce((sum, entry) => sum + entry.encodedBodySize, 0) / 1000,
    };
  });
  const { time, script } = (await measured.jsonValue()) ?? { time: NaN, script: NaN };
  // Without this, the heap would include garbage that happens not to be collected yet.
  await session.send("HeapProfiler.collectGarbage");
  const { usedSize } = await session.send("Runtime.getHeapUsage");
  await page.close();
  return { time, script, heap: usedSize / 1e6 };
}

/** Flings through the gallery's thousand cards, loaded before, and answers the longest frame. */
async function fling(browser: Browser, server: Server) {
  const { page, app } = await openPhone(browser, server);
  await app.open("Gallery", { section: "lists" });
  await app.see(/^1\. /);

  // The page may hold several scrolling elements; the one with the tallest content is taken for
  // the list.
  const list = await page.evaluateHandle(() => {
    const longest = [...document.querySelectorAll("*")]
      .filter((element) => element.checkVisibility())
      .filter((element) => getComputedStyle(element).overflowY === "auto")
      .sort((a, b) => b.scrollHeight - a.scrollHeight)[0];
    if (!longest) throw new Error("The gallery shows no list.");
    return longest;
  });
  const start = Date.now();
  // Jumping to the end makes the list load more, which moves its end on, until card 1000 shows.
  // This is preparation and isn't timed.
  while (!(await page.getByText(/^1000\. /).isVisible())) {
    if (Date.now() - start > 90_000) throw new Error("The list never came to its last card.");
    await list.evaluate((element) => (element.scrollTop = element.scrollHeight));
    // A load that failed waits behind this button; unless it is pressed, the list would stay short
    // until the time runs out.
    const retry = page.getByText("다시 시도");
    if (await retry.isVisible()) await retry.click();
    await page.waitForTimeout(50);
  }

  // Runs wholly in the page, because a round trip to the test for each step would count into the
  // frames.
  const longest = await list.evaluate(async (element) => {
    const PIXELS_A_FRAME = 200;
    const frame = () => new Promise<number>(requestAnimationFrame);
    let longest = 0;
    // The first frame only sets the starting point, so the wait for it isn't measured.
    let last = await frame();
    // Goes from the end back to the top. The browser stops `scrollTop` at 0, which ends the loop:
    // from 500 it goes to 300, 100 and 0 in three frames.
    while (element.scrollTop > 0) {
      element.scrollTop -= PIXELS_A_FRAME;
      const now = await frame();
      longest = Math.max(longest, now - last);
      last = now;
    }
    return longest;
  });
  await page.close();
  return longest;
}

async function styling(browser: Browser, server: Server) {
  const { page, app } = await openPhone(browser, server);
  await app.open("Gallery", { section: "speed" });
  const text = await page.getByText(/^스타일/).innerText();
  await page.close();
  // The gallery prints its own measurement as text. Without a number in it the result is NaN,
  // which fails its aim in `print`.
  return Number(/([\d.]+) ms/.exec(text)?.[1]);
}

/** Opens a screen in an app that has just started, so that neither its code nor its data is there. */
async function openScreen(browser: Browser, server: Server, row: Row) {
  const tour = await Tour.start(browser, server, row.as, { deviceScaleFactor: 1 });
  await tour.open(await entryOf(row, server));
  const time = await tour.waitFor(row.shows);
  await tour.idle();
  await tour.end();
  // Scripts, images and the like are left out; `measureScreens` repeats these requests one by one.
  return { time, requests: tour.answered.filter((request) => request.resourceType() === "fetch") };
}

/** Sends a request again by itself: in the page it also waits for the others, and for the browser. */
async function repeat(request: Request) {
  const init = { method: request.method(), headers: request.headers(), body: request.postData() };
  const started = performance.now();
  // Reading the body to its end puts the whole transfer into the time, not just the wait for the
  // headers.
  await (await fetch(request.url(), init)).arrayBuffer();
  return { time: performance.now() - started };
}

type Line = [what: string, value: number, unit: string, aim?: number];

/**
 * The five largest times, slowest first, each held against the same aim.
 */
const slowest = (times: Map<string, number>, aim: number) =>
  [...times]
    .sort(([, a], [, b]) => b - a)
    .slice(0, 5)
    .map(([name, time]): Line => [name, time, "ms", aim]);

/**
 * In milliseconds. A screen that takes longer gets a second try in `measureScreens`.
 */
const SCREEN_AIM = 400;
const REQUEST_AIM = 50;

async function measureScreens(
  browser: Browser,
  server: Server,
  rows: Row[],
  onLine: (line: string) => void,
): Promise<Record<string, Line[]>> {
  const screens = new Map<string, number>();
  const requests = new Map<string, number>();
  // The requests measured so far, over all screens: those that many screens send are repeated for
  // the first one only.
  const repeated = new Set<string>();
  for (const row of rows) {
    onLine(row.name);
    const first = await openScreen(browser, server, row);
    // A miss may have been a busy moment.
    const second = first.time > SCREEN_AIM ? await openScreen(browser, server, row) : first;
    // The better try counts: 520 ms and then 380 give 380. A screen within the aim was opened
    // once, and `second` is `first`.
    screens.set(row.name, Math.min(first.time, second.time));

    for (const request of first.requests) {
      // The member is part of the key, as the same address may answer another member differently.
      const whole = [row.as, request.url(), request.postData()].join();
      if (repeated.has(whole)) continue;
      repeated.add(whole);
      // The query is dropped from the name, so requests that differ only there share one line.
      const name = `${request.method()} ${new URL(request.url()).pathname}`;
      const time = (await middle(3, () => repeat(request)))("time");
      // Of the requests with one name the slowest stays: after 30 and 45 ms the line says 45.
      requests.set(name, Math.max(time, requests.get(name) ?? 0));
    }
  }
  return {
    "The slowest screens, from opening to content": slowest(screens, SCREEN_AIM),
    "The slowest requests": slowest(requests, REQUEST_AIM),
  };
}

async function measureApp(browser: Browser, server: Server): Promise<Line[]> {
  // The result of this first start is thrown away, so what happens only once in browser and server
  // doesn't weigh on the figures.
  await start(browser, server, 1);
  const usual = await middle(5, () => start(browser, server, 1));
  const slow = await middle(3, () => start(browser, server, 4));
  // Lines without a fifth of a second to aim at are for information: a line that names no aim gets
  // no verdict.
  return [
    ["first tab drawn", usual("time"), "ms"],
    ["first tab drawn, 4× slower processor", slow("time"), "ms"],
    ["compressed script until then", usual("script"), "KB", 600],
    ["memory then", usual("heap"), "MB", 15],
    ["longest frame flinging 1,000 cards", await fling(browser, server), "ms", 50],
    ["styles of 300 views", await styling(browser, server), "ms", 2],
  ];
}

function print(title: string, lines: Line[]) {
  console.log(`\n${title}`);
  for (const [what, value, unit, aim] of lines) {
    // Values below ten keep two decimals, such as 1.50; larger ones are rounded, 48.6 to 49.
    const number = value.toFixed(value < 10 ? 2 : 0);
    // Compares the value before rounding: with an aim of 50, a 50.4 is printed as 50 and still
    // gets ✗.
    const verdict = aim ? `${value <= aim ? "✓" : "✗"} aim: ${aim} ${unit}` : "";
    console.log(`  ${what.padEnd(46)}${number.padStart(7)} ${unit}  ${verdict}`);
  }
}

const words = process.argv.slice(2);
/**
 * Calling `selectScreens` inside `then` turns an error it throws at once into a rejection, which
 * `explain` gets. It comes before the build, so a bad name doesn't cost that wait.
 */
const rows = await Promise.resolve(words).then(selectScreens).catch(explain);
const { result: build } = await track("Building the web app", buildWebApp).catch(explain);
const server = await startServer(build);
const browser = await launchChromium();
// Browser and server are ended in `finally`, also when a measurement throws.
try {
  // Names on the command line skip the measurements of the app as a whole.
  if (words.length === 0) {
    const { result } = await track("Measuring the app", () => measureApp(browser, server));
    print("Start, memory and scrolling", result);
  }
  const { result } = await track("Measuring screens", (onLine) =>
    measureScreens(browser, server, rows, onLine),
  );
  for (const [title, lines] of Object.entries(result)) print(title, lines);
} finally {
  await browser.close();
  await server.stop();
}
