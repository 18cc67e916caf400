import { Platform, StatusBar } from "react-native";

import type { AdEvent, FullScreenAd } from "@/platform/advertisements/types";

const CHECK_INTERVAL = 500;

/** The advertisement of an iPhone leaves the status bar to the app. */
function hideStatusBar(isHidden: boolean) {
  if (Platform.OS === "ios") StatusBar.setHidden(isHidden);
}

/** Loads an advertisement and shows it; settles once it is on screen or has failed. */
export function presentAd(
  ad: FullScreenAd,
  onEvent: (event: Exclude<AdEvent, "loaded">) => void,
): Promise<void> {
  return new Promise((resolve) => {
    let isLoaded = false;

    const timer = setInterval(() => {
      if (!isLoaded) return;
      clearInterval(timer);
      ad.show();
      resolve();
    }, CHECK_INTERVAL);

    const once = (event: AdEvent, react: () => void) => {
      const stop = ad.on(event, () => {
        stop();
        react();
      });
    };
    once("loaded", () => {
      hideStatusBar(true);
      isLoaded = true;
    });
    for (const event of ["earned", "closed", "failed"] as const) {
      once(event, () => {
        hideStatusBar(false);
        onEvent(event);
        if (event !== "failed") return;
        clearInterval(timer);
        resolve();
      });
    }
    ad.load();
  });
}
