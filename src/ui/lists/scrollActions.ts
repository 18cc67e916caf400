import { createSignal, type Signal } from "@/core/utils/signal";

import { isCloseBottom, isNotTop, type ScrollReport } from "./scrollPosition";

/** Whether something is to be seen. A scroll event changes it without a redraw of the screen. */
export type Visibility = Signal<boolean>;

/**
 * The floating buttons of a screen that scrolls: those to write and to return to the top make room
 * while the reader moves down, the one to the newest message shows away from the start.
 */
export function createScrollActions() {
  const upActions = createSignal(true);
  const toBottomButton = createSignal(false);
  let prevOffset = 0;

  return {
    createButton: upActions,
    toTopButton: upActions,
    toBottomButton,
    onScroll(event: ScrollReport) {
      const offset = event.nativeEvent.contentOffset.y;
      // A browser reports the place where scrolling ended once more: that is no movement.
      if (offset === prevOffset) return;
      const isDown = offset > 0 && offset > prevOffset;
      // A list that bounces at its end does not make the buttons flicker. One that is all to be seen
      // can't be scrolled up to bring them back.
      if (!isCloseBottom(event)) upActions.set(!isDown);
      else if (isNotTop(event)) upActions.set(true);
      toBottomButton.set(!isNotTop(event));
      prevOffset = offset;
    },
    reset() {
      upActions.set(true);
      toBottomButton.set(false);
    },
  };
}

export type ScrollActions = ReturnType<typeof createScrollActions>;

/** A layer over the end of a list: it goes while the reader moves down, and where the list ends. */
export function createFloatingFooter() {
  const footer = createSignal(true);
  let prevOffset = 0;

  return {
    footer,
    onScroll(event: ScrollReport) {
      const offset = event.nativeEvent.contentOffset.y;
      if (offset === prevOffset) return;
      footer.set(offset <= 0 || (offset <= prevOffset && !isCloseBottom(event)));
      prevOffset = offset;
    },
  };
}
