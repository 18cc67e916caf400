/*
 * Loads the inquiry named in the route and gives it to the form. After a save it returns to the
 * detail screen with `updated` set, which makes that screen fetch the record again.
 */
import type { StackScreenProps } from "@react-navigation/stack";
import { useQuery } from "@tanstack/react-query";

import { returnTo } from "@/core/navigation/navigate";
import { parseId } from "@/core/wire";
import { FailedNotice } from "@/ui/lists/FailedNotice";
import { SlowLoading } from "@/ui/loading/SlowLoading";

import { QaForm } from "./QaForm";
import { inquiryQuery } from "./queries";
import type { QaRoutes } from "./types";

export function Edit({ route }: StackScreenProps<QaRoutes, "Edit">) {
  const { qa_idx } = route.params;
  // The route key is part of the query key, so this copy is separate from the one the detail
  // screen holds.
  const query = useQuery(inquiryQuery(parseId(qa_idx) ?? 0, route.key));

  // No form without the record: it would save a new inquiry.
  if (query.isLoadingError) return <FailedNotice error={query.error} onRetry={query.refetch} />;
  if (!query.data) return <SlowLoading />;
  return (
    <QaForm
      inquiry={query.data}
      callback={() => returnTo(["QaNavigation", "Show"], { qa_idx, updated: true })}
    />
  );
}
