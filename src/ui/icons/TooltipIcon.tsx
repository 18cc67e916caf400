/*
 * Draws a question mark or an "i" in a circle on a 24 by 24 grid, black unless a colour is given.
 */
import { palette } from "@/core/palette";
import { vw } from "@/core/styles";

import { Drawing, type Shape } from "./Drawing";
import { ring } from "./shapes";

const circle = ring(12, 12, 10);
const glyphs = {
  default: [
    { line: circle + "M9 9.5A3 3 0 1 1 13.5 12.1C12.5 12.7 12 13.2 12 14" },
    { area: ring(12, 17.3, 1.3) },
  ],
  info: [{ line: circle + "M12 11V17" }, { area: ring(12, 7.3, 1.3) }],
} satisfies Record<string, Shape[]>;

interface TooltipIconProps {
  name: keyof typeof glyphs;
  /** In points. */
  width?: number;
  height?: number;
  /**
   * An empty string counts as absent.
   */
  color?: string;
}

/** Stands beside a label whose explanation opens on a touch. */
export function TooltipIcon({ name, width = vw(48), height = vw(48), color }: TooltipIconProps) {
  // Covers names that get past the type at run time, inherited ones such as "toString" included;
  // these render nothing.
  if (!Object.hasOwn(glyphs, name)) return null;
  return (
    <Drawing
      shapes={glyphs[name]}
      grid={[24, 24]}
      width={width}
      height={height}
      color={color || palette.black}
    />
  );
}
