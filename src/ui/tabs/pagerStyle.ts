import { Platform } from "react-native";

/**
 * The `style` of a top-tab navigator. A browser scrolls what is merely hidden, as when the focus moves
 * to a page out of sight, and the bar would go with it; what is clipped stays in place.
 */
export const pagerStyle: object = Platform.OS === "web" ? { overflow: "clip" } : {};
