/*
 * Draws the small icons of the registration screens from vector paths on one shared grid of 24 by
 * 24 units.
 */
import { palette } from "@/core/palette";
import { vw } from "@/core/styles";
import { Drawing } from "@/ui/icons/Drawing";

const tick = { line: "M5 12.5l4.6 4.6L19 7.5" };
/**
 * Runs from 2 to 22 both ways with corners of radius 4, which leaves a margin of 2 units on the
 * grid.
 */
const box = "M6 2h12a4 4 0 0 1 4 4v12a4 4 0 0 1-4 4H6a4 4 0 0 1-4-4V6a4 4 0 0 1 4-4z";
const grid = [24, 24] as const;

export function SelectionMark() {
  return <Drawing shapes={[tick]} grid={grid} width={20} height={20} color={palette.white} />;
}

/** `size` is in points. */
export function Arrow({ size }: { size: number }) {
  const shapes = [{ line: "M8 3l9 9-9 9" }];
  return <Drawing shapes={shapes} grid={grid} width={size} height={size} color={palette.black} />;
}

export function TickBox({ checked }: { checked: boolean }) {
  // The checked box is a filled area with a tick that brings its own white, as the icon's colour
  // is red then; unchecked, the same path is just an outline.
  return (
    <Drawing
      shapes={checked ? [{ area: box }, { ...tick, color: palette.white }] : [{ line: box }]}
      grid={grid}
      width={vw(48)}
      height={vw(48)}
      color={checked ? palette.red : palette.gray600}
    />
  );
}
