/*
 * Draws the pictures of missions and of the things to vote for as SVG text, with no image files. A
 * key picks the drawing: for a mission it names a scene, and for a candidate it is split into a
 * kind and its details. The small helpers return fragments drawn around the point 0,0, which the
 * scenes move and scale into place, and only mission and candidate wrap them in a whole picture.
 * SVG paints in the order of the text, so what comes later in a string covers what comes before.
 */
import { ball, pin, star } from "../core/drawings.ts";

const colours: Record<string, string> = {
  blue: "#2563eb",
  red: "#ef4056",
  violet: "#7c3aed",
  orange: "#f97316",
  green: "#10b981",
};

/**
 * SVG applies these from right to left: the content is scaled, then turned around its own middle,
 * then moved. So x and y are in units of the picture and are not scaled. With x -200, size 1.4 and
 * tilt 0, a point at 100 lands at -200 + 140 = -60. A positive tilt turns clockwise.
 */
const placed = (x: number, y: number, size: number, tilt: number, content: string) =>
  `<g transform="translate(${x} ${y}) rotate(${tilt}) scale(${size})">${content}</g>`;

/**
 * A flat shadow. It has no cx and so is centred on 0, and scenes put it first so that things stand
 * on top of it.
 */
const ground = (y: number, width: number) =>
  `<ellipse cy="${y}" rx="${width}" ry="26" fill="#0f172a" opacity=".14"/>`;

/**
 * Reaches from -128 to 128 across and from -100 to 100 down, before the stroke. That stroke has
 * the colour of the fill and serves to round the corners. The white collar and stripes follow the
 * body, or it would hide them.
 */
const shirt = (colour: string) => `
  <path d="M-36-100-84-84-128-24-88 4-68-20v120H68V-20L88 4l40-28-44-60-48-16z" fill="${colour}" stroke="${colour}" stroke-width="10" stroke-linejoin="round"/>
  <path d="M-38-104 0-66l38-38 12 8-22 46L0-66l-28 16-22-46z" fill="#fff"/>
  <path d="M0-66v50M-68 44 68 14M-68 66 68 36" stroke="#fff" stroke-width="7" opacity=".85"/>`;

/**
 * Measures 460 by 220 around its middle. The two arcs of radius 34 bend inwards and cut the
 * notches at the left and right edges, and the dotted line at 110 marks the stub.
 */
const ticket = (colour: string) => `
  <path d="M-230-110h460v76a34 34 0 0 0 0 68v76h-460V34a34 34 0 0 0 0-68z" fill="${colour}" stroke="${colour}" stroke-width="20" stroke-linejoin="round"/>
  <path d="M110-96V96" stroke="#94a3b8" stroke-width="8" stroke-dasharray="4 22" stroke-linecap="round"/>
  ${ball(-105, 0, 0.66, "#ef4056")}
  <path d="M-10-26h84M-10 26h56" stroke="#cbd5e1" stroke-width="22" stroke-linecap="round"/>`;

/** Around the middle of the picture, about 700 by 600. */
const scenes: Record<string, [from: string, to: string, content: string]> = {
  balls: [
    "#7dd3fc",
    "#2563eb",
    `${ground(215, 350)}${ball(-225, 90, 1.2, "#7c3aed")}${ball(225, 90, 1.2, "#f97316")}
    ${ball(0, 45, 1.75, "#ef4056")}
    <path d="M-90-150-112-262-48-216 0-288l48 72 64-46-22 112z" fill="#fde047" stroke="#fde047" stroke-width="16" stroke-linejoin="round"/>`,
  ],
  ballot: [
    "#5eead4",
    "#0d9488",
    `${ground(255, 300)}<rect x="-210" y="-10" width="420" height="260" rx="24" fill="#fff"/>
    <rect x="-240" y="-60" width="480" height="70" rx="22" fill="#dbeafe"/>
    <rect x="-130" y="-38" width="260" height="22" rx="11" fill="#1e3a8a"/>
    <rect x="-96" y="-260" width="192" height="236" rx="14" fill="#fff"/>
    <path d="m-48-146 34 36 64-76" fill="none" stroke="#ef4056" stroke-width="24" stroke-linecap="round" stroke-linejoin="round"/>
    ${ball(0, 130, 0.72, "#2563eb")}`,
  ],
  lane: [
    "#818cf8",
    "#312e81",
    `<path d="M-190-40h380l290 540h-960z" fill="#f5d6a1"/>
    <path d="m-114-40-174 540M-38-40l-58 540M38-40l58 540m18-540 174 540" stroke="#e2b877" stroke-width="5"/>
    ${[-135, -45, 45, 135].map((x) => pin(x, -125, 0.95)).join("")}
    ${[-92, 92, 0].map((x) => pin(x, x ? -100 : -75, 1.05)).join("")}${ball(120, 230, 1.2, "#ef4056")}`,
  ],
  shield: [
    "#fb7185",
    "#be123c",
    `${pin(-250, 40, 1.8, -20)}${pin(250, 40, 1.8, 20)}
    <path d="M0-270c70 44 130 56 200 56V20c0 130-90 210-200 260C-110 230-200 150-200 20v-234c70 0 130-12 200-56z" fill="#fff"/>
    <path d="M0-230c56 32 108 46 166 49V20c0 108-72 176-166 222C-94 196-166 128-166 20v-201c58-3 110-17 166-49z" fill="#1e3a8a"/>
    ${ball(0, 40, 1, "#fbbf24")}${star(-74, -112, 1.3)}${star(0, -136, 1.9)}${star(74, -112, 1.3)}`,
  ],
  podium: [
    "#38bdf8",
    "#1e40af",
    `${ground(280, 370)}<rect x="-330" y="130" width="230" height="150" rx="16" fill="#dbeafe"/>
    <rect x="100" y="170" width="230" height="110" rx="16" fill="#bfdbfe"/>
    <rect x="-115" y="50" width="230" height="230" rx="16" fill="#fff"/>
    <path d="m-26 130 32-22v116" fill="none" stroke="#f59e0b" stroke-width="26" stroke-linecap="round" stroke-linejoin="round"/>
    ${pin(0, -110, 1.6)}${pin(-220, 10, 1.2)}${pin(220, 60, 1.1)}`,
  ],
  trophy: [
    "#fcd34d",
    "#ea580c",
    `${ground(255, 350)}<path d="M-150-200h-84c0 120 44 166 110 176M150-200h84c0 120-44 166-110 176" fill="none" stroke="#fff" stroke-width="30" stroke-linejoin="round"/>
    <path d="M-156-250h312v140c0 110-64 176-126 190v100h-60V80c-62-14-126-80-126-190z" fill="#fff"/>
    <rect x="-120" y="170" width="240" height="80" rx="18" fill="#1e3a8a"/>
    ${ball(0, -100, 0.8, "#2563eb")}${pin(-270, 135, 1.15, -8)}${pin(270, 135, 1.15, 8)}`,
  ],
  quiz: [
    "#c4b5fd",
    "#6d28d9",
    `<path d="M-170-270h340a70 70 0 0 1 70 70V20a70 70 0 0 1-70 70H30l-90 80V90h-110a70 70 0 0 1-70-70v-220a70 70 0 0 1 70-70z" fill="#fff"/>
    <path d="M-62-146c0-84 124-84 124-4 0 48-62 48-62 100" fill="none" stroke="#6d28d9" stroke-width="38" stroke-linecap="round"/>
    <circle cy="18" r="24" fill="#ef4056"/>${pin(-250, 190, 1.3, -14)}${ball(210, 210, 1, "#fbbf24")}`,
  ],
  bag: [
    "#6ee7b7",
    "#047857",
    `${ground(280, 330)}<path d="M-70-190v-100H70v100" fill="none" stroke="#e2e8f0" stroke-width="22" stroke-linejoin="round"/>
    <rect x="-150" y="-210" width="300" height="450" rx="64" fill="#1e3a8a"/>
    <rect x="-104" y="-154" width="208" height="130" rx="30" fill="#2563eb"/>
    <rect x="-104" y="10" width="208" height="170" rx="30" fill="#2563eb"/>
    <path d="M-70-116H70M-70 50H70" stroke="#fff" stroke-width="10" stroke-linecap="round"/>
    <g fill="#0f172a" stroke="#fff" stroke-width="10"><circle cx="-108" cy="244" r="34"/><circle cx="108" cy="244" r="34"/></g>
    ${ball(265, 185, 0.9, "#ef4056")}${pin(-260, 145, 1.3, -6)}`,
  ],
  gift: [
    "#f9a8d4",
    "#c026d3",
    `${ground(255, 300)}<rect x="-200" y="-30" width="400" height="280" rx="22" fill="#fff"/>
    <rect x="-230" y="-110" width="460" height="100" rx="22" fill="#fdf2f8"/>
    <path d="M0-110v360" stroke="#2563eb" stroke-width="64"/>
    <path d="M0-116c-30-130-180-140-160-46 8 40 100 46 160 46zm0 0c30-130 180-140 160-46-8 40-100 46-160 46z" fill="none" stroke="#2563eb" stroke-width="30" stroke-linejoin="round"/>
    ${ball(250, 180, 0.8, "#fbbf24")}`,
  ],
  tickets: [
    "#fdba74",
    "#e11d48",
    placed(-20, -90, 1.15, -14, ticket("#fef3c7")) + placed(20, 100, 1.2, 6, ticket("#fff")),
  ],
  shirts: [
    "#e0f2fe",
    "#7dd3fc",
    placed(-200, -20, 1.4, -10, shirt("#ef4056")) +
      placed(200, -20, 1.4, 10, shirt("#10b981")) +
      placed(0, 50, 1.9, 0, shirt("#2563eb")),
  ],
  split: [
    "#64748b",
    "#0f172a",
    `${pin(-260, -70, 1.8)}${pin(260, -70, 1.8)}${ball(0, 170, 1.2, "#f97316")}
    <path d="M0 10v-200m-44 44 44-48 44 48" fill="none" stroke="#fff" stroke-width="16" stroke-linecap="round" stroke-linejoin="round" opacity=".5"/>`,
  ],
};

/** A mission's picture, square unless it is given another height; the key names its scene. */
function mission(key: string, height = 1000): string {
  // A key without a scene still gives a picture: one large pin on a grey ground.
  const [from, to, content] = scenes[key] ?? ["#94a3b8", "#475569", pin(0, 0, 2.4)];
  // The view box puts 0,0 in the middle, so a scene needs no change for another height; there is
  // just more background above and below. Its 1000 units are drawn 1080 pixels wide, and the
  // height takes the same factor of 1.08 to avoid distortion: 1350 units give 1458 pixels and run
  // from -675 to 675.
  return `<svg xmlns="http://www.w3.org/2000/svg" width="1080" height="${height * 1.08}" viewBox="-500 ${-height / 2} 1000 ${height}">
    <linearGradient id="sky" x2="1" y2="1"><stop stop-color="${from}"/><stop offset="1" stop-color="${to}"/></linearGradient>
    <rect x="-500" y="${-height / 2}" width="1000" height="${height}" fill="url(#sky)"/>
    <g fill="#fff" opacity=".09"><circle r="420"/><circle r="320"/></g>
    ${star(330, -290, 2)}${star(400, -190, 1)}${star(-390, 330, 1.4)}${content}
  </svg>`;
}

/** The ten pins from above; those named still stand. */
function leave(standing: string[]): string {
  // The back row comes first because y grows downwards, which leaves the head pin at the bottom.
  const rows = [[7, 8, 9, 10], [4, 5, 6], [2, 3], [1]];
  const spots = rows.flatMap((row, line) =>
    row.map((number, place) => {
      // The names come from a split key and are strings, so the number has to be turned into one
      // to match. For "7" and "10" those two pins are red and the other eight grey.
      const colour = standing.includes(String(number)) ? "#ef4056" : "#cbd5e1";
      // Centres each row on 0, with 56 between pins: the row of four stands at -84, -28, 28 and
      // 84, and the single pin at 0. The rows lie 50 apart, at -62, -12, 38 and 88.
      const x = (place - (row.length - 1) / 2) * 56;
      return `<circle cx="${x}" cy="${line * 50 - 62}" r="20" fill="${colour}"/>`;
    }),
  );
  return spots.join("");
}

/** What can be voted for: "ball-red", "shirt-blue", "leave-7-10". */
function candidate(key: string): string {
  // "leave-7-10" gives the kind "leave" and the details "7" and "10"; "ball-red" gives "ball" and
  // "red".
  const [kind, ...details] = key.split("-");
  // Only the first detail is tried as a colour. An unknown or absent one gives grey, as do the pin
  // numbers of a leave, which makes no use of this colour.
  const colour = colours[details[0] ?? ""] ?? "#64748b";
  // All three are drawn on each call and one is picked below, so a new kind needs just an entry
  // here.
  const things: Record<string, string> = {
    ball: ball(0, 0, 1.1, colour),
    shirt: placed(0, 0, 0.9, 0, shirt(colour)),
    leave: leave(details),
  };
  // The drawing area runs from -160 to 160 both ways, at 1.5 pixels a unit. An unknown kind leaves
  // only the pale background.
  return `<svg xmlns="http://www.w3.org/2000/svg" width="480" height="480" viewBox="-160 -160 320 320">
    <rect x="-160" y="-160" width="320" height="320" fill="#eef3fa"/>${things[kind ?? ""] ?? ""}
  </svg>`;
}

/** As tall as the card of a festival round. */
const round = (key: string) => mission(key, 1350);

export const drawings = { mission, round, candidate };
