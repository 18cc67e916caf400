/*
 * Runs planned actions through the library's own stack router on plain state objects, with no
 * container and no rendered screens. A case is a list of steps, links or calls; each is turned
 * into a destination, planned against the state that the steps before it left, and its actions are
 * reduced into the next state. The last state is then written as one line of text, so that order,
 * nesting and parameters are compared together.
 */
import {
  StackRouter,
  type NavigationAction,
  type ParamListBase,
  type StackActionType,
  type StackNavigationState,
} from "@react-navigation/routers";
import { expect, test } from "vitest";

import { destinationOfPath } from "./linkPaths";
import { destinationOf, plan, planLink, type Mode } from "./plan";

type State = StackNavigationState<ParamListBase>;
/**
 * The nesting that `routeOf` produces: `screen` names the child route and `params` holds the
 * child's own, to any depth.
 */
type Params = { screen?: string; params?: Params } | undefined;

/** The screens of each stack, the first one first. */
const stacks: Record<string, string[]> = {
  root: [
    ...["Main", "MembersShow", "MissionShow", "ChatsIndex", "ChatsNavigation", "ClubsCreate"],
    ...["Picker", "ClubsNavigation", "LeagueNavigation", "GamesNavigation", "CentersNavigation"],
    "PostsNavigation",
  ],
  PostsNavigation: ["Show", "Edit"],
  ClubsNavigation: ["Show", "AdminNavigation", "BoardsNavigation"],
  LeagueNavigation: ["Show", "Regist", "Payment", "PushApplyForm"],
  GamesNavigation: ["Show", "Edit", "Record"],
  CentersNavigation: ["Show", "PostsShow"],
};

/**
 * Mounts a stack the way a navigator does on its first render: with a single route, which is the
 * `screen` asked for or else the first name. A stack opened at a later screen therefore has no
 * "Show" below it.
 */
function stack(key: string, routeNames: string[], params?: Params): State {
  const name = params?.screen ?? routeNames[0] ?? "";
  const routes = [{ key: `${key}/first`, name, params: params?.params }];
  // `plan` reads `type` to tell stacks from tabs and `routeNames` to find the first screen. "Main"
  // has no entry in `stacks`, so its tabs are never mounted here, and a link to a tab under an
  // open form plans no action at all.
  return { type: "stack", key, stale: false, index: 0, routeNames, preloadedRoutes: [], routes };
}

/** Hands an action to the stack that it names, and mounts the stacks that it has opened. */
function dispatch(state: State, action: NavigationAction): State {
  // With no id getters the router finds no open route by id itself: a PUSH adds a route even for
  // ids that are open already, and which route is reused is left to the plan.
  const options = { routeNames: state.routeNames, routeParamList: {}, routeGetIdList: {} };
  // Only the stack whose key is the action's `target` handles it; the others keep their state. The
  // cast hides that the router may return null for an action it can't handle: reading
  // `next.routes` then throws, which fails the case.
  const next =
    action.target === state.key
      ? (StackRouter({}).getStateForAction(state, action as StackActionType, options) as State)
      : state;
  // The target may lie deeper, so the action is handed on to the mounted inner stacks whether or
  // not this one took it. A route that has just been pushed or put in place has no state yet and
  // gets its stack from its parameters; one with a state keeps it, whatever its `screen` says.
  const routes = next.routes.map((route) => {
    const screens = stacks[route.name];
    if (!screens) return route;
    const inner = route.state as State | undefined;
    return {
      ...route,
      state: inner ? dispatch(inner, action) : stack(route.key, screens, route.params),
    };
  });
  return { ...next, routes };
}

/** The path of a link, or a call. */
type Step = string | [mode: Mode, path: string, params?: object];

function play(steps: Step[], start?: string): State {
  // `start` puts another screen in place of the tabs, as when a link opened the app without them.
  let state = stack("root", stacks.root ?? [], start ? { screen: start } : undefined);
  for (const step of steps) {
    const isLink = typeof step === "string";
    // A link gives its ids as text, a call as they were written. "ClubsNavigation/AdminNavigation"
    // is split into the names from the root stack down.
    const to = isLink ? destinationOfPath(step) : destinationOf(step[1].split("/"), step[2]);
    if (!to) throw new Error("Unknown link");
    const actions = isLink ? planLink(state, to) : plan(state, to, step[0]);
    // The order counts: for "club/7/admin" and then "club/7", a REPLACE by "Show" reaches the
    // inner stack first, and a POP_TO the root after it.
    state = actions.reduce(dispatch, state);
  }
  return state;
}

/** "ClubsNavigation(club_idx:7)[Show AdminNavigation]" */
function describe({ routes }: State): string {
  return routes
    .map(({ name, params, state }) => {
      // JSON leaves out keys that are undefined, so `screen` and `params` vanish; the brackets
      // show the nested route instead. Without the quotes, the id "7" of a link and the 7 of a
      // call both read `club_idx:7`.
      const own = JSON.stringify({ ...params, screen: undefined, params: undefined });
      const shown = own === "{}" ? "" : `(${own.slice(1, -1).replaceAll('"', "")})`;
      return `${name}${shown}${state ? `[${describe(state as State)}]` : ""}`;
    })
    .join(" ");
}

/**
 * Numbers, unlike the text ids of a link such as "club/7/game/1", so a case that uses both also
 * needs the two to count as the same id.
 */
const game = (game_idx: number) => ({ club_idx: 7, game_idx });

// A row holds its name, the steps, and the root routes expected above the tabs, lowest first, with
// inner stacks in brackets.
test.each<[string, Step[], string]>([
  [
    "another club's administration opens in a stack of its own",
    ["club/7", ["navigate", "ClubsNavigation/AdminNavigation", { club_idx: 8 }]],
    "ClubsNavigation(club_idx:7)[Show] ClubsNavigation(club_idx:8)[AdminNavigation(club_idx:8)]",
  ],
  [
    "the same club's opens in its stack, whether the id is text or number",
    ["club/7", ["navigate", "ClubsNavigation/AdminNavigation", { club_idx: 7 }]],
    "ClubsNavigation(club_idx:7)[Show AdminNavigation(club_idx:7)]",
  ],
  [
    "the link of a league leaves another open league alone",
    [["navigate", "LeagueNavigation/Regist", { competitionId: 1 }], "league/2"],
    "LeagueNavigation(competitionId:1)[Regist(competitionId:1)] LeagueNavigation(leagueId:2)[Regist(leagueId:2)]",
  ],
  [
    "a screen that names no league opens in the open one",
    ["league/1", ["navigate", "LeagueNavigation", { screen: "Payment", params: { orderId: 4 } }]],
    "LeagueNavigation(leagueId:1)[Regist(leagueId:1) Payment(orderId:4)]",
  ],
  [
    "a mission given whole is not mixed with another given by id",
    ["mission/1", ["navigate", "MissionShow", { mission: { id: 2 } }]],
    "MissionShow(missionId:1) MissionShow(mission:{id:2})",
  ],
  [
    "the same mission is returned to, with the new parameters only",
    ["mission/1", "member/5", ["navigate", "MissionShow", { mission: { id: 1 } }]],
    "MissionShow(mission:{id:1})",
  ],
  [
    "the link of a club leaves the administration that a link opened",
    ["club/7/admin", "club/7"],
    "ClubsNavigation(club_idx:7)[Show]",
  ],
  [
    "the link of a club closes what lies above its first screen",
    ["club/7", "club/7/admin", "club/8", "club/7"],
    "ClubsNavigation(club_idx:7)[Show]",
  ],
  [
    "another post takes the place of the open one, with what lies above",
    ["board/2/10", "member/5", "board/4/11"],
    "PostsNavigation(board_idx:4,post_idx:11)[Show]",
  ],
  [
    "another post opens on top of one that is being edited",
    ["board/2/10", ["navigate", "PostsNavigation/Edit"], "member/5", "board/4/11"],
    "PostsNavigation(board_idx:2,post_idx:10)[Show Edit] MembersShow(member_idx:5) PostsNavigation(board_idx:4,post_idx:11)[Show]",
  ],
  [
    "so does the link of the very post",
    ["board/2/10", ["navigate", "PostsNavigation/Edit"], "board/2/10"],
    "PostsNavigation(board_idx:2,post_idx:10)[Show Edit] PostsNavigation(board_idx:2,post_idx:10)[Show]",
  ],
  [
    "a link does not close a form to come back to an open screen",
    ["club/7", ["navigate", "ClubsCreate"], "club/7"],
    "ClubsNavigation(club_idx:7)[Show] ClubsCreate ClubsNavigation(club_idx:7)[Show]",
  ],
  [
    "nor a score sheet to come back to its game",
    [
      ["navigate", "GamesNavigation", game(1)],
      ["navigate", "GamesNavigation/Record", game(1)],
      "club/7/game/1",
    ],
    "GamesNavigation(club_idx:7,game_idx:1)[Show Record(club_idx:7,game_idx:1)] GamesNavigation(club_idx:7,game_idx:1)[Show]",
  ],
  [
    "nor an application to come back to its league",
    ["league/1", ["navigate", "LeagueNavigation/PushApplyForm"], "league/1"],
    "LeagueNavigation(leagueId:1)[Regist(leagueId:1) PushApplyForm] LeagueNavigation(leagueId:1)[Regist(leagueId:1)]",
  ],
  ["nor a form to come back to the tabs", [["navigate", "ClubsCreate"], "ranking"], "ClubsCreate"],
  [
    "a form opens further screens of its own stack in there",
    [
      ["navigate", "GamesNavigation/Edit", game(1)],
      ["navigate", "GamesNavigation/Record", game(1)],
    ],
    "GamesNavigation(club_idx:7,game_idx:1)[Edit(club_idx:7,game_idx:1) Record(club_idx:7,game_idx:1)]",
  ],
  [
    "two posts of one centre lie on each other in its stack",
    ["center/3", "center/3/board/2/10", "center/3/board/2/11"],
    "CentersNavigation(center_idx:3)[Show PostsShow(center_idx:3,board_idx:2,post_idx:10) PostsShow(center_idx:3,board_idx:2,post_idx:11)]",
  ],
  [
    "one's own page is not another member's",
    ["member/5", ["navigate", "MembersShow"]],
    "MembersShow(member_idx:5) MembersShow",
  ],
  [
    "a club's room is not a room opened by its own id",
    [
      ["navigate", "ChatsNavigation", { cr_idx: 7 }],
      ["navigate", "ChatsNavigation", { club_idx: 7 }],
    ],
    "ChatsNavigation(cr_idx:7) ChatsNavigation(club_idx:7)",
  ],
  ["there is one chat list", [["navigate", "ChatsIndex"], "chat/4"], "ChatsIndex(cr_idx:4)"],
  [
    "a result is merged into the screen that asked for it",
    [
      ["navigate", "ClubsCreate", { name: "a" }],
      ["navigate", "Picker"],
      ["returnTo", "ClubsCreate", { center: 3 }],
    ],
    "ClubsCreate(name:a,center:3)",
  ],
  [
    "a result finds its screen in the right one of two stacks",
    [
      ["navigate", "GamesNavigation/Edit", { ...game(1), step: 2 }],
      ["navigate", "GamesNavigation/Edit", game(2)],
      ["returnTo", "GamesNavigation/Edit", { game_idx: 1, center: 3 }],
    ],
    "GamesNavigation(club_idx:7,game_idx:1)[Edit(club_idx:7,game_idx:1,step:2,center:3)]",
  ],
  [
    "a result for a stack leaves it on its screen",
    ["club/7/admin", ["navigate", "Picker"], ["returnTo", "ClubsNavigation", { readed: true }]],
    "ClubsNavigation(club_idx:7,readed:true)[AdminNavigation]",
  ],
  [
    "returning to a screen that isn't open still closes the present one",
    ["member/5", ["returnTo", "ChatsIndex"]],
    "ChatsIndex",
  ],
  [
    "push closes nothing",
    ["club/7", "member/5", ["push", "ClubsNavigation", { club_idx: 7 }]],
    "ClubsNavigation(club_idx:7)[Show] MembersShow(member_idx:5) ClubsNavigation(club_idx:7)[Show]",
  ],
  [
    "a second tap pushes nothing",
    [
      ["push", "ClubsNavigation", { club_idx: 7 }],
      ["push", "ClubsNavigation", { club_idx: 7 }],
      ["push", "LeagueNavigation/Regist", { competitionId: 1 }],
      ["push", "LeagueNavigation/Regist", { competitionId: 1 }],
    ],
    "ClubsNavigation(club_idx:7)[Show] LeagueNavigation(competitionId:1)[Regist(competitionId:1)]",
  ],
  [
    "replace works inside the stack in front",
    [
      "league/1",
      ["navigate", "LeagueNavigation/Payment"],
      ["replace", "LeagueNavigation/Show", { leagueId: 1 }],
    ],
    "LeagueNavigation(leagueId:1)[Regist(leagueId:1) Show(leagueId:1)]",
  ],
  [
    "replace by another stack takes the whole stack's place",
    ["league/1", ["replace", "GamesNavigation/Record", game(2)]],
    "GamesNavigation(club_idx:7,game_idx:2)[Record(club_idx:7,game_idx:2)]",
  ],
])("%s", (_, steps, screens) => {
  // The tabs must still lie lowest at the end of each row, so a plan that closed them would fail
  // here too.
  expect(describe(play(steps))).toBe(`Main ${screens}`);
});

test.each<[Mode]>([["navigate"], ["replace"], ["returnTo"]])(
  "%s to the tabs leaves nothing above or below them",
  (mode) => {
    const toTabs: Step = [mode, "Main"];
    // The open form closes as well: `plan` deals with the tabs before it looks for drafts, and
    // only `planLink` spares a form above them.
    expect(describe(play(["member/5", ["navigate", "ClubsCreate"], toTabs]))).toBe("Main");
    // Here no tabs are open. Of the two routes, a POP with count 1 closes the member's page, and a
    // REPLACE then puts "Main" in the league's place.
    expect(describe(play(["member/5", toTabs], "LeagueNavigation"))).toBe("Main");
  },
);

test("new parameters for a stack do not send it back to the screen it was once opened at", () => {
  const { routes } = play(["club/7/admin", ["returnTo", "ClubsNavigation", { readed: true }]]);
  // Looks at the parameters themselves, as `describe` blanks `screen` and `params` in any case.
  // The merge overwrites both with undefined, which `toEqual` treats like a missing key; had the
  // old "AdminNavigation" stayed in `screen`, this would fail.
  expect(routes[1]?.params).toEqual({ club_idx: "7", readed: true });
});
