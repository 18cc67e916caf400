/** The over-the-air updates that the product offers for one version of the app. */
export interface ReleaseHistory {
  releases: readonly unknown[];
}

export interface Updates {
  /** Checks once for an update and downloads it; it runs from the next start on. */
  check(history: (update: { app_version: string }) => Promise<ReleaseHistory>): Promise<void>;
}
