/*
 * Sends screen views, events and the user's id to Firebase Analytics. Everything goes through
 * `callAnalytics`, which returns without waiting and does nothing in a build without Firebase.
 */
import { hasFirebase } from "../firebase";
import type { Analytics } from "./types";

/**
 * Only a type, so it doesn't load the package.
 */
type Vendor = typeof import("@react-native-firebase/analytics");

/** Calls the service when this build has it; a lost event never disturbs the app. */
function callAnalytics(call: (vendor: Vendor) => Promise<void>): void {
  if (!hasFirebase) return;
  // The catch stands after `then`, so it covers both a failed import and a failed call.
  import("@react-native-firebase/analytics").then(call).catch(() => undefined);
}

export const analytics: Analytics = {
  screen: (name, className) =>
    callAnalytics(({ getAnalytics, logEvent }) =>
      logEvent(getAnalytics(), "screen_view", {
        screen_name: name,
        screen_class: className,
      }),
    ),
  event: (name, params = {}) =>
    callAnalytics(({ getAnalytics, logEvent }) => logEvent(getAnalytics(), name, params)),
  user: (id) => callAnalytics(({ getAnalytics, setUserId }) => setUserId(getAnalytics(), id)),
};
