import { palette } from "@/core/palette";
import { vw } from "@/core/styles";

import { Drawing, type Shape } from "./Drawing";
import { ring } from "./shapes";

const glyphs = {
  default: [{ line: "M5 12.5L10 17.5L19 7" }],
  "check-circle": [{ line: ring(12, 12, 10) + "M7.5 12.5L10.7 15.7L16.5 9" }],
} satisfies Record<string, Shape[]>;

interface CheckIconProps {
  name: keyof typeof glyphs;
  /** In points. */
  width?: number;
  height?: number;
  /** Read loosely: a state word ("confirm") counts as checked. */
  isChecked?: unknown;
  activeColor?: string;
  inactiveColor?: string;
}

/** A tick that is always there; its colour says whether it is set. */
export function CheckIcon({
  name,
  width = vw(48),
  height = vw(48),
  isChecked = false,
  activeColor,
  inactiveColor,
}: CheckIconProps) {
  if (!Object.hasOwn(glyphs, name)) return null;
  return (
    <Drawing
      shapes={glyphs[name]}
      grid={[24, 24]}
      width={width}
      height={height}
      color={isChecked ? activeColor || palette.blue : inactiveColor || palette.slate150}
    />
  );
}
