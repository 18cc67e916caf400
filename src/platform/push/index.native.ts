/*
 * Passes sign-ins, subscription changes and notification taps between the app and OneSignal.
 * `isStarted` guards every call, so start has to come first: a listener added earlier is dropped,
 * not kept for later.
 */
import {
  type NotificationClickEvent,
  OneSignal,
  type PushSubscriptionChangedState,
} from "react-native-onesignal";

import type { Push } from "./types";

/** The service's package complains about calls before its start. */
let isStarted = false;

export const push: Push = {
  async start(appId) {
    // An empty id leaves the service off, and a second start does nothing.
    if (appId === "" || isStarted) return;
    OneSignal.initialize(appId);
    // Set before the question, so that the other methods already work while the user has yet to
    // answer.
    isStarted = true;
    await OneSignal.Notifications.requestPermission(false);
  },
  subscriptionId: async () => (isStarted ? OneSignal.User.pushSubscription.getIdAsync() : null),
  onSubscription(listener) {
    if (!isStarted) return () => undefined;
    const changed = ({ current }: PushSubscriptionChangedState) => listener(current.id ?? null);
    OneSignal.User.pushSubscription.addEventListener("change", changed);
    return () => OneSignal.User.pushSubscription.removeEventListener("change", changed);
  },
  login(memberId) {
    if (isStarted) OneSignal.login(memberId);
  },
  logout() {
    if (isStarted) OneSignal.logout();
  },
  onClick(listener) {
    if (!isStarted) return () => undefined;
    // The copy turns missing data into an empty object.
    const clicked = ({ notification }: NotificationClickEvent) =>
      listener({ ...notification.additionalData });
    OneSignal.Notifications.addEventListener("click", clicked);
    return () => OneSignal.Notifications.removeEventListener("click", clicked);
  },
};
