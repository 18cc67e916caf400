import { StackActions } from "@react-navigation/native";

import { navigationRef } from "@/core/navigation/navigate";

/** Closes the sign-in screens: back to the tabs beneath them, or to new ones in their place. */
export function toMain(): void {
  navigationRef.dispatch(StackActions.popTo("Main", { screen: "Home" }));
}
