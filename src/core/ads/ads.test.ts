import { afterEach, beforeEach, expect, test, vi } from "vitest";

import { createListeners } from "@/platform/advertisements/listeners";

import { bannerToShow } from "./banner";
import { presentAd } from "./presentAd";

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

/**
 * By default `inFront` runs its action at once. "settled" is logged beside the events, which shows
 * whether the promise resolved before or after them.
 */
function present(inFront = (act: () => void) => act()) {
  const { on, tell } = createListeners();
  const ad = { on, load: vi.fn(), show: vi.fn() };
  const events: string[] = [];
  const settled = presentAd(ad, inFront, (event) => events.push(event)).then(() =>
    events.push("settled"),
  );
  return { ad, tell, events, settled };
}

test("an advertisement is shown at the check after it has loaded", async () => {
  const { ad, tell, events } = present();
  await vi.advanceTimersByTimeAsync(1200);
  tell("loaded");
  // Checks run at 500, 1000 and 1500 ms. Loaded at 1200, the advertisement is still hidden at 1499
  // and appears with the check at 1500.
  await vi.advanceTimersByTimeAsync(299);
  expect(ad.show).not.toHaveBeenCalled();

  await vi.advanceTimersByTimeAsync(1000);
  tell("earned");
  tell("closed");
  expect(ad.show).toHaveBeenCalledOnce();
  expect(events).toEqual(["settled", "earned", "closed"]);
});

test("one that fails to load ends the call and is never shown", async () => {
  const { ad, tell, events, settled } = present();
  tell("failed");
  // The second failure finds the state already ended, so it adds no event.
  tell("failed");
  await settled;
  expect(events).toEqual(["failed", "settled"]);
  expect(vi.getTimerCount()).toBe(0);
  expect(ad.show).not.toHaveBeenCalled();
});

test("one that never comes counts as failed, also when it comes after all", async () => {
  const { ad, tell, events } = present();
  // The limit is tested with "more than 30 s" at the checks, so the failure comes at 30.5 s,
  // between these two steps.
  await vi.advanceTimersByTimeAsync(29_000);
  expect(events).toEqual([]);
  await vi.advanceTimersByTimeAsync(2000);
  tell("loaded");
  await vi.advanceTimersByTimeAsync(2000);
  expect(events).toEqual(["failed", "settled"]);
  expect(ad.show).not.toHaveBeenCalled();
});

test("one that has loaded waits until the screen that asked is in front", async () => {
  const waiting: (() => void)[] = [];
  const { ad, tell } = present((act) => waiting.push(act));
  tell("loaded");
  // The load limit no longer counts once loaded, and the timer stops before the action is handed
  // over, so a single action waits here.
  await vi.advanceTimersByTimeAsync(60_000);
  expect(ad.show).not.toHaveBeenCalled();
  waiting.forEach((act) => act());
  expect(ad.show).toHaveBeenCalledOnce();
});

test.each([
  [{ unitId: "a", size: "BANNER", active: "T" }, "BANNER"],
  [{ unitId: "a", size: "300x250", active: "T" }, "300x250"],
  [{ unitId: "a", size: null, active: "T" }, "358x72"],
  [{ unitId: "a", size: "toString", active: "T" }, undefined],
  [{ unitId: "a", size: "BANNER", active: "W" }, undefined],
  [{ unitId: "a", size: "BANNER", active: "F" }, undefined],
  [{ unitId: "", size: "BANNER", active: "T" }, undefined],
])("the configuration %j shows a banner of size %s", (banner, size) => {
  // With a window of 390 the width is 358, and a fifth of it, 71.6, rounds up to 72.
  const shown = (isTester: boolean) => bannerToShow(banner, { isTester, windowWidth: 390 })?.size;
  expect(shown(false)).toBe(size);
  expect(shown(true)).toBe(banner.active === "W" ? "BANNER" : size);
});
