/** Which packages of scripts the product offers for one version of the app. */
export interface ReleaseHistory {
  releases: readonly unknown[];
}

export interface Updates {
  /** Looks once for newer scripts and fetches them; they run from the next start on. */
  check(history: (update: { app_version: string }) => Promise<ReleaseHistory>): Promise<void>;
}
