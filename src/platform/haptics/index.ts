/*
 * Records each haptic call, then imitates it with the browser's vibration, which knows durations
 * but no strength.
 */
import { record } from "../journey";
import type { Haptics } from "./types";

function vibrate(pattern: number | number[]) {
  // Safari has no vibration; a browser refuses it before the first touch.
  if ("vibrate" in navigator && navigator.userActivation?.hasBeenActive) navigator.vibrate(pattern);
}

export const haptics: Haptics = {
  selection() {
    record("haptics", "selection");
    vibrate(5);
  },
  impact(style) {
    record("haptics", "impact", { style });
    // Milliseconds: a longer pulse stands for a stronger one, so "soft" gets 10 and "rigid" 20.
    vibrate(style === "heavy" || style === "rigid" ? 20 : 10);
  },
  notification(kind) {
    record("haptics", "notification", { kind });
    // Pulse, pause, pulse: success takes 10 + 60 + 10 ms.
    vibrate(kind === "success" ? [10, 60, 10] : [20, 60, 20]);
  },
};
