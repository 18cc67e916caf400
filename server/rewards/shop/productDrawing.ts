/*
 * Draws a product's picture as SVG from a key such as "shoes-2563eb". The key is split into a
 * thing and a colour, the thing's function returns shapes around the point 0,0, and `product`
 * moves them to the middle of a tinted square. Shapes that come later cover earlier ones, so their
 * order within a drawing matters.
 */
import { ball, pin } from "../../core/drawings.ts";

const ink = "#1e293b";

/** Around the middle of the picture, about 340 square. */
const things: Record<string, (colour: string) => string> = {
  // The white bands are laid over the finished ball at a fifth of full strength, so its colour
  // shows through.
  ball: (colour) => `${ball(0, 0, 1.5, colour)}
    <path d="M-138 44c60-40 90 50 170 20s80-10 100 0M-100 104c50-20 70 22 140 8" fill="none" stroke="#fff" stroke-width="16" stroke-linecap="round" opacity=".2"/>`,
  // The white body comes first, then heel and toe in the colour, the laces and the dark sole. The
  // group sits 20 lower to balance the shape.
  shoes: (colour) => `<g transform="translate(0 20)">
    <path d="M-160-60c30 24 70 22 96-14l24-6c30 50 80 76 150 90 40 8 58 34 58 70h-334c-8-50-6-100 6-140z" fill="#fff"/>
    <path d="M-160-60c12 10 26 15 40 16 10 40 10 84 4 124h-50c-8-50-6-100 6-140zM84 4l26 6c40 8 58 34 58 70H70c-2-30 2-56 14-76z" fill="${colour}"/>
    <path d="M-26-54l-24 20M-2-32l-24 22M26-14 4 8" stroke="${colour}" stroke-width="10" stroke-linecap="round"/>
    <rect x="-172" y="76" width="346" height="28" rx="14" fill="${ink}"/></g>`,
  // The handle is drawn before the body, which hides its two lower ends.
  bag: (colour) => `
    <path d="M-60-60v-40c0-64 120-64 120 0v40" fill="none" stroke="${ink}" stroke-width="18"/>
    <path d="M-150 110c0-130 40-186 150-186s150 56 150 186q0 36-36 36h-228q-36 0-36-36z" fill="${colour}"/>
    <path d="M-116 0c30-56 202-56 232 0" fill="none" stroke="#fff" stroke-width="7" stroke-dasharray="10 8" opacity=".7"/>
    <rect x="-84" y="24" width="168" height="96" rx="20" fill="${ink}" opacity=".25"/>${pin(0, 72, 0.36)}`,
  shirt: (colour) => `
    <path d="M-44-146-116-120-176-36l58 38 22-28v172H96V-26l22 28 58-38-60-84-72-26z" fill="${colour}"/>
    <path d="M-96 60 96-4v34L-96 94zM-96 108 96 44v10L-96 118z" fill="#fff" opacity=".8"/>
    <path d="M-44-150 0-108l44-42 16 14-30 52L0-106l-30 22-30-52z" fill="#fff"/>
    <path d="M0-100v56" stroke="${ink}" stroke-width="7" stroke-linecap="round" opacity=".4"/>`,
  // Fingers and thumb keep their own fixed colour and come first, so that the guard covers where
  // they end.
  guard: (colour) => `
    <path d="M-46-40v-84M-10-40v-106M26-40v-96M58-30v-70M-56 30l-52-60" stroke="#f6cfb0" stroke-width="32" stroke-linecap="round"/>
    <path d="M-68-56H80c4 70-6 96-20 126v80H-52V70c-16-30-20-60-16-126z" fill="${colour}"/>
    <path d="M-58 84H66v22H-58zM-58 118H66v22H-58z" fill="${ink}"/>
    <circle cx="6" cy="8" r="30" fill="#fff"/><circle cx="6" cy="8" r="13" fill="${ink}"/>`,
  // The bottle moves 30 to the left to make room for the bubbles, which are outside its group and
  // do not move along.
  cleaner: (colour) => `<g transform="translate(-30 0)">
    <path d="M-22-70v-40h-44v-36h90l18 36-20 6v34z" fill="${ink}"/>
    <path d="M-26-74h52c10 34 44 40 44 80v120q0 22-22 22h-96q-22 0-22-22V6c0-40 34-46 44-80z" fill="${colour}"/>
    <path d="M-70 20H70v92H-70z" fill="#fff"/>${ball(0, 66, 0.32, colour)}</g>
    <g fill="#fff"><circle cx="100" cy="-70" r="26"/><circle cx="134" cy="-10" r="14"/><circle cx="70" cy="-128" r="11"/></g>`,
  // Circles without `cy` lie on the middle line. The loose end reaches down to 82 + 42 = 124, the
  // radius of the roll, so both share their lower edge.
  tape: (colour) => `
    <path d="M-20 82h180l-14 21 14 21H-20z" fill="${colour}" opacity=".7"/>
    <circle cx="-20" r="124" fill="${colour}"/><circle cx="-20" r="66" fill="#fff"/><circle cx="-20" r="52" fill="${colour}" opacity=".18"/>
    <circle cx="-20" r="96" fill="none" stroke="#fff" stroke-width="4" opacity=".35"/>`,
  // The dark, turned rectangle is a second layer that shows at the edges of the coloured one.
  towel: (colour) => `
    <rect x="-140" y="-110" width="260" height="240" rx="26" fill="${ink}" transform="rotate(-9)"/>
    <rect x="-122" y="-116" width="260" height="250" rx="26" fill="${colour}"/>
    <rect x="-104" y="-98" width="224" height="214" rx="16" fill="none" stroke="#fff" stroke-width="5" stroke-dasharray="12 9" opacity=".7"/>
    ${pin(8, 8, 0.72)}`,
};

/** The key names thing and colour: "shoes-2563eb". */
export function product(key: string): string {
  // A key that does not match in full falls back to no name and a grey, so nothing but six hex
  // digits gets into the markup as a colour.
  const [, name = "", hex = "94a3b8"] = /^([a-z]+)-([0-9a-f]{6})$/.exec(key) ?? [];
  const colour = `#${hex}`;
  // `hasOwn` keeps out inherited names: "constructor" consists of letters too and would otherwise
  // be found on the object. An unknown thing becomes a pin, though a valid colour still tints the
  // background.
  const thing = Object.hasOwn(things, name) ? things[name]?.(colour) : pin(0, 0, 1.4);
  // Shifted by 240 and 236, a drawing from -170 to 170 spans 70 to 410 across the 480 of the
  // picture.
  return `<svg xmlns="http://www.w3.org/2000/svg" width="480" height="480">
    <rect width="480" height="480" fill="#f4f6f9"/><rect width="480" height="480" fill="${colour}" opacity=".12"/>
    <ellipse cx="240" cy="396" rx="140" ry="14" fill="${ink}" opacity=".08"/>
    <g transform="translate(240 236)">${thing}</g>
  </svg>`;
}
