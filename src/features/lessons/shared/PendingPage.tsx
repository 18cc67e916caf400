import type { UseQueryResult } from "@tanstack/react-query";
import { View } from "react-native";

import { classes } from "@/core/styles";
import { FailedNotice } from "@/ui/lists/FailedNotice";

/** The page of a query that has brought nothing yet: blank, or with a retry once it has failed. */
export function PendingPage({ query }: { query: UseQueryResult }) {
  return (
    <View style={classes("flex bg-sky100")}>
      {query.isError && <FailedNotice error={query.error} onRetry={() => void query.refetch()} />}
    </View>
  );
}
