import { z } from "zod";

import type {
  CenterListAnswer,
  CenterListRequest,
} from "../../../src/features/centers/list/types.ts";
import { type Fields, page } from "../../fields.ts";
import { centerAverage } from "../../records/figures.ts";
import { api } from "../../routes.ts";
import { pageOf } from "../../serializers.ts";
import { all, sql } from "../../store.ts";
import { placeAt } from "../addresses.ts";
import { distanceFrom } from "../places.ts";
import { centerRow } from "../serializers.ts";

const nearbyKm = 15;

const request = z.object({
  lat: z.number().min(-90).max(90),
  long: z.number().min(-180).max(180),
  location: z.string(),
  sort: z.enum(["", "avr", "game_count"]),
  sort_arrow: z.enum(["desc", "asc"]),
  page,
} satisfies Fields<CenterListRequest>);

/** The centers of a region or, without one, those near the position; the nearest first unless sorted. */
api("center/list", { guest: true, body: request }, ({ body, member }): CenterListAnswer => {
  const { lat, long, location, sort } = body;
  const position = lat || long ? { latitude: lat, longitude: long } : undefined;
  const distance = position ? distanceFrom(position) : sql`null`;
  const isListed = location ? sql`${location} in ('전국', sido)` : sql`${distance} <= ${nearbyKm}`;
  const centers = all<{ id: number }>`
    select id from centers where requested_by is null and ${isListed} order by ${distance}, id`;

  const sign = body.sort_arrow === "asc" ? 1 : -1;
  const figureOf = (centerId: number) =>
    sort ? centerAverage(centerId)[sort === "avr" ? "average" : "games"] : 0;
  const sorted = centers
    .map(({ id }) => ({ id, figure: figureOf(id) }))
    .toSorted((first, second) => sign * (first.figure - second.figure));

  return {
    data: pageOf(sorted, body.page).map(({ id }) => centerRow(id, position)),
    manage: all<{ id: number }>`
      select center_id as id from center_staff
      where member_id = ${member?.id} and role = 'manager' order by center_id`.map(({ id }) =>
      centerRow(id),
    ),
    myPosition: position && !location ? { dong: placeAt(position)?.dong ?? "" } : undefined,
  };
});
