/*
 * Replays sequences of taps on the list's filter, starting from firstFilter, and checks the
 * resulting sort and both remembered arrows.
 */
import { expect, test } from "vitest";

import { chooseLocation, firstFilter, NEARBY, toggleSort } from "./filter";

test.each([
  ["avr", "avr desc", "desc desc"],
  ["avr avr", "avr asc", "asc desc"],
  ["avr avr avr", "avr desc", "desc desc"],
  ["avr avr game_count", "game_count desc", "asc desc"],
  ["avr avr game_count avr", "avr asc", "asc desc"],
  ["avr avr near", " asc", "asc desc"],
  ["avr avr near 서울", "game_count desc", "asc desc"],
  ["avr avr 서울", "avr asc", "asc desc"],
  ["서울 game_count 부산", "game_count asc", "desc asc"],
  ["서울 game_count near 부산", "game_count asc", "desc asc"],
])("the taps %s sort by '%s' with the arrows %s", (taps, order, arrows) => {
  // For "서울 game_count 부산", the first region turns on game_count desc, the tap flips it to asc,
  // and the second region changes only the location, leaving "game_count asc" and the arrows "desc
  // asc".
  const { sort, sort_arrow, directions } = taps.split(" ").reduce((filter, tap) => {
    if (tap === "avr" || tap === "game_count") return toggleSort(filter, tap);
    return chooseLocation(filter, tap === "near" ? NEARBY : tap);
  }, firstFilter);
  expect(`${sort} ${sort_arrow}`).toBe(order);
  expect(`${directions.avr} ${directions.game_count}`).toBe(arrows);
});
