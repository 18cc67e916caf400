/*
 * Holds the pictures of the home menu as plain data: colours and path text, with no components. A
 * shape is either a filled `area` or a stroked `line`, and one without a colour of its own takes
 * the icon's. Paler parts and main bodies come first in each list, and the white details that lie
 * on them come last. The helpers for rings, holes and the pin yield path text too, which is why
 * their results can be joined with a plus sign.
 */
import { palette } from "@/core/palette";
import type { Shape } from "@/ui/icons/Drawing";
import { holes, pin, ring } from "@/ui/icons/shapes";

/** Drawn on a grid of 50 in its `color`, for a tile of its `tint`. */
export interface MenuIcon {
  /**
   * Also the colour of each shape that names none, so changing it recolours the main body but not
   * the paler parts.
   */
  color: string;
  /**
   * Background of the rounded tile behind the drawing; the paths themselves don't use it.
   */
  tint: string;
  /**
   * Order matters, since a detail listed before its body would be painted over. Capital letters in
   * the paths are absolute positions: `M22 15H28V48H22Z` is an upright bar from 22 to 28 across
   * and from 15 to 48 down, so 6 wide and 33 high.
   */
  shapes: Shape[];
}

/**
 * Only white comes from the palette. The other colours are written out below, so a change of the
 * palette does not reach them.
 */
const { white } = palette;

/**
 * `satisfies` checks each entry against `MenuIcon` but keeps the exact keys, so a misspelt icon
 * name fails to compile. Declaring the type as a `Record<string, MenuIcon>` would accept any name.
 */
export const menuIcons = {
  free: {
    color: "#2F74F5",
    tint: "#EAF2FF",
    shapes: [
      { area: "M26 18H42Q50 18 50 26V47L43 42H26Q18 42 18 34V26Q18 18 26 18Z", color: "#9FC2FF" },
      { area: "M9 4H31Q40 4 40 13V24Q40 33 31 33H10L0 40V13Q0 4 9 4Z" },
      { area: ring(11, 18.5, 2.6) + ring(20, 18.5, 2.6) + ring(29, 18.5, 2.6), color: white },
    ],
  },
  market: {
    color: "#FF8A1F",
    tint: "#FFF3E5",
    shapes: [
      { area: "M5 20H45V43Q45 47 41 47H9Q5 47 5 43Z", color: "#FFC68C" },
      {
        area: "M9 4H41Q43 4 44 6L49 18A8 8 0 0 1 33 18A8 8 0 0 1 17 18A8 8 0 0 1 1 18L6 6Q7 4 9 4Z",
      },
      { area: "M19 47V35Q19 32 22 32H28Q31 32 31 35V47Z", color: white },
    ],
  },
  events: {
    color: "#F5386E",
    tint: "#FFEDF2",
    shapes: [
      { area: "M6 24H44V44Q44 48 40 48H10Q6 48 6 44Z", color: "#FF9DB8" },
      { line: "M25 13C22 2 11 2 13 9Q15 13 25 13C28 2 39 2 37 9Q35 13 25 13" },
      { area: "M5 13H45Q48 13 48 16V23Q48 26 45 26H5Q2 26 2 23V16Q2 13 5 13Z" },
      { area: "M22 15H28V48H22Z", color: white },
    ],
  },
  publicity: {
    color: "#10B08A",
    tint: "#E4F8F2",
    shapes: [
      { area: "M9 30H19L22 43Q22.5 46 19.5 46H16Q13.5 46 13 44Z", color: "#84DBC4" },
      { area: "M9 15H18L34 5Q38 3 38 8V40Q38 45 34 43L18 33H9A9 9 0 0 1 9 15Z" },
      { line: "M44 24H49M43.5 15L47.5 12M43.5 33L47.5 36", color: "#84DBC4" },
    ],
  },
  competitions: {
    color: "#FFB300",
    tint: "#FFF7DD",
    shapes: [
      { line: "M12 9H3Q3 23 15 24M38 9H47Q47 23 35 24", color: "#FFD466" },
      { area: "M22 30H28V40H34Q37 40 37 43V47H13V43Q13 40 16 40H22Z", color: "#E89400" },
      { area: "M13 3H37Q39 3 39 5V19A14 14 0 0 1 11 19V5Q11 3 13 3Z" },
      {
        area: "M25 9L27.4 14L33 14.7L29 18.5L30 24L25 21.3L20 24L21 18.5L17 14.7L22.6 14Z",
        color: white,
      },
    ],
  },
  shop: {
    color: "#26357F",
    tint: "#ECEFFA",
    shapes: [
      { line: "M17 15V11A8 8 0 0 1 33 11V15", color: "#8F9DDB" },
      { area: "M9 13H41Q44 13 44.3 16L46.5 43Q47 48 42 48H8Q3 48 3.5 43L5.7 16Q6 13 9 13Z" },
      { area: ring(25, 31, 10.5) + holes(25, 31, 10.5, 1.7), color: white },
    ],
  },
  goods: {
    color: "#8455F0",
    tint: "#F2EDFF",
    shapes: [
      {
        area: "M16 5Q25 13 34 5L46 11Q48 12 48.5 14L50 23L40 25V44Q40 47 37 47H13Q10 47 10 44V25L0 23L1.5 14Q2 12 4 11Z",
      },
      { area: pin(25, 17, 23), color: white },
    ],
  },
  videos: {
    color: "#F0403C",
    tint: "#FFEEEC",
    shapes: [
      { area: "M11 7H39Q49 7 49 17V33Q49 43 39 43H11Q1 43 1 33V17Q1 7 11 7Z" },
      {
        area: "M19 18Q19 15.5 21.5 16.7L33 23.5Q35 25 33 26.5L21.5 33.3Q19 34.5 19 32Z",
        color: white,
      },
    ],
  },
} satisfies Record<string, MenuIcon>;
