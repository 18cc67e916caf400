import {
  createNavigationContainerRef,
  StackActions,
  type NavigationState,
  type PartialState,
} from "@react-navigation/native";

import { offerToJourneys } from "@/platform/journey";

import { flash } from "../utils/flash";
import type { ComingRoutes } from "./comingRoutes";
import { plan } from "./plan";

declare global {
  namespace ReactNavigation {
    // Each feature adds the root routes it owns.
    interface RootParamList extends ComingRoutes {}
  }
}

type Routes = ReactNavigation.RootParamList;
type Screens<Params> = Params extends { screen?: infer Name extends string }
  ? string extends Name
    ? never
    : Name
  : never;
type ParamsOf<Params, Name> = Params extends { screen?: infer Own; params?: infer Inner }
  ? [Name] extends [Own]
    ? Inner
    : never
  : never;

/** The screens of a nested stack, read from the parameters that open it at one of them. */
type Inner<Params> = [Screens<NonNullable<Params>>] extends [never]
  ? never
  : { [Name in Screens<NonNullable<Params>>]: ParamsOf<NonNullable<Params>, Name> };

/** The names from the root stack down to a screen. */
type Path<List> = {
  [Name in keyof List & string]:
    | readonly [Name]
    | ([Inner<List[Name]>] extends [never] ? never : readonly [Name, ...Path<Inner<List[Name]>>]);
}[keyof List & string];

type ParamsAt<List, Names> = Names extends readonly [infer Name extends keyof List, ...infer Rest]
  ? Rest extends readonly []
    ? List[Name]
    : ParamsAt<Inner<List[Name]>, Rest>
  : never;

/** The screens that are open; the root of the app gives it to the container. */
export const navigationRef = createNavigationContainerRef();

/** Whether the stacks that are mounted have the screen; one that isn't mounted yet is believed. */
function knows(
  state: NavigationState | PartialState<NavigationState>,
  path: readonly string[],
): boolean {
  const [name = "", ...rest] = path;
  if (state.routeNames && !state.routeNames.includes(name)) return false;
  const inner = state.routes.findLast((route) => route.name === name)?.state;
  return rest.length === 0 || !inner || knows(inner, rest);
}

/**
 * Goes to a screen from anywhere: `navigate("Terms")`, or with the whole path of a screen in a nested
 * stack, `navigate(["AuthNavigation", "FindEmail"])`. A screen that is open already is returned to with
 * the new parameters laid over its own; see `plan`.
 */
export function navigate<const Names extends Path<Routes>>(
  names: Names,
  params?: Partial<ParamsAt<Routes, Names>>,
): void;
export function navigate<Name extends keyof Routes & string>(
  name: Name,
  params?: Partial<Routes[Name]>,
): void;
export function navigate(names: string | readonly string[], params?: object): void {
  const path = typeof names === "string" ? [names] : names;
  const state = navigationRef.getRootState();
  if (!state) return;
  if (!knows(state, path)) return flash("아직 준비 중인 화면이에요.");
  for (const step of plan(state, path, params)) navigationRef.dispatch(step);
}

offerToJourneys({
  navigate(names, params) {
    if (!navigationRef.isReady()) return false;
    navigate(names as keyof Routes, params);
    return true;
  },
});

/** Opens a screen of the root stack in place of the present one. */
export function replace<Name extends keyof Routes & string>(name: Name, params?: Routes[Name]) {
  if (navigationRef.isReady()) navigationRef.dispatch(StackActions.replace(name, params));
}

export function goBack(): void {
  if (navigationRef.isReady() && navigationRef.canGoBack()) navigationRef.goBack();
}
