/*
 * Draws the small illustrations of the special pages as SVG on a square of 200 units. Small
 * functions build the shapes that recur, and `scenes` combines them with literal paths into
 * finished elements. `Art` looks up one of these by name and lays it over a coloured disc, inside
 * a group whose white fill, navy line and round joins the shapes inherit. Within a scene later
 * shapes cover earlier ones, so the order of the elements is part of the drawing.
 */
import type { ReactElement } from "react";
import { Circle, G, Path, Svg } from "react-native-svg";

import { palette } from "@/core/palette";
import { vw } from "@/core/styles";
import { holes, pin, ring } from "@/ui/icons/shapes";

/**
 * The navy of the outlines is missing here because `Art` sets it once, on the group around the
 * scene.
 */
const { blue, red, white, sky300: pale, yellow } = palette;

/** A rectangle whose corners have the radius `r`. */
function box(x: number, y: number, width: number, height: number, r: number): string {
  // A quarter circle drawn clockwise from the current point; `dx` and `dy` are plus or minus `r`
  // and say where it ends, relative to its start.
  const corner = (dx: number, dy: number) => `a${r} ${r} 0 0 1 ${dx} ${dy}`;
  // What remains of the sides after a radius at both ends. `r` may be at most half the shorter
  // side, or a length turns negative. A box of 52 by 16 with radius 8 has 36 across and 0 down, so
  // its ends are half circles.
  const [across, down] = [width - 2 * r, height - 2 * r];
  // Runs clockwise from the end of the top left corner. For `box(60, 28, 80, 144, 14)` it starts
  // at 74,28, goes 52 right, turns to 140,42, goes 116 down, turns to 126,172 and returns the same
  // way on the other side.
  return `M${x + r} ${y}h${across}${corner(r, r)}v${down}${corner(-r, r)}h${-across}${corner(-r, -r)}v${-down}${corner(r, -r)}z`;
}

/**
 * The inner group switches off the navy line that would otherwise be inherited by both the disc
 * and its holes.
 */
const ball = (x: number, y: number, radius: number, fill: string = blue) => (
  <G stroke="none">
    <Circle cx={x} cy={y} r={radius} fill={fill} />
    <Path d={holes(x, y, radius)} fill={white} />
  </G>
);

/**
 * The red stripe lies 32% down the pin, is 12% of its height long and is centred on `x`. With `x`
 * 100 and height 60 it runs from 96.4 to 103.6, so it scales with the pin.
 */
const bowlingPin = (x: number, top: number, height: number) => (
  <>
    <Path d={pin(x, top, height)} />
    <Path d={`M${x - height * 0.06} ${top + height * 0.32}h${height * 0.12}`} stroke={red} />
  </>
);

/**
 * Head and shoulders are one path and so share a fill. The shoulders are 54 wide with their base
 * 62 below `y`: at 100,86 they span 73 to 127 and end at 148.
 */
const bust = (x: number, y: number, fill: string) => (
  <Path d={`${ring(x, y, 15)}M${x - 27} ${y + 62}v-12a27 27 0 0 1 54 0v12z`} fill={fill} />
);

/** On a grid of 200, white with a navy line unless they say otherwise. */
const scenes = {
  pins: (
    <>
      {bowlingPin(72, 44, 98)}
      {bowlingPin(134, 44, 98)}
      {bowlingPin(103, 38, 116)}
      {ball(66, 138, 27)}
    </>
  ),
  phone: (
    <>
      <Path d={box(60, 28, 80, 144, 14)} />
      {ball(100, 76, 20)}
      <Path d="M90 39h20M78 112h44M78 124h28" stroke={pale} />
      <Path d={box(74, 140, 52, 16, 8)} fill={red} stroke="none" />
    </>
  ),
  score: (
    <>
      <Path d={box(28, 58, 144, 76, 8)} />
      <Path d="M76 58v76M124 58v76M28 100h144" />
      <Path d="M43 70l18 18m0-18L43 88M139 70l18 18m0-18l-18 18" stroke={red} strokeWidth={5} />
      <Path d="M91 88l18-18v18z" fill={blue} stroke={blue} />
      <Path d="M44 117h16M90 117h20M136 117h24" stroke={pale} strokeWidth={6} />
      {ball(148, 148, 19)}
    </>
  ),
  chart: (
    <>
      <Path d={box(34, 46, 132, 110, 10)} />
      <Path d="M58 138v-16M86 138v-28M114 138v-22M142 138V98" stroke={pale} strokeWidth={13} />
      <Path d="M56 102l30-16 28 8 30-28m-14 0h14v14" fill="none" stroke={red} strokeWidth={4} />
    </>
  ),
  calendar: (
    <>
      <Path d={box(42, 48, 116, 110, 10)} />
      <Path d="M42 78V58a10 10 0 0 1 10-10h96a10 10 0 0 1 10 10v20z" fill={blue} />
      <Path d="M70 38v20M130 38v20" strokeWidth={6} />
      <Path d="M78 118l16 16 30-34" fill="none" stroke={red} strokeWidth={8} />
    </>
  ),
  people: (
    <>
      {bust(58, 72, pale)}
      {bust(142, 72, pale)}
      {bust(100, 86, white)}
      {ball(128, 144, 17, red)}
    </>
  ),
  trophy: (
    <>
      <Path d="M68 58H46c0 26 10 38 28 40M132 58h22c0 26-10 38-28 40" fill="none" />
      <Path d="M93 112h14v28H93zM68 44h64v38a32 34 0 0 1-64 0z" fill={yellow} />
      <Path d={box(70, 138, 60, 22, 5)} fill={blue} />
      <Path d="M100 60l5 11 12 1-9 8 3 12-11-6-11 6 3-12-9-8 12-1z" stroke="none" />
    </>
  ),
  gift: (
    <>
      <Path
        d="M100 70C92 38 60 40 66 60c3 9 20 10 34 10 14 0 31-1 34-10 6-20-26-22-34 10z"
        fill="none"
        stroke={red}
        strokeWidth={5}
      />
      <Path d={box(52, 90, 96, 68, 6)} />
      <Path d={box(44, 70, 112, 26, 6)} />
      <Path d="M91 70h18v88H91z" fill={red} />
    </>
  ),
  camera: (
    <>
      <Path d="M46 68h24l9-16h42l9 16h24a10 10 0 0 1 10 10v62a10 10 0 0 1-10 10H46a10 10 0 0 1-10-10V78a10 10 0 0 1 10-10z" />
      <Circle cx={100} cy={106} r={31} fill={pale} />
      {ball(100, 106, 22)}
      <Circle cx={146} cy={85} r={5} fill={red} stroke="none" />
    </>
  ),
  note: (
    <>
      <Path d={box(50, 36, 96, 128, 9)} />
      <Path d="M68 64h44" stroke={blue} strokeWidth={7} />
      <Path d="M68 88h60M68 106h52M68 124h34" stroke={pale} strokeWidth={5} />
      <Path d="M116 146l4-19 38-42 15 14-39 42z" fill={red} />
    </>
  ),
  talk: (
    <>
      <Path
        d="M94 92h60a12 12 0 0 1 12 12v30a12 12 0 0 1-12 12v16l-20-16H94a12 12 0 0 1-12-12v-30a12 12 0 0 1 12-12z"
        fill={blue}
      />
      <Path d="M48 48h72a12 12 0 0 1 12 12v40a12 12 0 0 1-12 12H72l-20 18v-18h-4a12 12 0 0 1-12-12V60a12 12 0 0 1 12-12z" />
      <Path d={ring(62, 80, 5) + ring(84, 80, 5) + ring(106, 80, 5)} fill={red} stroke="none" />
    </>
  ),
  center: (
    <>
      {bowlingPin(100, 26, 60)}
      <Path d="M44 100h112v58H44z" />
      <Path d={box(36, 84, 128, 20, 5)} fill={red} />
      <Path d="M86 158v-36h28v36z" fill={blue} />
      <Path d="M56 120h18v18H56zM126 120h18v18h-18z" fill={pale} />
    </>
  ),
  video: (
    <>
      <Path d={box(34, 52, 132, 92, 12)} />
      <Path d="M88 76l34 20-34 20z" fill={red} stroke={red} />
      <Path d="M48 130h104" stroke={pale} />
      <Path d="M48 130h44M76 158h48" stroke={blue} />
    </>
  ),
} satisfies Record<string, ReactElement>;

/**
 * `satisfies` checks the drawings without widening their keys, so a new entry in `scenes` extends
 * this union by itself. A type annotation on `scenes` would turn the names into plain strings.
 */
export type Scene = keyof typeof scenes;

/** An illustration on a disc. The size is in design units. */
export function Art({ scene, size, disc }: { scene: Scene; size: number; disc: string }) {
  // The view box maps 200 units to `size`, and line widths scale along: at size 440 a line of 2.5
  // becomes 5.5 design units. The radius of 98 leaves 2 units free around the disc. The picture is
  // hidden from screen readers.
  return (
    <Svg width={vw(size)} height={vw(size)} viewBox="0 0 200 200" aria-hidden>
      <Circle cx={100} cy={100} r={98} fill={disc} />
      <G
        fill={white}
        stroke={palette["deep-blue"]}
        strokeWidth={2.5}
        strokeLinecap="round"
        strokeLinejoin="round"
      >
        {scenes[scene]}
      </G>
    </Svg>
  );
}
