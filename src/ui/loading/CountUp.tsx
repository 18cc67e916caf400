import { useEffect, useState } from "react";

import { KrCurrency } from "@/core/utils/format";

import { countAfter } from "./countUp";

interface CountUpProps {
  max: number;
  /** Milliseconds between two ticks. */
  delay?: number;
}

/** One step a frame with the ticks that have passed, so that a slow phone ends in time too. */
function startCounting(max: number, delay: number, show: (count: number) => void): () => void {
  const start = performance.now();
  let frame = requestAnimationFrame(function step(time) {
    const ticks = Math.floor((time - start) / delay);
    const next = ticks > 0 ? countAfter(ticks, max) : undefined;
    if (next !== undefined) show(next);
    if (next !== max) frame = requestAnimationFrame(step);
  });
  return () => cancelAnimationFrame(frame);
}

/** A number that runs up to `max`; only the text, to stand inside a `Base`. */
export function CountUp({ max, delay = 10 }: CountUpProps) {
  const [shown, setShown] = useState(0);

  useEffect(() => startCounting(max, delay, setShown), [max, delay]);

  return KrCurrency(shown);
}
