import { afterAll, expect, test } from "vitest";

import { closeStore, one, openStore, sql } from "../store.ts";
import { distanceFrom } from "./places.ts";

afterAll(closeStore);

test.each([
  ["the next district", 37.4979, 127.0276, 6.63],
  ["another town", 37.4563, 126.7052, 35.4],
  ["the spot itself", 37.5133, 127.1002, 0],
])("%s is as far as on the globe", (_, latitude, longitude, kilometres) => {
  openStore(":memory:");
  const distance = distanceFrom({ latitude: 37.5133, longitude: 127.1002 });
  const place = sql`select ${latitude} as latitude, ${longitude} as longitude`;
  const row = one<{ distance: number }>`select ${distance} as distance from (${place})`;
  expect(row?.distance).toBeCloseTo(kilometres, 1);
});
