import type { Locator } from "playwright-core";

/** Whether all of an element is inside the window, with its lower edge not covered or clipped. */
export const isInWindow = (target: Locator) =>
  target.evaluate((element) => {
    const { top, right, bottom, left } = element.getBoundingClientRect();
    const isInside = top >= 0 && left >= 0 && bottom <= innerHeight + 1 && right <= innerWidth + 1;
    return isInside && element.contains(document.elementFromPoint((left + right) / 2, bottom - 3));
  });
