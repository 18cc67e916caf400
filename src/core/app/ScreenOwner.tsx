import { QueryClientContext } from "@tanstack/react-query";
import { type ReactNode, useSyncExternalStore } from "react";
import { Provider } from "react-redux";

import { queryClient } from "../query";
import { waitingQueryClient, waitingScreens } from "../session/waitingScreens";
import { store } from "../store/store";

/**
 * Around each root screen, to say whose store and queries it has: one that waits for its member to sign in
 * again stays as it was for them. When it asks anew is said by `FrontQueries`, around every screen.
 */
export function ScreenOwner({ routeKey, children }: { routeKey: string; children: ReactNode }) {
  const screens = useSyncExternalStore(waitingScreens.subscribe, waitingScreens.get);
  const waiting = screens?.keys.includes(routeKey) ? screens : undefined;
  return (
    <Provider store={waiting?.store ?? store}>
      <QueryClientContext value={waiting ? waitingQueryClient : queryClient}>
        {children}
      </QueryClientContext>
    </Provider>
  );
}
