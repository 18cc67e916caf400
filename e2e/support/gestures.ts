/*
 * Plays gestures with raw mouse events, once the app is at rest.
 */
import type { Locator } from "playwright-core";
import { expect } from "vitest";

import type { App } from "./app.ts";

/** Pulls the list in front down, to refresh it. */
export async function pullDown(app: App) {
  const { page } = app;
  await app.rest();
  await page.mouse.move(195, 300);
  await page.mouse.down();
  await page.mouse.move(195, 600, { steps: 10 });
  await page.mouse.up();
}

export async function drag(app: App, row: Locator, onto: Locator) {
  await app.rest();
  const target = await onto.boundingBox();
  await row.hover();
  await app.page.mouse.down();
  const lifted = "rgb(230, 236, 242)";
  await app.page.locator(`[style*="background-color: ${lifted}"]`).filter({ has: row }).waitFor();
  await app.page.mouse.move(target?.x ?? 0, (target?.y ?? 0) - 10, { steps: 12 });
  // The pointer stops 10 px above the target's old top edge, and the button stays down until the
  // target has made room: one that began at y = 400 must pass 420 before the row is dropped.
  await expect
    .poll(async () => (await onto.boundingBox())?.y)
    .toBeGreaterThan((target?.y ?? 0) + 20);
  await app.page.mouse.up();
}
