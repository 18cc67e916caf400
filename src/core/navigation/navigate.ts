import {
  CommonActions,
  createNavigationContainerRef,
  type NavigationState,
  type PartialState,
} from "@react-navigation/native";

import { offerToJourneys } from "@/platform/journey";

import { flash } from "../utils/flash";
import { closeDialogs } from "./openDialogs";
import { destinationOf, plan, planLink, type Destination, type Mode } from "./plan";

/** Each feature declares the root routes it owns in its `routes.tsx`. */
type Routes = ReactNavigation.RootParamList;

/** The ways to open a nested stack at one of its screens. */
type Openings<Params> = Extract<Params, { screen: string; params?: unknown }>;

/** The screens of a nested stack with their parameters. */
type Inner<Params> = [Openings<Params>] extends [never]
  ? never
  : { [Opening in Openings<Params> as Opening["screen"]]: Opening["params"] };

/** The names from the root stack down to a screen. */
type Path<List> = {
  [Name in keyof List & string]:
    | readonly [Name]
    | ([Inner<List[Name]>] extends [never] ? never : readonly [Name, ...Path<Inner<List[Name]>>]);
}[keyof List & string];

type RequiredOf<Params> = {
  [Key in keyof Params as undefined extends Params[Key] ? never : Key]: Params[Key];
};

/** The ids that a stack can't open without; they are given with the parameters of its screen. */
type StackIds<Params> = RequiredOf<Omit<NonNullable<Params>, "screen" | "params" | "state">>;

type WithIds<Params, Ids> = [keyof Ids] extends [never]
  ? Params
  : [Params] extends [undefined]
    ? Ids
    : Ids & NonNullable<Params>;

type ParamsAt<List, Names> = Names extends keyof List
  ? List[Names]
  : Names extends readonly [infer Name extends keyof List, ...infer Rest]
    ? Rest extends readonly []
      ? List[Name]
      : WithIds<ParamsAt<Inner<List[Name]>, Rest>, StackIds<List[Name]>>
    : never;

/**
 * A screen: the name of a root route, or the names from the root stack down to a nested one. It is plain
 * data, so a picker can be given the path to return to in its route parameters.
 */
export type RoutePath = (keyof Routes & string) | Path<Routes>;

/** The screens that open without parameters. */
export type PlainRoutePath = RoutePath extends infer To
  ? To extends unknown
    ? undefined extends ParamsAt<Routes, To>
      ? To
      : never
    : never
  : never;

type ParamsArgument<To> =
  undefined extends ParamsAt<Routes, To>
    ? [params?: ParamsAt<Routes, To>]
    : [params: ParamsAt<Routes, To>];

/** For the navigation container. Screens use the functions below. */
export const navigationRef = createNavigationContainerRef();

const rootState = () => (navigationRef.isReady() ? navigationRef.getRootState() : undefined);

/** The key of the innermost route in front. */
export const screenInFront = () => navigationRef.getCurrentRoute()?.key;

/** The screen that was last gone to. */
let lastDestination: string | undefined;

/** Whether the screen in front was covered and shows again, as what lay above it was left. */
export const hasComeBack = () => screenInFront() !== lastDestination;

/** Only mounted navigators can be checked: the others are taken to have the screen. */
function isRegistered(
  state: NavigationState | PartialState<NavigationState>,
  { name, child }: Destination,
): boolean {
  if (state.routeNames && !state.routeNames.includes(name)) return false;
  const inner = state.routes.findLast((route) => route.name === name)?.state;
  return !child || !inner || isRegistered(inner, child);
}

/** Untyped, for destinations that come from outside the code. A "link" closes no form. */
export function goTo(to: Destination, mode: Mode | "link" = "navigate"): void {
  const state = rootState();
  if (!state) return;
  if (!isRegistered(state, to)) return flash("유효하지 않은 경로입니다");
  const actions = mode === "link" ? planLink(state, to) : plan(state, to, mode);
  for (const action of actions) navigationRef.dispatch(action);
  lastDestination = screenInFront();
}

function goToPath(mode: Mode, path: string | readonly string[], params: unknown): void {
  const names = typeof path === "string" ? [path] : path;
  goTo(destinationOf(names, typeof params === "object" && params ? params : undefined), mode);
}

/**
 * Opens a screen from anywhere: `navigate("Terms")`, `navigate(["AuthNavigation", "FindEmail"])`. If it is
 * open already for the same ids (see `routeIds.ts`), what lies above it closes and `params` replace its
 * own; otherwise, or if that would close a form, it opens on top. A stack named without a screen shows
 * its first one. "Main" closes everything else.
 */
export function navigate<const To extends RoutePath>(
  to: To,
  ...[params]: ParamsArgument<To>
): void {
  goToPath("navigate", to, params);
}

/**
 * Hands a result back to a screen that is open below, as pickers do: what lies above it closes and
 * `params` are merged into its own. If it isn't open, it takes the place of the present screen.
 */
export function returnTo<const To extends RoutePath>(
  to: To,
  params?: Partial<ParamsAt<Routes, To>>,
): void {
  goToPath("returnTo", to, params);
}

/** Opens a screen on top, even if the same one is open below. */
export function push<const To extends RoutePath>(to: To, ...[params]: ParamsArgument<To>): void {
  goToPath("push", to, params);
}

/** Opens a screen in place of the present root route or, by a path into that, of its present screen. */
export function replace<const To extends RoutePath>(to: To, ...[params]: ParamsArgument<To>): void {
  goToPath("replace", to, params);
}

export function goBack(): void {
  if (navigationRef.isReady() && navigationRef.canGoBack()) navigationRef.goBack();
}

/** Goes back, or to the home tab when a link opened the app right here. */
export function goBackOrHome(): void {
  if (navigationRef.isReady() && navigationRef.canGoBack()) navigationRef.goBack();
  else replace("Main");
}

/** Merges parameters into an open root route, by its key, without going there. */
export function setRouteParams(key: string, params: object): void {
  // Without `screen`, or a stack would go again to the screen that it was opened at.
  navigationRef.dispatch({
    ...CommonActions.setParams({ ...params, screen: undefined }),
    source: key,
  });
}

/** The routes of the root stack, lowest first. */
export const openRoutes = () => rootState()?.routes ?? [];

/** Closes root routes by their keys, wherever they lie; the tabs open when none is left. */
export function closeRoutes(keys: string[]): void {
  const state = rootState();
  if (!state?.routes.some(({ key }) => keys.includes(key))) return;
  const routes = state.routes.filter(({ key }) => !keys.includes(key));
  navigationRef.resetRoot(
    routes.length > 0
      ? { ...state, routes, index: routes.length - 1 }
      : { routes: [{ name: "Main" }] },
  );
}

offerToJourneys({
  navigationState: () => navigationRef.getRootState(),
  resetNavigation(state) {
    closeDialogs();
    navigationRef.resetRoot(state);
  },
  navigate(path, params) {
    if (!navigationRef.isReady()) return false;
    goToPath("navigate", path, params);
    return true;
  },
});
