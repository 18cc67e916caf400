/*
 * Mounts the app once and takes it through the plan's visits in order, all in the same tree. Each
 * visit signs in if its token differs, resets the navigation root, waits for its text, lets
 * queries and views settle, and only then checks styles, scrollers, route and failure texts. Every
 * wait runs through one polling loop that gives up early on a fault, so the assertions after it
 * decide the outcome. The visits fill the set of unlisted routes that a later test reads, so that
 * test must follow them.
 */
import { afterAll, afterEach, beforeAll, expect, test } from "@jest/globals";
import { fireEvent, render, screen } from "@testing-library/react-native/pure";

import { App } from "@/core/app/App";
import { navigationRef } from "@/core/navigation/navigate";
import { closeDialogs } from "@/core/navigation/openDialogs";
import { queryClient } from "@/core/query";
import { login, logout } from "@/core/session/login";

import { demoMember } from "../../server/auth/demo.ts";
import {
  FAILURE_TEXT,
  pathInFront,
  type RootEntry,
  stateWith,
  unlistedRoutes,
} from "../support/routeState.ts";
import { faults } from "./faults.ts";
import { quirks } from "./quirks.ts";
import { allViews, layOut, shownText, stuckScrollers, unreadableStyles } from "./views.ts";

/** Counted in turns, not in time: while Babel compiles a screen, the app stands still. */
const PATIENCE = 600;
/**
 * In milliseconds: 600 turns of 20 make at least 12 seconds before a wait gives up.
 */
const TURN = 20;

/** Lets the app run until something holds, or until it has a fault. */
async function until(holds: () => boolean): Promise<void> {
  // Running out of turns does not throw, so callers must assert what they waited for.
  for (let turn = 0; turn < PATIENCE && faults.size === 0; turn++) {
    await new Promise((resolve) => setTimeout(resolve, TURN));
    layOut();
    if (holds()) return;
  }
}

async function see(pattern: RegExp): Promise<void> {
  await until(() => pattern.test(shownText()));
  // Faults are compared first, so that a crash is reported as itself and not as a missing text.
  expect([...faults]).toEqual([]);
  expect(shownText()).toMatch(pattern);
}

/** Until all answers are in, and have brought no further views for a few turns. */
async function settle(): Promise<void> {
  let views = 0;
  let quietTurns = 0;
  await until(() => {
    const before = views;
    views = allViews().length;
    // With a steady 120 views and nothing fetching, the first turn gives 0, as the count rose from
    // 0, and the next four give 1 to 4.
    quietTurns = views === before && queryClient.isFetching() === 0 ? quietTurns + 1 : 0;
    return quietTurns === 4;
  });
}

function open(entry: RootEntry): void {
  closeDialogs();
  navigationRef.resetRoot(stateWith(entry, navigationRef.getRootState()));
}

const home = { name: "Main" };
let signedInWith: string | undefined;

/**
 * Changing from one member to another also logs out first, and undefined stands for a guest.
 */
async function become(token: string | undefined): Promise<void> {
  if (token === signedInWith) return;
  open(home);
  logout();
  if (token) await login(token);
  signedInWith = token;
}

beforeAll(async () => {
  await render(<App />);
  // What follows runs as on a phone, not in the library's batches.
  Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: false });
  await see(/마이볼링/);
});
// A fault left in the set would end every wait of the next test before its first turn.
afterEach(() => faults.clear());
afterAll(() => screen.unmount());

const unlisted = new Set<string>();

test.each(phonePlan.visits.map((visit) => [visit.title, visit] as const))(
  "%s",
  async (_title, { token, entry, path, shows }) => {
    await become(token);
    open(entry);
    await see(new RegExp(shows));
    await settle();

    // Views often share a fault, so the Set below reports each message once.
    const views = [...unreadableStyles(), ...stuckScrollers(), ...(await quirks(screen.container))];
    expect([...faults, ...new Set(views)]).toEqual([]);
    expect(shownText()).not.toMatch(FAILURE_TEXT);
    const state = navigationRef.getRootState();
    // The path must end or go on with a slash: "Terms" accepts "Terms/x" but not "TermsOld".
    if (path) expect(pathInFront(state)).toMatch(new RegExp(`^${path}(/|$)`));
    for (const route of unlistedRoutes(state, phonePlan.listedPaths)) unlisted.add(route);
  },
);

test("every route has a row in e2e/screens", () => {
  expect([...unlisted]).toEqual([]);
});

// The form signs in without become, so signedInWith stays undefined afterwards.
test("a guest signs in through the form", async () => {
  await become(undefined);
  open({ name: "AuthNavigation" });
  await until(() => screen.queryByLabelText("비밀번호") !== null);
  await fireEvent.changeText(screen.getByLabelText("이메일을 입력하세요."), demoMember.email);
  await fireEvent.changeText(screen.getByLabelText("비밀번호"), demoMember.password);
  await settle();
  await fireEvent.press(screen.getByRole("button", { name: "로그인" }));
  await until(() => screen.queryByLabelText("내 프로필") !== null);

  expect([...faults]).toEqual([]);
  expect(screen.queryByLabelText("내 프로필")).not.toBeNull();
});
