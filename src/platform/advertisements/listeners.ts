/*
 * Keeps a set of listeners and calls those of an event in the order they were added.
 */
import type { AdEvent, FullScreenAd } from "./types";

export function createListeners(): Pick<FullScreenAd, "on"> & { tell(event: AdEvent): void } {
  const listeners = new Set<readonly [AdEvent, () => void]>();
  return {
    on(event, listener) {
      // A new pair for each call lets the same function be added twice and removed separately.
      const entry = [event, listener] as const;
      listeners.add(entry);
      return () => listeners.delete(entry);
    },
    tell(event) {
      // The copy keeps the round unchanged when a listener adds or removes others.
      for (const [name, listener] of [...listeners]) if (name === event) listener();
    },
  };
}
