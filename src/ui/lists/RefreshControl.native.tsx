/*
 * Joins the platform's own pull indicator to `useRefreshing`: a pull calls the hook's `refresh`,
 * and its `refreshing` tells the indicator when to turn.
 */
import { RefreshControl as Indicator, type RefreshControlProps } from "react-native";

import { palette } from "@/core/palette";

import { useRefreshing, type Refresh } from "./useRefreshing";

/**
 * `onRefresh` is the one from `Refresh`, which goes to the hook.
 */
type Props = Refresh & Omit<RefreshControlProps, "onRefresh" | "refreshing">;

/** Pull to refresh, for the `refreshControl` of any scroll view or list. */
export function RefreshControl({ onRefresh, minRefreshTime, ...indicator }: Props) {
  const { refreshing, refresh } = useRefreshing({ onRefresh, minRefreshTime });
  return (
    <Indicator
      {...indicator}
      refreshing={refreshing}
      onRefresh={refresh}
      colors={[palette.blue]}
      tintColor={palette.blue}
    />
  );
}
