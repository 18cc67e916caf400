/*
 * Builds SVG path strings and pairs them with colors as shapes. The star and the rays place their
 * corners through one polar helper, while the pin and the coin stack several filled areas into a
 * small picture. Coordinates are in the caller's drawing units.
 */
import { palette } from "@/core/palette";
import type { Shape } from "@/ui/icons/Drawing";
import { pin, ring } from "@/ui/icons/shapes";

/** What the pictures of the events are made of. */

export const gold = "#FFD54A";
export const amber = "#F5A300";

export const fill = (area: string, color: string): Shape => ({ area, color });

/** The point at an angle, clockwise from the top. */
function around(x: number, y: number, radius: number, degrees: number): string {
  // The y axis points down, so the cosine is subtracted. Around (50, 50) with radius 10, 0 degrees
  // gives "50.0 40.0" and 90 degrees gives "60.0 50.0".
  const angle = (degrees * Math.PI) / 180;
  return `${(x + radius * Math.sin(angle)).toFixed(1)} ${(y - radius * Math.cos(angle)).toFixed(1)}`;
}

export function star(x: number, y: number, radius: number): string {
  // Ten corners lie 36 degrees apart. Even ones are the tips, starting straight up, and odd ones
  // are the notches at 0.52 of the radius.
  const corners = Array.from({ length: 10 }, (_, index) =>
    around(x, y, index % 2 ? radius * 0.52 : radius, index * 36),
  );
  return `M${corners.join("L")}Z`;
}

/** Every other sector of a circle. */
export const rays = (x: number, y: number, radius: number, count = 12): string =>
  Array.from({ length: count }, (_, index) => {
    // With 12 rays a step is 30 degrees and the edges lie 7.5 degrees to either side, so rays and
    // gaps are both 15 degrees wide.
    const edge = (side: number) => around(x, y, radius, ((index + side) * 360) / count);
    return `M${x} ${y}L${edge(-0.25)}A${radius} ${radius} 0 0 1 ${edge(0.25)}Z`;
  }).join("");

/** A white pin with its two red stripes. */
export function bowlingPin(x: number, top: number, height: number): Shape[] {
  // Stripe positions are hundredths of the pin's height. At height 200, stripe(25, 7.8) starts 50
  // below the top and is 31.2 wide and 7.2 high.
  const unit = height / 100;
  const stripe = (at: number, half: number) =>
    `M${x - half * unit} ${top + at * unit}h${2 * half * unit}v${3.6 * unit}h${-2 * half * unit}z`;
  return [
    fill(pin(x, top, height), palette.white),
    fill(stripe(25, 7.8) + stripe(32, 7.2), palette.red),
  ];
}

/**
 * The amber disc is as large as the gold one but a tenth of the radius lower, so it shows as a rim
 * when the shapes are painted in array order.
 */
export const coin = (x: number, y: number, radius: number): Shape[] => [
  fill(ring(x, y + radius * 0.1, radius), amber),
  fill(ring(x, y, radius), gold),
  fill(ring(x, y, radius * 0.78), "#FFBE2E"),
  fill(star(x, y + radius * 0.04, radius * 0.52), "#FFF6D6"),
];
