import type { NavigationState, PartialState } from "@react-navigation/native";

import { setClock } from "@/core/clock";
import { config } from "@/core/config";

import type { Script } from "./script";

/** What a service of the browser build was asked to do. */
interface Recorded {
  service: string;
  call: string;
  [detail: string]: unknown;
}

/** How journeys read and steer the services that a browser doesn't have. */
interface JourneyControls {
  record: Recorded[];
  script: Script;
  /** A link arrives while the app runs. */
  openLink(url: string): void;
  /** The user taps a notification that carries this data. */
  tapPush(data: Record<string, unknown>): void;
  /** Opens a screen by its route, or by the names from the root stack down to it; false while it can't. */
  navigate(route: string | readonly string[], params?: object): boolean;
  /** The screens that are open. */
  navigationState(): NavigationState | undefined;
  /** Closes the dialogs, and opens these screens in place of all others. */
  resetNavigation(state: PartialState<NavigationState>): void;
  /** The store's state and the query cache. */
  memory(): unknown;
  /** Dispatches an action to the store. */
  dispatch(action: { type: string; payload?: unknown }): void;
  /** An ISO time; null goes back to the real one. */
  setClock(time: string | null): void;
}

declare global {
  interface Window {
    /** A journey may fill in `script` before the app starts. */
    tovrin?: Partial<JourneyControls>;
  }
}

const isOn = config.app.env !== "production" && typeof window !== "undefined";

const controls: Partial<JourneyControls> & Pick<JourneyControls, "record" | "script"> = {
  record: [],
  script: {},
  setClock: (time) => setClock(time === null ? null : new Date(time)),
  ...(isOn ? window.tovrin : undefined),
};
if (isOn) window.tovrin = controls;

export function record(service: string, call: string, details?: Record<string, unknown>): void {
  if (isOn) controls.record.push({ service, call, ...details });
}

/** The journey's answer for a service, if it gave one. */
export function scripted<Name extends keyof Script>(service: Name): Script[Name] {
  return isOn ? controls.script[service] : undefined;
}

/** Adds controls to `window.tovrin`, outside production. */
export function offerToJourneys(events: Partial<JourneyControls>): void {
  if (isOn) Object.assign(controls, events);
}
