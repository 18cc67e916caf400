/*
 * Draws a bell that swings in an endless loop, or stands still when the system asks for reduced
 * motion.
 */
import Animated, { useReducedMotion } from "react-native-reanimated";

import { palette } from "@/core/palette";
import { vw } from "@/core/styles";
import { Drawing, type Shape } from "@/ui/icons/Drawing";
import { bell, clapper, ring } from "@/ui/icons/shapes";

/**
 * The outline joins the path strings of bell and clapper into one line.
 */
const shapes: Shape[] = [
  { area: bell, color: palette.sky600 },
  { line: bell + clapper },
  { area: ring(30, 8, 4.5), color: palette.red },
];

const turned = (degrees: number) => ({ transform: [{ rotate: `${degrees}deg` }] });

/**
 * The swings shrink from 14 to 4 degrees and end at 46%, about 1.0 of the 2.2 seconds. The second
 * zero at 100% holds the bell still for the rest; without the one at 46% it would creep back from
 * -4 degrees instead. The pivot lies near the top, so the bell swings as if it hung there.
 */
const ringing = {
  animationName: {
    "0%": turned(0),
    "8%": turned(14),
    "18%": turned(-12),
    "28%": turned(8),
    "38%": turned(-4),
    "46%": turned(0),
    "100%": turned(0),
  },
  animationDuration: 2200,
  animationIterationCount: "infinite",
  transformOrigin: "50% 10%",
} as const;

export function RingingBell() {
  const isStill = useReducedMotion();
  return (
    <Animated.View style={!isStill && ringing}>
      <Drawing
        shapes={shapes}
        grid={[40, 40]}
        width={vw(100)}
        height={vw(100)}
        color={palette.blue}
      />
    </Animated.View>
  );
}
