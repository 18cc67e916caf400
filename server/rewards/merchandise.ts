/*
 * Turns a key into an SVG picture of an article. One half of the key picks a drawing function from
 * `items`, the other three colours from `paints`; the function gets the last two, while the ground
 * is left for the backdrop. Unknown halves fall back separately, so any string gives a picture.
 */
import { ball, pin } from "../core/drawings.ts";

/** The ground of the picture, the item, and its shade. */
const paints = {
  blue: ["#e4eefe", "#2563eb", "#1a47b0"],
  red: ["#fdeaee", "#ef4056", "#bd2440"],
  green: ["#e0f6ef", "#12b08c", "#0b8268"],
  yellow: ["#fff5d9", "#fbb724", "#d98e0b"],
  navy: ["#e8ebf3", "#233468", "#141f45"],
} as const;

/**
 * Taken from the table, so a new paint extends the type by itself.
 */
export type Colour = keyof typeof paints;

/**
 * The ball keeps its yellow whatever the article's paint. The key ring and the socks draw a pin of
 * their own instead.
 */
const emblem = (x: number, y: number, size: number) =>
  `<g transform="translate(${x} ${y}) scale(${size})">${pin(-26, 0, 0.8, -10)}${ball(34, 42, 0.42, "#ffd25e")}</g>`;

/** Each around the middle of the picture, about 480 by 440. */
const items = {
  shirt: (main: string, shade: string) => `
    <path d="M-70-205-165-172-255-60l80 58 42-48v250q0 14 14 14h238q14 0 14-14V-50l42 48 80-58-90-112-95-33z" fill="${main}"/>
    <path d="M-255-60l80 58 14-16-81-58zM255-60l-80 58-14-16 81-58zM-133 186h266v14q0 14-14 14h-238q-14 0-14-14zM-76-203q76 24 152 0c-14 84-138 84-152 0z" fill="${shade}"/>
    ${emblem(0, 10, 1)}`,
  // The handle comes first, so that the body, whose edge is at 120, hides its ends at 110.
  mug: (main: string, shade: string) => `
    <path d="M110-80h30c120 0 120 190 0 190h-30" fill="none" stroke="${shade}" stroke-width="40"/>
    <path d="M-180-150h300v290q0 74-74 74h-152q-74 0-74-74z" fill="${main}"/>
    <ellipse cx="-30" cy="-150" rx="150" ry="34" fill="#fff"/><ellipse cx="-30" cy="-146" rx="130" ry="23" fill="#7a4a2b"/>
    <path d="M-150-80v190" stroke="#fff" stroke-width="14" stroke-linecap="round" opacity=".3"/>
    ${emblem(-26, 46, 1.1)}`,
  // The tag and its pin turn together by 12 degrees, around a point near the tag's middle.
  keyring: (main: string, shade: string) => `
    <circle cy="-170" r="62" fill="none" stroke="#98a3b5" stroke-width="16"/>
    <path d="M-14-108-58-40M16-108 100 50" stroke="#98a3b5" stroke-width="12" stroke-dasharray="14 16" stroke-linecap="round"/>
    <g transform="rotate(12 -80 80)"><rect x="-155" y="-62" width="150" height="272" rx="75" fill="${shade}"/>${pin(-80, 72, 1.08)}</g>
    ${ball(118, 118, 0.84, main)}`,
  // Two squares turned against each other, so that the shaded one shows at the edges like a lower
  // fold.
  towel: (main: string, shade: string) => `
    <rect x="-170" y="-190" width="370" height="370" rx="34" fill="${shade}" transform="rotate(7)"/>
    <g transform="rotate(-6)"><rect x="-195" y="-180" width="370" height="370" rx="34" fill="${main}"/>
    <rect x="-175" y="-160" width="330" height="330" rx="20" fill="none" stroke="#fff" stroke-width="5" stroke-dasharray="14 12" opacity=".7"/>
    ${emblem(-10, 0, 1.3)}</g>`,
  // The brim is drawn after the crown and covers its lower edge.
  cap: (main: string, shade: string) => `
    <ellipse cy="-158" rx="24" ry="14" fill="${shade}"/>
    <path d="M-190 80C-200-70-120-155 0-155S200-70 190 80z" fill="${main}"/>
    <path d="M0-155C-100-120-130-30-128 60M0-155C100-120 130-30 128 60" fill="none" stroke="${shade}" stroke-width="5"/>
    <path d="M-190 70q190-50 380 0c40 50 50 110 20 124-50 20-100-34-210-34s-160 54-210 34c-30-14-20-74 20-124z" fill="${shade}"/>
    ${emblem(0, -42, 0.76)}`,
  // The lid goes over the lower end of the straw.
  tumbler: (main: string, shade: string) => `
    <path d="M20-180l14-70 50-12" fill="none" stroke="#98a3b5" stroke-width="18" stroke-linecap="round" stroke-linejoin="round"/>
    <path d="M-118-140h236L92 184q-3 32-36 32H-56q-33 0-36-32z" fill="${main}"/>
    <rect x="-130" y="-186" width="260" height="56" rx="20" fill="${shade}"/>
    <path d="M-88-96-70 140" stroke="#fff" stroke-width="12" stroke-linecap="round" opacity=".3"/>
    ${emblem(6, 30, 0.9)}`,
  socks: (main: string, shade: string) => {
    // `body` and `heel` are parameters so that the pair can swap its two colours.
    const sock = (x: number, y: number, body: string, heel: string) => `
      <g transform="translate(${x} ${y})">
        <path d="M-60-200H70V70q0 40-34 62L-80 202c-70 36-124-56-60-100l80-56z" fill="${body}"/>
        <path d="M70 30V70q0 40-34 62L6 150C-16 90 14 40 70 30zM-80 202c-70 36-124-56-60-100l14-10q56 30 64 99z" fill="${heel}"/>
        <path d="M-60-170H70M-60-142H70" stroke="#fff" stroke-width="14"/>${pin(6, -50, 0.52)}
      </g>`;
    // The second sock overlaps the first and so lies in front.
    return sock(130, -16, shade, main) + sock(-30, 6, main, shade);
  },
  // The handle ends 20 units below the bag's upper edge, behind the body.
  bag: (main: string, shade: string) => `
    <path d="M-80-80c-10-210 170-210 160 0" fill="none" stroke="${shade}" stroke-width="24"/>
    <path d="M-165-100h330l14 296q1 20-20 20h-318q-21 0-20-20z" fill="${main}"/>
    <path d="M-164-72h328" stroke="#fff" stroke-width="4" stroke-dasharray="12 10" opacity=".6"/>
    ${emblem(0, 68, 1.15)}`,
};

export type Item = keyof typeof items;

/** The app's own goods on a plain ground; the key is "mug-red". */
export function merchandise(key: string): string {
  // "mug" alone leaves the colour undefined and comes out blue; a third part would be ignored.
  const [item, colour] = key.split("-");
  // Comparing the names of the entries matches the table's own keys only.
  const draw = Object.entries(items).find(([name]) => name === item)?.[1] ?? items.bag;
  const [ground, main, shade] =
    Object.entries(paints).find(([name]) => name === colour)?.[1] ?? paints.blue;
  // Moves the article's origin to the middle of the picture; 480 by 440 becomes 528 by 484.
  return `<svg xmlns="http://www.w3.org/2000/svg" width="840" height="720">
    <rect width="840" height="720" fill="${ground}"/>
    <circle cx="420" cy="350" r="290" fill="#fff" opacity=".6"/>
    <ellipse cx="420" cy="612" rx="220" ry="20" fill="${shade}" opacity=".14"/>
    <g transform="translate(420 360) scale(1.1)">${draw(main, shade)}</g>
  </svg>`;
}
