/** Reads and makes navigation states, for the browser and the phone run alike. */
import type { NavigationState, PartialState } from "@react-navigation/native";

type State = NavigationState | PartialState<NavigationState>;

export interface RootEntry {
  name: string;
  params?: object;
}

/** What every screen says that could not load or draw. */
export const FAILURE_TEXT = /불러오지 못했|다시 시도$/m;

/** Nothing but a new screen above the tabs, which stay mounted as they do for a user. */
export function stateWith(entry: RootEntry, present?: State): PartialState<NavigationState> {
  if (entry.name === "Main") return { routes: [entry] };
  const key = present?.routes.find(({ name }) => name === "Main")?.key;
  return { routes: [{ name: "Main", ...(key && { key }) }, entry] };
}

/** The names down to the screen in front. */
export function pathInFront(state?: State): string {
  const route = state?.routes[state.index ?? state.routes.length - 1];
  if (!route) return "";
  return route.state ? `${route.name}/${pathInFront(route.state)}` : route.name;
}

export const isWithin = (path: string, outer: string) => `${path}/`.startsWith(`${outer}/`);

/**
 * The routes of the mounted navigators that the table lacks. Each navigator is a route of another, so
 * opening all rows finds them all, however they are declared.
 */
export function unlistedRoutes(state: State | undefined, listed: string[], above = ""): string[] {
  if (!state) return [];
  const own = (state.routeNames ?? []).map((name) => above + name);
  return [
    ...own.filter((route) => !listed.some((path) => isWithin(path, route))),
    ...state.routes.flatMap((route) =>
      unlistedRoutes(route.state, listed, `${above}${route.name}/`),
    ),
  ];
}
