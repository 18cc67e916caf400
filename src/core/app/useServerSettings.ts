import { useEffect, useState } from "react";

import { splash } from "@/platform/splash";
import { tracking } from "@/platform/tracking";
import { updates } from "@/platform/updates";

import { restoreLogin } from "../session/login";
import { getServerSettings } from "./queries";
import { releaseHistoryFetcher } from "./releaseHistory";
import type { ServerSettings } from "./types";

const defaults: ServerSettings = {
  inspection: 0,
  inspectionText: "",
  force_update: 0,
  forceUpdateVersion: "",
};

/** The splash screen hides after this many milliseconds even if the server hasn't answered. */
const SPLASH_TIMEOUT = 5000;

/** Starts the app once: restores the login, reads the server's settings, hides the splash screen. */
export function useServerSettings(): ServerSettings {
  const [settings, setSettings] = useState(defaults);

  useEffect(() => {
    async function start() {
      setTimeout(() => void splash.hide(), SPLASH_TIMEOUT);
      await restoreLogin();
      // Without settings the app opens all the same; each screen reports its own failures.
      const loaded = await getServerSettings().catch(() => null);
      if (loaded) setSettings(loaded);
      void splash.hide();
      // Last, so that downloading an update doesn't slow the first requests of the screens.
      void updates.check(releaseHistoryFetcher);
    }
    void start();
    void tracking.ask();
  }, []);

  return settings;
}
