import { expect } from "vitest";

import type { App } from "../support/app.ts";
import { pullDown } from "../support/gestures.ts";
import { journey } from "../support/journey.ts";

/** A row, by the number that its title begins with. */
const row = (number: number | string) => new RegExp(`^${number}\\. [가-힣]`);

/** The numbers of the rows on the screen, from top to bottom. */
const rowsOf = (app: App) =>
  app.page.getByText(row("\\d+")).evaluateAll((rows) =>
    rows
      .map((row) => ({ top: row.getBoundingClientRect().top, number: parseInt(row.textContent) }))
      .filter(({ top }) => top > 0 && top < innerHeight)
      .sort((a, b) => a.top - b.top)
      .map(({ number }) => number),
  );

/** Scrolls down until a row is there; none may be missing on the way, or stand out of order. */
async function scrollTo(app: App, number: number) {
  const end = app.page.getByText(row(number));
  await app.page.mouse.move(195, 600);
  while (!(await end.isVisible())) {
    const rows = await rowsOf(app);
    expect(rows).toEqual(rows.map((_, index) => (rows[0] ?? 0) + index));
    await app.page.mouse.wheel(0, 600);
  }
}

/** How many rows the app has been given. */
const countOf = (app: App) =>
  app.page.evaluate(() => JSON.stringify(window.tovrin?.memory?.()).split('"post_idx"').length - 1);

journey(
  "a list of a thousand rows survives a failing page and a refresh while it loads",
  async ({ app }) => {
    await app.start();
    await app.settle();
    // The home tab's posts.
    const others = await countOf(app);
    await app.open("Gallery", { section: "lists" });
    await scrollTo(app, 40);
    await app.press("다시 시도");
    await scrollTo(app, 80);

    // The next page is slow: meanwhile the user goes up and pulls.
    await app.page.mouse.wheel(0, -100_000);
    await app.see(row(1));
    await pullDown(app);
    await expect.poll(() => countOf(app)).toBe(20 + others);
    await scrollTo(app, 1000);
  },
);

journey(
  "a pull with a least time shows its indicator longer than the answer takes",
  async ({ app }) => {
    await app.open("Gallery", { section: "lists" });
    await app.press("새 글");
    await app.see(row(61));
    const start = Date.now();
    await pullDown(app);
    await app.see(row(62));
    await app.page.getByRole("progressbar").waitFor({ state: "hidden" });
    expect(Date.now() - start).toBeGreaterThan(1300);
  },
);
