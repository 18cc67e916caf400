import { z } from "zod";

import type { KeywordMatches } from "../../../src/features/centers/types.ts";
import type { ClubListRow, PlaceName } from "../../../src/features/clubs/list/types.ts";
import type { FoundClub } from "../../../src/features/clubs/search/types.ts";
import { placeAt } from "../../centers/addresses.ts";
import { distanceFrom, type Position } from "../../centers/places.ts";
import { address, degrees, keywordSearch, positionOf } from "../../centers/search.ts";
import { shift, now, today } from "../../clock.ts";
import { page } from "../../fields.ts";
import { api, apiv2 } from "../../routes.ts";
import { pageOf } from "../../serializers.ts";
import { all, type Sql, sql } from "../../store.ts";
import { clubRow } from "../serializers.ts";

const pageLength = 10;
const mostFound = 50;
const reachKm = { near: 30, recommend: 60 };

/** The open clubs that meet a condition on `clubs`, their `centers` and `km`; the nearest first. */
function clubsWhere(which: Sql, position: Position | undefined) {
  const exact = position ? distanceFrom(position) : sql`null`;
  // The app prints it as it comes, in a small circle.
  const km = sql`round(${exact}, ${exact} < 100)`;
  return all<{ id: number; km: number | null }>`
    select clubs.id, ${km} as km from clubs left join centers on centers.id = center_id
    where clubs.deleted_at is null and (${which}) order by km nulls last, clubs.id`;
}

/** Without a position nothing is out of reach. Recommended are clubs that have met of late. */
function scopeOf(location: string, position: Position | undefined): Sql {
  const within = (km: number) => (position ? sql`km <= ${km}` : sql`true`);
  if (location === "near") return within(reachKm.near);
  if (location !== "recommend") return sql`${location} in ('', '전국', sido)`;
  return sql`${within(reachKm.recommend)} and exists (
    select 1 from games
    where club_id = clubs.id and played_on between ${shift(now(), { days: -90 })} and ${today()})`;
}

const place = z.object({ latitude: degrees(90), longitude: degrees(180) });

const filter = place.extend({
  page,
  location: z.string().default(""),
  sort: z.enum(["distance", "average", "games", "members"]).default("games"),
  order: z.enum(["asc", "desc"]).default("desc"),
});

apiv2.get("clubs", { guest: true, query: filter }, ({ query }): ClubListRow[] => {
  const position = positionOf(query.latitude, query.longitude);
  const rows = clubsWhere(scopeOf(query.location, position), position).map(({ id, km }) => {
    const club = clubRow(id);
    return {
      id,
      clubName: club.club_name,
      symbol: club.symbol,
      sido: club.sido,
      gugun: club.gugun,
      centerName: club.center_name,
      categories: club.category.map(({ item_value }) => item_value),
      members: club.member_count,
      average: club.club_avr,
      games: club.club_game_count,
      distance: km,
    };
  });
  const sign = query.order === "asc" ? 1 : -1;
  rows.sort((a, b) => sign * ((a[query.sort] ?? 0) - (b[query.sort] ?? 0)));
  return pageOf(rows, query.page, pageLength);
});

apiv2.get("members/geocode/reverse", { guest: true, query: place }, ({ query }): PlaceName => {
  const position = positionOf(query.latitude, query.longitude);
  return (position && placeAt(position)?.dong) ?? "-";
});

/** By name, and the others whose centre has the word in its name or address. */
api(
  "club/search",
  { guest: true, body: keywordSearch },
  ({ body: { position, hasKeyword } }): { data: KeywordMatches<FoundClub> } => {
    const find = (which: Sql) =>
      clubsWhere(which, position)
        .slice(0, mostFound)
        .map(({ id, km }) => ({ ...clubRow(id), my_distance: km ?? "" }));
    const byName = hasKeyword(sql`clubs.name`);
    const byPlace = hasKeyword(sql`centers.name || '|' || ${address}`);
    return { data: { keyword: find(byName), distance: find(sql`${byPlace} and not ${byName}`) } };
  },
);
