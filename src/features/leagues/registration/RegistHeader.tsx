import { updateTermAgree } from "@/core/store/slices/leagueTermAgreeUpdateReducer";
import { useAppDispatch } from "@/core/store/store";
import { classes } from "@/core/styles";
import { leave, type HeaderNavigation } from "@/ui/headers/back";
import { NewTab } from "@/ui/headers/NewTab";

/** Leaving the form by its back button withdraws the agreement to the terms. */
export function RegistHeader({ navigation }: { navigation: HeaderNavigation }) {
  const dispatch = useAppDispatch();

  function goBack() {
    leave(navigation);
    dispatch(updateTermAgree(false));
  }

  return <NewTab navigation={navigation} style={classes("bg-sky100")} onBack={goBack} />;
}
