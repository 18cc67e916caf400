/**
 * Writes pictures of screens into `.local/look`. Features, screens and variants are those of
 * `e2e/screens`, which also gives the parameters and the user where none are named:
 *
 *     npm run look -- chats FindEmail Gallery:fields
 *     npm run look -- MembersShow '{"member_idx":5}' --as guest --size 360x740 --tall
 *     npm run look -- ChatsSettings --press 차단관리 --press 차단해제
 *     npm run look -- "/club/detail?club_idx=5" --empty
 */
import { mkdir } from "node:fs/promises";
import { join } from "node:path";
import { parseArgs } from "node:util";

import type { Browser, Page, Route } from "playwright-core";

import { launchChromium } from "../scripts/lib/chromium.ts";
import { local } from "../scripts/lib/environment.ts";
import { track } from "../scripts/lib/progress.ts";
import { explain, Failure } from "../scripts/lib/tools.ts";
import { buildWebApp } from "../scripts/lib/webApp.ts";
import { people } from "../server/auth/demo.ts";
import { firstId } from "./support/screen.ts";
import { entryOf, findScreens, type Row } from "./support/screenTable.ts";
import { type Server, startServer } from "./support/server.ts";
import { Tour } from "./support/tour.ts";

const { values, positionals } = parseArgs({
  allowPositionals: true,
  options: {
    /** "guest", or a member: by e-mail, by id or by a name of `people` such as "operator". */
    as: { type: "string" },
    size: { type: "string" },
    /** Every list that the server answers is empty. */
    empty: { type: "boolean" },
    /** The server refuses whatever the screen asks. */
    failing: { type: "boolean" },
    /** What to press before the picture is taken, one after the other. */
    press: { type: "string", multiple: true, default: [] },
    /** The window grows until the whole page is in it. */
    tall: { type: "boolean" },
  },
});
const [width = 390, height = 844] = values.size?.split("x").map(Number) ?? [];

/** Endless lists end here. */
const TALLEST = 3000;

type Subject = Pick<Row, "name" | "path" | "params" | "stacks" | "as">;

/** An address, or a screen that the table doesn't have yet, is opened as it is named. */
function subjectsOf(word: string, json?: string): Subject[] {
  const rows = findScreens(word);
  const unlisted = { name: word, path: word, as: people.demo };
  if (!json) return rows.length > 0 ? rows : [unlisted];
  const row = rows.find(({ path }) => `/${path}`.endsWith(`/${word}`)) ?? unlisted;
  return [{ ...row, name: `${row.path} ${json}`, params: JSON.parse(json) as object }];
}

const isJson = (word = "") => word.startsWith("{");
const subjects = (positionals.length > 0 ? positionals : ["Main/Home"]).flatMap(
  (word, index, words) => {
    const next = words[index + 1];
    return isJson(word) ? [] : subjectsOf(word, isJson(next) ? next : undefined);
  },
);

async function userOf(name: string, server: Server): Promise<Row["as"]> {
  if (name === "guest") return name;
  const id = new Map(Object.entries(people)).get(name) ?? Number(name);
  return id || firstId(server, "select id from members where email = ?", name);
}

/** Every option is part of the name, so that variants of a screen lie side by side. */
function fileOf({ name }: Subject): string {
  const flags = (["empty", "failing", "tall"] as const).filter((flag) => values[flag]);
  const words = [name, values.as?.split("@")[0], values.size, ...flags, ...values.press];
  const safe = words.join(" ").match(/[\p{L}\d_]+/gu) ?? [];
  return join(local, "look", `${safe.join("-").slice(0, 120)}.png`);
}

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

/** How much of the page in front lies outside of what scrolls. */
const hiddenHeight = (page: Page) =>
  page.evaluate(() => {
    const scrolling = [...document.querySelectorAll("*")].filter(
      (element) =>
        /auto|scroll/.test(getComputedStyle(element).overflowY) &&
        !element.closest("[aria-hidden=true], [inert]"),
    );
    return Math.max(0, ...scrolling.map((each) => each.scrollHeight - each.clientHeight));
  });

/** Lists draw and load more as the window grows, so it takes several steps. */
async function growToFit({ app }: Tour): Promise<void> {
  for (let step = 0, tall = height; step < 4 && tall < TALLEST; step++) {
    const hidden = await hiddenHeight(app.page);
    if (hidden <= 1) return;
    tall = Math.min(tall + hidden, TALLEST);
    await app.page.setViewportSize({ width, height: tall });
    await app.settle();
  }
}

async function takePicture(browser: Browser, server: Server, subject: Subject): Promise<void> {
  const user = values.as ? await userOf(values.as, server) : subject.as;
  const tour = await Tour.start(browser, server, user, { viewport: { width, height } });
  const { app } = tour;
  try {
    // The start is as ever: only what the screen itself asks is answered otherwise.
    if (values.empty || values.failing) {
      await app.page.route(/\/(api|apiv2|lesson|ranking)\//, answerOtherwise);
    }
    if (subject.path.startsWith("/")) await app.start(subject.path);
    else await tour.open(await openable(tour, subject));
    await app.settle();
    // A refused read is tried once more, a second later.
    if (values.failing) await app.settle();
    for (const name of values.press) {
      await app.press(name);
      await app.settle();
    }
    if (values.tall) await growToFit(tour);
    await app.page.screenshot({ path: fileOf(subject) });
    console.log([...app.console, fileOf(subject)].join("\n"));
  } finally {
    await app.reconnect();
    await tour.end();
  }
}

async function openable(tour: Tour, subject: Subject) {
  const entry = await entryOf(subject, tour.app.server);
  if ((await tour.state())?.routeNames.includes(entry.name)) return entry;
  throw new Failure("No feature, screen or root route has this name.");
}

const { result: build } = await track("Building the web app", buildWebApp).catch(explain);
const server = await startServer(build);
const browser = await launchChromium();
try {
  await mkdir(join(local, "look"), { recursive: true });
  for (const subject of subjects) {
    await takePicture(browser, server, subject).catch((error: unknown) => {
      console.error(`${subject.name}: ${error instanceof Error ? error.message : String(error)}`);
      process.exitCode = 1;
    });
    // What was pressed may have changed the data.
    if (values.press.length > 0) await server.reset();
  }
} finally {
  await browser.close();
  await server.stop();
}
