import type { ClubFilter, ClubSort } from "./types";

export const NEAR = "near";
export const RECOMMEND = "recommend";

export const firstFilter: ClubFilter = { location: NEAR, sort: "distance", order: "asc" };

const mostGames = { sort: "games", order: "desc" } as const;

/** Only the clubs nearby are sorted by distance. */
export function chooseLocation(filter: ClubFilter, location: string): ClubFilter {
  if (location === NEAR) return { ...filter, ...firstFilter };
  return { ...filter, location, ...(filter.sort === "distance" && mostGames) };
}

export function toggleSort(filter: ClubFilter, sort: ClubSort): ClubFilter {
  const flips = filter.sort === sort && filter.order === "desc";
  return { ...filter, sort, order: flips ? "asc" : "desc" };
}

/** The position has come that the chip `askedBy` looked up. The user may have moved on since. */
export function withPosition(
  filter: ClubFilter,
  { latitude, longitude }: { latitude: number; longitude: number },
  askedBy: string,
): ClubFilter {
  const isRecommended = askedBy === RECOMMEND && filter.location === RECOMMEND;
  return { ...filter, latitude, longitude, ...(isRecommended && mostGames) };
}
