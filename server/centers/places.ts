import { type Sql, sql } from "../store.ts";

export interface Position {
  latitude: number;
  longitude: number;
}

/**
 * Kilometres from a position to a row with latitude and longitude, exact to a few metres within a
 * town. SQL, so that lists can be sorted by it.
 */
export const distanceFrom = ({ latitude, longitude }: Position): Sql => sql`
  (111.2 * sqrt(pow(latitude - ${latitude}, 2)
    + pow((longitude - ${longitude}) * cos(radians(${latitude})), 2)))`;
