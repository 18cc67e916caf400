/*
 * Draws a named glyph, laid out on a 40 by 40 grid, as a square in one colour. The name picks a
 * list of shapes from a table built once when the module loads, and `Drawing` paints them in
 * order, lines as strokes and areas as fills. At the default size the 2-unit stroke comes out at 2
 * * 48 / 40 = 2.4 design units. Without a name no shapes are passed, and an empty box of the same
 * size holds the place.
 */
import { vw } from "@/core/styles";

import { Drawing, type IconProps, type Shape } from "./Drawing";
import { bell, bubble, clapper, ring } from "./shapes";

/**
 * Shared by the outlined and the filled heart, so that switching between the two does not move the
 * edge.
 */
const heart =
  "M20 34.5C12.5 29.5 4 23.5 4 14.7C4 9.5 7.9 6 12.3 6C15.6 6 18.5 7.9 20 10.8C21.5 7.9 24.4 6 27.7 6C32.1 6 36 9.5 36 14.7C36 23.5 27.5 29.5 20 34.5Z";
/**
 * A closed outline with its thickness built in, because an area gets no stroke. It has to lie
 * wholly inside the disc it is joined to: under the even-odd rule a part that stuck out would be
 * filled, not cut.
 */
const tick =
  "M13.35 19.65L17.96 24.26L27.11 14.19A1.2 1.2 0 0 1 28.89 15.81L18.89 26.81A1.2 1.2 0 0 1 17.15 26.85L11.65 21.35A1.2 1.2 0 0 1 13.35 19.65Z";
/**
 * Cut out of a disc in the same way as `tick`.
 */
const cross =
  "M20 18.3L25.16 13.14A1.2 1.2 0 0 1 26.86 14.84L21.7 20L26.86 25.16A1.2 1.2 0 0 1 25.16 26.86L20 21.7L14.84 26.86A1.2 1.2 0 0 1 13.14 25.16L18.3 20L13.14 14.84A1.2 1.2 0 0 1 14.84 13.14Z";
/**
 * Eight teeth around (20, 20): the arcs of radius 16.5 are the tips, those of 12.8 the gaps
 * between them. The hub ring has to share that centre.
 */
const gear =
  "M16.9 7.58L17.7 3.66A16.5 16.5 0 0 1 22.3 3.66L23.1 7.58A12.8 12.8 0 0 1 26.59 9.03L29.93 6.82A16.5 16.5 0 0 1 33.18 10.07L30.97 13.41A12.8 12.8 0 0 1 32.42 16.9L36.34 17.7A16.5 16.5 0 0 1 36.34 22.3L32.42 23.1A12.8 12.8 0 0 1 30.97 26.59L33.18 29.93A16.5 16.5 0 0 1 29.93 33.18L26.59 30.97A12.8 12.8 0 0 1 23.1 32.42L22.3 36.34A16.5 16.5 0 0 1 17.7 36.34L16.9 32.42A12.8 12.8 0 0 1 13.41 30.97L10.07 33.18A16.5 16.5 0 0 1 6.82 29.93L9.03 26.59A12.8 12.8 0 0 1 7.58 23.1L3.66 22.3A16.5 16.5 0 0 1 3.66 17.7L7.58 16.9A12.8 12.8 0 0 1 9.03 13.41L6.82 10.07A16.5 16.5 0 0 1 10.07 6.82L13.41 9.03A12.8 12.8 0 0 1 16.9 7.58Z";

/**
 * Joining strings with `+` makes one path, while separate entries are painted one over another.
 * The difference matters for areas: disc and `tick` in one path leave a tick-shaped hole, but as
 * two entries of the same colour the tick would vanish into the disc.
 */
const glyphs = {
  back: [{ line: "M36 20H4.5M17.5 6.5L4 20L17.5 33.5" }],
  bell: [{ line: bell + clapper }],
  "filled-bell": [{ line: bell + clapper }, { area: bell }],
  "no-bell": [{ line: bell + clapper + "M35 5L5 35" }],
  share: [
    {
      line:
        ring(29.5, 8.5, 4.5) +
        ring(9.5, 20, 4.5) +
        ring(29.5, 31.5, 4.5) +
        "M13.4 17.75L25.6 10.75M13.4 22.25L25.6 29.25",
    },
  ],
  times: [{ line: "M6 6L34 34M34 6L6 34" }],
  setting: [{ line: gear + ring(20, 20, 5.5) }],
  search: [{ line: ring(17.5, 17.5, 12.5) + "M26.5 26.5L35.5 35.5" }],
  pencil: [
    {
      line: "M9 29L10.5 21.5L25.7 6.3A2.5 2.5 0 0 1 29.2 6.3L31.7 8.8A2.5 2.5 0 0 1 31.7 12.3L16.5 27.5ZM22.5 9.5L28.5 15.5M6 35.5H34",
    },
  ],
  load: [
    {
      line: "M13 12V7A2 2 0 0 1 15 5H26L35 14V33A2 2 0 0 1 33 35H15A2 2 0 0 1 13 33V28M26 5V14H35M4 20H24M18 14L24 20L18 26",
    },
  ],
  dots: [{ line: ring(20, 8, 2.5) + ring(20, 20, 2.5) + ring(20, 32, 2.5) }],
  comment: [
    { line: bubble },
    { area: ring(13.5, 20, 1.6) + ring(20, 20, 1.6) + ring(26.5, 20, 1.6) },
  ],
  heart: [{ line: heart }],
  "fill-heart": [{ line: heart }, { area: heart }],
  camera: [
    {
      line:
        "M7 11.5H11.5L14.2 7.7A2 2 0 0 1 15.8 6.8H24.2A2 2 0 0 1 25.8 7.7L28.5 11.5H33A3 3 0 0 1 36 14.5V30A3 3 0 0 1 33 33H7A3 3 0 0 1 4 30V14.5A3 3 0 0 1 7 11.5Z" +
        ring(20, 21.5, 7),
    },
    { area: ring(31, 16.5, 1.5) },
  ],
  manager: [
    { line: "M8.5 33H31.5L35 16.5L26.5 22L20 13L13.5 22L5 16.5Z" },
    { area: ring(5, 11, 2.2) + ring(20, 7, 2.2) + ring(35, 11, 2.2) },
  ],
  "rounded-check": [{ line: ring(20, 20, 16) + "M12.5 20.5L18 26L28 15" }],
  "fill-rounded-check": [{ area: ring(20, 20, 17) + tick }],
  user: [{ line: ring(21, 12, 7.5) + "M7.5 11H28.4M6.5 35C6.5 28 12.5 24 20 24S33.5 28 33.5 35Z" }],
  tel: [
    {
      line: "M12.8 5.6C13.7 5.3 14.6 5.7 15 6.6L17.8 12.9C18.1 13.7 17.9 14.5 17.3 15.1L14.2 18C15.9 21.4 18.6 24.1 22 25.8L24.9 22.7C25.5 22.1 26.3 21.9 27.1 22.2L33.4 25C34.3 25.4 34.7 26.3 34.4 27.2L33.1 31.5C32.8 32.5 31.9 33.2 30.9 33.2C17.6 33.2 6.8 22.4 6.8 9.1C6.8 8.1 7.5 7.2 8.5 6.9Z",
    },
  ],
  "circle-dots": [
    { line: ring(20, 20, 16) },
    { area: ring(12.5, 20, 1.8) + ring(20, 20, 1.8) + ring(27.5, 20, 1.8) },
  ],
  chat: [
    {
      line: "M15 12A11 11 0 1 1 9.5 32.5L4.5 34L6 29A11 11 0 0 1 15 12ZM17 7.5A10 10 0 0 1 34.5 21L35.5 25.5L31 24.5M11 25.5A5 5 0 0 0 19 25.5",
    },
    { area: ring(11.5, 20.5, 1.5) + ring(18.5, 20.5, 1.5) },
  ],
  clear: [{ area: ring(20, 20, 16) + cross }],
} satisfies Record<string, Shape[]>;

/**
 * `satisfies` above keeps the literal keys, so this is a union of the names; annotating the table
 * as a `Record` would widen it to `string`.
 */
export type DefaultIconType = keyof typeof glyphs;

/** Glyphs of buttons: headers, likes, comments, menus. */
export function DefaultIcon({ type, size, fill = "#040000", style }: IconProps<DefaultIconType>) {
  // `||` and not `??`, so that 0 also gives the default. A given size is in points and does not go
  // through `vw`.
  const side = size || vw(48);
  return (
    <Drawing
      shapes={type ? glyphs[type] : undefined}
      grid={[40, 40]}
      width={side}
      height={side}
      color={fill}
      style={style}
    />
  );
}
