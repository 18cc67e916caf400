/*
 * Shows a competition's terms and, on agreement, leaves the screen and records the consent in the
 * store. Without an id from the route it neither fetches nor renders anything.
 */
import type { StackScreenProps } from "@react-navigation/stack";
import { useQuery } from "@tanstack/react-query";

import { updateTermAgree } from "@/core/store/slices/leagueTermAgreeUpdateReducer";
import { useAppDispatch } from "@/core/store/store";
import { leave } from "@/ui/headers/back";
import { FailedNotice } from "@/ui/lists/FailedNotice";

import type { LeagueStackRoutes } from "../routes";
import { TermsPage } from "../TermsPage";
import { useLeagueId } from "../useLeagueId";
import { termsQuery } from "./queries";

export default function Terms({ route, navigation }: StackScreenProps<LeagueStackRoutes, "Terms">) {
  const id = useLeagueId(route.params?.competitionId);
  // The 0 merely satisfies the parameter's type; with an undefined id the query is disabled and no
  // request is made for it.
  const {
    data: terms = "",
    isLoadingError,
    error,
    refetch,
  } = useQuery({ ...termsQuery(id ?? 0), enabled: id !== undefined });
  const dispatch = useAppDispatch();

  function agree() {
    // A second tap during the transition finds the screen unfocused and so does not go back twice.
    if (navigation.isFocused()) leave(navigation);
    dispatch(updateTermAgree(true));
  }

  if (!id) return null;
  if (isLoadingError) return <FailedNotice error={error} onRetry={() => void refetch()} />;
  return <TermsPage terms={terms} onAgree={agree} />;
}
