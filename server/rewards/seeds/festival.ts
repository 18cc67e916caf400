/*
 * Seeds the festival's banners and its wheel. Banners are found by a location made of page and
 * place, such as `festival/draw/top`, and the wheel keeps its prizes as JSON text in one column.
 * The weights add up to 100.
 */
import { shift, today } from "../../clock.ts";
import { insert } from "../../store.ts";
import type { RoulettePrize } from "../prizes.ts";

/** In the order of the fields on the wheel's picture. */
const prizes: RoulettePrize[] = [
  { title: "테사벤 5% 할인쿠폰", weight: 35, stock: 200 },
  { title: "테사벤 3,000원 쿠폰", weight: 25, stock: 100 },
  { title: "테사벤 10% 할인쿠폰", weight: 18, stock: 50 },
  { title: "테사벤 5,000원 쿠폰", weight: 12, stock: 30 },
  { title: "테사벤 15% 할인쿠폰", weight: 7, stock: 10 },
  { title: "테사벤 10,000원 쿠폰", weight: 3, stock: 3 },
];

export function seedFestival(): void {
  const addPicture = (place: string, drawing: string, link = "") =>
    insert("banners", {
      location: `festival/${place}`,
      title: "연말 페스티벌",
      image: `drawn/festival/${drawing}.jpg`,
      link,
    });

  // These pages have a top picture of their own; the shop's page is added apart because its banner
  // carries a link.
  for (const type of ["main", "attendance", "records", "roulette", "draw"])
    addPicture(`${type}/top`, type);
  addPicture("tessavo/top", "tessavo", "/tessavo/page/index");
  // One picture, "gifts", serves all the bottoms, and "main" has none.
  for (const type of ["attendance", "records", "roulette", "tessavo", "draw"])
    addPicture(`${type}/bottom`, "gifts");

  insert("roulettes", {
    price: 30,
    image: "drawn/festival/wheel.png",
    prizes: JSON.stringify(prizes),
    from_on: shift(today(), { years: -1 }),
    to_on: shift(today(), { years: 10 }),
  });
}
