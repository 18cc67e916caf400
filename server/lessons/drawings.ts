/*
 * Draws a lesson cover as an SVG text, in colours and with a ball path chosen by the lesson's
 * style. The scene is laid out on a fixed canvas of 1280 by 720 with the middle of the lane at x
 * 640, and later shapes cover earlier ones.
 */
import { ball, pin, star } from "../core/drawings.ts";

/** By style: the hall from top to bottom, the ball, and how far its path swings out. */
const looks: Record<string, [from: string, to: string, ball: string, swing: number]> = {
  1: ["#1d4ed8", "#7dd3fc", "#ef4056", 60],
  2: ["#0f766e", "#6ee7b7", "#2563eb", 200],
  3: ["#5b21b6", "#c4b5fd", "#f97316", 380],
  4: ["#be123c", "#fda4af", "#1e3a8a", 460],
  5: ["#0f172a", "#64748b", "#10b981", 300],
};

/** A cover: the lane with the ball's path into the pocket. The key is the style's id. */
function lesson(key: string): string {
  // hasOwn keeps a key such as constructor from finding an inherited member of the object. An
  // unknown style falls back to grey with no swing.
  const look = Object.hasOwn(looks, key) ? looks[key] : undefined;
  const [from, to, colour, swing] = look ?? ["#475569", "#cbd5e1", "#2563eb", 0];
  // Seven lines spread towards the viewer: the outermost left one runs from x 475 at the far end
  // to 190 at the near edge.
  const boards = [-3, -2, -1, 0, 1, 2, 3].map((n) => `M${640 + n * 55} 290L${640 + n * 150} 720`);
  // The middle arrow lies farthest down the lane, at y 430, and the outer two at 466, which gives
  // the V shape.
  const arrows = [-2, -1, 0, 1, 2].map(
    (n) => `M${640 + n * 92} ${430 + Math.abs(n) * 18}l13 30h-26z`,
  );

  // The swing moves only the curve's control point: 200 puts it at x 840, while the path still
  // ends at 672, just right of the front pin at 640. Dashes of 1 with round caps show as dots. The
  // back pins are drawn first so that the front ones overlap them.
  return `<svg xmlns="http://www.w3.org/2000/svg" width="1280" height="720">
    <linearGradient id="hall" x2="0" y2="1"><stop stop-color="${from}"/><stop offset="1" stop-color="${to}"/></linearGradient>
    <rect width="100%" height="100%" fill="url(#hall)"/>
    <circle cx="640" cy="230" r="330" fill="#fff" opacity=".08"/><circle cx="640" cy="230" r="230" fill="#fff" opacity=".1"/>
    ${star(170, 150, 2)}${star(280, 300, 1.1)}${star(1090, 120, 1.4)}${star(1160, 300, 2)}
    <path d="M392 290h496l432 430H-40z" fill="#0f172a" opacity=".25"/>
    <path d="M420 290h440l380 430H40z" fill="#f5d6a1"/>
    <path d="${boards.join("")}" stroke="#e2b877" stroke-width="4"/><path d="${arrows.join("")}" fill="#b7793a"/>
    ${[505, 595, 685, 775].map((x) => pin(x, 208, 0.9)).join("")}
    ${[548, 732].map((x) => pin(x, 220, 0.98)).join("")}${pin(640, 232, 1.08)}
    <path d="M480 600Q${640 + swing} 470 672 356" fill="none" stroke="${colour}" stroke-width="14" stroke-linecap="round" stroke-dasharray="1 30"/>
    <ellipse cx="440" cy="684" rx="84" ry="14" fill="#0f172a" opacity=".18"/>${ball(440, 596, 0.9, colour)}
  </svg>`;
}

export const drawings = { lesson };
