import type { UseQueryResult } from "@tanstack/react-query";
import { View } from "react-native";

import { classes } from "@/core/styles";
import { FailedNotice } from "@/ui/lists/FailedNotice";
import { RetryButton } from "@/ui/lists/RetryButton";

interface PendingPageProps {
  query: UseQueryResult;
  /** An alert says why it has failed. */
  isTold?: boolean;
}

/** The page of a query that has brought nothing yet: blank, or with a retry once it has failed. */
export function PendingPage({ query, isTold }: PendingPageProps) {
  const retry = () => void query.refetch();
  return (
    <View style={classes("flex bg-sky100")}>
      {query.isError && !isTold && <FailedNotice error={query.error} onRetry={retry} />}
      {query.isError && isTold && (
        <View style={classes("align-center py-120")}>
          <RetryButton onPress={retry} />
        </View>
      )}
    </View>
  );
}
