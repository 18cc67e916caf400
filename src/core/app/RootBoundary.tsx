import type { ReactNode } from "react";

import { splash } from "@/platform/splash";
import { ErrorBoundary } from "@/ui/ErrorBoundary";

import { RESET_STORE, store } from "../store/store";

/** Catches what is thrown outside any screen. Its retry starts the app anew, with an empty store. */
export function RootBoundary({ children }: { children: ReactNode }) {
  return (
    <ErrorBoundary
      onError={() => void splash.hide()}
      onRetry={() => store.dispatch({ type: RESET_STORE })}
    >
      {children}
    </ErrorBoundary>
  );
}
