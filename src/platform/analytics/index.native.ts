import { hasFirebase } from "../firebase";
import type { Analytics } from "./types";

type Vendor = typeof import("@react-native-firebase/analytics");

/** Calls the service when this build has it; a lost event never disturbs the app. */
function tell(call: (vendor: Vendor) => Promise<void>): void {
  if (!hasFirebase) return;
  import("@react-native-firebase/analytics").then(call).catch(() => undefined);
}

export const analytics: Analytics = {
  screen: (name, className) =>
    tell(({ getAnalytics, logEvent }) =>
      logEvent(getAnalytics(), "screen_view", {
        screen_name: name,
        screen_class: className,
      }),
    ),
  event: (name, params = {}) =>
    tell(({ getAnalytics, logEvent }) => logEvent(getAnalytics(), name, params)),
  user: (id) => tell(({ getAnalytics, setUserId }) => setUserId(getAnalytics(), id)),
};
