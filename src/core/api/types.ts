/** The answer of "uploads/images": a path on the image host for each picture. */
export type UploadedPaths = string[];

/** A row of "global/city". */
export interface City {
  item_key: string;
  item_value: string;
}

/** A row of "global/area"; several may share one `area2`. */
export interface District {
  area2: string;
  gugun: string;
}
