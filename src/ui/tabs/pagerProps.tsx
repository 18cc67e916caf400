import { useIsFocused } from "@react-navigation/native";
import { type ReactElement, useDeferredValue } from "react";
import { Platform } from "react-native";

import { FrontQueries } from "@/core/navigation/FrontQueries";

/**
 * The tab in front is drawn at once. The others follow in the background, in pieces that give way to the
 * answers and touches of the one in front, and then stay.
 */
function TabPage({ children }: { children: ReactElement }) {
  const isFocused = useIsFocused();
  const isDue = useDeferredValue(true, isFocused);
  return isFocused || isDue ? <FrontQueries>{children}</FrontQueries> : null;
}

interface PagerProps {
  screenLayout: (page: { children: ReactElement }) => ReactElement;
  style?: object;
  keyboardDismissMode?: "on-drag";
}

/** For every top-tab navigator. */
export const pagerProps: PagerProps = {
  screenLayout: ({ children }) => <TabPage>{children}</TabPage>,
  ...(Platform.OS === "web" && {
    // A browser scrolls what is merely hidden, as when the focus moves to a page out of sight, and
    // the bar would go with it; what is clipped stays in place.
    style: { overflow: "clip" },
    // Otherwise the tabs dismiss the keyboard at each change of their width. They lose it when they
    // are covered, and would take the focus from the field of the screen on top.
    keyboardDismissMode: "on-drag",
  }),
};
