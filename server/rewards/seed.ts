/*
 * Fills the rewards tables, with the daily events ahead of the card draws and timer tries, whose
 * rows refer to them by id.
 */
import { seedGoods } from "./seeds/goods.ts";
import { seedPins } from "./seeds/pins.ts";
import { seedDailyEvents } from "./seeds/dailyEvents.ts";
import { seedFestival } from "./seeds/festival.ts";
import { seedLuckyDraw } from "./seeds/luckyDraw.ts";
import { seedShop } from "./seeds/shop.ts";
import { seedTimer } from "./seeds/timer.ts";

export const after = ["auth"];

export function seed(): void {
  seedShop();
  seedDailyEvents();
  seedLuckyDraw();
  seedFestival();
  seedPins();
  seedGoods();
  seedTimer();
}
