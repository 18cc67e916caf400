/** Asks for a page of a list, from 1. */
export interface PageRequest {
  page: number;
}

/** The text fields of "uploads/images", beside its pictures. */
export interface UploadFields {
  /** The directory that keeps them: "profile", "comment", "chat" or "game". */
  path: string;
}

/** The answer of "uploads/images": a path on the image host for each picture. */
export type UploadedPaths = string[];

/** A row of "global/city". */
export interface City {
  item_key: string;
  item_value: string;
}

export interface DistrictsRequest {
  /** An `item_key`. */
  city: string;
}

/** A row of "global/area"; several may share one `area2`. */
export interface District {
  area2: string;
  gugun: string;
}
