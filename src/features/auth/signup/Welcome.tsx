/*
 * Draws a bowling strike as the sign-up's picture. The shapes are a constant outside the
 * component, and the 100 by 50 grid is drawn at that same size, so nothing is stretched.
 */
import { palette } from "@/core/palette";
import { Drawing, type Shape } from "@/ui/icons/Drawing";
import { holes, pin, ring } from "@/ui/icons/shapes";

/** A strike: the ball has come through, and the pins fly. */
const shapes: Shape[] = [
  { line: "M6 47H94", color: palette.slate150 },
  { area: ring(50, 32, 14) + holes(50, 32, 14) },
  { area: pin(22, 12, 30), color: palette.red },
  { area: pin(78, 12, 30), color: palette.red },
  { line: "M36 10L33 5M50 9V3M64 10L67 5", color: palette.green },
];

export function Welcome() {
  return <Drawing shapes={shapes} grid={[100, 50]} width={100} height={50} color={palette.blue} />;
}
