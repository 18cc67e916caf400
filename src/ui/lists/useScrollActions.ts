import { useState } from "react";

import { createFloatingFooter, createScrollActions, type ScrollActions } from "./scrollActions";

/** For a screen with floating buttons: hand `onScroll` to its list, and each button's part to `Fading`. */
export function useScrollActions(): ScrollActions {
  const [actions] = useState(createScrollActions);
  return actions;
}

/** The same for one layer over the end of a list, see `FloatingFooter`. */
export function useFloatingFooter() {
  const [floating] = useState(createFloatingFooter);
  return floating;
}
