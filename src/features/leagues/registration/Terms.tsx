import type { StackScreenProps } from "@react-navigation/stack";
import { useQuery } from "@tanstack/react-query";

import { updateTermAgree } from "@/core/store/slices/leagueTermAgreeUpdateReducer";
import { useAppDispatch } from "@/core/store/store";
import { leave } from "@/ui/headers/back";

import type { LeagueStackRoutes } from "../routes";
import { TermsPage } from "../TermsPage";
import { useLeagueId } from "../useLeagueId";
import { termsQuery } from "./queries";

export default function Terms({ route, navigation }: StackScreenProps<LeagueStackRoutes, "Terms">) {
  const id = useLeagueId(route.params?.competitionId);
  const { data: terms = "" } = useQuery({ ...termsQuery(id ?? 0), enabled: id !== undefined });
  const dispatch = useAppDispatch();

  function agree() {
    if (navigation.isFocused()) leave(navigation);
    dispatch(updateTermAgree(true));
  }

  if (!id) return null;
  return <TermsPage terms={terms} onAgree={agree} />;
}
