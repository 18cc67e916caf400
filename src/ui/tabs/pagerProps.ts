import { Platform } from "react-native";

/** For every top-tab navigator. */
export const pagerProps: { style?: object; keyboardDismissMode?: "on-drag" } =
  Platform.OS === "web"
    ? {
        // A browser scrolls what is merely hidden, as when the focus moves to a page out of sight, and
        // the bar would go with it; what is clipped stays in place.
        style: { overflow: "clip" },
        // Otherwise the tabs dismiss the keyboard at each change of their width. They lose it when they
        // are covered, and would take the focus from the field of the screen on top.
        keyboardDismissMode: "on-drag",
      }
    : {};
