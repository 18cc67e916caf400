/*
 * Draws a small picture for the season a month belongs to. The pictures are path strings on a grid
 * of 30, built once at load: `around` repeats a shape on a circle, and the lists combine the
 * results with colours. `Season` then just picks one by month.
 */
import { vw } from "@/core/styles";
import { Drawing, type Shape } from "@/ui/icons/Drawing";
import { ring } from "@/ui/icons/shapes";

/** Something on a circle around the middle of a grid of 30, as often as said. */
const around = (times: number, shape: (x: number, y: number) => string, radius: number) =>
  Array.from({ length: times }, (_, index) => {
    // The quarter turn back puts the first shape at the top; as y grows downwards, the next ones
    // follow clockwise.
    const angle = (index * 2 * Math.PI) / times - Math.PI / 2;
    // The shape gets offsets from the middle, not grid positions, so each shape has to add the 15
    // itself.
    return shape(Math.cos(angle) * radius, Math.sin(angle) * radius);
  }).join("");

/**
 * `from` is the share of the radius at which the line begins: 0 starts in the middle, while 0.8
 * with a radius of 12.5 draws from 10 to 12.5.
 */
const rays = (from: number) => (x: number, y: number) =>
  `M${15 + x * from} ${15 + y * from}L${15 + x} ${15 + y}`;

const winter: Shape[] = [
  {
    line: around(6, rays(0), 11) + around(6, (x, y) => ring(15 + x, 15 + y, 0.6), 7),
    color: "#8fc1e0",
  },
];
/**
 * The five petals begin 7.4 - 4.2 = 3.2 from the middle, so the heart with its radius of 3 fits
 * between them.
 */
const spring: Shape[] = [
  { area: around(5, (x, y) => ring(15 + x, 15 + y, 4.2), 7.4), color: "#f3a9c0" },
  { area: ring(15, 15, 3), color: "#fff3c4" },
];
const summer: Shape[] = [
  { area: ring(15, 15, 6), color: "#f7b500" },
  { line: around(8, rays(0.8), 12.5), color: "#f7b500" },
];
const autumn: Shape[] = [
  { area: "M25 4C11 4 5 10 6 21C17 23 25 17 25 4Z", color: "#e07a3f" },
  { line: "M4 26L16 14", color: "#b9592a" },
];

/** From January on. */
const seasons = [
  winter,
  winter,
  spring,
  spring,
  spring,
  summer,
  summer,
  summer,
  autumn,
  autumn,
  autumn,
  winter,
];

/**
 * Expects 1 to 12: January takes index 0 and December index 11, both winter. Other numbers find no
 * shapes.
 */
export function Season({ month }: { month: number }) {
  return (
    <Drawing
      shapes={seasons[month - 1]}
      grid={[30, 30]}
      width={vw(30)}
      height={vw(30)}
      color="#000"
    />
  );
}
