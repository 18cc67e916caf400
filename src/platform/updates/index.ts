import type { Updates } from "./types";

/** A page is always the newest version. */
export const updates: Updates = {
  check: async () => undefined,
};
