import type { NavigationState, PartialState } from "@react-navigation/native";

import { LinkingConfig, stateOf } from "../navigation/links";
import { navigate, navigationRef } from "../navigation/navigate";
import { leaveDialogs } from "../navigation/openDialogs";
import { rootRoutes } from "./routes";

function registeredState(link: string | null) {
  const state = link ? stateOf(link) : undefined;
  const name = state?.routes.at(-1)?.name;
  return name !== undefined && Object.hasOwn(rootRoutes, name) ? state : undefined;
}

/** Where a link that started the app leads; without one the app opens on its first tab. */
export async function openingState() {
  return registeredState(await LinkingConfig.getInitialURL());
}

/** A route's own parameters, and those that lead a nested stack to its screen. */
function paramsOf(route: PartialState<NavigationState>["routes"][number]): object {
  const inner = route.state?.routes.at(-1);
  return { ...route.params, ...(inner && { screen: inner.name, params: paramsOf(inner) }) };
}

function follow(link: string): void {
  const route = registeredState(link)?.routes.at(-1);
  if (!route) return;
  leaveDialogs();
  navigate(route.name as keyof ReactNavigation.RootParamList, paramsOf(route));
}

/**
 * Goes where links lead that arrive while the app runs. One that comes before the first screen, as from
 * the notification that started the app, waits for it.
 */
export function followLinks(): void {
  LinkingConfig.subscribe((link) => {
    if (navigationRef.isReady()) return follow(link);
    const stop = navigationRef.addListener("ready", () => {
      stop();
      follow(link);
    });
  });
}
