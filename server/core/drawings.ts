/** Banners without words: phones lay none over them, and a server may lack Korean letters. */

const formats = { wide: [1320, 640], tile: [990, 480], poster: [1440, 1500] } as const;

/**
 * Draws around its own middle, from -100 to 100 in height, so size 1.1 makes a pin 220 units tall.
 * SVG applies the transforms from right to left: the pin is scaled, then tilted about its middle,
 * then moved to x and y. A positive tilt leans it clockwise.
 */
export const pin = (x: number, y: number, size: number, tilt = 0) => `
  <g transform="translate(${x} ${y}) rotate(${tilt}) scale(${size})">
    <path d="M0-100c17 0 26 14 24 32-2 16-8 24-4 40 5 22 20 36 20 68 0 34-14 60-18 60h-44c-4 0-18-26-18-60 0-32 15-46 20-68 4-16-2-24-4-40-2-18 7-32 24-32z" fill="#fff"/>
    <path d="M-21-46h42M-20-32h40" stroke="#ef4056" stroke-width="8"/>
    <path d="M24 30c4 30-2 54-10 70h8c4 0 18-26 18-60 0-8-1-15-3-22z" fill="#0f2b52" opacity=".12"/>
  </g>`;

/**
 * The radius is 100 before scaling, so size 1.25 gives 125. The colour goes into the attribute as
 * it stands and must be one that SVG understands.
 */
export const ball = (x: number, y: number, size: number, colour: string) => `
  <g transform="translate(${x} ${y}) scale(${size})">
    <circle r="100" fill="${colour}"/>
    <path d="M-72-32a80 80 0 0 1 44-44" fill="none" stroke="#fff" stroke-width="12" stroke-linecap="round" opacity=".5"/>
    <g fill="#0f172a" opacity=".7"><circle cx="2" cy="-42" r="12"/><circle cx="36" cy="-46" r="12"/><circle cx="26" cy="-10" r="14"/></g>
  </g>`;

/**
 * The points reach 20 units from the middle at size 1.
 */
export const star = (x: number, y: number, size: number) =>
  `<path transform="translate(${x} ${y}) scale(${size})" d="M0-20 6-6 20 0 6 6 0 20-6 6-20 0-6-6z" fill="#fff" opacity=".8"/>`;

/** Around the middle of the picture, about 900 by 440. */
const scenes: Record<string, { from: string; to: string; content: string }> = {
  strike: {
    from: "#3d8bfd",
    to: "#1d4ed8",
    content: [
      pin(120, -60, 1.1, -18),
      pin(225, -90, 1.1, 8),
      pin(330, -40, 1.1, 34),
      pin(190, 50, 1.2, -6),
      ball(-120, 60, 1.25, "#f97316"),
      `<path d="M-420 40h130M-460 90h150M-400 140h110" stroke="#fff" stroke-width="14" stroke-linecap="round" opacity=".4"/>`,
    ].join(""),
  },
  trophy: {
    from: "#fbbf24",
    to: "#ea580c",
    content: `<path d="M-90-150H90v90c0 70-40 110-90 110s-90-40-90-110z" fill="#fff"/>
      <path d="M-90-120h-60c0 80 30 110 72 116M90-120h60c0 80-30 110-72 116" fill="none" stroke="#fff" stroke-width="22"/>
      <path d="M-16 44h32v60h60v40H-76v-40h60z" fill="#fff"/>
      ${pin(-300, 20, 1.2, -10)}${pin(300, 20, 1.2, 10)}`,
  },
  friends: {
    from: "#34d399",
    to: "#0d9488",
    content: [
      ball(-230, 40, 1.1, "#2563eb"),
      ball(0, 20, 1.35, "#ef4056"),
      ball(240, 40, 1.1, "#7c3aed"),
      pin(-120, -70, 0.7, -6),
      pin(126, -70, 0.7, 6),
    ].join(""),
  },
  gift: {
    from: "#a78bfa",
    to: "#6d28d9",
    content: `<rect x="-150" y="-40" width="300" height="190" rx="14" fill="#fff"/>
      <rect x="-170" y="-90" width="340" height="70" rx="14" fill="#fff"/>
      <path d="M0-90v240M-170-24h340" stroke="#ef4056" stroke-width="26"/>
      <path d="M0-92c-20-70-110-80-100-24 4 24 60 24 100 24zm0 0c20-70 110-80 100-24-4 24-60 24-100 24z" fill="none" stroke="#ef4056" stroke-width="20"/>
      ${pin(-310, 30, 1.1, -14)}${ball(310, 60, 0.9, "#f59e0b")}`,
  },
};

/** The key names scene and format: "strike-wide". */
function banner(key: string): string {
  const [name = "", format = ""] = key.split("-");
  // An unknown or absent format falls back to wide, as does "wide" itself.
  const [width, height] = format === "tile" || format === "poster" ? formats[format] : formats.wide;
  // An unknown scene still gives a picture: one pin on grey.
  const scene = scenes[name] ?? { from: "#94a3b8", to: "#475569", content: pin(0, 0, 1.4) };
  // The smaller ratio keeps a scene inside both sides. A poster of 1440 by 1500 gets min(1.44,
  // 3.125) = 1.44, so its width decides and the spare height stays sky.
  const size = Math.min(width / 1000, height / 480);
  // Stars are placed by shares of the whole picture, outside the scaled scene, so they must carry
  // the scale themselves. Even places sit lower, at 0.24 of the height; the first and fourth stars
  // are the large ones.
  const stars = [0.08, 0.22, 0.5, 0.71, 0.93].map((share, index) =>
    star(width * share, height * (index % 2 ? 0.14 : 0.24), size * (index % 3 ? 1.2 : 2)),
  );

  // Later elements cover earlier ones, so the scene comes last. Its group moves the origin to the
  // middle, 660 and 320 in a wide banner, which is why scenes use negative coordinates.
  return `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}">
    <linearGradient id="sky" x2="1" y2="1"><stop stop-color="${scene.from}"/><stop offset="1" stop-color="${scene.to}"/></linearGradient>
    <rect width="100%" height="100%" fill="url(#sky)"/>
    <circle cx="${width * 0.82}" cy="${height * 1.05}" r="${height * 0.7}" fill="#fff" opacity=".09"/>
    <circle cx="${width * 0.1}" cy="${height * 0.05}" r="${height * 0.45}" fill="#fff" opacity=".07"/>
    ${stars.join("")}
    <g transform="translate(${width / 2} ${height / 2}) scale(${size})">${scene.content}</g>
  </svg>`;
}

/** For somebody without a photo. */
const profile = () => `
  <svg xmlns="http://www.w3.org/2000/svg" width="480" height="480">
    <rect width="480" height="480" fill="#dbe4f0"/>
    <g fill="#fff"><circle cx="240" cy="186" r="84"/><path d="M80 480c0-116 70-176 160-176s160 60 160 176z"/></g>
  </svg>`;

/**
 * Both return SVG text, but only banner reads a key. The profile text opens with a line break,
 * which XML allows only while no XML declaration stands before the svg element.
 */
export const drawings = { banner, profile };
