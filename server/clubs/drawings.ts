/*
 * Draws a club's emblem as SVG text from its key alone. The key as a number picks the colours and
 * the motif, and a random source seeded with the key picks the shape. All parts share a square of
 * 480 units centred on 240, with the lanes running out on both sides.
 */
import { ball, pin } from "../core/drawings.ts";
import { createRandom } from "../random.ts";

/** Emblems of demo clubs. */

const colours = [
  ["#1d4ed8", "#93c5fd"],
  ["#b91c1c", "#fecaca"],
  ["#047857", "#a7f3d0"],
  ["#6d28d9", "#ddd6fe"],
  ["#c2410c", "#fed7aa"],
  ["#0f172a", "#facc15"],
  ["#0e7490", "#a5f3fc"],
  ["#be185d", "#fbcfe8"],
] as const;

const shapes = [
  `M240 40l176 52v144c0 108-74 170-176 208C138 406 64 344 64 236V92z`,
  `M240 36a204 204 0 1 1 0 408 204 204 0 0 1 0-408z`,
  `M240 30l182 105v210L240 450 58 345V135z`,
];

/**
 * The shift makes up for the scale and keeps the wings centred: 240 × .8 + 48 is 240 again.
 */
const wings = `<path transform="translate(48 44) scale(.8)" d="M168 236c-44 6-90-14-112-54 34 8 62 4 88-8-18 0-36-8-48-22 34 4 62 0 84-14zM312 236c44 6 90-14 112-54-34 8-62 4-88-8 18 0 36-8 48-22-34 4-62 0-84-14z" fill="#fff"/>`;
const crown = `<path d="M176 148l-12-70 42 34 34-52 34 52 42-34-12 70z" fill="#facc15"/>`;
const stars = [170, 240, 310]
  .map(
    (x, index) =>
      `<path transform="translate(${x} ${index === 1 ? 96 : 112})" d="M0-20l6 13 14 2-10 10 2 14L0 12l-12 7 2-14L-20-5l14-2z" fill="#fff"/>`,
  )
  .join("");
const flames = `<path d="M240 84c52 52 30 70 58 92 10-12 12-22 10-36 46 50 62 104 40 152-20 46-62 66-108 66s-88-20-108-66c-20-48 0-92 36-124 0 20 4 30 16 38 12-44 6-70 56-122z" fill="#fb923c"/>`;

/**
 * A function, because two of the motifs take a ball colour that has to suit the background.
 */
const motifs = (ballColour: string) => [
  wings + pin(240, 250, 1.25),
  crown + ball(240, 262, 0.98, ballColour),
  stars + pin(188, 268, 0.98, -16) + pin(292, 268, 0.98, 16),
  flames + ball(240, 292, 0.66, "#111827"),
  pin(240, 208, 1.1) + ball(176, 320, 0.5, "#ef4056") + ball(304, 320, 0.5, "#f59e0b"),
];

/** Lanes on both sides: a club's home shows the whole width, its cards only the middle square. */
const lanes = [-200, -130, -60, 540, 610, 680]
  .map((x) => `M${x} 0v480M${x - 13} 206l13-30 13 30z`)
  .join("");

/** Neighbours differ: the key is a number. */
function emblem(key: string): string {
  // A key that is no number counts as 0 and gets the first colours and the first motif.
  const number = Number(key) || 0;
  const random = createRandom(`emblem-${key}`);
  // With eight pairs and five motifs, key 9 takes pair 1 and motif 4; a pair and a motif meet
  // again only 40 keys later.
  const [dark, pale] = colours[number % colours.length] ?? colours[0];
  const shape = random.pick(shapes);
  // A blue ball would vanish on the blue emblem.
  const choices = motifs(dark === colours[0][0] ? "#ef4056" : "#2563eb");
  // The view starts at -234, which leaves 234 units on each side of the square: 234 + 480 + 234 =
  // 948. The white line is the same shape shrunk around the centre, so it runs just inside the
  // edge.
  return `<svg xmlns="http://www.w3.org/2000/svg" width="948" height="480" viewBox="-234 0 948 480">
    <rect x="-234" width="948" height="480" fill="${pale}"/>
    <path d="${lanes}" fill="${dark}" stroke="${dark}" stroke-width="3" opacity=".16"/>
    <path d="${shape}" fill="${dark}"/>
    <path d="${shape}" fill="none" stroke="#fff" stroke-width="10" transform="translate(240 240) scale(.92) translate(-240 -240)"/>
    ${choices[number % choices.length] ?? ""}</svg>`;
}

export const drawings = { emblem };
