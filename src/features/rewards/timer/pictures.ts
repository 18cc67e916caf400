/*
 * Composes the pictures of the timer game: the challenge artwork, the two button faces, and the
 * gift boxes, closed and opened. Small parts are drawn around 0, 0 or on the box's own grid and
 * moved into place with `placed`; each picture then names the grid that its final coordinates
 * refer to. Shapes are listed from back to front, so moving an entry changes what covers what.
 * Everything is built once, when the module loads.
 */
import { palette } from "@/core/palette";
import type { Shape } from "@/ui/icons/Drawing";
import { holes, ring, sparkle } from "@/ui/icons/shapes";

import { amber, bowlingPin, coin, fill, gold, rays } from "../daily/motifs";
import {
  blueWrapping,
  boxFront,
  boxInside,
  boxLid,
  boxShadow,
  closedBox,
  placed,
  redWrapping,
  type Wrapping,
} from "./giftBox";

const { white, blue, blue300, blue400, red, navy300, green } = palette;

export interface Picture {
  /** In design units. */
  grid: readonly [width: number, height: number];
  /**
   * In the same units as the grid, so a picture on a larger grid needs a larger number for an
   * equally thick line.
   */
  stroke?: number;
  shapes: Shape[];
}

/** Evenly spaced marks of a dial whose centre is 0, 0. */
const marks = (count: number, inner: number, outer: number): string =>
  Array.from({ length: count }, (_, index) => {
    // Starts at twelve o'clock and runs clockwise, because x uses the sine and y the negative
    // cosine. With 12 marks, index 3 has a quarter turn and lies at x = radius, y = 0.
    const angle = (2 * Math.PI * index) / count;
    const at = (radius: number) =>
      `${(radius * Math.sin(angle)).toFixed(1)} ${(-radius * Math.cos(angle)).toFixed(1)}`;
    return `M${at(inner)}L${at(outer)}`;
  }).join("");

/**
 * Drawn at the top of a watch centred on 0, 0, so a plain rotation carries it round the rim. The
 * stem ends at -170, inside the rim's radius of 182, and must come before the rim to have its end
 * covered.
 */
const pusher = (color: string, shade: string): Shape[] => [
  fill("M-14 -216H14V-170H-14Z", "#9DB4D8"),
  fill(
    "M-26 -246H26Q38 -246 38 -234V-222Q38 -210 26 -210H-26Q-38 -210 -38 -222V-234Q-38 -246 -26 -246Z",
    color,
  ),
  fill("M-38 -224H38Q38 -210 26 -210H-26Q-38 -210 -38 -224Z", shade),
];

/** Around 0, 0; a ball is the hub of its hand. */
const stopwatch: Shape[] = [
  ...pusher(red, palette.red400),
  ...placed("rotate(44) translate(0 -52) scale(0.68)", pusher(gold, amber)),
  ...placed("rotate(-44) translate(0 -52) scale(0.68)", pusher(gold, amber)),
  fill(ring(4, 10, 182), "#00338A"),
  fill(ring(0, 0, 182), blue400),
  { line: "M-160 -50A168 168 0 0 1 -70 -152", color: "#ffffff8c" },
  fill(ring(0, 0, 152), "#C9DBF7"),
  fill(ring(0, 4, 146), white),
  fill("M0 0V-108A108 108 0 0 1 93.5 54Z", palette.pink50),
  { line: marks(36, 126, 130), color: palette.sky300 },
  { line: marks(12, 116, 132), color: navy300 },
  ...placed("rotate(120)", [fill("M-11 0L-3 -116Q0 -122 3 -116L11 0L7 46H-7Z", red)]),
  fill(ring(0, 0, 30), navy300),
  fill(holes(0, 3, 30), white),
];

/**
 * The halo and its rays come first, then the watch, then the boxes and coins that overlap it. At a
 * scale of 0.62 the red box's grid of 300 by 400 takes up 186 by 248 before it is turned.
 */
export const challenge: Picture = {
  grid: [574, 574],
  stroke: 6,
  shapes: [
    fill(ring(287, 292, 272), "#E4EEFB"),
    fill(rays(287, 292, 272), "#ffffff99"),
    ...placed("translate(287 288) rotate(8)", stopwatch),
    ...placed("translate(-14 352) rotate(-9) scale(0.62)", closedBox(redWrapping)),
    ...placed("translate(426 354) rotate(10) scale(0.5)", closedBox(blueWrapping)),
    ...coin(62, 206, 36),
    ...coin(520, 236, 28),
    ...coin(384, 520, 30),
    fill("M128 76L150 64L158 79L136 91ZM524 330L544 338L539 351L519 343Z", red),
    fill("M436 62L454 70L448 83L430 75ZM30 306L48 298L54 310L36 318Z", green),
    fill(ring(208, 44, 8) + ring(260, 532, 7), blue300),
    fill(sparkle(502, 140, 22) + sparkle(78, 124, 14), amber),
  ],
};

/**
 * Moves shapes drawn around 0, 0 to the middle of a 580 grid, the size of the round buttons that
 * carry them.
 */
const dial = (shapes: Shape[]): Picture => ({
  grid: [580, 580],
  stroke: 6,
  shapes: placed("translate(290 290)", shapes),
});

/**
 * The 12 long marks fall on every fifth of the 60 short ones and cover them. The rings shrink from
 * 238 to 226 with small vertical offsets, which leaves thin crescents as a bevelled edge.
 */
export const startFace = dial([
  { line: marks(60, 262, 270), color: "#ffffff59" },
  { line: marks(12, 254, 274), color: gold },
  fill(ring(0, 4, 238), "#002C78"),
  fill(ring(0, -2, 232), blue300),
  fill(ring(0, 4, 226), blue400),
  fill(rays(0, 0, 222), "#ffffff0f"),
  { line: "M-190 -72A203 203 0 0 1 -86 -184M-58 -195A203 203 0 0 1 -44 -198", color: "#ffffff99" },
  fill(ring(-30, -140, 13) + ring(30, -140, 13) + ring(0, -98, 15), blue),
  fill("M-16 104Q-16 94 -7 99L28 121Q35 126 28 131L-7 153Q-16 158 -16 148Z", gold),
]);

/**
 * The white disc stays empty but for the red pointer at the top, since the button writes the time
 * and its label over it.
 */
export const stopFace = dial([
  { line: marks(60, 262, 270), color: "#ffffff73" },
  { line: marks(12, 254, 274), color: white },
  fill(ring(0, 0, 240), blue),
  fill(ring(0, 0, 232), "#C9DBF7"),
  fill(ring(0, 5, 226), white),
  fill("M-16 -204H16Q22 -204 19 -198L4 -174Q0 -168 -4 -174L-19 -198Q-22 -204 -16 -204Z", red),
]);

/**
 * The shadow comes first, to lie under the box. The small sparkles take the wrapping's top colour,
 * so they match the box.
 */
const giftbox = (wrapping: Wrapping): Picture => ({
  grid: [300, 400],
  shapes: [
    boxShadow,
    ...closedBox(wrapping),
    fill(sparkle(36, 74, 16) + sparkle(268, 96, 11), amber),
    fill(sparkle(150, 52, 12) + ring(236, 48, 5) + ring(84, 42, 4), wrapping.top),
  ],
});

export const giftboxBlue = giftbox(blueWrapping);
export const giftboxRed = giftbox(redWrapping);

/** A box whose lid flies off, with the gift rising out of it. */
function opened(wrapping: Wrapping, gift: Shape[]): Picture {
  // Centres the box: its middle, x = 150, becomes 107 + 150 * 1.2 = 287, which is half the grid's
  // width and the centre of the halo.
  const box = "translate(107 76) scale(1.2)";
  // The gift sits between the inside and the front of the box, so the front hides its lower part
  // and it seems to rise out. Only the box parts get the `box` transform; the gift must come in
  // coordinates of the 574 by 525 grid.
  return {
    grid: [574, 525],
    stroke: 9,
    shapes: [
      fill(ring(287, 256, 252), "#E4EEFB"),
      fill(rays(287, 256, 252), "#ffffff99"),
      ...placed(box, [boxShadow, boxInside(wrapping)]),
      ...placed("translate(448 -14) rotate(30) scale(0.6)", boxLid(wrapping)),
      ...gift,
      ...placed(box, boxFront(wrapping)),
      fill("M96 96L118 84L126 99L104 111ZM486 290L506 298L501 311L481 303Z", red),
      fill("M186 30L204 38L198 51L180 43ZM50 296L68 288L74 300L56 308Z", green),
      fill(ring(336, 26, 8) + ring(96, 372, 7) + ring(478, 376, 6), blue300),
      fill(sparkle(58, 190, 20) + sparkle(520, 226, 14) + sparkle(262, 34, 12), amber),
    ],
  };
}

/**
 * The front rim's lowest point is near y = 351, and the rim climbs to both sides. The coin at
 * (262, 322) with radius 36 reaches down to 358, so its lower edge disappears behind the box.
 */
export const giftPin = opened(blueWrapping, [
  ...coin(214, 288, 40),
  ...coin(360, 288, 40),
  fill(ring(280, 190, 112), amber),
  fill(ring(280, 181, 112), gold),
  fill(ring(280, 181, 91), blue),
  fill(rays(280, 181, 91), "#ffffff1a"),
  ...placed("rotate(-8 280 181)", bowlingPin(280, 110, 142)),
  fill(sparkle(228, 168, 13) + sparkle(332, 196, 11), gold),
  ...coin(262, 322, 36),
  ...coin(318, 320, 32),
  ...coin(130, 232, 28),
  ...coin(440, 246, 22),
]);

/**
 * Centred on 0, 0 and 328 by 168 in size, with a half-round notch of radius 20 in each short side.
 */
const ticket =
  "M-148 -84H148Q164 -84 164 -68V-20A20 20 0 0 0 164 20V68Q164 84 148 84H-148Q-164 84 -164 68V20A20 20 0 0 0 -164 -20V-68Q-164 -84 -148 -84Z";

/**
 * Spans y from -28 to 28, the same height as the seven beside it, and is 26 wide. The three calls
 * are 42 apart, which leaves gaps of 16.
 */
const zero = (x: number) => `M${x} -12a13 16 0 0 1 26 0v24a13 16 0 0 1 -26 0z`;

/**
 * One ticket lies tilted behind another. The front one gets an amber copy, shifted by (2, 8), as
 * its thickness, and a blue stub from x = 82 on, where the white dots form the tear line.
 */
export const giftTessavo = opened(redWrapping, [
  ...placed("translate(296 250) rotate(16) scale(0.7)", [fill(ticket, palette.sky300)]),
  ...placed("translate(256 196) rotate(-12) scale(0.94)", [
    ...placed("translate(2 8)", [fill(ticket, amber)]),
    fill(ticket, gold),
    fill("M82 -84H148Q164 -84 164 -68V-20A20 20 0 0 0 164 20V68Q164 84 148 84H82Z", blue400),
    fill([-70, -42, -14, 14, 42, 70].map((y) => ring(82, y, 6)).join(""), white),
    ...bowlingPin(116, -42, 84),
    // "7,000"
    { line: `M-124 -28H-94L-114 28M-86 24L-89 34${zero(-68)}${zero(-26)}${zero(16)}`, color: red },
  ]),
]);
