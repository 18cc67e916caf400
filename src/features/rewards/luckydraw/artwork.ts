/*
 * Holds the vector pictures of the lucky draw as lists of shapes: ten cards and the prize medal.
 * The nine picture cards are built from a ground colour and a motif, to which cardArtwork adds the
 * rays, disc, frame and sparkles they share. The base card has its own pattern around a bowling
 * pin. Shapes are listed from back to front, so their order within a list matters. Coordinates are
 * absolute on each picture's grid, so a motif cannot be moved by changing one number.
 */
import { palette } from "@/core/palette";
import type { Shape } from "@/ui/icons/Drawing";
import { holes, ring, sparkle } from "@/ui/icons/shapes";

import { amber, bowlingPin, coin, fill, gold, rays, star } from "../daily/motifs";

const { white, blue, red, navy300 } = palette;

/** One leaf of a clover whose stalk begins at 104, 140; `x` and `y` say which way it points. */
function leaf(x: number, y: number): string {
  // Turns an offset from the stalk into a grid point, with the signs of `x` and `y` mirroring it.
  // The offset 8, 43 becomes 96, 97 for leaf(-1, -1) and 112, 183 for leaf(1, 1).
  const at = (a: number, b: number) => `${104 + a * x} ${140 + b * y}`;
  // The outline runs out along one side and back along the other, and the second half repeats the
  // first with each pair of offsets swapped: 8, 43 returns as 43, 8. A point changed on one side
  // needs its partner changed too, or the leaf turns lopsided. The point 38, 38 lies on the
  // diagonal and makes the notch. Each leaf closes its own path, so two can be joined into one
  // string.
  return `M${at(2, 2)}C${at(3, 16)} ${at(2, 30)} ${at(8, 43)}C${at(18, 62)} ${at(46, 56)} ${at(38, 38)}C${at(56, 46)} ${at(62, 18)} ${at(43, 8)}C${at(30, 2)} ${at(16, 3)} ${at(2, 2)}Z`;
}

/** The pictures of the nine cards, on a grid of 208 by 287. */
const faces: { ground: string; motif: Shape[] }[] = [
  {
    ground: "#12A67F",
    motif: [
      fill("M101 140C102 172 108 196 122 212L130 205C116 192 108 170 107 140Z", "#BFF5D9"),
      fill(leaf(-1, -1) + leaf(1, 1), white),
      fill(leaf(1, -1) + leaf(-1, 1), "#BFF5D9"),
      fill(ring(104, 140, 7), gold),
    ],
  },
  {
    ground: "#6C4BD8",
    motif: [
      fill("M56 178L44 112L78 138L104 92L130 138L164 112L152 178Z", gold),
      fill("M104 92L130 138L164 112L152 178H104Z", "#FFC233"),
      fill("M58 176H150A8 8 0 0 1 150 194H58A8 8 0 0 1 58 176Z", amber),
      fill(ring(44, 108, 8) + ring(104, 87, 9) + ring(164, 108, 8), white),
      fill("M104 138L115 153L104 168L93 153Z", red),
      fill(ring(74, 160, 5) + ring(134, 160, 5), white),
    ],
  },
  {
    ground: "#2F7BF5",
    motif: [...bowlingPin(64, 96, 96), ...bowlingPin(144, 96, 96), ...bowlingPin(104, 80, 130)],
  },
  {
    ground: "#FF7A45",
    motif: [
      fill(
        "M52 160C46 132 62 118 62 96C74 102 80 110 82 116C84 92 98 76 112 62C112 84 128 92 132 112C138 106 142 98 143 90C158 112 162 136 156 160A52 52 0 0 1 52 160Z",
        gold,
      ),
      fill(ring(104, 162, 44), navy300),
      fill(holes(104, 164, 44), white),
      { line: "M72 168A33 33 0 0 0 94 194", color: "#ffffff66" },
    ],
  },
  {
    ground: navy300,
    motif: [
      fill(star(104, 152, 68), amber),
      fill(star(104, 146, 68), gold),
      fill(ring(91, 143, 4) + ring(117, 143, 4), navy300),
      { line: "M96 156Q104 165 112 156", color: navy300 },
      fill(ring(81, 155, 5) + ring(127, 155, 5), "#FF9E80"),
    ],
  },
  {
    ground: "#18A9D6",
    motif: [
      fill("M70 96H138L166 130L104 204L42 130Z", "#BDEEFF"),
      fill("M70 96L80 130H42ZM104 96L128 130H80ZM138 96L166 130H128Z", white),
      fill("M80 130H128L104 204Z", "#E4F9FF"),
      fill("M128 130H166L104 204Z", "#86DBF7"),
    ],
  },
  {
    ground: "#F0457D",
    motif: [
      fill("M58 138H150V192Q150 200 142 200H66Q58 200 58 192Z", white),
      fill("M58 138H150V150H58Z", "#FFD6E4"),
      fill("M56 116H152Q158 116 158 122V142H50V122Q50 116 56 116Z", white),
      fill(
        "M104 116C92 78 60 82 68 104C72 114 88 116 104 116C120 116 136 114 140 104C148 82 116 78 104 116Z",
        gold,
      ),
      fill("M94 116H114V200H94Z", gold),
      fill(ring(104, 112, 9), amber),
    ],
  },
  {
    ground: "#FFB020",
    motif: [
      fill(
        "M104 202C66 176 44 154 44 126C44 90 90 82 104 116C118 82 164 90 164 126C164 154 142 176 104 202Z",
        red,
      ),
      fill(
        "M104 202C142 176 164 154 164 126C164 112 157 102 147 98C160 140 134 174 104 202Z",
        palette.red400,
      ),
      { line: "M58 128C58 116 66 109 76 109", color: white },
      fill(holes(106, 158, 42), white),
    ],
  },
  {
    ground: "#D9304C",
    motif: [
      fill(
        "M68 98H42C42 130 54 146 78 150L74 140C60 136 54 126 52 108H68ZM140 98H166C166 130 154 146 130 150L134 140C148 136 154 126 156 108H140Z",
        amber,
      ),
      fill("M97 160H111V188H97Z", amber),
      fill("M66 86H142V122C142 150 126 166 104 166S66 150 66 122Z", gold),
      fill(star(104, 122, 20), white),
      fill("M80 184H128Q136 184 136 192V204H72V192Q72 184 80 184Z", white),
    ],
  },
];

/**
 * A rounded outline 12 units inside every edge of the card: 208 - 12 gives 196 and 287 - 12 gives
 * 275. The base card and the picture cards share this one object.
 */
const frame: Shape = {
  line: "M24 12H184Q196 12 196 24V263Q196 275 184 275H24Q12 275 12 263V24Q12 12 24 12Z",
  color: "#ffffff99",
};

/**
 * Six columns 28 apart and eight rows 30 apart make 48 sparkles. Index 0 lies at 34, 38, index 7
 * at 62, 68 and index 47 at 174, 248. Joined into one path, they need only a single shape.
 */
const lattice = Array.from({ length: 48 }, (_, index) =>
  sparkle(34 + (index % 6) * 28, 38 + Math.floor(index / 6) * 30, 6),
).join("");

/**
 * The disc of radius 60 has the ground's own blue, so it hides the sparkles behind the medallion.
 * The gold line at 54 then runs between its edge and the lighter disc of 46.
 */
const baseCard = {
  ground: blue,
  shapes: [
    fill(lattice, "#ffffff2e"),
    frame,
    fill(ring(104, 143, 60), blue),
    { line: ring(104, 143, 54), color: gold },
    fill(ring(104, 143, 46), palette.blue300),
    ...bowlingPin(104, 109, 68),
    fill(sparkle(76, 136, 8) + sparkle(132, 152, 8), gold),
  ],
};

/**
 * The index is the card number used in cardShow: 0 is the base card, and the first face becomes
 * card 1. Since the random cards and the home's show count up to PICTURES, a face added or removed
 * here needs that number changed as well. The motif comes last so that it lies over the frame and
 * sparkles.
 */
export const cardArtwork = [
  baseCard,
  ...faces.map(({ ground, motif }) => ({
    ground,
    shapes: [
      fill(rays(104, 143, 190), "#ffffff17"),
      fill(ring(104, 143, 78), "#ffffff1f"),
      frame,
      fill(sparkle(36, 40, 12) + sparkle(172, 247, 12), white),
      fill(sparkle(168, 56, 7) + sparkle(42, 232, 7), gold),
      ...motif,
    ],
  })),
];

/** The prize: a large pin medal among coins and confetti, on a grid of 460. */
export const prizeArtwork: Shape[] = [
  fill(ring(230, 230, 220), "#E4EEFB"),
  fill(rays(230, 230, 220), "#ffffff99"),
  fill("M168 320L140 424L180 408L204 440L230 336Z", red),
  fill("M292 320L320 424L280 408L256 440L230 336Z", palette.red400),
  fill(ring(230, 228, 136), amber),
  fill(ring(230, 218, 136), gold),
  fill(ring(230, 218, 112), blue),
  fill(rays(230, 218, 112), "#ffffff1a"),
  ...bowlingPin(230, 132, 172),
  fill(sparkle(166, 196, 16) + sparkle(294, 244, 13) + sparkle(286, 172, 8), gold),
  ...coin(74, 306, 42),
  ...coin(388, 318, 34),
  ...coin(372, 96, 28),
  fill("M78 104L100 92L108 107L86 119ZM412 200L432 208L427 221L407 213Z", red),
  fill("M160 34L178 42L172 55L154 47ZM26 196L44 188L50 200L32 208Z", palette.green),
  fill(ring(292, 40, 8) + ring(104, 392, 7) + ring(356, 396, 6), palette.blue300),
  fill(sparkle(228, 40, 16) + sparkle(62, 154, 11), amber),
];
