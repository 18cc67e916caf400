import type { CenterListRequest, Direction, SortKey } from "./types";

export interface Filter extends Pick<CenterListRequest, "location" | "sort" | "sort_arrow"> {
  /** Each key remembers its direction, also while the other one sorts. */
  directions: Record<SortKey, Direction>;
}

export const NEARBY = "";

export const firstFilter: Filter = {
  location: NEARBY,
  sort: "",
  sort_arrow: "desc",
  directions: { avr: "desc", game_count: "desc" },
};

/** Nearby centres begin in the server's order; a region is always sorted. */
export function chooseLocation(filter: Filter, location: string): Filter {
  if (location === NEARBY) return { ...filter, location, sort: "" };
  return { ...(filter.sort ? filter : toggleSort(filter, "game_count")), location };
}

/** Sorts by a key; when it sorts already, the other way round. */
export function toggleSort(filter: Filter, sort: SortKey): Filter {
  const flipped = filter.sort_arrow === "desc" ? "asc" : "desc";
  const sort_arrow = filter.sort === sort ? flipped : filter.directions[sort];
  return { ...filter, sort, sort_arrow, directions: { ...filter.directions, [sort]: sort_arrow } };
}
