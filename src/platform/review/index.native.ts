/*
 * Shows the system's rating request, and opens the store page when that is unavailable or fails.
 */
import * as StoreReview from "expo-store-review";

import { links } from "../links";
import type { Review } from "./types";

export const review: Review = {
  async ask() {
    try {
      if (!(await StoreReview.isAvailableAsync())) return await links.openStore();
      await StoreReview.requestReview();
      return true;
    } catch {
      return links.openStore();
    }
  },
};
