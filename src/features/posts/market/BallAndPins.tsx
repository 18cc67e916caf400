import { palette } from "@/core/palette";
import { vw } from "@/core/styles";
import { Drawing, type Shape } from "@/ui/icons/Drawing";
import { holes, pin, ring } from "@/ui/icons/shapes";

const shapes: Shape[] = [
  { area: ring(26, 25, 17) + holes(26, 25, 17, 2.4) },
  { area: pin(56, 0, 42) + pin(75, 0, 42) },
];

/** Stands where an offer has no photo or no region. The size is in design units. */
export function BallAndPins({ width, height }: { width: number; height: number }) {
  return (
    <Drawing
      shapes={shapes}
      grid={[90, 42]}
      width={vw(width)}
      height={vw(height)}
      color={palette.sky200}
    />
  );
}
