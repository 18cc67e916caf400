import { NavigationContext } from "@react-navigation/native";
import { focusManager, QueryClient, QueryClientContext } from "@tanstack/react-query";
import { type ReactNode, use, useEffect, useMemo } from "react";

/**
 * Around every screen and tab, also of inner stacks, to say when it asks anew. When the app returns, what is
 * in front does so at once; the queries of what is covered follow when that comes to the front again.
 */
export function FrontQueries({ children }: { children: ReactNode }) {
  const navigation = use(NavigationContext);
  const outer = use(QueryClientContext);

  // Shares the cache, and marks the queries of this screen.
  const client = useMemo(() => {
    const { queries, ...others } = outer?.getDefaultOptions() ?? {};
    const refetchOnWindowFocus = () => navigation?.isFocused() ?? true;
    return new QueryClient({
      queryCache: outer?.getQueryCache(),
      mutationCache: outer?.getMutationCache(),
      defaultOptions: { ...others, queries: { ...queries, refetchOnWindowFocus } },
    });
  }, [outer, navigation]);

  useEffect(() => {
    if (!navigation) return;
    let hasMissedReturn = false;
    const stopReturns = focusManager.subscribe((hasReturned) => {
      if (hasReturned && !navigation.isFocused()) hasMissedReturn = true;
    });
    const stopFocus = navigation.addListener("focus", () => {
      if (!hasMissedReturn) return;
      hasMissedReturn = false;
      const mark = client.getDefaultOptions().queries?.refetchOnWindowFocus;
      void client.refetchQueries(
        {
          type: "active",
          stale: true,
          predicate: ({ observers }) =>
            observers.some(({ options }) => options.refetchOnWindowFocus === mark),
        },
        { cancelRefetch: false },
      );
    });
    return () => {
      stopReturns();
      stopFocus();
    };
  }, [navigation, client]);

  return <QueryClientContext value={client}>{children}</QueryClientContext>;
}
