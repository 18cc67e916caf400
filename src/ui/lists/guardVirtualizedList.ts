import { Platform, VirtualizedList } from "react-native";

/**
 * In browsers a list within a list looks for its scroller every 50 ms, even after both have closed. Only
 * inverted lists need it, and browsers get none.
 */
if (Platform.OS === "web") {
  Object.assign(VirtualizedList.prototype, { setupWebWheelHandler: () => undefined });
}
