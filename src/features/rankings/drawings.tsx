/*
 * Holds the vector art of the ranking pages. Most drawings are lists of shapes handed to Art,
 * which scales a canvas in design units to the screen and sets the default colour and stroke.
 * Trophy builds its own Svg instead, because its pin is filled with a gradient. The shape lists
 * are constants outside the components, so they are built once and shared by all renders.
 */
import { useId } from "react";
import { View } from "react-native";
import Svg, { Defs, Ellipse, LinearGradient, Path, Stop } from "react-native-svg";

import { palette } from "@/core/palette";
import { classes, vw } from "@/core/styles";
import { Drawing, type Shape } from "@/ui/icons/Drawing";
import { holes, pin, ring } from "@/ui/icons/shapes";

interface ArtProps {
  shapes: Shape[];
  /** The canvas, which is also the size in design units. */
  size: [width: number, height: number];
  /**
   * In the units of the canvas, so it scales along with the drawing; 4 when left out.
   */
  stroke?: number;
}

function Art({ shapes, size, stroke = 4 }: ArtProps) {
  return (
    <Drawing
      shapes={shapes}
      grid={size}
      stroke={stroke}
      width={vw(size[0])}
      height={vw(size[1])}
      color={palette["deep-blue"]}
    />
  );
}

/** Red and upward for places gained, blue and downward for places lost. */
export function ChangeArrow({ isUp }: { isUp: boolean }) {
  // Both triangles fill the same 14 by 11 canvas, with the tip at y 0 or at y 11, so a change of
  // direction moves nothing beside the arrow.
  const shape = isUp
    ? { area: "M7 0L14 11H0Z", color: palette.red }
    : { area: "M7 11L14 0H0Z", color: palette.blue };
  return (
    <View role="img" aria-label={isUp ? "상승" : "하락"}>
      <Art shapes={[shape]} size={[14, 11]} />
    </View>
  );
}

/**
 * Shared by the second and third place, which differ in their shades alone. The pin starts at 78 -
 * 70 - 5 = 3, close under the upper edge, as there are no rays to make room for.
 */
const plain = { width: 50, height: 78, left: -24, top: 8, pinHeight: 70, rays: "" };
/**
 * The order carries the meaning: index 0 is the first place. Its canvas is taller, so the pin
 * starts at 111 - 84 - 5 = 22 and the rays fit around the head. The first shade also colours the
 * rays.
 */
const trophies = [
  {
    width: 63,
    height: 111,
    left: -36,
    top: -26,
    pinHeight: 84,
    rays: "M31.5 3V13M13 10L18 18M50 10L45 18M3 27L12 30M60 27L51 30",
    shades: ["#ffc400", "#fff6c2"],
  },
  { ...plain, shades: ["#ffffff", "#c9ced6"] },
  { ...plain, shades: ["#ffffff", "#e2b184"] },
];

/** The gold, silver or bronze pin of the first three places, beside the picture. */
export function Trophy({ place }: { place: number }) {
  // The fill finds its gradient by this id, so each trophy on a page needs one of its own. The
  // hook has to stay above the early return, since hooks must run in the same order at every
  // render.
  const id = useId();
  // Place 0 asks for index -1 and place 4 for index 3; both are undefined, and nothing is drawn.
  const trophy = trophies[place - 1];
  if (!trophy) return null;

  const { width, height, left, top, pinHeight, rays, shades } = trophy;
  // The 5 units left below the pin hold its shadow, whose centre lies at the same height as the
  // foot.
  const [middle, head] = [width / 2, height - pinHeight - 5];
  // The two neck stripes are shares of the pin's height, so they fit both sizes. For the second
  // place they start at x 25 - 4.2 = 20.8, are 8.4 long and lie at y 23.3 and 28.2.
  const stripes = [0.29, 0.36].map(
    (share) => `M${middle - pinHeight * 0.06} ${head + pinHeight * share}h${pinHeight * 0.12}`,
  );
  // The index of a shade serves as its gradient offset, 0 at the top and 1 at the bottom, so
  // `shades` must hold exactly two colours.
  return (
    <View testID="trophy" style={{ position: "absolute", left: vw(left), top: vw(top) }}>
      <Svg aria-hidden width={vw(width)} height={vw(height)} viewBox={`0 0 ${width} ${height}`}>
        <Defs>
          <LinearGradient id={id} x1="0" y1="0" x2="0" y2="1">
            {shades.map((color, index) => (
              <Stop key={color} offset={index} stopColor={color} />
            ))}
          </LinearGradient>
        </Defs>
        <Ellipse cx={middle} cy={height - 5} rx={19} ry={4} fill={palette.navy} opacity={0.12} />
        <Path
          d={pin(middle, head, pinHeight)}
          fill={`url(#${id})`}
          stroke={palette.navy300}
          strokeWidth={2.5}
        />
        <Path d={stripes.join("")} stroke={palette.red} strokeWidth={2.5} />
        {rays ? <Path d={rays} stroke={shades[0]} strokeWidth={3} strokeLinecap="round" /> : null}
      </Svg>
    </View>
  );
}

/**
 * The body is 413 by 100, and the tail reaches down to y 127 near the left end. The guide in
 * RankingCard gives its box the same size and pads its texts to fit this outline.
 */
const bubble: Shape[] = [
  {
    area: "M20 0H393A20 20 0 0 1 413 20V80A20 20 0 0 1 393 100H78L42 127L46 100H20A20 20 0 0 1 0 80V20A20 20 0 0 1 20 0Z",
    color: palette.blue,
  },
];

/**
 * Taken out of the layout, so the texts that follow it in the guide lie on top of it.
 */
export const Bubble = () => (
  <View style={classes("absolute top-0 left-0")}>
    <Art shapes={bubble} size={[413, 127]} />
  </View>
);

/**
 * The pins at 36 and 236 flank the ball at 136, and all three reach down to y 167, the height of
 * the canvas.
 */
const whitePins: Shape[] = [
  { area: pin(36, 27, 140) + pin(236, 27, 140), color: palette.white },
  { area: ring(136, 103, 64) + holes(136, 103, 64), color: palette.white },
  { line: "M136 4V20M100 12L107 26M172 12L165 26", color: palette.white },
];

export const BallAndPins = () => <Art shapes={whitePins} size={[272, 167]} stroke={7} />;

const lonelyPin: Shape[] = [
  { area: ring(100, 100, 100), color: palette.white },
  { line: "M36 156H164", color: palette.sky200 },
  { area: pin(56, 80, 74) + pin(144, 80, 74), color: palette["light-sky"] },
  { line: pin(100, 44, 110) },
  { line: "M93 76H107M93 85H107", color: palette.red },
  { line: "M146 44V64M136 54H156", color: palette["light-red"] },
];

export const EmptyFriends = () => <Art shapes={lonelyPin} size={[200, 200]} />;

/**
 * Three steps with their tops at y 144, 122 and 154, and a ground line at y 180 that runs past
 * them on both sides.
 */
const podium = "M50 180V144H96V180M96 180V122H144V180M144 180V154H190V180M36 180H204";
/**
 * The filled area follows the same step heights as `podium`, without the inner edges. Moving a
 * step means changing both strings.
 */
const emptyPodium: Shape[] = [
  { area: ring(120, 120, 120), color: palette.white },
  { area: "M50 180V144H96V122H144V154H190V180Z", color: palette["light-sky"] },
  { line: podium },
  { line: ring(116, 70, 25) + "M134 88L152 106" },
  { line: "M108 62L124 78M124 62L108 78", color: palette["light-red"] },
];

export const NoRankResult = () => <Art shapes={emptyPodium} size={[240, 240]} />;

/**
 * The pieces are joined into one path string. The short strokes stand in opposite pairs around the
 * small ring at (29, 27).
 */
const personWithGear: Shape[] = [
  {
    line:
      ring(15, 10, 6.5) +
      "M2 33C2 26 7 22 15 22H18" +
      ring(29, 27, 5) +
      "M29 19V22M29 32V35M22 23L24.7 24.5M33.3 29.5L36 31M22 31L24.7 29.5M33.3 24.5L36 23",
    color: palette.black,
  },
];

export const ManageFriends = () => <Art shapes={personWithGear} size={[38, 37]} stroke={2.5} />;
