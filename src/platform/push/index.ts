/*
 * Stands in for the push service in a browser: it keeps an id in local storage, records the calls,
 * and lets a journey play a tap, which reaches the listeners in `clickListeners`.
 */
import { offerToJourneys, record, scripted } from "../journey";
import type { Push } from "./types";

const ID_KEY = "push-subscription";
const clickListeners = new Set<(data: Record<string, unknown>) => void>();
let isStarted = false;

/** A browser gets no pushes of its own, yet each installation has its id as on a phone. */
function installationId(): string {
  const id = localStorage.getItem(ID_KEY) ?? `browser-${Math.random().toString(36).slice(2)}`;
  localStorage.setItem(ID_KEY, id);
  return id;
}

export const push: Push = {
  async start(appId) {
    record("push", "start", { appId });
    isStarted = appId !== "";
  },
  async subscriptionId() {
    if (!isStarted) return null;
    const script = scripted("push");
    // A script's id counts even when it is null.
    return script ? script.subscriptionId : installationId();
  },
  onSubscription: () => () => undefined,
  login: (memberId) => record("push", "login", { memberId }),
  logout: () => record("push", "logout"),
  onClick(listener) {
    clickListeners.add(listener);
    return () => clickListeners.delete(listener);
  },
};

offerToJourneys({
  tapPush(data) {
    // Goes through a copy, so a listener added during a tap waits for the next one.
    for (const listener of [...clickListeners]) listener(data);
  },
});
