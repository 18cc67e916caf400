/** Steps and lookups that the journeys of several features share. */
import { expect } from "vitest";

import { games } from "../../server/games/demo.ts";
import type { App } from "./app.ts";
import { pathInFront } from "./routeState.ts";

/** Waits until this tab is the selected one. */
export const seeTab = (app: App, name: string) =>
  app.page.getByRole("tab", { name, selected: true }).waitFor();

/** Waits until a screen is in front, by its names from the root down: "ClubsNavigation/Show/Home". */
export async function arriveAt(app: App, path: string, message = path) {
  const state = () => app.page.evaluate(() => window.tovrin?.navigationState?.());
  await expect
    .poll(async () => pathInFront(await state()), { timeout: 20_000, message })
    .toBe(path);
}

/** The server no longer knows the login that the phone keeps. */
export async function expireLogin(app: App) {
  const token = await app.page.evaluate(() => localStorage.getItem("token"));
  await app.server.expire(token ?? "");
}

/** For a toast that may be gone when the step is over, as a step waits for the screens to rest. */
export const seeDuring = (app: App, text: string | RegExp, step: Promise<unknown>) =>
  Promise.all([app.see(text), step]);

/** Requests whose path begins so wait on their way, until the returned function lets them go. */
export async function holdBack(app: App, path: string): Promise<() => void> {
  const { promise: released, resolve: release } = Promise.withResolvers<void>();
  await app.page.route(
    (url) => url.pathname.startsWith(`/${path}`),
    (route) => released.then(() => route.fallback()),
  );
  return release;
}

/** The user leaves the app and comes back: "hidden", then "visible". */
export const setVisibility = (app: App, value: "hidden" | "visible") =>
  app.page.evaluate((value) => {
    Object.defineProperty(document, "visibilityState", { value, configurable: true });
    document.dispatchEvent(new Event("visibilitychange"));
  }, value);

/** Closes the advertisement in its first frame: a press could come after its few seconds are over. */
export const closeAdEarly = (app: App) =>
  app.page.waitForFunction(() => {
    const cross = document.querySelector<HTMLElement>("[aria-label='광고 닫기']");
    cross?.click();
    return cross !== null;
  });

/** Opens a select field and takes one of its choices. */
export async function select(app: App, field: string, choice: string) {
  await app.rest();
  await app.page.getByRole("combobox", { name: field, exact: true }).click();
  await app.page.getByRole("menuitem", { name: choice, exact: true }).click();
}

/** In the form of a meetup or game. */
export async function pickToday(app: App) {
  await app.press("년 / 월 / 일");
  await app.press("확인");
  await app.seeNo("날짜 선택");
}

/** The list of the member's records, in the year of last night's game: on New Year's Day that is over. */
export async function openLastNightsRecords(app: App) {
  const [night] = await app.server.rows<{ year: string }>(
    "select substr(played_on, 1, 4) as year from games where id = ?",
    games.yesterday,
  );
  await app.open("RecordsIndex");
  await app.page.getByRole("combobox").filter({ visible: true }).click();
  await app.press(night?.year ?? "");
}

/** In the open centre picker. */
export async function searchCenter(app: App, keyword: string) {
  await app.field("볼링장 검색").fill(keyword);
  await app.field("볼링장 검색").press("Enter");
}

/** Goes through the certification page, which is open, as one of the people that it offers. */
export async function certifyAs(app: App, who: string) {
  const gateway = app.page.frameLocator("iframe");
  await gateway.getByRole("button", { name: who }).click();
  await gateway.getByRole("button", { name: "본인확인", exact: true }).click();
}

/** The addresses outside the app that it has asked for, once it has settled. */
export async function askedLinks(app: App): Promise<string[]> {
  await app.settle();
  return (await app.asked("links")).map(({ url }) => String(url));
}

export const commentField = (app: App) => app.field("댓글을 남겨주세요!");

export const commentRow = (app: App, text: string) =>
  app.page.getByRole("article").filter({ hasText: text });

export async function chooseOnComment(app: App, text: string, entry: string) {
  await app.press("댓글 메뉴", commentRow(app, text));
  await app.press(entry);
}
