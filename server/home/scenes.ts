/*
 * Builds the illustrations of the banners as pieces of SVG markup. Small helpers return one shape
 * each, `days` and `bars` prepare repeated shapes, and `scenes` puts them together once, when the
 * module loads. The pieces are not pictures by themselves: they refer to gradients such as
 * `url(#gold)`, so `paints` has to stand in the same SVG. Coordinates are relative to the scene's
 * middle, and the banner's drawing moves and scales the whole. Later shapes cover earlier ones, so
 * the order within a scene is its depth.
 */
import { ball, pin } from "../core/drawings.ts";

/** What the scenes paint with. */
export const paints = `
  <linearGradient id="gold" x2="1" y2="1"><stop stop-color="#ffe98a"/><stop offset="1" stop-color="#f9a410"/></linearGradient>
  <linearGradient id="paper" x2="0" y2="1"><stop stop-color="#fff"/><stop offset="1" stop-color="#dfe8fb"/></linearGradient>
  <linearGradient id="ruby" x2="1" y2="1"><stop stop-color="#ff6b8b"/><stop offset="1" stop-color="#e30250"/></linearGradient>
  <linearGradient id="wood" x2="0" y2="1"><stop stop-color="#ffd9a0" stop-opacity="0"/><stop offset=".3" stop-color="#ffd9a0"/><stop offset="1" stop-color="#f3a95a"/></linearGradient>
  <radialGradient id="gloss" cx=".32" cy=".26" r=".85"><stop stop-color="#fff" stop-opacity=".4"/><stop offset=".5" stop-color="#fff" stop-opacity="0"/><stop offset="1" stop-color="#050f42" stop-opacity=".45"/></radialGradient>`;

/**
 * Lays light and shade over a plain ball. The second circle has the same middle and a radius of
 * 100 × `size`, so a ball of size 0.62 gets a gloss of radius 62. The gradient is measured against
 * the circle it fills, which lets one `gloss` serve balls of any size, with the highlight at the
 * upper left.
 */
const glossyBall = (x: number, y: number, size: number, colour: string) =>
  `${ball(x, y, size, colour)}<circle cx="${x}" cy="${y}" r="${100 * size}" fill="url(#gloss)"/>`;

/**
 * Everything is drawn around 0, 0 and then scaled, turned and moved, in that order, so `tilt`
 * turns the coin around its own middle and `size` does not shift its place. The darker circle lies
 * 7 to the right and 5 down, and what sticks out from under the gold one reads as the coin's edge.
 * The radius is 56 × `size`: 70 for the coin of size 1.25 in `calendar`.
 */
const coin = (x: number, y: number, size: number, tilt = 0) => `
  <g transform="translate(${x} ${y}) rotate(${tilt}) scale(${size})">
    <circle cx="7" cy="5" r="56" fill="#d97f06"/><circle r="56" fill="url(#gold)"/>
    <circle r="44" fill="#f59e0b" opacity=".55"/>${pin(0, 0, 0.33)}
  </g>`;

/**
 * A star with four points, each 20 × `size` from the middle at `x`, `y`; at size 2 it measures 80
 * across.
 */
const sparkle = (x: number, y: number, size: number, colour = "#fff") =>
  `<path transform="translate(${x} ${y}) scale(${size})" d="M0-20Q3-3 20 0 3 3 0 20-3 3-20 0-3-3 0-20z" fill="${colour}"/>`;

/**
 * Here `x`, `y` is the strip's top left corner, not its middle, and the strip turns around that
 * corner. A changed `tilt` therefore also swings the strip to another spot.
 */
const confetti = (x: number, y: number, tilt: number, colour: string) =>
  `<rect transform="translate(${x} ${y}) rotate(${tilt})" width="30" height="13" rx="4" fill="${colour}"/>`;

/**
 * The shadow under a scene, centred at x = 0. `width` is the radius, so `floor(246, 250)` reaches
 * from -250 to 250. It has to come before the things that stand on it, or it would darken them.
 */
const floor = (y: number, width: number) =>
  `<ellipse cy="${y}" rx="${width}" ry="20" fill="#050f42" opacity=".18"/>`;

/**
 * Twelve days in three rows of four, the first seven ticked. They are placed for the calendar's
 * sheet and turn with it, because they are inserted inside its rotated group.
 */
const days = Array.from({ length: 12 }, (_, day) => {
  // The columns lie at -126, -42, 42 and 126, evenly around the middle, and the rows at -36, 46
  // and 128. Day 7 has column 3 and row 1, so it lies at 126, 46. With a radius of 31 the last row
  // ends at 159, inside the sheet's lower edge at 196.
  const place = `translate(${-126 + (day % 4) * 84} ${-36 + Math.floor(day / 4) * 82})`;
  return day < 7
    ? `<g transform="${place}"><circle r="31" fill="#1f6bff"/><path d="m-13 1 9 10 18-20" fill="none" stroke="#fff" stroke-width="8" stroke-linecap="round" stroke-linejoin="round"/></g>`
    : `<circle transform="${place}" r="31" fill="#c9d6ee"/>`;
});

/**
 * The bars stand on y = 150: SVG counts downwards, so a height of 226 starts at 150 - 226 = -76.
 * They begin every 72 from x = -170, and the last, highlighted one ends at 168. The red line in
 * `chart` is written out by hand to pass over their middles, with its final dot at x = 142, so
 * other heights or distances need another path there.
 */
const bars = [70, 118, 100, 168, 226].map(
  (height, index) =>
    `<rect x="${-170 + index * 72}" y="${150 - height}" width="50" height="${height}" rx="14" fill="${index === 4 ? "#1f6bff" : "#a9c8ff"}"/>`,
);

/** Each lies around its middle and is about 540 by 540. */
export const scenes = {
  podium: `
    ${floor(246, 250)}
    <rect x="-232" y="130" width="170" height="116" rx="16" fill="#9dbcfb"/>
    <rect x="62" y="160" width="170" height="86" rx="16" fill="#7fa5f5"/>
    <rect x="-88" y="76" width="176" height="170" rx="16" fill="url(#paper)"/>
    <path d="m-18 138 24-16v82" fill="none" stroke="#1458e8" stroke-width="18" stroke-linecap="round" stroke-linejoin="round"/>
    <path d="M-92-186h-52c0 74 26 104 72 112M92-186h52c0 74-26 104-72 112" fill="none" stroke="#f9b62b" stroke-width="20" stroke-linejoin="round"/>
    <path d="M-17-40h34l8 76h-50z" fill="#ee9c0c"/><rect x="-62" y="30" width="124" height="46" rx="12" fill="url(#gold)"/>
    <path d="M-98-216H98v84c0 66-42 108-98 108s-98-42-98-108z" fill="url(#gold)"/>
    <rect x="-110" y="-232" width="220" height="28" rx="14" fill="#fff0a8"/>
    <path d="m0-170 14 29 32 5-23 22 5 32-28-15-28 15 5-32-23-22 32-5z" fill="#fff" stroke="#fff" stroke-width="6" stroke-linejoin="round"/>
    ${pin(-162, 45, 0.85)}${glossyBall(160, 98, 0.62, "#ff3d6e")}
    ${confetti(-226, -170, 30, "#ff6b8b")}${confetti(196, -216, -35, "#5fe3c0")}${confetti(200, -40, 50, "#ffd94a")}
    ${sparkle(-186, -236, 1.2)}${sparkle(236, -124, 1.4)}`,

  gift: `
    ${floor(240, 220)}
    <rect x="-160" y="10" width="320" height="230" rx="24" fill="url(#paper)"/>
    <rect x="-32" y="10" width="64" height="230" fill="url(#ruby)"/>
    ${coin(-84, -14, 0.95, -16)}${coin(30, -34, 1.1, 10)}${coin(124, -4, 0.8, 24)}
    <rect x="-172" y="6" width="344" height="40" rx="16" fill="#fff"/><rect x="-32" y="6" width="64" height="40" fill="#ff5c80"/>
    <g transform="translate(-14 -150) rotate(-14)">
      <path d="M0-30c-26-76-124-76-104-20C-94-26-40-30 0-30zm0 0c26-76 124-76 104-20C94-26 40-30 0-30z" fill="none" stroke="#ff7d9b" stroke-width="20" stroke-linejoin="round"/>
      <rect x="-184" y="-32" width="368" height="68" rx="20" fill="#fff"/><rect x="-32" y="-32" width="64" height="68" fill="url(#ruby)"/>
    </g>
    ${coin(212, -104, 0.66, 20)}${coin(-196, 196, 0.8, -20)}${sparkle(-226, -10, 1.3)}${sparkle(196, -226, 1.1)}${sparkle(226, 60, 0.9)}`,

  map: `
    ${floor(236, 240)}
    <g stroke-linejoin="round" stroke-width="16">
      <path d="M-196 10-68-26-84 186-240 222z" fill="#fff" stroke="#fff"/>
      <path d="M68 10 196-26 240 186 84 222z" fill="#fff" stroke="#fff"/>
      <path d="M-68-26 68 10 84 222-84 186z" fill="#e1ecf7" stroke="#e1ecf7"/>
    </g>
    <path d="M-186 34-100 10l-6 60-92 26zM112 140l92-24 12 56-100 22z" fill="#b3ecd4"/>
    <path d="M-190 176C-120 100-70 170 0 104S130 90 176 34" fill="none" stroke="#1f6bff" stroke-width="12" stroke-linecap="round" stroke-dasharray="2 26"/>
    <circle cx="-190" cy="176" r="18" fill="#1f6bff"/><ellipse cy="100" rx="52" ry="15" fill="#050f42" opacity=".18"/>
    <path d="M0 96C-44 36-126-36-126-124a126 126 0 0 1 252 0C126-36 44 36 0 96z" fill="url(#ruby)"/>
    <circle cy="-124" r="84" fill="#fff"/>${glossyBall(0, -124, 0.66, "#1f6bff")}
    ${sparkle(-200, -130, 1.4)}${sparkle(196, -200, 1.1)}${sparkle(216, -96, 0.7)}`,

  strike: `
    <path d="M-70-130h250L300 330h-620z" fill="url(#wood)"/>
    <path d="M-20-130-196 330M30-130-72 330M80-130 52 330M130-130 176 330" stroke="#c2003f" stroke-width="3" opacity=".14"/>
    ${pin(-40, -130, 0.92, -28)}${pin(200, -120, 0.92, 36)}${pin(80, -170, 0.95, 8)}${pin(146, -20, 1.1, 20)}${pin(24, -30, 1.2, -8)}
    <ellipse cx="-76" cy="250" rx="104" ry="18" fill="#7a2a00" opacity=".25"/>${glossyBall(-84, 130, 1.22, "#1447d6")}
    ${sparkle(74, 96, 2)}${sparkle(-130, -50, 1.1)}${sparkle(250, -240, 1.2)}`,

  calendar: `
    ${floor(246, 210)}
    <g transform="rotate(6)">
      <rect x="-196" y="-204" width="392" height="400" rx="44" fill="url(#paper)"/>
      <path d="M-196-100v-60a44 44 0 0 1 44-44h304a44 44 0 0 1 44 44v60z" fill="url(#ruby)"/>
      <path d="M-100-230v58M100-230v58" stroke="#fff" stroke-width="26" stroke-linecap="round"/>
      ${days.join("")}
    </g>
    ${coin(176, 140, 1.25, 14)}${coin(-206, 190, 0.7, -18)}${sparkle(246, -170, 1.3)}${sparkle(252, 10, 0.8)}`,

  chart: `
    ${floor(236, 220)}
    <g transform="rotate(-5)">
      <rect x="-216" y="-206" width="432" height="396" rx="44" fill="#fff"/>${bars.join("")}
      <path d="m-146 26 72-56 72 16 72-72 72-56" fill="none" stroke="#ff3d6e" stroke-width="13" stroke-linecap="round" stroke-linejoin="round"/>
      <circle cx="142" cy="-142" r="19" fill="#fff" stroke="#ff3d6e" stroke-width="12"/>
      <path d="M-164-150h120M-164-112h64" stroke="#dbe5f6" stroke-width="20" stroke-linecap="round"/>
    </g>
    ${glossyBall(200, 170, 0.72, "#ff3d6e")}${sparkle(250, -236, 1.4)}`,

  bag: `
    ${floor(240, 240)}
    <path d="M-166-96h272l28 310a24 24 0 0 1-24 26h-280a24 24 0 0 1-24-26z" fill="url(#paper)"/>
    <path d="M-100-50v-100a70 70 0 0 1 140 0v100" fill="none" stroke="#f9b62b" stroke-width="20" stroke-linecap="round"/>
    <g fill="none" stroke="#e30250" stroke-width="17" stroke-linecap="round">
      <circle cx="-80" cy="46" r="23"/><circle cx="4" cy="138" r="23"/><path d="M10 26-86 158"/>
    </g>
    ${pin(196, 0, 1.25, 12)}${glossyBall(140, 146, 0.94, "#1f8bff")}${sparkle(-216, -150, 1.4)}${sparkle(150, -216, 1.1)}`,
};

/**
 * Taken from the keys, so a banner that names a scene which is not drawn here fails the type
 * check.
 */
export type Scene = keyof typeof scenes;
