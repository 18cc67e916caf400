import { useEffect, useEffectEvent, useRef, useState } from "react";

import { now } from "@/core/clock";

import { advance, idle, isRunning, type Move, type Stopwatch, type Target } from "./rules";

const TICK_MS = 16;

/** Runs the stopwatch on the app's clock; `onEnd` is called once for each try. */
export function useStopwatch(target: Target, onEnd: (watch: Stopwatch) => void) {
  const [watch, setWatch] = useState(idle);
  // A touch and a tick can both come before the next render.
  const latest = useRef(idle);

  function move(kind: Move) {
    const before = latest.current;
    const after = advance(before, kind, now().getTime(), target);
    latest.current = after;
    setWatch(after);
    if (isRunning(before) && !isRunning(after) && after !== idle) onEnd(after);
  }

  const tick = useEffectEvent(() => move("tick"));
  const isTicking = isRunning(watch);
  useEffect(() => {
    if (!isTicking) return;
    const timer = setInterval(() => tick(), TICK_MS);
    return () => clearInterval(timer);
  }, [isTicking]);

  return {
    watch,
    timerStart: () => move("start"),
    handleStopPressIn: () => move("touch"),
    timerStop: () => move("release"),
    reset: () => move("reset"),
  };
}
