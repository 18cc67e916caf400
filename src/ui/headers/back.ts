import type { NavigationProp, ParamListBase } from "@react-navigation/native";

import { replace } from "@/core/navigation/navigate";

export type HeaderNavigation = Pick<NavigationProp<ParamListBase>, "canGoBack" | "goBack">;

/** Back to the screen before, or home when a link opened the app right here. */
export function leave(navigation: HeaderNavigation): void {
  if (navigation.canGoBack()) navigation.goBack();
  else replace("Main");
}
