import { vw } from "@/core/styles";

import { Drawing } from "./Drawing";

const shapes = { up: [{ area: "M0 10L7 0L14 10Z" }], down: [{ area: "M0 0L7 10L14 0Z" }] };

interface TriangleProps {
  points: "up" | "down";
  color: string;
  /** In design units. */
  width?: number;
  height?: number;
}

/** The small mark of a rise or a fall, or of something that folds. */
export function Triangle({ points, color, width = 22, height = 16 }: TriangleProps) {
  return (
    <Drawing
      shapes={shapes[points]}
      grid={[14, 10]}
      width={vw(width)}
      height={vw(height)}
      color={color}
    />
  );
}
