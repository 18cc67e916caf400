/*
 * Draws the marks of hall of fame entries: the official shield, the crown, the series medals and
 * the badge of a perfect game. Each chooses shapes, size and color and leaves the drawing to
 * Medal; where there is text, Lettering lays it over the shapes.
 */
import type { ReactNode } from "react";
import { View } from "react-native";

import { palette } from "@/core/palette";
import { classes, vw } from "@/core/styles";
import { Base } from "@/ui/Base";
import { Drawing, type Shape } from "@/ui/icons/Drawing";
import { pin, ring } from "@/ui/icons/shapes";

const GOLD = "#ffcf33";
const PALE_GOLD = "#fff0b3";

interface MedalProps {
  label: string;
  shapes: Shape[];
  /** In design units. */
  size: [width: number, height: number];
  /**
   * Handed to Drawing for the medal as a whole, while single shapes can name a color of their own.
   */
  color?: string;
  /** Classes that place it. */
  place?: string;
  children?: ReactNode;
}

function Medal({ label, shapes, size, color = GOLD, place = "", children }: MedalProps) {
  // The size is both the box and the grid of the drawing, so the paths are written in the same
  // units as the size. Changing one without the other would shift or cut the picture.
  const [width, height] = size;
  return (
    <View role="img" aria-label={label} style={classes(`w-${width} h-${height} ${place}`)}>
      <Drawing shapes={shapes} grid={size} width={vw(width)} height={vw(height)} color={color} />
      {children}
    </View>
  );
}

/** A line of text across a medal, its middle `y` units below the top. */
function Lettering(props: { y: number; size: number; color: string; children: string }) {
  // The box is 80 units high and centers its text, so its top must lie 40 above y. With y 24 the
  // top is at -16 and the middle at 24.
  const { y, size, color, children } = props;
  return (
    <View style={[classes("absolute left-0 right-0 h-80 flex-center"), { top: vw(y - 40) }]}>
      <Base size={size} isBold color={color}>
        {children}
      </Base>
    </View>
  );
}

const shield: Shape[] = [
  { area: "M32 2L53 8V25C53 37 44 45 32 50C20 45 11 37 11 25V8Z" },
  {
    line: "M32 7L48.5 11.7V25C48.5 34 42 40.5 32 45C22 40.5 15.5 34 15.5 25V11.7Z",
    color: palette.pink100,
  },
];

/** Marks what was bowled in a club's regular game. */
export function OfficialMark() {
  return (
    <Medal
      label="공식 기록"
      shapes={shield}
      size={[64, 52]}
      color={palette.red}
      place="absolute top-9 right-4.75"
    >
      <Lettering y={24} size={15} color={palette.white}>
        공식
      </Lettering>
    </Medal>
  );
}

const crown = "M12 42L5 14L20 25L32 7L44 25L59 14L52 42Z";
const crownShapes: Shape[] = [
  { area: crown },
  { area: "M12 42H52V47A3 3 0 0 1 49 50H15A3 3 0 0 1 12 47Z", color: "#f5a623" },
  { area: ring(5, 13, 4) + ring(32, 6, 4.5) + ring(59, 13, 4), color: "#f5a623" },
  { area: ring(32, 32, 4.5), color: palette.red },
];

/**
 * The ribbon comes first and the smaller face last, as the shapes overlap. Both rings are centered
 * at 29, the y that SeriesMedal gives its lettering.
 */
const seriesShapes = (ribbon: string, face: string): Shape[] => [
  { area: "M13 46L29 52L19 76L14 68L4 69ZM45 46L29 52L39 76L44 68L54 69Z", color: ribbon },
  { area: ring(29, 29, 28) },
  { area: ring(29, 29, 23), color: face },
];

/** Worn at the upper left of the member's photo. */
export function SeriesMedal({ honor }: { honor: string }) {
  // The crown is tilted, and since Medal takes only classes for its place, a wrapper carries the
  // transform and the position.
  if (honor === "perfect")
    return (
      <View style={[classes("absolute top-n20 left-n21"), { transform: [{ rotate: "-32deg" }] }]}>
        <Medal label="퍼펙트" shapes={crownShapes} size={[64, 52]} />
      </View>
    );

  // Any honor other than "perfect" and "800" gets the 700 medal.
  const isGold = honor === "800";
  const name = isGold ? "800" : "700";
  return (
    <Medal
      label={`${name} 시리즈`}
      shapes={
        isGold ? seriesShapes(palette.red, PALE_GOLD) : seriesShapes(palette.blue, palette.sky100)
      }
      size={[58, 76]}
      color={isGold ? GOLD : palette.sky200}
      place="absolute top-n22 left-n18"
    >
      <Lettering y={29} size={22} color={palette["deep-blue"]}>
        {name}
      </Lettering>
    </Medal>
  );
}

/**
 * The band at the bottom runs from 70 to 98, so its middle is 84, the y of the PERFECT lettering.
 * The pins and the band name no color, while the crown between the pins is gold under either badge
 * color.
 */
const perfectShapes: Shape[] = [
  { area: pin(14, 22, 44) + pin(124, 22, 44) },
  { area: "M58 17L55 4L63 9L69 0L75 9L83 4L80 17Z", color: GOLD },
  { area: "M0 70H138L130 84L138 98H0L8 84Z" },
];

/** Stands in place of the score of a perfect game: red for a regular game, else blue. */
export function PerfectBadge({ color }: { color: string }) {
  return (
    <Medal label="300점" shapes={perfectShapes} size={[138, 98]} color={color}>
      <Lettering y={44} size={46} color={color}>
        300
      </Lettering>
      <Lettering y={84} size={20} color={palette.white}>
        PERFECT
      </Lettering>
    </Medal>
  );
}
