import type { StackNavigationOptions } from "@react-navigation/stack";

import { palette } from "../palette";

/** How every stack of the app moves: in from the right, back with a swipe, on all phones. */
export const stackOptions: StackNavigationOptions = {
  headerMode: "screen",
  animation: "slide_from_right",
  gestureEnabled: true,
  gestureDirection: "horizontal",
  cardStyle: { flex: 1, backgroundColor: palette.white },
};
