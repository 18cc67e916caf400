/*
 * Draws a thing for sale as an SVG picture of 1000 by 1000, in front of a wall and on a floor.
 * `goods` splits a key into thing and colour, picks the drawing function and its paint, and sets
 * the fragment that the function returns into the room. The fragments depend on that frame: they
 * fill shapes with the gradients `shadow` and `gloss`, which only `goods` defines. The random
 * numbers come from a generator created from the whole key, so the take counts too, though it is
 * never read by itself.
 */
import { createRandom, type Random } from "../../random.ts";

/** Dark, middle and light, by the colour that an offer names. */
const paints = {
  blue: ["#0b1f5c", "#1f5fe0", "#8fd0ff"],
  red: ["#4d0715", "#d91f43", "#ffa38f"],
  purple: ["#25094d", "#7a36d6", "#f0a3ff"],
  green: ["#05332c", "#12a07f", "#b6f58c"],
  orange: ["#5c2103", "#f07a1a", "#ffdd80"],
  pink: ["#6b1241", "#f06ba8", "#ffe0ee"],
  black: ["#090b10", "#2e3440", "#9aa5b8"],
  white: ["#a9b2c2", "#f4f6fa", "#5b8def"],
} as const;

/**
 * A colour is one part of a key that `goods` splits at hyphens, so its name must not contain one.
 */
export type Colour = keyof typeof paints;
type Paint = (typeof paints)[Colour];

/**
 * `width` is the horizontal radius, so the shadow spans twice as much: 340 at x 510 reaches from
 * 170 to 850, and is about 49 high on either side of `y`.
 */
const shadow = (x: number, y: number, width: number) =>
  `<ellipse cx="${x}" cy="${y}" rx="${width}" ry="${width / 7}" fill="url(#shadow)"/>`;

/**
 * Nine curved bands cross the ball, their starts 75 apart from y 150 to 750. They run from x 120
 * to 880, beyond the circle, and the clip path cuts them to its edge, so that turning them leaves
 * no gap at the sides.
 */
function ball([dark, middle, light]: Paint, random: Random): string {
  const swirls = Array.from({ length: 9 }, (_, index) => {
    const y = 150 + index * 75;
    // Each call takes a new number, so the control points of one band differ. The band at index 2
    // starts at y 300 and bends towards heights between 110 and 490.
    const bend = () => y + random.between(-190, 190);
    return `<path d="M120 ${y}C330 ${bend()} 420 ${bend()} 520 ${y}S760 ${bend()} 880 ${bend()}"
      stroke="${index % 2 ? dark : light}" stroke-width="${random.between(10, 54)}" opacity=".5"/>`;
  });
  const hole = (x: number, y: number, radius: number) =>
    `<circle cx="${x}" cy="${y}" r="${radius}" fill="#0a0c12" stroke="${light}" stroke-width="8"/>`;
  // Later shapes cover earlier ones: the stand, the ball, its swirls, the holes, then the gloss
  // over them all. Swirls and holes turn by separate angles, but both about the ball's centre at
  // 500 480, which keeps the holes on the ball.
  return `${shadow(510, 815, 340)}
    <path d="M365 735h270l22 66q-157 44-314 0z" fill="#20242e"/>
    <clipPath id="ball"><circle cx="500" cy="480" r="300"/></clipPath>
    <circle cx="500" cy="480" r="300" fill="${middle}"/>
    <g clip-path="url(#ball)"><g fill="none" transform="rotate(${random.between(-50, 50)} 500 480)">${swirls.join("")}</g></g>
    <g transform="rotate(${random.between(-25, 35)} 500 480)">${hole(470, 330, 27)}${hole(552, 330, 27)}${hole(511, 500, 38)}</g>
    <circle cx="500" cy="480" r="300" fill="url(#gloss)"/>
    <ellipse cx="365" cy="305" rx="62" ry="26" transform="rotate(-42 365 305)" fill="#fff" opacity=".55"/>`;
}

/**
 * Takes no random numbers, so takes of one colour differ only in the room behind them. The same
 * holds for the other things below.
 */
function roller([dark, middle, light]: Paint): string {
  const wheel = (x: number) =>
    `<circle cx="${x}" cy="812" r="48" fill="#171a21"/><circle cx="${x}" cy="812" r="22" fill="#c5ccd8"/>`;
  // Only the panel grows with `height`; seam and zip keep their distance from the top. The two
  // pockets cover y 305 to 470 and 495 to 780, inside the body, which ends at 820.
  const pocket = (y: number, height: number) => `
    <rect x="335" y="${y}" width="330" height="${height}" rx="36" fill="${middle}"/>
    <path d="M365 ${y + 38}h270" stroke="${dark}" stroke-width="8" stroke-dasharray="7 5"/>
    <rect x="598" y="${y + 36}" width="16" height="46" rx="7" fill="#dfe4ec"/>`;
  // The wheels come before the body, which hides them down to y 820 and leaves the lowest 40 units
  // in sight.
  return `${shadow(500, 858, 320)}
    <path d="M425 300V135h150v165" fill="none" stroke="#b7bfcc" stroke-width="16"/>
    <rect x="405" y="108" width="190" height="42" rx="20" fill="#171a21"/>
    ${wheel(325)}${wheel(675)}
    <rect x="295" y="265" width="410" height="555" rx="64" fill="${dark}"/>
    ${pocket(305, 165)}${pocket(495, 285)}
    <path d="M335 715l330-105v44L335 757z" fill="${light}"/>`;
}

/**
 * One handle is drawn before the body, which hides its ends, and the other after it, so that they
 * appear behind and in front of the bag.
 */
function tote([dark, middle, light]: Paint): string {
  return `${shadow(500, 800, 400)}
    <path d="M385 400c0-260 230-260 230 0" fill="none" stroke="${dark}" stroke-width="28"/>
    <path d="M290 340h420q90 0 106 100l28 280q6 72-66 72H222q-72 0-66-72l28-280q16-100 106-100z" fill="${middle}"/>
    <path d="M158 700h684q14 92-64 92H222q-78 0-64-92z" fill="${dark}"/>
    <path d="M235 405h530" stroke="${dark}" stroke-width="9" stroke-dasharray="8 6"/>
    <path d="M350 710V430c0-280 300-280 300 0v280" fill="none" stroke="${dark}" stroke-width="34"/>
    <rect x="435" y="196" width="130" height="52" rx="24" fill="${light}"/>
    <rect x="400" y="500" width="200" height="160" rx="24" fill="${light}"/>
    <path d="M422 534h156" stroke="${dark}" stroke-width="7" stroke-dasharray="7 5"/>`;
}

function shoes([dark, middle, light]: Paint): string {
  // The shoe is drawn around its own origin and then moved to `x` and `y`. The shadow stands
  // outside that group and has to add the offset itself.
  const shoe = (x: number, y: number) => `${shadow(x + 330, y + 292, 390)}
    <g transform="translate(${x} ${y})">
      <path d="M30 30q90 62 170 10l50-46q22-12 36 12c50 70 150 122 270 146 70 14 100 44 96 98H8C-6 170 6 90 30 30z" fill="${middle}" stroke="${dark}" stroke-width="5"/>
      <path d="M30 30q30 20 62 28c30 60 34 130 22 192H8C-6 170 6 90 30 30zM556 152c70 14 100 44 96 98H490q4-70 66-98z" fill="${dark}"/>
      <path d="M170 250l96-126 30 22-78 104zM250 250l70-90 32 18-56 72z" fill="${light}"/>
      <path d="M292 32l-24 30M328 64l-24 30M368 92l-22 30M412 116l-20 30" stroke="${light}" stroke-width="12" stroke-linecap="round"/>
      <path d="M2 244h654q8 34-26 36H250l-70-10v22H14q-18-8-12-48z" fill="#f3ead9" stroke="#c9bba0" stroke-width="4"/>
    </g>`;
  // The second shoe lies lower and further left and is drawn last, so it overlaps the first.
  return shoe(240, 385) + shoe(110, 540);
}

function brace([dark, middle, light]: Paint): string {
  // `half` is half the strap's width, measured from the middle at x 500. With 140 the strap runs
  // from 360 to 640, and its stitching, 12 further in, from 372 to 628.
  const strap = (y: number, half: number) => `
    <rect x="${500 - half}" y="${y}" width="${half * 2}" height="84" rx="18" fill="#1b1e26"/>
    <rect x="${512 - half}" y="${y + 12}" width="${half * 2 - 24}" height="60" rx="10" fill="none" stroke="${light}" stroke-width="3" stroke-dasharray="9 7"/>`;
  // The shadow stays outside the turned group, so it lies level while the brace leans.
  return `${shadow(500, 830, 330)}<g transform="rotate(24 500 500)">
    <path d="M395 830l15-340c-50-70-52-150-30-220l12-110q36-40 70 0l10 90h110c60 80 58 160 8 240l15 340z" fill="${middle}" stroke="${dark}" stroke-width="12" stroke-linejoin="round"/>
    ${strap(590, 140)}${strap(710, 145)}
    <circle cx="500" cy="450" r="56" fill="#d5dae3" stroke="#7d8797" stroke-width="12" stroke-dasharray="8 6"/>
    <circle cx="500" cy="450" r="18" fill="${dark}"/>
    <path d="M440 310h130M445 345h120" stroke="${light}" stroke-width="12" stroke-linecap="round"/></g>`;
}

function shirt([dark, middle, light]: Paint): string {
  return `${shadow(500, 850, 340)}
    <path d="M400 170L270 215 140 400l120 70 50-66v426h380V404l50 66 120-70-130-185-130-45z" fill="${middle}"/>
    <path d="M310 700l380-210v90L310 790z" fill="${light}"/><path d="M310 790l380-210v250H310zM140 400l120 70 20-27-119-73zM860 400l-120 70-20-27 119-73z" fill="${dark}"/>
    <path d="M410 150h180l24 34-54 86-60-50-60 50-54-86z" fill="${dark}"/>
    <path d="M500 225v150" stroke="${dark}" stroke-width="14" stroke-linecap="round"/>
    <circle cx="605" cy="365" r="28" fill="${light}"/>`;
}

/**
 * The names are the first part of the keys, so they too must contain no hyphen.
 */
const things = { ball, roller, tote, shoes, brace, shirt };
export type Thing = keyof typeof things;

const rooms = [
  ["#eef1f5", "#d9b98c"],
  ["#f6efe6", "#c79f6f"],
  ["#e3ebf3", "#b9c2cf"],
  ["#ecefe7", "#e2c9a3"],
] as const;

/**
 * The file name without its ending has the form of key that `goods` reads: "ball", "blue" and 3
 * give "ball-blue-3".
 */
export const goodsPicture = (thing: Thing, colour: Colour, take: number) =>
  `drawn/goods/${thing}-${colour}-${take}.jpg`;

/** A thing for sale as its owner photographs it at home; the key is "ball-blue-3". */
export function goods(key: string): string {
  const [thing, colour] = key.split("-");
  // Searching the entries finds only names listed in `things`, not inherited ones such as
  // "constructor". An unknown thing is drawn as a ball, and an unknown colour as blue.
  const draw = Object.entries(things).find(([name]) => name === thing)?.[1] ?? ball;
  const paint = Object.entries(paints).find(([name]) => name === colour)?.[1] ?? paints.blue;
  const random = createRandom(key);
  // Room and thing share one generator, and the room is picked first. Another call before or
  // between them would change the swirls of every ball.
  const [wall, floor] = random.pick(rooms);
  // The lines between the planks spread towards the viewer: the one for 1 runs from x 710 at the
  // wall to 880 at the lower edge.
  const planks = [-2, -1, 0, 1, 2].map((at) => `M${500 + at * 210} 620L${500 + at * 380} 1000`);
  return `<svg xmlns="http://www.w3.org/2000/svg" width="1000" height="1000">
    <radialGradient id="shadow"><stop stop-opacity=".45"/><stop offset="1" stop-opacity="0"/></radialGradient>
    <radialGradient id="gloss" cx=".36" cy=".3" r=".8"><stop stop-color="#fff" stop-opacity=".3"/><stop offset=".45" stop-opacity="0"/><stop offset="1" stop-opacity=".6"/></radialGradient>
    <rect width="1000" height="620" fill="${wall}"/><rect y="620" width="1000" height="380" fill="${floor}"/>
    <rect y="590" width="1000" height="30" fill="#fff" opacity=".8"/>
    <path d="${planks.join("")}" stroke="#000" stroke-width="3" opacity=".08"/>
    ${draw(paint, random)}
  </svg>`;
}
