/*
 * Shows the terms for a push request and carries the agreement back to the application form. It
 * sends along the route parameters it was given, so the form gets its centre and post again
 * together with the date.
 */
import type { StackScreenProps } from "@react-navigation/stack";
import { useQuery } from "@tanstack/react-query";

import { now } from "@/core/clock";
import { navigate } from "@/core/navigation/navigate";
import { FailedNotice } from "@/ui/lists/FailedNotice";

import type { LeagueStackRoutes } from "../routes";
import { TermsPage } from "../TermsPage";
import { pushTermsQuery } from "./queries";

export default function PushTerms({ route }: StackScreenProps<LeagueStackRoutes, "PushTerms">) {
  const { data: terms, isError, error, refetch } = useQuery(pushTermsQuery());

  function agree() {
    // Taken anew at each agreement: the form notices a renewed agreement by a date that differs
    // from the last.
    const termsDate = now().toISOString();
    navigate(["LeagueNavigation", "PushApplyForm"], { ...route.params, termsDate });
  }

  // An empty string counts as loaded, because the query puts "" in place of a missing body. Terms
  // that have been loaded also stay on screen when a later reload fails.
  if (terms !== undefined) return <TermsPage terms={terms} onAgree={agree} />;
  return isError ? <FailedNotice error={error} onRetry={() => void refetch()} /> : null;
}
