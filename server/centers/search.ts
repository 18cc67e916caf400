import { z } from "zod";

import type { KeywordSearch } from "../../src/features/centers/types.ts";
import { type Fields, typed } from "../fields.ts";
import { type Sql, sql } from "../store.ts";
import type { Position } from "./places.ts";

export const degrees = (limit: number) => z.coerce.number().min(-limit).max(limit).nullish();

export const positionOf = (
  latitude?: number | null,
  longitude?: number | null,
): Position | undefined =>
  typeof latitude === "number" && typeof longitude === "number"
    ? { latitude, longitude }
    : undefined;

/** The condition that a text holds a keyword. Blanks and capitals don't count. */
export const contains = (text: Sql, keyword = "") =>
  sql`instr(replace(lower(${text}), ' ', ''), replace(lower(${keyword}), ' ', ''))`;

/** The request of a search for centres or clubs. */
export const keywordSearch = z
  .object({
    keyword: typed(50).pipe(z.string().min(1)),
    lat: degrees(90),
    long: degrees(180),
  } satisfies Fields<KeywordSearch>)
  .transform(({ keyword, lat, long }) => ({
    position: positionOf(lat, long),
    hasKeyword: (text: Sql) => contains(text, keyword),
  }));

/** Of a row of `centers`, to search in. */
export const address = sql`sido || gugun || dong || '|' || addr1`;
