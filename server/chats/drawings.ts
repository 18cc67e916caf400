/*
 * Draws the score monitor of a bowling lane as SVG text. `monitor` picks three games for a key and
 * sets the frame, and `gameRow` turns the marks of each into ten boxes with running totals. Both
 * rely on the same column positions, so a change to the spacing has to be made in both.
 */
import { createRandom } from "../random.ts";
import { bowl } from "../records/bowling.ts";
import { framesOf, totalsOf } from "../records/tenpin.ts";

/** The first rows of the photos whose scores a post or a message tells: 207; 199; 212; 235, 248, 224. */
const toldGames = new Map([
  ["first-200", ["8/  7/  7/  X  X  X  7/  81  X  X9/"]],
  ["mine-199", ["9/  X  X  7/  8/  7/  X  81  X  X9/"]],
  ["3", ["X  X  9/  8/  X  81  X  X  X  8/9"]],
  [
    "series-700",
    [
      "X  9/  X  8/  X  X  7/  X  X  XX8",
      "8/  X  X  X  X  X  X  9/  X  8/9",
      "X  9-  X  9/  X  X  X  X  7/  XX9",
    ],
  ],
]);

function gameRow(marks: string, row: number): string {
  // Rows start at 320, 510 and 700, so the last box ends at 850, inside the screen that reaches
  // 894.
  const y = 320 + row * 190;
  const totals = totalsOf(marks);
  const frames = framesOf(marks).map((frame, index) => {
    const x = 150 + index * 96;
    const isLast = index === 9;
    const width = isLast ? 112 : 88;
    // The first mark decides before a spare is looked for, so a tenth frame of X9/ gets the strike
    // color.
    const color = frame.startsWith("X") ? "#ffd54a" : frame.includes("/") ? "#6ee7ff" : "#94a3b8";
    return `<rect x="${x}" y="${y}" width="${width}" height="150" rx="8" fill="${isLast ? "#1d4ed8" : "#16294d"}"/>
      <rect x="${x + 5}" y="${y + 5}" width="${width - 10}" height="58" rx="5" fill="#0b1730"/>
      <text x="${x + width / 2}" y="${y + 47}" font-size="31" fill="${color}">${Array.from(frame).join(" ")}</text>
      <text x="${x + width / 2}" y="${y + 122}" font-size="${isLast ? 46 : 35}" fill="#fff">${totals[index]}</text>`;
  });
  return `<circle cx="100" cy="${y + 75}" r="32" fill="${["#ef4056", "#3d8bfd", "#34d399"][row]}"/>${frames.join("")}`;
}

/** The monitor over a lane with three games, as bowlers photograph it. */
function monitor(key: string): string {
  // Told games come first and the cut to three below drops the surplus: "series-700" fills all
  // rows itself, while "first-200" leaves two to `bowl`.
  const games = [...(toldGames.get(key) ?? []), ...bowl(createRandom(key), "monitor", 3, 0)];
  // Numbers stand over the middle of their boxes: 150 + 88 / 2 = 194 for the first, 1014 + 112 / 2
  // = 1070 for the wider tenth.
  const numbers = Array.from(
    { length: 10 },
    (_, index) => `<text x="${index === 9 ? 1070 : 194 + index * 96}" y="248">${index + 1}</text>`,
  );
  return `<svg xmlns="http://www.w3.org/2000/svg" width="1200" height="1000">
    <linearGradient id="wall" x2="0" y2="1"><stop stop-color="#1b1030"/><stop offset="1" stop-color="#3b1d4f"/></linearGradient>
    <rect width="1200" height="1000" fill="url(#wall)"/>
    <rect x="34" y="170" width="1132" height="740" rx="26" fill="#05080f"/>
    <rect x="50" y="186" width="1100" height="708" rx="16" fill="#0d1c3a"/>
    <path d="M50 280h1100" stroke="#24407a" stroke-width="4"/>
    <g font-family="sans-serif" font-weight="700" text-anchor="middle">
      <g font-size="32" fill="#8fb4ff">${numbers.join("")}</g>
      ${games.slice(0, 3).map(gameRow).join("")}</g>
    <path d="M60 190L520 190 180 890 60 890z" fill="#fff" opacity=".05"/>
  </svg>`;
}

export const drawings = { monitor };
