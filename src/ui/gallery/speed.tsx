/*
 * Times how long `classes` takes for 300 views and shows the average in milliseconds, measured
 * when the section mounts.
 */
import { useState } from "react";

import { classes } from "@/core/styles";

import { Base } from "../Base";

const VIEWS = 300;
const ROUNDS = 100;
const samples = [
  "flex",
  "flex-row align-center justify-space-between px-30 py-24 bg-white",
  "flex-row flex-wrap gap-16",
  "w-full h-100 rounded-20 bg-slate50 flex-center",
  "position-absolute top-0 right-30 w-40 h-40",
  "text-center font-bold text-gray200 mt-12",
  "border-bottom-1 border-gray100 mb-30",
  "w-96 h-96 rounded-48 overflow-hidden",
];

function styleViews() {
  for (let view = 0; view < VIEWS; view++) classes(samples[view % samples.length]);
}

/** The milliseconds that the styles of a full screen take once they are known. */
function measure(): number {
  // Not timed: it lets `classes` meet the eight sample strings beforehand, so first-time work
  // stays out of the average.
  styleViews();
  const start = performance.now();
  for (let round = 0; round < ROUNDS; round++) styleViews();
  return (performance.now() - start) / ROUNDS;
}

export default function Section() {
  // Passes the function, not its result, so later renders keep the first figure instead of
  // measuring again.
  const [time] = useState(measure);
  return <Base size={28}>{`스타일 ${VIEWS}개: ${time.toFixed(3)} ms`}</Base>;
}
