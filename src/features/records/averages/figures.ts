/*
 * Describes cartoon characters as data: each is a list of layers whose SVG path strings share one
 * coordinate grid. Nothing is drawn here. Whoever draws a list has to go through it from first to
 * last, because a body covers what came before it and a gap cuts into the ink beneath. The helpers
 * run once, when the module loads, so readers get plain strings. A character has the same key in
 * figures and in smallBoxes, so a new one needs an entry in both.
 */
import { holes, ring } from "@/ui/icons/shapes";

/** What a figure is built from, one layer over the other. */
export interface Layer {
  /** An outline that hides what is behind it. */
  body?: string;
  /** An arm or a leg: a line that is drawn as a tube so wide. */
  limb?: string;
  /**
   * The limb's thickness in grid units. Every limb here has one, but the type doesn't demand it,
   * so a forgotten width compiles.
   */
  width?: number;
  /**
   * Open curves such as a smile, or closed outlines such as a ring.
   */
  line?: string;
  /**
   * Filled shapes; one string may hold several, as a pair of eyes does.
   */
  ink?: string;
  /** Taken out of the ink below. */
  gap?: string;
}

/** A sparkle of four points. */
const sparkle = (x: number, y: number, size: number) => {
  // How near the centre the curves are pulled. For sparkle(32, 26, 12) it is 1.68: the path starts
  // at 32 14, bends towards 33.68 24.32 and reaches 44 26. A larger share would make a fatter
  // star.
  const waist = size * 0.14;
  return `M${x} ${y - size}Q${x + waist} ${y - waist} ${x + size} ${y}Q${x + waist} ${y + waist} ${x} ${y + size}Q${x - waist} ${y + waist} ${x - size} ${y}Q${x - waist} ${y - waist} ${x} ${y - size}Z`;
};

/**
 * Two limbs come before the body, which hides where they join it, and two come after, so they lie
 * in front. The face has to follow the ring of the head, or it would vanish behind it.
 */
const baby: Layer[] = [
  { limb: "M54 95L72 107", width: 15 },
  { limb: "M96 84L108 106H113", width: 14 },
  { body: "M98 62C76 50 42 54 34 82C30 96 42 106 58 105C76 103 94 100 104 90Z" },
  { line: "M60 56C55 68 58 88 71 101" },
  { limb: "M51 94L57 107H31L22 102", width: 15 },
  { limb: "M88 84L90 107H96", width: 14 },
  { body: ring(113, 46, 31) },
  { line: "M108 16C101 2 121 -3 123 7C124 14 114 15 115 8" },
  { ink: ring(113, 47, 3.4) + ring(132, 47, 3.4) },
  { line: "M117 57Q122.5 63 128 57" },
  { line: "M84 47C79 43 75 49 80 55C82 57 84 57 85 56" },
];

/**
 * The compiler takes any string as a key, so a name without a figure gives undefined at run time.
 * In 볼고수 the star-shaped gap stands right after the cup's ink and spans 101 to 117 across and 7 to
 * 23 down, within the cup.
 */
export const figures: Record<string, Layer[]> = {
  거북이: [
    { body: "M54 62C44 44 26 36 16 43C9 49 15 60 25 64C34 68 42 76 47 84Z" },
    { body: "M102 62C112 44 130 36 140 43C147 49 141 60 131 64C122 68 114 76 109 84Z" },
    { limb: "M55 100L42 113", width: 17 },
    { limb: "M101 100L114 113", width: 17 },
    { body: ring(78, 29, 22) },
    { line: "M64 28Q69 33 74 28M82 28Q87 33 92 28M74.5 39Q78 42 81.5 39" },
    { body: ring(78, 82, 36) },
    { line: ring(78, 82, 27) + "M78 46V55M107 61L100 67M49 61L56 67M114 86L105 85M42 86L51 85" },
    { ink: holes(78, 85, 27, 3.6) },
    { line: "M17 76Q11 84 17 92M139 76Q145 84 139 92M28 82Q24 87 28 92M128 82Q132 87 128 92" },
    { line: "M108 13H116L108 23H116M122 2H128L122 9H128" },
  ],
  신생아: [{ ink: ring(9, 92, 4) + ring(2, 76, 2.6) + ring(20, 82, 2.6) + ring(14, 64, 2) }, ...baby],
  볼린이: [
    { limb: "M72 86L56 98L40 90", width: 14 },
    { limb: "M92 66L110 58L118 42", width: 12 },
    { body: ring(121, 26, 16) },
    { ink: holes(121, 26, 16, 2.4) },
    { limb: "M88 88L102 94L98 107H106", width: 14 },
    { body: "M68 58C64 72 64 82 64 91C76 98 88 98 98 91C98 80 95 68 92 56Z" },
    { line: "M65 76C76 81 88 81 97 76" },
    { limb: "M70 67L50 74L42 58", width: 12 },
    { body: ring(80, 35, 27) },
    { ink: "M53 34C50 16 62 7 78 7C76 4 78 0 83 -1C82 2 84 5 88 8C102 10 109 22 107 34C100 30 94 26 92 20C84 28 66 32 53 34Z" },
    { line: "M65 40Q69.5 33 74 40M86 40Q90.500 33 95 40" },
    { ink: "M70 47H90A10 10 0 0 1 70 47Z" },
    { ink: sparkle(32, 26, 12) + sparkle(22, 50, 6) + sparkle(134, 66, 9) },
  ],
  볼중수: [
    { line: "M18 66H6M14 112H34M22 78H2" },
    { body: "M50 50C40 42 32 52 18 44C22 52 18 55 20 62C32 66 40 58 52 60Z" },
    {
      body: "M24 92C24 77 38 71 56 73C76 75 84 84 100 84C110 84 112 80 122 80C134 80 141 86 141 93S134 106 122 106C112 106 110 102 100 102C84 102 76 111 56 113C38 115 24 107 24 92Z",
    },
    { line: "M98 84V102M106 83V103" },
    { body: "M50 50C45 60 44 70 46 82H74C76 70 74 58 70 50Z" },
    { limb: "M60 80L78 88L72 104H82", width: 15 },
    { limb: "M64 62L88 60L110 48", width: 12 },
    { body: ring(64, 31, 26) },
    { ink: "M38 30C30 26 30 20 32 16C36 18 38 17 40 15C38 10 40 5 43 2C47 6 52 6 56 4C78 0 92 14 90 26C80 26 72 22 66 16C58 24 48 26 38 30Z" },
    { ink: "M46 28H93L90 38C87 44 77 43 75 36L73 33L71 36C69 44 57 45 54 38L52 33L46 32Z" },
    { line: "M62 48Q71 52 77 46" },
  ],
  볼고수: [
    { body: "M38 100H94V140H38ZM94 112H126V140H94ZM8 118H38V140H8Z" },
    { limb: "M58 84V95H50", width: 14 },
    { limb: "M74 84V95H82", width: 14 },
    { limb: "M80 62L98 58L106 44", width: 13 },
    { body: "M53 56C49 68 49 78 50 88H82C83 76 83 66 79 56Z" },
    { line: "M54 60L66 76L78 60" },
    { limb: "M54 65L39 74L50 84", width: 12 },
    { body: ring(66, 34, 26) },
    { ink: "M40 36C36 18 48 6 66 7C84 6 94 18 92 34C86 32 84 28 82 22C72 26 62 24 56 18C54 26 48 32 40 36Z" },
    { ink: ring(60, 37, 3.2) + ring(78, 37, 3.2) },
    { line: "M61 46Q68 54 76 46" },
    { ink: "M94 2H124V14C124 25 118 31 112 32V38H119V44H99V38H106V32C100 31 94 25 94 14Z" },
    { gap: sparkle(109, 15, 8) },
    { line: "M94 6H87C87 16 90 20 96 21M124 6H131C131 16 128 20 122 21" },
    { ink: sparkle(132, 50, 9) + sparkle(24, 28, 10) + sparkle(16, 52, 5) },
  ],
  "마귀&마녀": [
    { line: "M70 98C84 104 86 92 96 96" },
    { ink: "M92 88L108 96L94 104Z" },
    { body: "M46 72C34 50 14 44 0 54C9 58 12 66 11 76C18 71 25 74 27 83C34 78 42 81 48 90Z" },
    { body: "M72 72C82 54 96 48 110 56C103 60 100 68 101 76C95 72 90 75 88 82C82 78 76 82 72 90Z" },
    { limb: "M51 96V107H45", width: 14 },
    { limb: "M67 96V107H73", width: 14 },
    { body: "M46 66C41 78 41 90 43 100H75C77 90 77 78 72 66Z" },
    { body: ring(59, 44, 28) },
    { ink: "M35 30C26 20 26 9 31 1C36 9 43 14 50 17C44 20 38 25 35 30ZM83 30C92 20 92 9 87 1C82 9 75 14 68 17C74 20 80 25 83 30Z" },
    { line: "M43 36L52 45M52 36L43 45M66 36L75 45M75 36L66 45M46 56Q59 62 72 54" },
    { ink: "M58 58.5L70 55.5L65 66Z" },
    { body: "M120 18C114 8 106 4 97 6C100 10 99 13 101 16C99 20 102 24 108 25C110 29 116 30 122 28Z" },
    { body: "M136 14C138 4 144 -2 153 -3C152 2 154 4 154 8C157 11 155 16 150 19C150 23 145 26 139 26Z" },
    { body: "M108 24L148 14L154 38L114 48Z" },
    { line: ring(131, 31, 6) },
    { line: "M100 40L92 44M106 56L98 62" },
  ],
};
/**
 * The very array that 신생아 spreads into its own list, so an edit to baby changes both; only the
 * four dots are left out here.
 */
export const noTier = baby;
/**
 * Left, top, width and height: it runs to 148 across and 115.5 down, which takes in the lowest
 * foot, at 107 plus half of 15.
 */
export const noTierBox = [10, -4, 138, 119.5];
/**
 * Width and height, then the part of the grid shown. 신생아 starts at -2 because its dot at 2 with
 * radius 2.6 reaches -0.6.
 */
export const smallBoxes = {
  거북이: [91, 69, [0, -2, 155, 124]], 신생아: [73, 53, [-2, -4, 150, 120]], 볼린이: [65, 68, [14, -2, 130, 118]],
  볼중수: [67, 70, [0, -2, 144, 120]], 볼고수: [70, 73, [6, -2, 136, 124]], "마귀&마녀": [93, 68, [-4, -6, 164, 122]],
};
