import type { NavigationAction, NavigationState, PartialState } from "@react-navigation/routers";

type State = NavigationState | PartialState<NavigationState>;

/** Parameters that open `path` inside a stack that is not mounted yet. */
function nest(path: readonly string[], params?: object): object | undefined {
  const [screen, ...rest] = path;
  return screen === undefined ? params : { screen, params: nest(rest, params) };
}

/**
 * Whether an open stack shows something else than what is asked for: the club of another id, say. Its
 * screens were opened for that one, so it can't be returned to.
 */
function isAnother(open: State["routes"][number], params: object = {}): boolean {
  const own = new Map(Object.entries(open.params ?? {}));
  return Object.entries(params).some(
    ([name, id]) =>
      open.state !== undefined &&
      /(_idx|Idx|Id)$/.test(name) &&
      own.has(name) &&
      String(own.get(name)) !== String(id),
  );
}

/**
 * The steps that lead from `state` to the screen at the end of `path`, one name for each stack from the
 * root down. A screen that is open is returned to: what lies above it closes and the new parameters are
 * laid over its old ones. Otherwise it opens on top. The innermost step comes first, so that nobody
 * sees a stack change after it has come to the front.
 */
export function plan(state: State, path: readonly string[], params?: object): NavigationAction[] {
  const [name, ...rest] = path;
  if (name === undefined) return [];
  const target = state.key;

  const given = nest(rest, params);
  const index = state.routes.findLastIndex(
    (route) => route.name === name && !isAnother(route, given),
  );
  const open = state.routes[index];
  if (!open) return [{ type: "PUSH", target, payload: { name, params: given } }];

  const isInside = rest.length > 0 && open.state !== undefined;
  const inner = isInside && open.state ? plan(open.state, rest, params) : [];
  if (isInside && index === state.index) return inner;

  const type = state.type === "stack" ? "POP_TO" : "NAVIGATE";
  let own = isInside ? undefined : given;
  // A stack that was once opened at one of its screens would go there again with merged parameters.
  if (own && open.state && rest.length === 0) own = { screen: undefined, ...own };
  return [...inner, { type, target, payload: { name, params: own, merge: true } }];
}
