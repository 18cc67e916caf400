import type { SecondChallengeEvent } from "./types";

export const TRIES_A_DAY = 5;

/** How long a try runs on after the target. */
const OVERTIME_MS = 1000;

/** In seconds; unknown until the event has come. */
export type Target = SecondChallengeEvent["answerTime"];

export const targetText = (target: Target): string =>
  typeof target === "number" ? target.toFixed(2) : "";

const hundredthsOf = (ms: number) => Math.round(ms / 10);

/** The time as it is shown and submitted: "07.77". */
export function formatTime(ms: number): string {
  const digits = String(Math.min(hundredthsOf(ms), 6000)).padStart(4, "0");
  return `${digits.slice(0, 2)}.${digits.slice(2)}`;
}

export interface Stopwatch {
  /** "held": the finger is on STOP. The time stands still, but the try is not over. */
  phase: "idle" | "running" | "held" | "stopped" | "timedOut";
  /** The clock's reading at the start. */
  startedAt: number;
  /** The milliseconds on the display. */
  time: number;
}

export type Move = "start" | "tick" | "touch" | "release" | "reset";

export const idle: Stopwatch = { phase: "idle", startedAt: 0, time: 0 };

export const isRunning = ({ phase }: Stopwatch) => phase === "running" || phase === "held";

/** The stopwatch after a move at a reading of the clock. */
export function advance(watch: Stopwatch, move: Move, at: number, target: Target): Stopwatch {
  if (move === "reset") return idle;
  if (move === "start")
    return watch.phase === "idle" ? { phase: "running", startedAt: at, time: 0 } : watch;
  if (!isRunning(watch)) return watch;

  // The phone's clock may be set back during a try.
  const elapsed = Math.max(at - watch.startedAt, 0);
  const limit = typeof target === "number" ? Math.round(target * 1000) + OVERTIME_MS : Infinity;
  if (elapsed >= limit) return { ...watch, phase: "timedOut", time: limit };

  const time = watch.phase === "held" ? watch.time : elapsed;
  const phase = ({ tick: watch.phase, touch: "held", release: "stopped" } as const)[move];
  return { ...watch, phase, time };
}

/** "freeHit": a hit on the day's free try, whose gift comes after an advertisement. */
export type Verdict = "freeHit" | "hit" | "lastTry" | "miss" | "timeOut";

/** Judges a try that has ended, by an event whose count includes it. */
export function evaluateResultWith(
  { answerTime, todayDrawCount }: SecondChallengeEvent,
  { phase, time }: Stopwatch,
): Verdict | undefined {
  const isLast = todayDrawCount >= TRIES_A_DAY;
  if (phase === "timedOut") return isLast ? "lastTry" : "timeOut";
  if (typeof answerTime !== "number") return undefined;
  if (hundredthsOf(time) === Math.round(answerTime * 100))
    return todayDrawCount === 1 ? "freeHit" : "hit";
  return isLast ? "lastTry" : "miss";
}
