/*
 * Draws a tab's picture by route name, in a plain or a focused form, on a 54 by 54 grid. The table
 * holds both forms, and the focus flag chooses the shapes as well as the default colour.
 */
import { palette } from "@/core/palette";
import { vw } from "@/core/styles";

import { Drawing, type Shape } from "./Drawing";
import { holes, pin, ring } from "./shapes";

/**
 * Both forms of a tab share their outline, so that focusing it does not shift the picture.
 */
type Pair = { focused: Shape[]; plain: Shape[] };

const house =
  "M24.4 7.4L8.8 20.6A5 5 0 0 0 7 24.4V42A5 5 0 0 0 12 47H42A5 5 0 0 0 47 42V24.4A5 5 0 0 0 45.2 20.6L29.6 7.4A4 4 0 0 0 24.4 7.4Z";
const cup = "M16 7H38A1 1 0 0 1 39 8V21A12 12 0 0 1 15 21V8A1 1 0 0 1 16 7Z";
const cupStand =
  "M15 11H7V15A8 8 0 0 0 15.5 23M39 11H47V15A8 8 0 0 1 38.5 23M27 33V41M17 47H37M20 47A7 6 0 0 1 34 47";
const star =
  "M27 11L28.5 14.9L32.7 15.1L29.5 17.8L30.5 21.9L27 19.6L23.5 21.9L24.5 17.8L21.3 15.1L25.5 14.9Z";
const flag = "M11 9C22 3 31 14 45 8V31C31 37 22 26 11 32Z";
const pole = "M11 6V49";
const marker = "M27 50C15 38 9 31 9 22A18 18 0 0 1 45 22C45 31 39 38 27 50Z";

/**
 * Keys are route names and have to match them exactly. Focused forms add white details last, so
 * that they lie over the fill. In `Dashboard` the holes are cut from the disc instead, and its
 * radius of 22.5 equals the plain ring's 21 plus half the stroke of 3, which keeps the outer edge
 * in place.
 */
const drawings: Record<string, Pair> = {
  Home: {
    plain: [{ line: house }, { area: pin(27, 21, 20) }],
    focused: [{ line: house }, { area: house }, { area: pin(27, 18, 24), color: palette.white }],
  },
  Dashboard: {
    plain: [{ line: ring(27, 27, 21) }, { area: holes(27, 27, 21, 3) }],
    focused: [{ area: ring(27, 27, 22.5) + holes(27, 27, 21, 3.4) }],
  },
  RankingIndex: {
    plain: [{ line: cup + cupStand }],
    focused: [{ line: cup + cupStand }, { area: cup }, { area: star, color: palette.white }],
  },
  Mission: {
    plain: [{ line: flag + pole }],
    focused: [
      { line: flag + pole },
      { area: flag },
      { line: "M21 20L26 25L35 16", color: palette.white },
    ],
  },
  CentersIndex: {
    plain: [{ line: marker }, { area: holes(27, 24, 18, 2.8) }],
    focused: [{ line: marker }, { area: marker + holes(27, 24, 18, 3) }],
  },
};

interface TabIconProps {
  name: string;
  focused: boolean;
  /** In design units. */
  size?: number;
  /**
   * Replaces red and black alike, so a caller who sets it has to show focus through the shapes or
   * vary the colour. White details keep theirs.
   */
  color?: string;
}

/** The drawing of a bottom tab, by its route; nothing for another name. */
export function TabIcon({
  name,
  focused,
  size = 54,
  color = focused ? palette.red : palette.black,
}: TabIconProps) {
  // The `Record` type promises a pair for any string, so the check has to happen at run time.
  const pair = Object.hasOwn(drawings, name) ? drawings[name] : undefined;
  if (!pair) return null;
  return (
    <Drawing
      shapes={focused ? pair.focused : pair.plain}
      grid={[54, 54]}
      stroke={3}
      width={vw(size)}
      height={vw(size)}
      color={color}
    />
  );
}
