/*
 * Draws the still of a video as SVG text. The number in the key picks one of five colour sets and
 * one of three scenes, and the play button goes on top. The same key gives the same picture, as
 * nothing here is random.
 */
import { ball, pin } from "../core/drawings.ts";

const halls = [
  ["#0f2b52", "#2563eb", "#f97316"],
  ["#3b0764", "#a855f7", "#22d3ee"],
  ["#064e3b", "#10b981", "#ef4056"],
  ["#7c2d12", "#fb923c", "#2563eb"],
  ["#0f172a", "#64748b", "#facc15"],
] as const;

/**
 * Rows run from the four pins at the back to the single one in front, so nearer pins paint over
 * farther ones. At size 0.52, neighbours stand 2 * 52 * 0.52 = 54 apart and rows about 7.
 */
const rack = (x: number, y: number, size: number) =>
  [[-3, -1, 1, 3], [-2, 0, 2], [-1, 1], [0]]
    .flatMap((row, depth) =>
      row.map((place) => pin(x + place * 52 * size, y + depth * 14 * size, size)),
    )
    .join("");

const scenes: ((colour: string) => string)[] = [
  // Down the lane, with the ball's line.
  (colour) => `
    <path d="M355 220h250l255 320H100z" fill="#e9c38b"/>
    <path d="M405 220 252 540M455 220l-51 320M505 220l51 320M555 220l153 320" stroke="#c99a5b" stroke-width="3"/>
    ${rack(480, 175, 0.52)}
    <path d="M590 410c40-80 10-130-80-160" fill="none" stroke="#fff" stroke-width="9" stroke-linecap="round" stroke-dasharray="2 22"/>
    ${ball(570, 440, 0.72, colour)}`,
  // The hit.
  (colour) => `
    <rect y="420" width="960" height="120" fill="#e9c38b"/>
    ${pin(300, 220, 1.25, -38)}${pin(440, 170, 1.15, -10)}${pin(600, 180, 1.2, 24)}${pin(720, 290, 1.25, 62)}
    ${ball(470, 360, 1.2, colour)}`,
  // Before the throw.
  (colour) => `
    <rect y="380" width="960" height="160" fill="#e9c38b"/>
    ${rack(610, 290, 1.1)}${ball(260, 350, 1.3, colour)}`,
];

/** The still of a video. The key is a number, which chooses scene and colours. */
export function video(key: string): string {
  // The sign is dropped, and a key that does not start with a number counts as 0.
  const number = Math.abs(parseInt(key)) || 0;
  // Key 7 takes hall 2 and scene 1. Five and three share no factor, so pairs repeat only after 15
  // numbers.
  const [dark, light, colour] = halls[number % halls.length] ?? halls[0];
  return `<svg xmlns="http://www.w3.org/2000/svg" width="960" height="540">
    <radialGradient id="hall" r=".75"><stop stop-color="${light}"/><stop offset="1" stop-color="${dark}"/></radialGradient>
    <rect width="960" height="540" fill="url(#hall)"/>
    ${scenes[number % scenes.length]?.(colour)}
    <rect x="800" y="420" width="124" height="88" rx="24" fill="#0f172a" opacity=".7"/>
    <path d="M848 442v44l38-22z" fill="#fff"/>
  </svg>`;
}
