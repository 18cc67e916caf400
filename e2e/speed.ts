/** `npm run bench` measures the release build in Chromium and compares it with what we aim at. */
import type { Browser } from "playwright-core";

import { launchChromium, phone } from "../scripts/lib/chromium.ts";
import { track } from "../scripts/lib/progress.ts";
import { explain } from "../scripts/lib/tools.ts";
import { buildWebApp } from "../scripts/lib/webApp.ts";
import { App } from "./support/app.ts";
import { startServer, type Server } from "./support/server.ts";

/** The middle one of several measurements, which a busy moment doesn't change. */
async function middle<Key extends string>(
  times: number,
  measure: () => Promise<Record<Key, number>>,
) {
  const results: Record<Key, number>[] = [];
  for (let time = 0; time < times; time++) results.push(await measure());
  return (key: Key) =>
    results.map((result) => result[key]).sort((a, b) => a - b)[times >> 1] ?? NaN;
}

async function openPhone(browser: Browser, server: Server) {
  const page = await browser.newPage({ ...phone, baseURL: server.url });
  const session = await page.context().newCDPSession(page);
  return { page, session, app: new App(page, server) };
}

/** A first visit, with nothing in the cache, until a tab is on the screen. */
async function start(browser: Browser, server: Server, slowdown: number) {
  const { page, session, app } = await openPhone(browser, server);
  await session.send("Emulation.setCPUThrottlingRate", { rate: slowdown });
  await page.addInitScript(() => {
    const watch = new MutationObserver(() => {
      if (!document.querySelector("[role=tab]")) return;
      watch.disconnect();
      requestAnimationFrame(() => setTimeout(() => performance.mark("tab")));
    });
    watch.observe(document, { childList: true, subtree: true });
  });
  await app.start();
  const measured = await page.waitForFunction(() => {
    const [tab] = performance.getEntriesByName("tab");
    if (!tab) return undefined;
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

  const list = await page.evaluateHandle(() => {
    const longest = [...document.querySelectorAll("*")]
      .filter((element) => getComputedStyle(element).overflowY === "auto")
      .sort((a, b) => b.scrollHeight - a.scrollHeight)[0];
    if (!longest) throw new Error("The gallery shows no list.");
    return longest;
  });
  const start = Date.now();
  while (!(await page.getByText(/^1000\. /).isVisible())) {
    if (Date.now() - start > 90_000) throw new Error("The list never came to its last card.");
    await list.evaluate((element) => (element.scrollTop = element.scrollHeight));
    const retry = page.getByText("다시 시도");
    if (await retry.isVisible()) await retry.click();
    await page.waitForTimeout(50);
  }

  const longest = await list.evaluate(async (element) => {
    const PIXELS_A_FRAME = 200;
    const frame = () => new Promise<number>(requestAnimationFrame);
    let longest = 0;
    let last = await frame();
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
  return Number(/([\d.]+) ms/.exec(text)?.[1]);
}

const { result: build } = await track("Building the web app", buildWebApp).catch(explain);
const server = await startServer(build);
const browser = await launchChromium();
try {
  const { result } = await track("Measuring", async (onLine) => {
    onLine("the start");
    await start(browser, server, 1);
    const usual = await middle(5, () => start(browser, server, 1));
    const slow = await middle(3, () => start(browser, server, 4));
    onLine("the gallery");
    return {
      usual,
      slow,
      frames: await fling(browser, server),
      styles: await styling(browser, server),
    };
  });
  const { usual, slow, frames, styles } = result;

  const rows: [what: string, value: number, unit: string, aim?: number][] = [
    ["first tab drawn", usual("time"), "ms"],
    ["first tab drawn, 4× slower processor", slow("time"), "ms"],
    ["compressed script until then", usual("script"), "KB", 800],
    ["memory then", usual("heap"), "MB", 25],
    ["longest frame flinging 1,000 cards", frames, "ms", 50],
    ["styles of 300 views", styles, "ms", 2],
  ];
  for (const [what, value, unit, aim] of rows) {
    const number = value.toFixed(value < 10 ? 2 : 0);
    const verdict = aim ? `${value <= aim ? "✓" : "✗"} aim: ${aim} ${unit}` : "";
    console.log(`${what.padEnd(38)}${number.padStart(7)} ${unit}  ${verdict}`);
  }
} finally {
  await browser.close();
  await server.stop();
}
