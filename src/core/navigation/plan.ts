import type { NavigationAction, NavigationState, PartialState } from "@react-navigation/routers";

import { hasDraft } from "./drafts";
import { areComparable, conflict, idParamsFor, idsOf, isExclusive } from "./routeIds";

type State = NavigationState | PartialState<NavigationState>;
type OpenRoute = State["routes"][number];

/** One for each of the functions in `navigate.ts`. */
export type Mode = "navigate" | "returnTo" | "push" | "replace";

/** A route to go to; if it is a navigator, `child` is the route to go to inside it. */
export interface Destination {
  name: string;
  params?: object;
  child?: Destination;
}

/** The destination at the end of `path`, or further down where `params` holds a `screen`. */
export function destinationOf(
  [name = "", ...rest]: readonly string[],
  params?: object,
): Destination {
  if (rest.length > 0) return withChild(name, {}, destinationOf(rest, params));
  const { screen, params: inner, ...own }: { screen?: string; params?: object } = params ?? {};
  return screen ? withChild(name, own, destinationOf([screen], inner)) : { name, params };
}

function withChild(name: string, own: object, child: Destination): Destination {
  let params = own;
  for (let inner: Destination | undefined = child; inner; inner = inner.child) {
    params = { ...idParamsFor(name, inner.params), ...params };
  }
  return { name, params, child };
}

/** The route that opens a destination whose navigators are not mounted yet. */
export function routeOf({ name, params, child }: Destination): { name: string; params?: object } {
  if (!child) return { name, params };
  return { name, params: { ...params, screen: child.name, params: routeOf(child).params } };
}

/** The open route that shows what is asked for: club 7's stack is never taken for club 8's. */
function findOpen(state: State, to: Destination, mode: Mode, isRoot: boolean) {
  const wanted = idsOf(to);
  // A root route without an id is a page of its own, such as one's own among the members' pages.
  const mayOmitIds = !isRoot || mode !== "navigate" || to.child !== undefined;
  const matches = (route: OpenRoute) =>
    route.name === to.name &&
    !conflict(idsOf(route), wanted) &&
    (mayOmitIds || areComparable(idsOf(route), wanted));

  if (state.type !== "stack") return state.routes.find(({ name }) => name === to.name);
  if (mode === "navigate" || mode === "returnTo") return state.routes.findLast(matches);
  // `push` and `replace` close nothing on their way: they only enter the navigator in front.
  const front = state.routes.at(-1);
  return to.child && front?.state && matches(front) ? front : undefined;
}

function routesAbove(state: State, route: OpenRoute): OpenRoute[] {
  const routes: OpenRoute[] = state.routes;
  return routes.slice(routes.indexOf(route) + 1);
}

const findRival = (state: State, { name }: Destination) =>
  isExclusive(name) ? state.routes.findLast((route) => route.name === name) : undefined;

/** The forms, by the ends of their names. */
const forms = /(Apply|ApplyForm|Create|Deploy|Edit|Info|Record|RecordSelf|Register)$/;

/** Whether somebody is writing there. Of tabs, which are all open at once, only the one in front counts. */
function holdsDraft({ key, name, state }: OpenRoute): boolean {
  if (forms.test(name) || hasDraft(key)) return true;
  const open: OpenRoute[] = state?.routes ?? [];
  return open.some(
    (route, index) => (state?.type !== "tab" || index === state.index) && holdsDraft(route),
  );
}

/** Whether going there would close a form on the way. */
function closesDraft(state: State, to: Destination, isRoot = true): boolean {
  const open = findOpen(state, to, "navigate", isRoot);
  const lowest = open ?? findRival(state, to);
  if (state.type !== "stack" || !lowest) return false;
  if (routesAbove(state, lowest).some(holdsDraft)) return true;
  if (!open) return holdsDraft(lowest);
  if (!open.state) return false;
  return to.child
    ? closesDraft(open.state, to.child, false)
    : open.state.routes.slice(1).some(holdsDraft);
}

/** Shows the first screen of a stack, also of one that was opened at a later screen. */
function toFirstScreen({ key: target, type, routes, routeNames }: State): NavigationAction[] {
  const name = routeNames?.[0];
  if (type !== "stack" || name === undefined) return [];
  const close = routes.length > 1 ? [{ type: "POP_TO_TOP", target }] : [];
  return routes[0]?.name === name
    ? close
    : [...close, { type: "REPLACE", target, payload: { name } }];
}

/** Closes as many routes as lie `above` one, and puts the destination in its place. */
function takePlace({ key: target }: State, above: number, to: Destination): NavigationAction[] {
  const close = above > 0 ? [{ type: "POP", target, payload: { count: above } }] : [];
  return [...close, { type: "REPLACE", target, payload: routeOf(to) }];
}

/** The innermost action comes first, so that nobody sees a stack change after it has come to the front. */
function planWithin(
  state: State,
  to: Destination,
  mode: Mode,
  isRoot: boolean,
): NavigationAction[] {
  const target = state.key;
  const open = findOpen(state, to, mode, isRoot);
  if (!open) {
    const rival = mode === "navigate" ? findRival(state, to) : undefined;
    if (rival) return takePlace(state, routesAbove(state, rival).length, to);
    const type = mode === "navigate" || mode === "push" ? "PUSH" : "REPLACE";
    return [{ type, target, payload: routeOf(to) }];
  }

  const show = (params: object | undefined, merge: boolean): NavigationAction => ({
    type: state.type === "stack" ? "POP_TO" : "NAVIGATE",
    target,
    source: open.key,
    payload: { name: to.name, params, merge },
  });
  const merge = mode === "returnTo" || to.child !== undefined || to.params === undefined;
  if (!open.state) return [show(routeOf(to).params, merge)];

  let inner: NavigationAction[] = [];
  if (to.child) inner = planWithin(open.state, to.child, mode, false);
  else if (mode === "navigate") inner = toFirstScreen(open.state);
  // A navigator whose parameters change goes again to the `screen` that it was once opened at.
  return [...inner, show({ ...to.params, screen: undefined, params: undefined }, merge)];
}

/** The tabs lie below all other screens: going there closes these. */
const HOME = "Main";

/** Whether a destination, which its ids tell from others, is what the user sees. */
function isInFront({ routes }: State, to: Destination): boolean {
  const front = routes.at(-1);
  const wanted = idsOf(to);
  if (front?.name !== to.name || wanted.size === 0) return false;
  if (conflict(idsOf(front), wanted) || !areComparable(idsOf(front), wanted)) return false;
  if (!front.state) return true;
  return to.child ? isInFront(front.state, to.child) : front.state.routes.length === 1;
}

/** The actions that lead from the root's `state` to a destination. */
export function plan(state: State, to: Destination, mode: Mode): NavigationAction[] {
  if (to.name === HOME) {
    // A link can have opened the app without them.
    return state.routes.some(({ name }) => name === HOME)
      ? planWithin(state, to, "navigate", true)
      : takePlace(state, state.routes.length - 1, to);
  }
  if (mode === "navigate" && closesDraft(state, to)) {
    return [{ type: "PUSH", target: state.key, payload: routeOf(to) }];
  }
  // A second tap, made while the first one's screen slides in.
  if (mode === "push" && isInFront(state, to)) return [];
  return planWithin(state, to, mode, true);
}

/** Like `navigate`, but a link to the tabs leaves a form open above them: it shows when that closes. */
export function planLink(state: State, to: Destination): NavigationAction[] {
  if (to.name !== HOME || !state.routes.some(holdsDraft)) return plan(state, to, "navigate");
  const target = state.routes.find(({ name }) => name === HOME)?.state?.key;
  // Unlike "NAVIGATE", this leaves the tabs where they are.
  return target && to.child ? [{ type: "JUMP_TO", target, payload: routeOf(to.child) }] : [];
}
