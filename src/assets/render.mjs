// Renders the drawings of this folder to the pictures beside them: node src/assets/render.mjs
import { globSync } from "node:fs";

import sharp from "sharp";

/** Width in pixels: about twice the points a picture covers on a phone. */
const widths = {
  "app-icon": 1024,
  "app-icon-front": 1024,
  center: 640,
  club: 480,
  icons: 140,
  kakao: 140,
  og: 1200,
  profile: 240,
  splash: 800,
  toast: 160,
};

for (const source of globSync("**/*.svg", { cwd: import.meta.dirname })) {
  const width = widths[source.split(/[/.]/)[0]];
  const path = `${import.meta.dirname}/${source}`;
  await sharp(path, { density: 300 })
    .resize({ width })
    .png({ palette: true, quality: 90, effort: 10 })
    .toFile(path.replace(/svg$/, "png"));
}
