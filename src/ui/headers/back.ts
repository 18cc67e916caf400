import type { NavigationProp, ParamListBase } from "@react-navigation/native";

import { replace } from "@/core/navigation/navigate";
import { goOwnWayBack } from "@/core/navigation/useBackButton";

export type HeaderNavigation = Pick<
  NavigationProp<ParamListBase>,
  "canGoBack" | "goBack" | "isFocused"
>;

/**
 * Back to the screen before, or home when a link opened the app right here. A second tap on a screen that
 * is leaving would close the next one.
 */
export function leave(navigation: HeaderNavigation): void {
  if (!navigation.isFocused()) return;
  if (navigation.canGoBack()) navigation.goBack();
  else replace("Main");
}

/** The arrow of a header does what the phone's back button does. */
export function pressBack(navigation: HeaderNavigation): void {
  if (navigation.isFocused() && !goOwnWayBack()) leave(navigation);
}
