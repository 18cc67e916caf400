import { Platform, StatusBar } from "react-native";

import type { AdEvent, FullScreenAd } from "@/platform/advertisements/types";

const CHECK_INTERVAL = 500;

/** Networks don't always tell when nothing comes. */
const LOAD_LIMIT = 30_000;

/** The advertisement of an iPhone leaves the status bar to the app. */
function hideStatusBar(isHidden: boolean) {
  if (Platform.OS === "ios") StatusBar.setHidden(isHidden);
}

/**
 * Loads an advertisement and shows it; settles once it is on screen or has failed. All that it does goes
 * through `inFront` of the screen that asked (see `useInFront`): it never covers another one.
 */
export function presentAd(
  ad: FullScreenAd,
  inFront: (act: () => void) => void,
  onEvent: (event: Exclude<AdEvent, "loaded">) => void,
): Promise<void> {
  return new Promise((resolve) => {
    let state: "loading" | "loaded" | "ended" = "loading";
    const begun = Date.now();

    const timer = setInterval(() => {
      if (state === "loading" && Date.now() - begun > LOAD_LIMIT) return end("failed");
      if (state !== "loaded") return;
      clearInterval(timer);
      inFront(() => {
        if (state === "ended") return;
        hideStatusBar(true);
        ad.show();
        resolve();
      });
    }, CHECK_INTERVAL);

    function end(event: "closed" | "failed") {
      if (state === "ended") return;
      state = "ended";
      clearInterval(timer);
      hideStatusBar(false);
      inFront(() => onEvent(event));
      resolve();
    }

    ad.on("loaded", () => {
      if (state === "loading") state = "loaded";
    });
    ad.on("earned", () => {
      hideStatusBar(false);
      onEvent("earned");
    });
    ad.on("closed", () => end("closed"));
    ad.on("failed", () => end("failed"));
    ad.load();
  });
}
