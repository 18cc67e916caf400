export type ClubSort = "distance" | "average" | "games" | "members";

export interface ClubFilter {
  /** "near", "recommend", or the name of a region. */
  location: string;
  sort: ClubSort;
  order: "asc" | "desc";
  latitude?: number;
  longitude?: number;
}

/** A club as the list of the `apiv2` host shows it. */
export interface ClubListRow {
  id: number;
  clubName: string;
  symbol?: string | null;
  sido?: string | null;
  gugun?: string | null;
  centerName?: string | null;
  categories?: string[] | null;
  members: number;
  average?: number | null;
  games?: number | null;
  /** Kilometres from the position sent. */
  distance?: number | string | null;
}

export type PlaceName = string;
