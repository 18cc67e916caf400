/** A lane seen from above, with the oil laid to so many feet: "drawn/oil/41.jpg". */
function oil(feet: string): string {
  // "41" gives 41 / 60 * 560, about 383 units. Text that is no number, and "0", count as 40; more
  // than 60 is cut to 60.
  const length = (Math.min(Number(feet) || 40, 60) / 60) * 560;
  const boards = Array.from({ length: 19 }, (_, index) => `M${138 + index * 18} 0V600`).join("");
  const layers = [
    [140, 1, "#bfdbfe"],
    [105, 0.8, "#60a5fa"],
    [62, 0.55, "#1d4ed8"],
  ] as const;
  // The longest, palest layer comes first, so the shorter, darker ones are painted over it. The
  // rectangles run past the lower edge, where the picture cuts them off.
  const film = layers.map(
    ([half, share, color]) =>
      `<rect x="${300 - half}" y="${600 - length * share}" width="${half * 2}" height="600" rx="24" fill="${color}"/>`,
  );
  // Rows of one to four pins, each centred on x = 300: the last has them at 174, 258, 342 and 426.
  const pins = [0, 1, 2, 3].flatMap((row) =>
    Array.from(
      { length: row + 1 },
      (_, index) => `<circle cx="${300 + (index - row / 2) * 84}" cy="${120 - row * 30}" r="16"/>`,
    ),
  );
  return `<svg xmlns="http://www.w3.org/2000/svg" width="600" height="600">
    <path d="M0 0h600v600H0z" fill="#1e293b"/><path d="M120 0h360v600H120z" fill="#e9c795"/>
    <path d="${boards}" stroke="#d4a96a" stroke-width="2"/>${film.join("")}
    <g fill="#fff">${pins.join("")}</g></svg>`;
}

export const drawings = { oil };
