import { createRandom } from "../random.ts";

/** The monitor over a lane, as bowlers photograph it: strikes, spares and open frames. */
function monitor(key: string): string {
  const random = createRandom(key);
  const frame = (index: number, row: number): string => {
    const x = 150 + index * 92;
    const y = 330 + row * 190;
    const strike = `<path d="M${x + 46} ${y + 14}l26 26m0-26l-26 26" stroke="#ffd54a" stroke-width="7"/>`;
    const spare = `<path d="M${x + 46} ${y + 40}l26-26v26z" fill="#6ee7ff"/>`;
    const open = `<path d="M${x + 48} ${y + 27}h22" stroke="#94a3b8" stroke-width="6"/>`;
    const mark = random.chance(0.5) ? strike : random.chance(0.75) ? spare : open;
    return `<rect x="${x}" y="${y}" width="84" height="130" rx="8" fill="#16294d"/>
      <rect x="${x + 40}" y="${y + 6}" width="38" height="42" rx="5" fill="#0b1730"/>${mark}
      <path d="M${x + 18} ${y + 96}h${20 + index * 3}" stroke="#dbeafe" stroke-width="12" opacity=".9"/>`;
  };
  const rows = [0, 1, 2].map((row) => {
    const frames = Array.from({ length: 10 }, (_, index) => frame(index, row)).join("");
    return `<circle cx="98" cy="${395 + row * 190}" r="34" fill="${["#ef4056", "#3d8bfd", "#34d399"][row]}"/>${frames}`;
  });
  return `<svg xmlns="http://www.w3.org/2000/svg" width="1200" height="1000">
    <linearGradient id="wall" x2="0" y2="1"><stop stop-color="#1b1030"/><stop offset="1" stop-color="#3b1d4f"/></linearGradient>
    <rect width="1200" height="1000" fill="url(#wall)"/>
    <rect x="34" y="170" width="1132" height="740" rx="26" fill="#05080f"/>
    <rect x="50" y="186" width="1100" height="708" rx="16" fill="#0d1c3a"/>
    <path d="M50 280h1100" stroke="#24407a" stroke-width="4"/>
    <path d="M90 234h190M930 234h180" stroke="#8fb4ff" stroke-width="16" stroke-linecap="round"/>
    <g stroke-linecap="round" stroke-linejoin="round" fill="none">${rows.join("")}</g>
    <path d="M60 190L520 190 180 890 60 890z" fill="#fff" opacity=".05"/>
  </svg>`;
}

export const drawings = { monitor };
