/*
 * Builds the vector shapes of a gift box from a small model in three dimensions. Corners are
 * projected to the flat grid, joined into faces and filled with the colours of a wrapping. Front,
 * inside and lid are separate so that a picture can put something between them, while `closedBox`
 * stacks front and lid. The order in each list matters, since later shapes lie over earlier ones.
 */
import { palette } from "@/core/palette";
import type { Shape } from "@/ui/icons/Drawing";
import { sparkle } from "@/ui/icons/shapes";

import { amber, fill, gold } from "../daily/motifs";

/** A gift box seen from above one corner, in pieces, on a grid of 300 by 400. */

export interface Wrapping {
  top: string;
  left: string;
  right: string;
  inside: string;
}

export const blueWrapping = {
  top: "#6FA3FF",
  left: palette.blue300,
  right: "#1A5BD8",
  inside: "#0B3591",
};
export const redWrapping = { top: "#FF7FA6", left: "#F7336F", right: "#CF0A4C", inside: "#8F0032" };

/** `u` runs to the front right and `v` to the front left, from -1 to 1; `h` is the height. */
type Corner = [u: number, v: number, h: number];

/**
 * The centre of the floor, [0, 0, 0], lands on (150, 310) and the front corner [1, 1, 0] on (150,
 * 364). Height moves a point straight up: [1, 1, 150] lands on (150, 214).
 */
const project = ([u, v, h]: Corner) => [150 + (u - v) * 62, 310 + (u + v) * 27 - h] as const;

/**
 * The corners must follow the outline in order, or the face crosses itself.
 */
const face = (...corners: Corner[]) =>
  `M${corners
    .map((corner) =>
      project(corner)
        .map((value) => value.toFixed(1))
        .join(" "),
    )
    .join("L")}Z`;

const flat = (u: number, v: number, h: number) =>
  face([-u, -v, h], [u, -v, h], [u, v, h], [-u, v, h]);

/**
 * Half the width of the ribbon: it covers 0.4 of the lid's 2, a fifth.
 */
const RIBBON = 0.2;
/**
 * The lid reaches to 1, so it juts out by 0.12 on each side.
 */
const BODY = 0.88;
/**
 * Above the lid's lower edge of 112, so that body and lid overlap by 16 and no gap shows.
 */
const RIM = 128;
const LID = { low: 112, high: 150 };

/** The left and the right side of a block, or a strip down the middle of each. */
function sides(reach: number, half: number, low: number, high: number) {
  // The left side lies at v = reach and the right one at u = reach. With `half` equal to `reach` a
  // face spans the whole side.
  return [
    face([-half, reach, low], [half, reach, low], [half, reach, high], [-half, reach, high]),
    face([reach, -half, low], [reach, half, low], [reach, half, high], [reach, -half, high]),
  ] as const;
}

function walls({ left, right }: Wrapping, reach: number, low: number, high: number): Shape[] {
  const paper = sides(reach, reach, low, high);
  const ribbon = sides(reach, RIBBON, low, high);
  return [
    fill(paper[0], left),
    fill(paper[1], right),
    fill(ribbon[0], "#FFC83A"),
    fill(ribbon[1], amber),
  ];
}

/**
 * Each pair gives two stars, mirrored about x = 150: [-0.56, 72] lands near (60.7, 246.6) and
 * (239.3, 246.6).
 */
const pattern = (
  [
    [-0.56, 72],
    [-0.5, 28],
    [0.52, 80],
    [0.58, 34],
  ] as const
)
  .flatMap(([along, h]) => [project([along, BODY, h]), project([BODY, along, h])])
  .map(([x, y]) => sparkle(x, y, 9))
  .join("");

export const boxFront = (wrapping: Wrapping): Shape[] => [
  ...walls(wrapping, BODY, 0, RIM),
  fill(pattern, "#ffffff8c"),
];

export const boxInside = ({ inside }: Wrapping): Shape => fill(flat(BODY, BODY, RIM), inside);

export const boxShadow = fill("M14 330A136 50 0 1 0 286 330A136 50 0 1 0 14 330Z", "#050F4214");

const halfBow = [
  fill("M150 158C130 164 108 176 92 194L112 194L118 210C126 190 138 174 152 166Z", amber),
  fill("M150 160C140 112 104 72 78 88C52 104 62 146 96 158C114 164 134 164 150 160Z", gold),
  fill("M146 158C130 134 104 118 90 126C78 136 96 156 146 158Z", "#E08E00"),
  fill("M76 106C82 92 98 94 112 106C98 100 86 100 76 106Z", "#FFF6D6"),
];

/**
 * The second half of the bow is the first one mirrored, x becoming 300 - x. The knot comes last
 * and covers the seam.
 */
export const boxLid = (wrapping: Wrapping): Shape[] => [
  ...walls(wrapping, 1, LID.low, LID.high),
  fill(flat(1, 1, LID.high), wrapping.top),
  fill(flat(1, RIBBON, LID.high), "#FFE27A"),
  fill(flat(RIBBON, 1, LID.high), "#FFE27A"),
  ...halfBow,
  ...placed("translate(300 0) scale(-1 1)", halfBow),
  fill("M134 146Q150 136 166 146Q172 158 166 170Q150 178 134 170Q128 158 134 146Z", "#FFBE2E"),
  fill("M138 149Q148 143 158 147Q148 148 138 154Z", "#FFF6D6"),
];

/**
 * The dark band from 92 to 128 is the lid's shadow on the body; the lid is drawn over its upper
 * part.
 */
export const closedBox = (wrapping: Wrapping): Shape[] => [
  ...boxFront(wrapping),
  fill(sides(BODY, BODY, LID.low - 20, RIM).join(""), "#050F4229"),
  ...boxLid(wrapping),
];

/** Moves, turns or scales shapes together. */
export function placed(transform: string, shapes: Shape[]): Shape[] {
  // The new transform goes in front, so it applies after the shape's own and nested calls add up.
  // The shapes are copied, which lets one list be placed several times.
  return shapes.map((shape) => ({
    ...shape,
    transform: `${transform} ${shape.transform ?? ""}`.trim(),
  }));
}
