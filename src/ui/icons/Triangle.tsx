import { vw } from "@/core/styles";

import { Drawing } from "./Drawing";

const shapes = { up: [{ area: "M0 10L7 0L14 10Z" }], down: [{ area: "M0 0L7 10L14 0Z" }] };

/** The small mark of a rise or a fall, or of something that folds. */
export function Triangle({ points, color }: { points: "up" | "down"; color: string }) {
  return (
    <Drawing shapes={shapes[points]} grid={[14, 10]} width={vw(22)} height={vw(16)} color={color} />
  );
}
