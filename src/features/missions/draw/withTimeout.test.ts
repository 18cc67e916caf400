/*
 * Runs withTimeout on a faked clock against a call that resolves, one that rejects and one that
 * never settles.
 */
import { afterEach, expect, test, vi } from "vitest";

import { withTimeout } from "./withTimeout";

afterEach(() => void vi.useRealTimers());

test.each([
  ["an answer", () => Promise.resolve("shown"), "shown", 0],
  ["a failure", () => Promise.reject(new Error("broken")), "Error: broken", 0],
  ["silence", () => new Promise<string>(() => {}), "Error: AD_LOAD_TIMEOUT", 1],
])("%s decides the wait", async (_, call, outcome, timeouts) => {
  vi.useFakeTimers();
  const onTimeout = vi.fn();
  // The catch is attached before the clock moves, so no rejection goes unhandled, and String makes
  // it comparable text.
  const waiting = withTimeout(call(), 10_000, onTimeout).catch(String);
  await vi.advanceTimersByTimeAsync(10_000);
  expect(await waiting).toBe(outcome);
  expect(onTimeout).toHaveBeenCalledTimes(timeouts);
});
