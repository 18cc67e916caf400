/*
 * Keeps the level figures as data: layered SVG path strings, with the boxes that frame them.
 * TierIcon removes the number from a level, looks the rest up in figures and shows its layers in
 * stage; without a level it spreads newcomer into the same component. The listed sizes and boxes
 * belong to the list of levels instead. Layers run from back to front, so their order is part of
 * the drawing. The keys must match the families of the levels in tiers.ts, which a test checks.
 */
import { holes, ring } from "@/ui/icons/shapes";

/** One layer of a figure over the others, so that an arm may lie before a body. */
export interface Layer {
  /** An outline that hides what is behind it. */
  body?: string;
  /** An arm or a leg: its middle line, and how thick it is. */
  limb?: readonly [path: string, thickness: number];
  /**
   * A path to be stroked, such as a mouth; it may also be a closed ring.
   */
  line?: string;
  /**
   * Solid shapes, sometimes several in one string, as with a pair of eyes.
   */
  ink?: string;
  /** What is taken out of the ink below. */
  gap?: string;
}

/**
 * In the order of an SVG viewBox. The first two may be negative, for shapes that reach past the
 * grid's origin: a dot at 2 with radius 2.6 begins at -0.6.
 */
export type Box = readonly [x: number, y: number, width: number, height: number];

/**
 * One drawing with two framings: stage is common to all levels, while listed fits a single figure,
 * so a change to the layers has to suit both.
 */
interface Figure {
  /**
   * The first is furthest back. A gap belongs after the ink it cuts, and a face after its head.
   */
  layers: readonly Layer[];
  /** How large it stands in the list of levels, in design units, and the part of the grid it shows. */
  listed: { width: number; height: number; box: Box };
}

/** The figures stand on the lower edge of this box. */
export const stage: Box = [0, 0, 155, 114];

/**
 * A four-pointed star as one closed path, drawn clockwise from the top. Being plain text, it can
 * be joined to others: one ink layer of 볼린이 holds three of them.
 */
function sparkle(x: number, y: number, size: number) {
  // The control points sit this near the centre and pull the sides inwards. With size 10, near is
  // 1.4: around 0 0 the first side runs from 0 -10 by way of 1.4 -1.4 to 10 0.
  const [near, far] = [size * 0.14, size];
  return `M${x} ${y - far}Q${x + near} ${y - near} ${x + far} ${y}Q${x + near} ${y + near} ${x} ${y + far}Q${x - near} ${y + near} ${x - far} ${y}Q${x - near} ${y - near} ${x} ${y - far}Z`;
}

/**
 * Shared by 신생아, which puts four dots before it, and by newcomer, so an edit shows in both. The
 * limbs ahead of the body are partly hidden by it, the two after it lie in front, and the head's
 * ring must come before the eyes and the smile. The feet rest on the stage: a middle line at 107
 * with thickness 14 ends at 114, the lower edge.
 */
const baby: readonly Layer[] = [
  { limb: ["M54 95L72 107", 15] },
  { limb: ["M96 84L108 106H113", 14] },
  { body: "M98 62C76 50 42 54 34 82C30 96 42 106 58 105C76 103 94 100 104 90Z" },
  { line: "M60 56C55 68 58 88 71 101" },
  { limb: ["M51 94L57 107H31L22 102", 15] },
  { limb: ["M88 84L90 107H96", 14] },
  { body: ring(113, 46, 31) },
  { line: "M108 16C101 2 121 -3 123 7C124 14 114 15 115 8" },
  { ink: ring(113, 47, 3.4) + ring(132, 47, 3.4) },
  { line: "M117 57Q122.5 63 128 57" },
  { line: "M84 47C79 43 75 49 80 55C82 57 84 57 85 56" },
];

/** By the family of the level. */
export const figures: Record<string, Figure> = {
  거북이: {
    listed: { width: 91, height: 69, box: [0, -2, 155, 118] },
    layers: [
      { body: "M54 58C44 42 27 34 17 41C10 47 16 58 26 62C35 66 42 73 47 80Z" },
      { body: "M102 58C112 42 129 34 139 41C146 47 140 58 130 62C121 66 114 73 109 80Z" },
      { limb: ["M54 94L40 106", 18] },
      { limb: ["M102 94L116 106", 18] },
      { body: ring(78, 27, 22) },
      { line: "M64 26Q69 31 74 26M82 26Q87 31 92 26M75 35Q78 38 81 35" },
      { body: ring(78, 77, 35) },
      {
        line: "M68 59H88L98 77L88 95H68L58 77ZM68 59L61 46M88 59L95 46M98 77H113M58 77H43M68 95L61 108M88 95L95 108",
      },
      { ink: holes(78, 82, 24, 3.4) },
      { line: "M17 74Q11 82 17 90M139 74Q145 82 139 90M28 80Q24 85 28 90M128 80Q132 85 128 90" },
      { line: "M109 18H117L109 28H117M123 5H130L123 13H130" },
    ],
  },
  신생아: {
    listed: { width: 73, height: 53, box: [-2, -4, 150, 118] },
    layers: [
      { ink: ring(9, 92, 4) + ring(2, 76, 2.6) + ring(20, 82, 2.6) + ring(14, 64, 2) },
      ...baby,
    ],
  },
  볼린이: {
    listed: { width: 65, height: 68, box: [14, -4, 130, 120] },
    layers: [
      { limb: ["M72 86L56 98L40 90", 14] },
      { limb: ["M92 66L110 58L118 42", 12] },
      { body: ring(121, 26, 16) },
      { ink: holes(121, 26, 16, 2.4) },
      { limb: ["M88 88L102 94L98 107H106", 14] },
      { body: "M68 58C64 72 64 82 64 91C76 98 88 98 98 91C98 80 95 68 92 56Z" },
      { line: "M65 76C76 81 88 81 97 76" },
      { limb: ["M70 67L50 74L42 58", 12] },
      { body: ring(80, 35, 27) },
      {
        ink: "M53 34C50 16 62 7 78 7C76 4 78 0 83 -1C82 2 84 5 88 8C102 10 109 22 107 34C100 30 94 26 92 20C84 28 66 32 53 34Z",
      },
      { line: "M65 40Q69.5 33 74 40M86 40Q90.5 33 95 40" },
      { ink: "M70 47H90A10 10 0 0 1 70 47Z" },
      { ink: sparkle(32, 26, 12) + sparkle(22, 50, 6) + sparkle(134, 66, 9) },
    ],
  },
  볼중수: {
    listed: { width: 67, height: 70, box: [0, -4, 144, 122] },
    layers: [
      { line: "M18 68H5M30 112H14M18 80H2M12 100H3" },
      { body: "M50 50C40 42 32 52 18 44C22 52 18 55 20 62C32 66 40 58 52 60Z" },
      {
        body: "M24 92C24 77 38 71 56 73C76 75 84 84 100 84C110 84 112 80 122 80C134 80 141 86 141 93S134 106 122 106C112 106 110 102 100 102C84 102 76 111 56 113C38 115 24 107 24 92Z",
      },
      { line: "M98 84V102M106 83V103" },
      { body: "M50 50C45 60 44 70 46 82H74C76 70 74 58 70 50Z" },
      { limb: ["M60 80L78 88L72 104H82", 15] },
      { limb: ["M64 62L88 60L110 48", 12] },
      { body: ring(64, 31, 26) },
      {
        ink: "M38 30C30 26 30 20 32 16C36 18 38 17 40 15C38 10 40 5 43 2C47 6 52 6 56 4C78 0 92 14 90 26C80 26 72 22 66 16C58 24 48 26 38 30Z",
      },
      { ink: "M46 28H93L90 38C87 44 77 43 75 36L73 33L71 36C69 44 57 45 54 38L52 33L46 32Z" },
      { line: "M62 48Q71 52 77 46" },
    ],
  },
  볼고수: {
    listed: { width: 70, height: 73, box: [6, -2, 136, 124] },
    layers: [
      { body: "M38 100H94V140H38ZM94 112H126V140H94ZM8 118H38V140H8Z" },
      { limb: ["M58 84V95H50", 14] },
      { limb: ["M74 84V95H82", 14] },
      { limb: ["M80 62L98 58L106 44", 13] },
      { body: "M53 56C49 68 49 78 50 88H82C83 76 83 66 79 56Z" },
      { line: "M54 60L66 76L78 60" },
      { limb: ["M54 65L39 74L50 84", 12] },
      { body: ring(66, 34, 26) },
      {
        ink: "M40 36C36 18 48 6 66 7C84 6 94 18 92 34C86 32 84 28 82 22C72 26 62 24 56 18C54 26 48 32 40 36Z",
      },
      { ink: ring(60, 37, 3.2) + ring(78, 37, 3.2) },
      { line: "M61 46Q68 54 76 46" },
      { ink: "M94 2H124V14C124 25 118 31 112 32V38H119V44H99V38H106V32C100 31 94 25 94 14Z" },
      { gap: sparkle(109, 15, 8) },
      { line: "M94 6H87C87 16 90 20 96 21M124 6H131C131 16 128 20 122 21" },
      { ink: sparkle(132, 50, 9) + sparkle(24, 28, 10) + sparkle(16, 52, 5) },
    ],
  },
  "마귀&마녀": {
    listed: { width: 93, height: 68, box: [-3, -3, 160, 120] },
    layers: [
      { line: "M70 98C84 104 86 92 96 96" },
      { ink: "M92 88L108 96L94 104Z" },
      { body: "M46 72C34 50 14 44 0 54C9 58 12 66 11 76C18 71 25 74 27 83C34 78 42 81 48 90Z" },
      {
        body: "M72 72C82 54 96 48 110 56C103 60 100 68 101 76C95 72 90 75 88 82C82 78 76 82 72 90Z",
      },
      { limb: ["M51 96V107H45", 14] },
      { limb: ["M67 96V107H73", 14] },
      { body: "M46 66C41 78 41 90 43 100H75C77 90 77 78 72 66Z" },
      { body: ring(59, 44, 28) },
      {
        ink: "M35 30C26 20 26 9 31 1C36 9 43 14 50 17C44 20 38 25 35 30ZM83 30C92 20 92 9 87 1C82 9 75 14 68 17C74 20 80 25 83 30Z",
      },
      { line: "M43 36L52 45M52 36L43 45M66 36L75 45M75 36L66 45M46 56Q59 62 72 54" },
      { ink: "M58 58.5L70 55.5L65 66Z" },
      {
        body: "M118 24C113 13 106 9 97 10C100 14 99 17 101 20C100 24 103 27 108 28C110 32 115 33 120 32Z",
      },
      {
        body: "M133 20C134 10 140 4 149 3C148 8 150 10 149 14C152 17 150 21 145 23C145 27 141 29 136 29Z",
      },
      { body: "M108 30L142 21L148 43L114 52Z" },
      { line: ring(128, 36.5, 5.5) },
    ],
  },
};

/** Who has no level yet. */
export const newcomer = { layers: baby, box: [10, -4, 138, 119.5] as Box };
