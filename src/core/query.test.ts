import { onlineManager, QueryObserver } from "@tanstack/react-query";
import { expect, it, onTestFinished, vi } from "vitest";

import { queryClient } from "./query";
import { wait } from "./utils/wait";

const appState = vi.hoisted(() => ({ change: (_state: string) => {} }));

vi.mock("expo-constants", () => ({ default: {} }));
vi.mock("@/platform/secrets", () => ({ secrets: {} }));
vi.mock("react-native", () => ({
  Platform: { OS: "ios" },
  AppState: {
    addEventListener(_: string, listener: (state: string) => void) {
      appState.change = listener;
    },
  },
}));

queryClient.mount();

function observe(name: string, queryFn: () => Promise<unknown>) {
  const observer = new QueryObserver(queryClient, { queryKey: [name], queryFn });
  onTestFinished(observer.subscribe(() => {}));
  return observer;
}

it("lets a query fail while the browser is offline", async () => {
  onlineManager.setOnline(false);
  onTestFinished(() => onlineManager.setOnline(true));
  const observer = observe("offline", () => Promise.reject(new Error()));
  await vi.waitFor(() => expect(observer.getCurrentResult().isError).toBe(true));
});

it("refetches when the app returns from the background, not after a system dialog", async () => {
  let fetches = 0;
  const observer = observe("return", async () => ++fetches);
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
