/*
 * Draws the illustrations of the pin pages as SVG from a few shared pieces. The small pictures go
 * through one wrapper that maps a grid of 100 onto the wanted size, while the large scene of pins
 * sets up its own canvas of 330 by 260. Sparkles, coins and pins are drawn around their own origin
 * and placed by a transform, so they fit either canvas. Later elements paint over earlier ones, so
 * the order of the children is the depth of the picture.
 */
import type { ReactNode } from "react";
import { Circle, Ellipse, G, Path, Rect, Svg } from "react-native-svg";

import { palette } from "@/core/palette";
import { vw } from "@/core/styles";

import { PinFigure } from "../shared/PinIcon";

const GOLD = "#FFC83D";

/** A square drawing on a grid of 100; `size` is in design units. */
function Square({ size, children }: { size: number; children: ReactNode }) {
  // The group passes round caps and joins down to the strokes inside it, so the shapes need not
  // set them. At size 90 one grid unit is 0.9 design units: a stroke of 8 comes out 7.2 wide.
  return (
    <Svg aria-hidden width={vw(size)} height={vw(size)} viewBox="0 0 100 100">
      <G strokeLinecap="round" strokeLinejoin="round">
        {children}
      </G>
    </Svg>
  );
}

/**
 * The path reaches 10 units from its centre, hence the division by 10: `size` is the distance from
 * centre to tip, and 8 scales the path by 0.8. Translate stands before scale, so `x` and `y` stay
 * in the parent's units.
 */
function Sparkle({
  x,
  y,
  size,
  color = GOLD,
}: {
  x: number;
  y: number;
  size: number;
  color?: string;
}) {
  return (
    <Path
      transform={`translate(${x} ${y}) scale(${size / 10})`}
      d="M0-10Q1.5-1.5 10 0Q1.5 1.5 0 10Q-1.5 1.5-10 0Q-1.5-1.5 0-10Z"
      fill={color}
    />
  );
}

/**
 * Drawn with a radius of 30 and scaled, so a radius of 21 gives a factor of 0.7. The darker disc
 * lies 2.5 units off centre and is painted first, which leaves only its rim visible as the coin's
 * thickness.
 */
function Coin({ x, y, radius, tilt }: { x: number; y: number; radius: number; tilt: number }) {
  return (
    <G transform={`translate(${x} ${y}) rotate(${tilt}) scale(${radius / 30})`}>
      <Circle cx={2.5} cy={2.5} r={30} fill="#E29A12" />
      <Circle r={30} fill={GOLD} />
      <Circle r={23.5} fill="#FFDB6E" stroke="#F2B01E" strokeWidth={1.5} />
      <PinFigure x={0} y={0} height={34} color={palette.blue} stripes={palette.white} />
    </G>
  );
}

/** Pins among falling coins, for a blue ground. */
export function PinsDrawing() {
  // The white pin follows the two tilted ones so that it stands in front of them. With a height of
  // 172 around y 140 it spans 54 to 226, which puts its foot on the middle line of the shadow
  // ellipse.
  return (
    <Svg aria-hidden width={vw(330)} height={vw(260)} viewBox="0 0 330 260">
      <Circle cx={200} cy={200} r={165} fill={palette.white} opacity={0.07} />
      <Circle cx={200} cy={200} r={115} fill={palette.white} opacity={0.08} />
      <Ellipse cx={190} cy={226} rx={105} ry={11} fill={palette["dark-blue"]} opacity={0.35} />
      <PinFigure x={138} y={156} height={134} tilt={-12} color="#D6E4FB" stripes={palette.red} />
      <PinFigure x={244} y={156} height={134} tilt={12} color="#D6E4FB" stripes={palette.red} />
      <PinFigure x={191} y={140} height={172} color={palette.white} stripes={palette.red} />
      <Coin x={98} y={196} radius={32} tilt={-16} />
      <Coin x={284} y={54} radius={23} tilt={20} />
      <Coin x={108} y={52} radius={16} tilt={-24} />
      <Sparkle x={232} y={34} size={9} color={palette.white} />
      <Sparkle x={302} y={150} size={11} />
      <Sparkle x={76} y={112} size={8} color={palette.white} />
    </Svg>
  );
}

/**
 * The blue head is a path laid over the body. Its arcs repeat the body's corner radius of 16 so
 * that both outlines coincide; change the two together.
 */
export function CalendarDrawing() {
  return (
    <Square size={90}>
      <Rect
        transform="translate(10 16)"
        width={80}
        height={76}
        rx={16}
        fill={palette["light-sky"]}
      />
      <Path d="M10 40V32a16 16 0 0 1 16-16h48a16 16 0 0 1 16 16v8z" fill={palette.blue300} />
      <Path d="M32 9v15M68 9v15" stroke={palette.blue} strokeWidth={7} />
      <Path d="M35 65l11 11 20-22" fill="none" stroke={palette.red} strokeWidth={8} />
    </Square>
  );
}

/**
 * The lid spans x 10 to 90 and so overhangs the box, 16 to 84, by 6 units on each side. The ribbon
 * comes last because it must cross both, from y 30 down to the box's bottom at 92.
 */
export function GiftDrawing() {
  return (
    <Square size={90}>
      <Path
        d="M50 30C44 8 22 8 26 22c2 7 14 8 24 8zm0 0C56 8 78 8 74 22c-2 7-14 8-24 8z"
        fill="none"
        stroke={GOLD}
        strokeWidth={7}
      />
      <Rect transform="translate(16 44)" width={68} height={48} rx={10} fill={palette.red} />
      <Rect
        transform="translate(10 30)"
        width={80}
        height={22}
        rx={8}
        fill={palette["light-red"]}
      />
      <Path d="M43 30h14v62H43z" fill={GOLD} />
    </Square>
  );
}

/** Nothing came in: an open wallet that waits for a coin. */
export function WalletDrawing() {
  // The coin comes before the wallet, whose top edge at y 38 hides its lower part: from a centre
  // at 28 with radius 21, the face reaches down to 49.
  return (
    <Square size={110}>
      <Coin x={46} y={28} radius={21} tilt={-12} />
      <Rect transform="translate(8 38)" width={82} height={56} rx={14} fill={palette.sky300} />
      <Rect transform="translate(62 54)" width={33} height={24} rx={12} fill={palette.blue} />
      <Circle cx={75} cy={66} r={4} fill={palette.white} />
      <Sparkle x={83} y={18} size={8} />
    </Square>
  );
}

/** Nothing was spent: a ticket for a mission. */
export function TicketDrawing() {
  // The two arcs with sweep flag 0 bend inward and cut the notches of radius 9; the corner arcs
  // use 1. The rotation is about (50, 56), the middle of the outline, so the ticket tilts without
  // shifting.
  return (
    <Square size={110}>
      <G transform="rotate(-12 50 56)">
        <Path
          d="M16 28h68a9 9 0 0 1 9 9v10a9 9 0 0 0 0 18v10a9 9 0 0 1-9 9H16a9 9 0 0 1-9-9V65a9 9 0 0 0 0-18V37a9 9 0 0 1 9-9z"
          fill={palette.green100}
        />
        <Path d="M66 35v44" stroke={palette.green} strokeWidth={3} strokeDasharray="3 7" />
        <PinFigure x={41} y={56} height={40} color={palette.green} stripes={palette.white} />
      </G>
      <Sparkle x={22} y={16} size={8} />
    </Square>
  );
}

/**
 * An arrow that runs down and then turns right, to lead from a charge to the refund beside it. At
 * size 30 its stroke of 10 becomes 3 design units.
 */
export function RefundDrawing() {
  return (
    <Square size={30}>
      <Path
        d="M14 8v44a16 16 0 0 0 16 16h58M66 44l24 24-24 24"
        fill="none"
        stroke={palette.gray200}
        strokeWidth={10}
      />
    </Square>
  );
}
