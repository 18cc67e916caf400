/*
 * Builds the festival's pictures as SVG text. Small helpers each return a piece of markup, and the
 * posters and the wheel are put together from these once, when the module loads; the constants and
 * helpers must therefore stand above them. `festival` then only looks up a key and wraps the
 * content of its poster in a frame with a gradient. Later markup covers earlier markup, so the
 * order of the pieces within a picture matters.
 */
import { ball, pin } from "../core/drawings.ts";

/** The festival's pictures. Their few words are Latin, as a server may lack Korean letters. */

const gold = "#ffd54a";
/**
 * Serves as ink as well as ground: the faces of the Santa pins and the labels on the pale fields
 * use it, so it has to stay dark.
 */
const night = "#050f42";
const red = "#ef4056";
const green = "#12a67f";
const blue = "#2f7bf5";

/**
 * Joins with an empty string, as an array put straight into a template would leave commas between
 * the pieces.
 */
const times = (count: number, draw: (index: number) => string) =>
  Array.from({ length: count }, (_, index) => draw(index)).join("");

/**
 * `x` is the middle of the line and `y` its baseline. The text goes into the markup unchanged, so
 * a character such as an ampersand has to be passed as an entity.
 */
const words = (text: string, x: number, y: number, size: number, fill: string, spacing = 0) =>
  `<text x="${x}" y="${y}" font-size="${size}" fill="${fill}" letter-spacing="${spacing}" text-anchor="middle"
    font-family="Roboto, 'Noto Sans', 'Noto Sans CJK KR', Arial, sans-serif" font-weight="900">${text}</text>`;

/**
 * `x` and `y` are the top left corner, unlike in `gift` or `ticket`, which are placed by an origin
 * inside the shape. The fill may be anything SVG accepts, such as "url(#sky)" or a colour with
 * alpha.
 */
const box = (x: number, y: number, width: number, height: number, radius: number, fill: string) =>
  `<rect x="${x}" y="${y}" width="${width}" height="${height}" rx="${radius}" fill="${fill}"/>`;

/**
 * A star with four points, each one unit from the middle before scaling, so `size` is the distance
 * from the middle to a tip. The curves bend towards the middle, which makes the sides hollow.
 */
const sparkle = (x: number, y: number, size: number, fill = gold) =>
  `<path transform="translate(${x} ${y}) scale(${size})" d="M0-1Q0 0 1 0Q0 0 0 1Q0 0-1 0Q0 0 0-1z" fill="${fill}"/>`;

/**
 * One flake for every ten units of height, 60 for 600. The places follow from the index instead of
 * chance, so a picture comes out the same each time, and the remainders keep the centres inside
 * the area: flake 3 is at 786 % 720 = 66 across and 291 down.
 */
const snow = (height: number) =>
  times(
    Math.round(height / 10),
    (index) =>
      `<circle cx="${(index * index * 37 + index * 151) % 720}" cy="${(index * 97) % height}" r="${1.5 + (index % 3)}" fill="#fff" opacity="${0.2 + (index % 4) * 0.12}"/>`,
  );

/**
 * The bow comes first, so that the lid hides its lower end. The dark strip reaches 8 units below
 * the lid and looks like its shadow; the upright ribbon goes over both.
 */
const gift = (x: number, y: number, size: number, colour: string, ribbon = gold) => `
  <g transform="translate(${x} ${y}) scale(${size})">
    <path d="M0-46C-12-88-56-80-44-56C-39-47-18-46 0-46C18-46 39-47 44-56C56-80 12-88 0-46z" fill="${ribbon}"/>
    ${box(-50, -24, 100, 74, 7, colour)}${box(-50, -24, 100, 13, 0, "#00000026")}
    ${box(-58, -46, 116, 27, 7, colour)}${box(-10, -46, 20, 96, 0, ribbon)}
  </g>`;

/**
 * The origin is near the foot of the trunk, so `y` is about where the ground is. The layers go
 * from the bottom up, each overlapping the one below.
 */
const tree = (x: number, y: number, size: number) => `
  <g transform="translate(${x} ${y}) scale(${size})">
    ${box(-10, -24, 20, 30, 3, "#7a4a2b")}
    <path d="M0-130 78-20H-78z" fill="#0b7d60"/><path d="M0-170 62-70H-62z" fill="#0f9470"/>
    <path d="M0-206 44-122H-44z" fill="${green}"/>${sparkle(0, -208, 22)}
    ${ball(-28, -42, 0.1, red)}${ball(34, -46, 0.1, gold)}${ball(12, -94, 0.1, red)}${ball(-10, -142, 0.08, gold)}
  </g>`;

/**
 * Hat and face are drawn over the pin in its own coordinates, so they stay in place on it whatever
 * the tilt and size. The tilt turns everything around (x, y).
 */
const santaPin = (x: number, y: number, size: number, tilt: number) => `
  <g transform="translate(${x} ${y}) rotate(${tilt}) scale(${size})">
    ${pin(0, 0, 1)}<path d="M-24-88C-18-126 14-140 40-114L22-106 24-88z" fill="${red}"/>
    ${box(-29, -94, 58, 14, 7, "#e4eefb")}<circle cx="41" cy="-112" r="9" fill="#e4eefb"/>
    <g fill="${night}"><circle cx="-8" cy="-68" r="3"/><circle cx="8" cy="-68" r="3"/></g>
    <path d="M-5-60q5 5 10 0" fill="none" stroke="${night}" stroke-width="2.5" stroke-linecap="round"/>
  </g>`;

/**
 * Two arcs of six lamps each. `along` is a lamp's place on its arc, from 0 to 1, and the string
 * there is at 14 + 152 · along · (1 - along). Starting at 22 hangs each lamp 8 units lower, its
 * own radius, so it touches the string. Lamp 2 has along = 0.417 and is at 150 across and about 59
 * down. If the path changes, these numbers must follow.
 */
const garland = `<path d="M0 14Q180 90 360 14Q540 90 720 14" fill="none" stroke="#ffffff55" stroke-width="2"/>
  ${times(12, (index) => {
    const along = ((index % 6) + 0.5) / 6;
    const place = `cx="${index * 60 + 30}" cy="${22 + 152 * along * (1 - along)}" fill="${[gold, red, "#5fc1ef"][index % 3]}"`;
    return `<circle ${place} r="16" opacity=".2"/><circle ${place} r="8"/>`;
  })}`;

/**
 * A day that is done gets a filled disc with a pin, any other a dashed ring of nearly the same
 * size. The attendance poster has 14 in rows of five, the first eight done, and a gift about where
 * the fifteenth would be.
 */
const stamp = (x: number, y: number, isDone: boolean) =>
  isDone
    ? `<circle cx="${x}" cy="${y}" r="33" fill="${blue}"/>${pin(x, y, 0.23)}`
    : `<circle cx="${x}" cy="${y}" r="31" fill="none" stroke="#c1d2ee" stroke-width="3" stroke-dasharray="7 7"/>`;

/**
 * Centred on its origin, 188 by 92. The arcs in the two short sides curve inwards as notches, and
 * the dashed line marks the stub.
 */
const ticket = (x: number, y: number, tilt: number, colour: string) => `
  <g transform="translate(${x} ${y}) rotate(${tilt})">
    <path d="M-84-46H84q10 0 10 10v22a14 14 0 0 0 0 28v22q0 10-10 10H-84q-10 0-10-10v-22a14 14 0 0 0 0-28v-22q0-10 10-10z" fill="${colour}"/>
    <path d="M46-38v76" stroke="#fff" stroke-width="3" stroke-dasharray="6 8"/>${sparkle(-18, 0, 30, "#fff")}
  </g>`;

/**
 * Takes up the top of a poster down to a baseline at 156, so other content starts below that. The
 * default colours suit dark grounds; the pale attendance poster passes its own.
 */
const heading = (small: string, large: string, colour = "#fff", accent = gold) =>
  words(small, 360, 84, 24, accent, 6) + words(large, 360, 156, 64, colour);

/** 720 wide. */
const posters: Record<string, { height: number; from: string; to: string; content: string }> = {
  main: {
    height: 660,
    from: night,
    to: "#1d47b0",
    content: `${snow(600)}${garland}${words("2023 YEAR-END FESTIVAL", 360, 142, 24, gold, 6)}
      ${words("MERRY", 360, 236, 92, "#fff", 4)}${words("TOVRIN", 360, 326, 92, gold, 4)}
      ${sparkle(130, 200, 22)}${sparkle(596, 250, 16, "#fff")}
      <path d="M0 560Q180 510 380 560T720 540V660H0z" fill="#a9c4ee"/>${tree(84, 580, 1)}${tree(644, 574, 0.82)}
      <path d="M0 610Q360 540 720 610V660H0z" fill="#d5e3f8"/>
      ${santaPin(278, 512, 0.85, -9)}${santaPin(442, 512, 0.85, 9)}${santaPin(360, 504, 1.08, 0)}
      ${gift(182, 594, 0.7, red)}${ball(520, 584, 0.48, red)}${gift(598, 612, 0.48, green, "#fff")}`,
  },
  attendance: {
    height: 600,
    from: "#eaf3ff",
    to: "#cfe2ff",
    content: `${heading("EVERY DAY", "CHECK-IN", night, blue)}${box(110, 214, 500, 330, 36, "#0047bb22")}
      ${box(110, 204, 500, 330, 36, "#fff")}<path d="M110 262v-22q0-36 36-36h428q36 0 36 36v22z" fill="${red}"/>
      ${box(206, 186, 16, 46, 8, night)}${box(498, 186, 16, 46, 8, night)}
      ${times(14, (index) => stamp(180 + (index % 5) * 90, 316 + Math.floor(index / 5) * 82, index < 8))}
      ${gift(540, 488, 0.56, red)}${sparkle(66, 300, 22)}${sparkle(660, 430, 18, blue)}`,
  },
  records: {
    height: 600,
    from: "#2a1a78",
    to: "#6c4bd8",
    content: `${snow(600)}${heading("MY BOWLING YEAR", "2023 RECORDS")}${box(90, 210, 540, 320, 36, "#fff")}
      ${times(8, (index) => {
        const height = [70, 104, 90, 136, 124, 168, 190, 230][index] ?? 0;
        return box(134 + index * 58, 494 - height, 42, height, 12, index === 7 ? gold : "#c9bdf5");
      })}
      <path d="M155 396 213 362 271 376 329 330 387 342 445 298 503 276" fill="none" stroke="${red}" stroke-width="7" stroke-linecap="round" stroke-linejoin="round"/>
      ${sparkle(561, 240, 20, red)}${santaPin(76, 476, 0.85, -10)}${ball(636, 520, 0.5, red)}`,
  },
  roulette: {
    height: 230,
    from: "#d9304c",
    to: "#ff6a5d",
    content: `${snow(230)}${heading("ONE SPIN A DAY · 30 PINS", "LUCKY WHEEL")}${sparkle(70, 120, 24)}${sparkle(654, 96, 18, "#fff")}
      ${times(12, (index) => `<circle cx="${index * 60 + 30}" cy="240" r="36" fill="#fff"/>`)}`,
  },
  tessavo: {
    height: 620,
    from: "#06422c",
    to: "#0f9470",
    content: `${snow(620)}${heading("YEAR-END SPECIAL", "MYSTERY BOX")}
      <path d="M250 400 130 200H590L470 400z" fill="${gold}" opacity=".16"/>
      ${pin(290, 322, 0.9, -20)}${ball(420, 340, 0.62, blue)}${sparkle(364, 236, 24)}${sparkle(520, 250, 16, "#fff")}
      <path d="M230 380 170 330 150 372 230 410zM490 380l60-50 20 42-80 38z" fill="#c62a41"/>
      ${box(226, 376, 268, 196, 14, red)}${words("?", 360, 526, 150, gold)}
      ${gift(130, 536, 0.72, blue)}${gift(590, 542, 0.6, gold, red)}`,
  },
  draw: {
    height: 400,
    from: night,
    to: "#1d47b0",
    content: `${snow(400)}${heading("FIVE ROUNDS", "TOVRIN DRAW")}
      ${ticket(200, 290, -14, red)}${ticket(520, 290, 14, green)}${ticket(360, 272, 0, "#ffb020")}`,
  },
  gifts: {
    height: 260,
    from: "#ffffff",
    to: "#dbe8fb",
    content: `<path d="M0 226Q360 176 720 226V260H0z" fill="#fff"/>${tree(96, 224, 0.8)}${tree(628, 224, 0.68)}
      ${gift(240, 188, 0.7, red)}${gift(360, 166, 1, blue)}${gift(478, 192, 0.6, green, "#fff")}
      ${sparkle(196, 70, 14)}${sparkle(500, 80, 18)}`,
  },
};

/** The fields of the seeded wheel, clockwise from the top. */
const fields = [
  ["5%", "#fff4d6", night],
  ["₩3,000", red, "#fff"],
  ["10%", "#fff4d6", night],
  ["₩5,000", blue, "#fff"],
  ["15%", "#fff4d6", night],
  ["₩10,000", green, "#fff"],
] as const;

/**
 * The origin is the middle, so every part is drawn at the top and then turned: 24 lamps by 15
 * degrees each, six fields by 60. A field's corners at 142 across and 246 up lie on the radius of
 * 284, 30 degrees to either side. Odd fields hold amounts of money and get a gift, even ones a
 * ball whose colour is picked by index / 2. Labels of more than three characters are set smaller
 * to fit.
 */
const wheel = `<svg xmlns="http://www.w3.org/2000/svg" width="1000" height="1000" viewBox="-325 -325 650 650">
  <circle r="322" fill="${night}"/><circle r="292" fill="${gold}"/>
  ${times(24, (index) => `<circle transform="rotate(${index * 15})" cy="-307" r="7" fill="${index % 2 ? "#fff" : gold}"/>`)}
  ${fields
    .map(
      ([label, ground, ink], index) => `<g transform="rotate(${index * 60})">
        <path d="M0 0-142-246A284 284 0 0 1 142-246z" fill="${ground}" stroke="${gold}" stroke-width="4"/>
        ${words(label, 0, -196, label.length > 3 ? 44 : 58, ink)}
        ${index % 2 ? gift(0, -128, 0.46, "#fff") : ball(0, -136, 0.3, [blue, green, red][index / 2] ?? blue)}
      </g>`,
    )
    .join("")}
</svg>`;

export function festival(key: string): string {
  // Looks at own keys only; a plain lookup of "constructor" would find what every object inherits.
  const poster = Object.hasOwn(posters, key) ? posters[key] : undefined;
  // The wheel has no key of its own: whatever names no poster gets it.
  if (!poster) return wheel;
  const { height, from, to, content } = poster;
  // Two pixels to a unit, so the main poster of 720 by 660 becomes 1440 by 1320. The gradient
  // needs `x2` and `y2` to run downwards, as SVG's default is from left to right.
  return `<svg xmlns="http://www.w3.org/2000/svg" width="1440" height="${height * 2}" viewBox="0 0 720 ${height}">
    <linearGradient id="sky" x2="0" y2="1"><stop stop-color="${from}"/><stop offset="1" stop-color="${to}"/></linearGradient>
    ${box(0, 0, 720, height, 0, "url(#sky)")}${content}
  </svg>`;
}
