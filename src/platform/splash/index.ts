import type { Splash } from "./types";

/** A page shows the app as soon as it can draw it. */
export const splash: Splash = {
  hide: async () => undefined,
};
