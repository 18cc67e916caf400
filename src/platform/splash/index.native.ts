import * as SplashScreen from "expo-splash-screen";

import type { Splash } from "./types";

const ignore = () => undefined;
// Must be called before the first screen is drawn.
void SplashScreen.preventAutoHideAsync().catch(ignore);

export const splash: Splash = {
  hide: () => SplashScreen.hideAsync().catch(ignore),
};
