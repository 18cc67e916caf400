import { mkdir, writeFile } from "node:fs/promises";
import { join } from "node:path";

import type { Browser } from "playwright-core";
import { inject, type RunnerTestCase, test } from "vitest";

import { launchChromium, phone } from "../../scripts/lib/chromium.ts";
import { local } from "../../scripts/lib/environment.ts";
import { App } from "./app.ts";
import { type Server, startServer } from "./server.ts";

const failures = join(local, "failures");

/** Leaves a picture of the page and what it wrote to its console. */
export async function report(name: string, { page, console }: App) {
  const file = join(failures, name.replace(/[^\p{L}\d]+/gu, "-"));
  await mkdir(failures, { recursive: true });
  await page.screenshot({ path: `${file}.png` });
  await writeFile(`${file}.txt`, [page.url(), ...console].join("\n"));
}

async function openPhone(server: Server, browser: Browser) {
  // Half the sharpness is a quarter of the drawing.
  const options = { ...phone, deviceScaleFactor: 1, baseURL: server.url };
  const context = await browser.newContext(options);
  context.setDefaultTimeout(20_000);
  const app = new App(await context.newPage(), server);
  await app.prepare();
  return {
    app,
    async close({ name, result }: RunnerTestCase, whose = "") {
      if (result?.state === "fail") await report(name + whose, app);
      await context.close();
    },
  };
}

/**
 * A test as a user would make it. The server and the browser serve one journey after another; each
 * finds the data as it was at first, and a phone that never had the app.
 */
export const journey = test
  .extend("server", { scope: "worker" }, async ({}, { onCleanup }) => {
    const server = await startServer(inject("build"));
    onCleanup(() => server.stop());
    return server;
  })
  .extend("browser", { scope: "worker" }, async ({}, { onCleanup }) => {
    // A page lives too shortly to win back what V8's optimizing compilers cost: a tenth of all work.
    const browser = await launchChromium(["--js-flags=--no-opt,--no-maglev"]);
    onCleanup(() => browser.close());
    return browser;
  })
  .extend("app", async ({ server, browser, task }, { onCleanup }) => {
    await server.reset();
    const { app, close } = await openPhone(server, browser);
    onCleanup(() => close(task));
    return app;
  })
  /** A second phone, for whomever the first one has to do with. */
  .extend("friend", async ({ app, browser, task }, { onCleanup }) => {
    const { app: friend, close } = await openPhone(app.server, browser);
    onCleanup(() => close(task, " (friend)"));
    return friend;
  });
