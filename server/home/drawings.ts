/*
 * Draws a demo banner as an SVG string: gradient, scene, then the ready-made lettering from disk,
 * embedded so that the picture needs no second request.
 */
import { readFileSync } from "node:fs";

import { refuse } from "../refusal.ts";
import { demoBanners, formats } from "./banners.ts";
import { paints, scenes } from "./scenes.ts";

/** A banner with its headline. The words come as a picture: a server may lack Korean fonts. */
function promotion(name: string): string {
  // Without `hasOwn`, a name such as "constructor" would find something inherited from the
  // object's prototype.
  const banner = Object.hasOwn(demoBanners, name) ? demoBanners[name] : undefined;
  if (!banner) return refuse("사진을 찾을 수 없습니다.", { status: 404 });

  const { width, height, scene } = formats[banner.format];
  const [x, y, scale] = scene;
  // Read only after the lookup, so `name` is a key of `demoBanners` and cannot lead to another
  // folder.
  const lettering = readFileSync(new URL(`lettering/${name}.png`, import.meta.url), "base64");

  // SVG paints in document order: the lettering comes last to lie on top.
  return `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}">
    ${paints}
    <linearGradient id="ground" x2="1" y2=".7"><stop stop-color="${banner.theme.from}"/><stop offset="1" stop-color="${banner.theme.to}"/></linearGradient>
    <rect width="100%" height="100%" fill="url(#ground)"/>
    <g transform="translate(${x} ${y}) scale(${scale})">
      <circle r="420" fill="#fff" opacity=".06"/><circle r="290" fill="#fff" opacity=".09"/>
      ${scenes[banner.scene]}
    </g>
    <image width="${width}" height="${height}" href="data:image/png;base64,${lettering}"/>
  </svg>`;
}

export const drawings = { promotion };
