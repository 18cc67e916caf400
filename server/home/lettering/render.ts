// Renders the banners' words to the pictures beside this file: node server/home/lettering/render.ts
// It needs the font Noto Sans CJK KR.
import sharp from "sharp";

import { demoBanners, formats, type DemoBanner } from "../banners.ts";

/**
 * Draws only the words and the tag's pill. There is no background, so the ground and scene show
 * through where the PNG is laid over them.
 */
function lettering({ format, theme, tag, headline, note }: DemoBanner): string {
  const { width, height, text } = formats[format];
  const [x, y, scale] = text;
  // An estimate, not a measurement: 32 for a letter, 8 for a space, 56 for the padding. "오늘의 미션"
  // gives 5 × 32 + 8 + 56 = 224, and its text is centred at 112.
  const tagWidth = [...tag].reduce((sum, letter) => sum + (letter === " " ? 8 : 32), 56);

  return `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}">
    <g transform="translate(${x} ${y}) scale(${scale})" font-family="Noto Sans CJK KR" font-weight="bold" fill="${theme.ink}">
      <rect width="${tagWidth}" height="66" rx="33" opacity=".16"/>
      <text x="${tagWidth / 2}" y="46" font-size="36" letter-spacing="-1" text-anchor="middle">${tag}</text>
      <text y="182" font-size="86" letter-spacing="-4">${headline[0]}</text>
      <text y="290" font-size="86" letter-spacing="-4" fill="${theme.accent}">${headline[1]}</text>
      <text y="386" font-size="42" letter-spacing="-2" font-weight="normal" opacity=".9">${note}</text>
    </g>
  </svg>`;
}

// Each key becomes the file name under which `promotion` looks for the lettering.
for (const [name, banner] of Object.entries(demoBanners))
  await sharp(Buffer.from(lettering(banner)))
    .png({ palette: true, effort: 10 })
    .toFile(`${import.meta.dirname}/${name}.png`);
