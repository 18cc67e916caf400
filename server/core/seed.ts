import { readFileSync } from "node:fs";

import { insert } from "../store.ts";

export function seed(): void {
  seedRegions();
}

/** Each line of the list: region, district, where its middle lies, and its quarters. */
function seedRegions(): void {
  const list = readFileSync(new URL("regions.txt", import.meta.url), "utf8")
    .trim()
    .split("\n");
  for (const line of list) {
    const [sido, gugun, latitude, longitude, ...quarters] = line.split(" ");
    quarters.forEach((dong, index) => {
      // The middles of the quarters are not known: they are dealt around the district's.
      const angle = (index / quarters.length) * 2 * Math.PI;
      insert("regions", {
        sido,
        gugun,
        dong,
        latitude: Number(latitude) + 0.012 * Math.sin(angle),
        longitude: Number(longitude) + 0.015 * Math.cos(angle),
      });
    });
  }
}
