import { onlineManager, QueryClient } from "@tanstack/react-query";

import { queryClient } from "../query";
import type { store } from "../store/store";
import { createSignal } from "../utils/signal";

interface WaitingScreens {
  /** Of the root routes that were open. */
  keys: readonly string[];
  memberId: string;
  /** As it was: the screens show what they showed, and take themselves for the member's. */
  store: typeof store;
}

/**
 * What a login that expired has left open. It stays its member's, with all that was typed, until the
 * sign-in above it has ended.
 */
export const waitingScreens = createSignal<WaitingScreens | undefined>(undefined);

/** Shares the cache. What waiting screens ask through it is held back, or they would ask as a guest. */
export const waitingQueryClient = new QueryClient({
  queryCache: queryClient.getQueryCache(),
  mutationCache: queryClient.getMutationCache(),
  defaultOptions: {
    queries: { ...queryClient.getDefaultOptions().queries, networkMode: "online" },
  },
});

// "Online" means that no screen waits: nothing else in the app depends on it.
onlineManager.setEventListener(() => undefined);

export function holdScreens(screens: WaitingScreens): void {
  // An answer that is on its way would tell the screens of the expired login.
  void queryClient.cancelQueries();
  onlineManager.setOnline(false);
  waitingScreens.set(screens);
}

export function releaseScreens(): void {
  waitingScreens.set(undefined);
  onlineManager.setOnline(true);
}

/** Drops the member's data. What is on screen is asked anew, once the screens have let go of it. */
export function forgetMember(): void {
  for (const query of queryClient.getQueryCache().getAll()) query.reset();
  setTimeout(() => void queryClient.refetchQueries({ type: "active" }, { cancelRefetch: false }));
}
