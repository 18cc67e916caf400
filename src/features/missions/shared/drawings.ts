/*
 * Builds the icons of the mission screens from vector shapes. They share one grid, so coordinates
 * mean the same in each drawing, whatever the number that comes first in the call.
 */
import { palette } from "@/core/palette";
import { drawing } from "@/ui/icons/drawings";
import { pin, ring } from "@/ui/icons/shapes";

const grid = [40, 40] as const;

/** The pins that missions cost. */
export const PinMark = drawing(40, grid, 2, [
  { area: ring(20, 20, 20), color: palette.blue },
  { area: pin(20, 6, 28), color: palette.white },
  { line: "M18.6 15H21.4", color: palette.red },
]);

export const RefreshMark = drawing(36, grid, 3, [
  { line: "M33.5 23.5A14 14 0 1 1 31.5 12M32.5 4.5V12.5H24.5" },
]);

/**
 * Serves as both the filled area and the outline, so a change to the path keeps the two aligned.
 */
const crown = "M7 31L4 12L13.5 19L20 7L26.5 19L36 12L33 31Z";
export const Crown = drawing(48, grid, 2.5, [
  { area: crown, color: palette.yellow },
  { line: crown, color: "#f5a800" },
  { area: ring(20, 24, 2.6), color: palette.red },
]);

/** A ballot paper going into its box. */
export const VoteMark = drawing(
  30,
  grid,
  3,
  [{ line: "M11 24V5H29V24M16 14.5L19 17.5L24.5 11M4 24H36V35H4Z" }],
  palette.white,
);
