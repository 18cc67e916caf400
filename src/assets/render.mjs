// Renders the drawings of this folder to the pictures beside them: node src/assets/render.mjs
import { globSync } from "node:fs";

import sharp from "sharp";

/** Width in pixels: about twice the points a picture covers on a phone. */
const widths = {
  app: 1024,
  board: 88,
  center: 640,
  club: 480,
  guest: 840,
  icons: 140,
  kakao: 140,
  profile: 240,
  toast: 160,
};

for (const source of globSync("**/*.svg", { cwd: import.meta.dirname })) {
  const [folder] = source.split(/[/.]/);
  const path = `${import.meta.dirname}/${source}`;
  const picture = sharp(path, { density: 300 }).resize({ width: widths[folder] });
  // Full of gradients and words: the font is Noto Sans CJK KR.
  if (folder === "guest")
    await picture.webp({ quality: 78, effort: 6 }).toFile(path.replace(/svg$/, "webp"));
  else
    await picture
      .png({ palette: true, quality: 90, effort: 10 })
      .toFile(path.replace(/svg$/, "png"));
}
