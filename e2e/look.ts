/**
 * Writes a picture of a screen into `.local/look`:
 *
 *     npm run look -- Gallery '{"section":"fields"}'
 *     npm run look -- AuthNavigation/FindEmail --as guest --size 360x740
 *     npm run look -- "/club/detail?club_idx=5" --empty
 */
import { mkdir } from "node:fs/promises";
import { join } from "node:path";
import { parseArgs } from "node:util";

import type { Route } from "playwright-core";

import { launchChromium, phone } from "../scripts/lib/chromium.ts";
import { local } from "../scripts/lib/environment.ts";
import { track } from "../scripts/lib/progress.ts";
import { explain } from "../scripts/lib/tools.ts";
import { buildWebApp } from "../scripts/lib/webApp.ts";
import { demoMember } from "../server/auth/demo.ts";
import { App } from "./support/app.ts";
import { startServer } from "./support/server.ts";

const { values, positionals } = parseArgs({
  allowPositionals: true,
  options: {
    /** "guest", "demo" or the e-mail of a member. */
    as: { type: "string", default: "demo" },
    size: { type: "string", default: "390x844" },
    /** Every list that the server answers is empty. */
    empty: { type: "boolean", default: false },
    /** The server refuses whatever the screen asks. */
    failing: { type: "boolean", default: false },
  },
});
const [route = "Main", params = "{}"] = positionals;
const [width = 390, height = 844] = values.size.split("x").map(Number);

/** The same answer without anything in its lists. */
function emptied(answer: unknown): unknown {
  if (Array.isArray(answer)) return [];
  if (typeof answer !== "object" || answer === null) return answer;
  return Object.fromEntries(Object.entries(answer).map(([key, value]) => [key, emptied(value)]));
}

async function answerOtherwise(request: Route) {
  if (values.failing)
    return request.fulfill({ status: 500, json: { message: "오류가 발생했습니다." } });
  const response = await request.fetch();
  const isJson = response.headers()["content-type"]?.includes("json");
  return request.fulfill({ response, ...(isJson && { json: emptied(await response.json()) }) });
}

const { result: build } = await track("Building the web app", buildWebApp).catch(explain);
const server = await startServer(build);
const browser = await launchChromium();
try {
  const page = await browser.newPage({
    ...phone,
    viewport: { width, height },
    baseURL: server.url,
  });
  const app = new App(page, server);
  if (values.as === "guest") await app.start();
  else await app.signIn(values.as === "demo" ? demoMember.email : values.as);

  // The start is as ever: only what the screen itself asks is answered otherwise.
  if (values.empty || values.failing) {
    await app.settle();
    await page.route(/\/(api|apiv2|lesson|ranking)\//, answerOtherwise);
  }
  if (route.startsWith("/")) await app.start(route);
  else await app.open(route.split("/"), JSON.parse(params) as object);
  await app.settle();

  const folder = join(local, "look");
  const file = join(folder, `${route.replace(/[^\w-]+/g, "-")}.png`);
  await mkdir(folder, { recursive: true });
  await page.screenshot({ path: file });
  console.log([...app.console, file].join("\n"));
} finally {
  await browser.close();
  await server.stop();
}
