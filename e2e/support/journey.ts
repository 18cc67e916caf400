import { mkdir, writeFile } from "node:fs/promises";
import { join } from "node:path";

import { inject, test } from "vitest";

import { launchChromium, phone } from "../../scripts/lib/chromium.ts";
import { local } from "../../scripts/lib/environment.ts";
import { App } from "./app.ts";
import { Server } from "./server.ts";

const failures = join(local, "failures");

/** Leaves a picture of the page and what it wrote to its console. */
async function report(name: string, { page, console }: App) {
  const file = join(failures, name.replace(/[^\p{L}\d]+/gu, "-"));
  await mkdir(failures, { recursive: true });
  await page.screenshot({ path: `${file}.png` });
  await writeFile(`${file}.txt`, [page.url(), ...console].join("\n"));
}

/**
 * A test as a user would make it. The server and the browser serve one journey after another; each
 * finds the data as it was at first, and a phone that never had the app.
 */
export const journey = test
  .extend("server", { scope: "worker" }, async ({}, { onCleanup }) => {
    const server = await Server.start(inject("build"));
    onCleanup(() => server.stop());
    return server;
  })
  .extend("browser", { scope: "worker" }, async ({}, { onCleanup }) => {
    const browser = await launchChromium();
    onCleanup(() => browser.close());
    return browser;
  })
  .extend("app", async ({ server, browser, task }, { onCleanup }) => {
    await server.reset();
    const context = await browser.newContext({ ...phone, baseURL: server.url });
    context.setDefaultTimeout(10_000);
    const app = new App(await context.newPage(), server);
    onCleanup(async () => {
      if (task.result?.state === "fail") await report(task.name, app);
      await context.close();
    });
    return app;
  });
