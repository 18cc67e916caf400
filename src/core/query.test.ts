/*
 * Checks the defaults of the shared queryClient: no pause while offline, a refetch on return to
 * the app, and one retry for failures worth it. Platform modules are mocked, and the tests drive
 * the real client through observers, each under a key of its own so that no cached result is
 * shared.
 */
import { onlineManager, QueryObserver } from "@tanstack/react-query";
import { expect, it, onTestFinished, vi } from "vitest";

import { apiClientV2 } from "./api/client";
import { queryClient } from "./query";
import { wait } from "./utils/wait";

/**
 * Hoisted because query.ts adds its AppState listener while it is being imported, before an
 * ordinary const here would be set.
 */
const appState = vi.hoisted(() => ({ change: (_state: string) => {} }));

vi.mock("expo-constants", () => ({ default: {} }));
vi.mock("@/platform/secrets", () => ({ secrets: { get: async () => null } }));
vi.mock("react-native", () => ({
  Platform: { OS: "ios" },
  AppState: {
    addEventListener(_: string, listener: (state: string) => void) {
      appState.change = listener;
    },
  },
}));

// Only a mounted client listens to the focus manager; without this the return from the background
// would fetch nothing.
queryClient.mount();

function observe(name: string, queryFn: () => Promise<unknown>) {
  // No delay before the retry, so that the failing tests end quickly.
  const observer = new QueryObserver(queryClient, { queryKey: [name], queryFn, retryDelay: 0 });
  onTestFinished(observer.subscribe(() => {}));
  return observer;
}

it("lets a query fail while the browser is offline", async () => {
  // Under the library's default network mode the query would now pause and never reach isError.
  onlineManager.setOnline(false);
  onTestFinished(() => onlineManager.setOnline(true));
  const observer = observe("offline", () => Promise.reject(new Error()));
  await vi.waitFor(() => expect(observer.getCurrentResult().isError).toBe(true));
});

it("refetches when the app returns from the background, not after a system dialog", async () => {
  let fetches = 0;
  const observer = observe("return", async () => ++fetches);
  // Inactive still counts as focused, so going from there to active changes nothing. Background
  // does not, so the last step brings the second fetch.
  for (const [state, expected] of [
    ["active", 1],
    ["inactive", 1],
    ["active", 1],
    ["background", 1],
    ["active", 2],
  ] as const) {
    appState.change(state);
    await wait(5);
    expect(observer.getCurrentResult().data).toBe(expected);
  }
});

it.each([
  { name: "a refusal without a status in its body", status: 400, body: { message: "" }, tries: 1 },
  {
    name: "a refusal that calls itself a failure",
    status: 404,
    body: { statusCode: 500 },
    tries: 1,
  },
  { name: "a failure of the server", status: 500, body: {}, tries: 2 },
  { name: "a server out of reach", status: undefined, body: {}, tries: 2 },
])("tries again only what may succeed: $name", async ({ name, status, body, tries }) => {
  vi.stubGlobal("fetch", async () => {
    if (!status) throw new TypeError("Failed to fetch");
    return new Response(JSON.stringify(body), { status });
  });
  const observer = observe(name, () => apiClientV2.get("posts"));
  await vi.waitFor(() => expect(observer.getCurrentResult().isError).toBe(true));
  // Counts failed attempts: a refusal stops at 1, while a 500 or no answer gets one retry and
  // stops at 2. The HTTP status decides, so the 404 stays at 1 whatever its body claims.
  expect(observer.getCurrentResult().failureCount).toBe(tries);
});
