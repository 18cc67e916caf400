/** Outlines that many drawings share, so that every ball and every pin of the app is the same one. */

const round = (value: number) => Math.round(value * 100) / 100;
const path = (parts: TemplateStringsArray, ...values: number[]) =>
  String.raw(parts, ...values.map(round));

export function ring(x: number, y: number, radius: number): string {
  return path`M${x - radius} ${y}a${radius} ${radius} 0 1 0 ${2 * radius} 0a${radius} ${radius} 0 1 0 ${-2 * radius} 0z`;
}

/** The three finger holes of a ball. */
export function holes(x: number, y: number, radius: number, hole = radius * 0.13): string {
  return [
    ring(x - radius * 0.12, y - radius * 0.52, hole),
    ring(x + radius * 0.32, y - radius * 0.42, hole),
    ring(x + radius * 0.02, y - radius * 0.08, hole),
  ].join("");
}

/** A bowling pin standing on a line, `x` being its middle. */
export function pin(x: number, top: number, height: number): string {
  const u = height / 100;
  return path`M${x} ${top}c${6 * u} 0 ${11 * u} ${5 * u} ${11 * u} ${12 * u}c0 ${8 * u} ${-4 * u} ${13 * u} ${-4 * u} ${21 * u}c0 ${12 * u} ${13 * u} ${20 * u} ${13 * u} ${39 * u}c0 ${10 * u} ${-4 * u} ${19 * u} ${-6 * u} ${25 * u}c${-1 * u} ${2 * u} ${-2 * u} ${3 * u} ${-4 * u} ${3 * u}h${-20 * u}c${-2 * u} 0 ${-3 * u} ${-1 * u} ${-4 * u} ${-3 * u}c${-2 * u} ${-6 * u} ${-6 * u} ${-15 * u} ${-6 * u} ${-25 * u}c0 ${-19 * u} ${13 * u} ${-27 * u} ${13 * u} ${-39 * u}c0 ${-8 * u} ${-4 * u} ${-13 * u} ${-4 * u} ${-21 * u}c0 ${-7 * u} ${5 * u} ${-12 * u} ${11 * u} ${-12 * u}z`;
}

/** On a grid of 40. */
export const bell =
  "M20 4.5C13.8 4.5 9.5 9.2 9.5 15V21C9.5 22.4 9.1 23.7 8.3 24.9L6.2 28C5.5 29 6.2 30.5 7.5 30.5H32.5C33.8 30.5 34.5 29 33.8 28L31.7 24.9C30.9 23.7 30.5 22.4 30.5 21V15C30.5 9.2 26.2 4.5 20 4.5Z";
export const clapper = "M15.8 34.5A4.8 4.8 0 0 0 24.2 34.5";
export const bubble = "M20 5A15 15 0 0 1 20 35H7A2 2 0 0 1 5 33V20A15 15 0 0 1 20 5Z";

/** A four-pointed star. */
export const sparkle = (x: number, y: number, size: number): string =>
  `M${x} ${y - size}Q${x} ${y} ${x + size} ${y}Q${x} ${y} ${x} ${y + size}Q${x} ${y} ${x - size} ${y}Q${x} ${y} ${x} ${y - size}Z`;
