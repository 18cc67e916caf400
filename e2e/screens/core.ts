import type { Screen } from "../support/screen.ts";

/** Tabs whose feature does not stand yet; each row moves to its feature's file with the tab. */
export const screens: Screen[] = ["Home", "RankingIndex", "Mission"].map((tab) => ({
  path: `Main/${tab}`,
  shows: "곧 만나요",
  guest: "same",
}));
