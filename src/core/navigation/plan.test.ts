import {
  StackRouter,
  type ParamListBase,
  type StackActionType,
  type StackNavigationState,
} from "@react-navigation/routers";
import { expect, test } from "vitest";

import { plan } from "./plan";

type State = StackNavigationState<ParamListBase>;

const routeNames = [
  "Main",
  "ClubsCreate",
  "ClubsNavigation",
  "CentersSearchNavigation",
  "AuthNavigation",
];

/** Plays the steps as the mounted stacks do: each goes to the stack that it names. */
function go(root: State, path: string[], params?: object): State {
  let state = root;
  for (const step of plan(state, path, params)) state = dispatch(state, step);
  return state;
}

function dispatch(state: State, step: ReturnType<typeof plan>[number]): State {
  if (step.target === state.key) {
    const names = [...new Set([...state.routeNames, ...state.routes.map(({ name }) => name)])];
    const options = { routeNames: names, routeParamList: {}, routeGetIdList: {} };
    const next = StackRouter({}).getStateForAction(
      { ...state, routeNames: names },
      step as StackActionType,
      options,
    );
    return next as State;
  }
  const routes = state.routes.map((route) =>
    route.state ? { ...route, state: dispatch(route.state as State, step) } : route,
  );
  return { ...state, routes };
}

function stack(key: string, routes: { name: string; params?: object; state?: State }[]): State {
  return {
    type: "stack",
    key,
    stale: false,
    index: routes.length - 1,
    routeNames: key === "root" ? routeNames : ["Login", "Register", "Terms", "AcceptForm"],
    preloadedRoutes: [],
    routes: routes.map((route) => ({ key: `${key}/${route.name}`, ...route })),
  };
}

const shape = (state: State): unknown =>
  state.routes.map(({ name, params, state: inner }) =>
    inner ? [name, params, shape(inner as State)] : [name, params],
  );

test("a screen that is not open opens on top, at the screen asked for", () => {
  const root = stack("root", [{ name: "Main" }]);
  expect(shape(go(root, ["AuthNavigation", "Register"], { social: "kakao" }))).toEqual([
    ["Main", undefined],
    ["AuthNavigation", { screen: "Register", params: { social: "kakao" } }],
  ]);
});

test("an open screen is returned to with the new parameters laid over its own", () => {
  const root = stack("root", [
    { name: "Main" },
    { name: "ClubsCreate", params: { name: "스트라이커즈" } },
    { name: "CentersSearchNavigation" },
  ]);
  expect(shape(go(root, ["ClubsCreate"], { center: 7 }))).toEqual([
    ["Main", undefined],
    ["ClubsCreate", { name: "스트라이커즈", center: 7 }],
  ]);
});

test("a screen deep in an open stack is returned to from another stack above it", () => {
  const wizard = stack("auth", [
    { name: "Login" },
    { name: "AcceptForm", params: { step: 2 } },
    { name: "Terms" },
  ]);
  const root = stack("root", [
    { name: "Main" },
    { name: "AuthNavigation", params: { register: true }, state: wizard },
    { name: "CentersSearchNavigation" },
  ]);
  expect(shape(go(root, ["AuthNavigation", "AcceptForm"], { accept: true }))).toEqual([
    ["Main", undefined],
    [
      "AuthNavigation",
      { register: true },
      [
        ["Login", undefined],
        ["AcceptForm", { step: 2, accept: true }],
      ],
    ],
  ]);
});

test("new parameters for a stack do not send it back to the screen it was once opened at", () => {
  const root = stack("root", [
    { name: "Main" },
    {
      name: "AuthNavigation",
      params: { screen: "Register" },
      state: stack("auth", [{ name: "Login" }]),
    },
  ]);
  const params = go(root, ["AuthNavigation"], { backToHome: true }).routes[1]?.params;
  expect(params).toEqual({ screen: undefined, backToHome: true });
});

test("a stack that is open for one club is not returned to for another", () => {
  const club = (id: number) => ({
    name: "ClubsNavigation",
    params: { club_idx: id },
    state: stack("club", [{ name: "Show" }]),
  });
  const root = stack("root", [{ name: "Main" }, club(5)]);
  const opened = (id: string) =>
    go(root, ["ClubsNavigation"], { club_idx: id }).routes.map(({ params }) => params);
  expect(opened("7")).toEqual([undefined, { club_idx: 5 }, { club_idx: "7" }]);
  expect(opened("5")).toHaveLength(2);
});
