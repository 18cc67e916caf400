/*
 * Builds the login marks from a grid, shapes and a colour. Unlike the sizes of the icon sets,
 * `size` here is in design units, since `mark` applies `vw` itself. The stroke of 6 affects
 * `GoogleSvg` alone, as the other marks are filled areas.
 */
import { palette } from "@/core/palette";
import { vw } from "@/core/styles";
import { Drawing, type Shape } from "@/ui/icons/Drawing";

/** Neutral glyphs for the companies, each on a grid of the size it stands at. */
function mark(grid: readonly [number, number], shapes: Shape[], color: string) {
  // Width leads and height keeps the proportion: on the 34 by 40 grid a size of 22 is about 25.9
  // high.
  return function Mark({ size = grid[0] }: { size?: number }) {
    const [width, height] = grid;
    return (
      <Drawing
        shapes={shapes}
        grid={grid}
        stroke={6}
        width={vw(size)}
        height={vw((size * height) / width)}
        color={color}
      />
    );
  };
}

export const AppleSvg = mark(
  [34, 40],
  [
    {
      area: "M17 12C14.5 12 13 10.5 10 10.5C4.8 10.5 1 15 1 22C1 30.5 6 39 10.5 39C13 39 14.3 37.5 17 37.5S21 39 23.5 39C28 39 33 30.5 33 22C33 15 29.2 10.5 24 10.5C21 10.5 19.5 12 17 12ZM17 9C17 4.5 20 1.2 24.5 1C24.5 5.5 21.5 8.8 17 9Z",
    },
  ],
  palette.white,
);

/**
 * Each arc starts where the one before ends, and its round end covers the joint. Their own colours
 * win over the blue passed last.
 */
export const GoogleSvg = mark(
  [37, 38],
  [
    { line: "M29 9A14.5 14.5 0 0 0 8.2 8.7", color: "#E74133" },
    { line: "M8.2 8.7A14.5 14.5 0 0 0 8.2 29.3", color: "#F9BB00" },
    { line: "M8.2 29.3A14.5 14.5 0 0 0 28.8 29.3", color: "#32A753" },
    { line: "M28.8 29.3A14.5 14.5 0 0 0 33 19H19.5", color: "#3E82F1" },
  ],
  palette.blue,
);

export const NaverSvg = mark(
  [28, 26],
  [{ area: "M0 0H9.5L18.5 13V0H28V26H18.5L9.5 13V26H0Z" }],
  palette.white,
);

/**
 * The squares are a second shape because they need their own colour over the dark bubble.
 */
export const KakaoSvg = mark(
  [36, 33],
  [
    {
      area: "M18 0C8 0 0 6.3 0 14.2C0 19.3 3.4 23.7 8.4 26.2L6.5 32.2C6.3 32.8 6.9 33.2 7.4 32.9L14.8 28.1C15.8 28.3 16.9 28.4 18 28.4C28 28.4 36 22 36 14.2S28 0 18 0Z",
    },
    {
      area: "M9.5 12.2H12.5V15.2H9.5ZM16.5 12.2H19.5V15.2H16.5ZM23.5 12.2H26.5V15.2H23.5Z",
      color: palette.kakao,
    },
  ],
  "#3b2a1e",
);
