/*
 * Makes components for single drawings, each with its own grid, stroke and default width.
 * `drawing` is called while the module loads and returns a component that closes over its shapes;
 * rendering only works out size and colour. The caller sets a width, and the height follows from
 * the grid.
 */
import { palette } from "@/core/palette";
import { vw } from "@/core/styles";

import { Drawing, type Shape } from "./Drawing";
import { bell, bubble, clapper, holes, pin, ring } from "./shapes";

interface DrawingProps {
  /** Width in points; each drawing has the width it mostly stands at, and keeps its proportions. */
  size?: number;
  color?: string;
}

/** A drawing with the design units it is wide when the caller names no size. */
export function drawing(
  units: number,
  grid: readonly [number, number],
  stroke: number,
  shapes: readonly Shape[],
  ownColor: string = palette.black,
) {
  // The default width is worked out at each render, not at load. Only an absent `size` gets it; 0
  // stays 0. On a 25 by 14 grid a size of 50 gives a height of 50 * 14 / 25 = 28.
  return function NamedDrawing({ size = vw(units), color = ownColor }: DrawingProps) {
    const height = (size * grid[1]) / grid[0];
    return <Drawing {...{ shapes, grid, stroke, color, height }} width={size} />;
  };
}

/**
 * The lines run from x = 4.5 to 197, and half the stroke of 9 reaches 4.5 further on both sides,
 * which fills the grid's 201.5 exactly. Stroke and grid have to change together. The pin stays red
 * whatever the colour.
 */
const word: Shape[] = [
  {
    line: "M4.5 6H28.5M16.5 6V42M84 6L96 42L108 6M119.5 42V6H129.5A10.5 10.5 0 0 1 129.5 27H119.5M129.5 27L140 42M175.5 42V6L197 42V6",
  },
  { area: ring(56.5, 24, 21.5) + holes(56.5, 24, 21.5, 3.2) },
  { area: pin(157.5, 0, 46.5), color: palette.red },
];

export function Logo({
  width = vw(120),
  color = palette.blue,
}: {
  width?: number;
  color?: string;
}) {
  return (
    <Drawing
      shapes={word}
      grid={[201.5, 48]}
      stroke={9}
      color={color}
      width={width}
      height={(width * 48) / 201.5}
    />
  );
}

/**
 * `as const` keeps this a pair; a plain `number[]` would not fit the `grid` parameter.
 */
const header = [48, 48] as const;

export const PointShop = drawing(48, header, 3, [
  { line: "M10 16H38L41 38A4 4 0 0 1 37 42H11A4 4 0 0 1 7 38ZM16 16V14A8 8 0 0 1 32 14V16" },
  { area: pin(24, 21, 16) },
]);

export const Chats = drawing(48, [40, 40], 2.5, [
  { line: bubble },
  { area: ring(13.5, 20, 1.9) + ring(20, 20, 1.9) + ring(26.5, 20, 1.9) },
]);

export const Bell = drawing(48, [40, 40], 2.5, [{ line: bell + clapper }]);

export const SignIn = drawing(56, [56, 56], 3, [
  { line: ring(28, 28, 25) + ring(28, 22, 8.5) + "M12 46.5A17 17 0 0 1 44 46.5" },
]);

export const BackArrow = drawing(
  48,
  header,
  3,
  [{ line: "M42 24H6M20 10L6 24L20 38" }],
  palette.white,
);

export const SearchMark = drawing(45, header, 3, [{ line: ring(21, 21, 15) + "M32 32L42 42" }]);

export const CircledCross = drawing(42, [42, 42], 3, [
  { line: ring(21, 21, 18.5) + "M14.5 14.5L27.5 27.5M27.5 14.5L14.5 27.5" },
]);

/** Points down. */
export const Chevron = drawing(25, [25, 14], 3, [{ line: "M2 2L12.5 12L23 2" }]);

/** Points down; stands at the end of a field that opens a list. */
export const SelectArrow = drawing(44, [24, 24], 2, [{ line: "M5 9L12 16L19 9" }]);

export const ToTopArrow = drawing(29, [29, 35], 3, [{ line: "M14.5 33V2M2.5 14L14.5 2L26.5 14" }]);
