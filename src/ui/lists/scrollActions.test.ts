/*
 * Feeds made-up scroll events to the two factories and reads their signals afterwards. Each case
 * starts with fresh actions, whose previous offset is 0, so the first offset already counts as a
 * move. Later offsets are judged against the one before, which makes their order part of the case.
 */
import { describe, expect, it } from "vitest";

import { createFloatingFooter, createScrollActions } from "./scrollActions";

/** A view of 800 points over 3000 points of content, unless there is less. */
function at(y: number, height = 3000) {
  return {
    nativeEvent: {
      contentOffset: { y },
      layoutMeasurement: { height: 800 },
      contentSize: { height },
    },
  };
}

// In the bounce case 2190 leaves 3000 - 800 - 2190 = 10 points, within the 20 that count as the
// end, so the buttons stay as 2000 left them: hidden.
describe("the buttons to write and to return to the top", () => {
  it.each([
    { name: "go while the reader moves down", offsets: [100, 105], isShown: false },
    { name: "come back on the way up", offsets: [100, 105, 104], isShown: true },
    { name: "stay gone when scrolling rests", offsets: [100, 105, 105], isShown: false },
    {
      name: "stay gone where the list bounces at its end",
      offsets: [2000, 2190, 2185],
      isShown: false,
    },
    { name: "show above the start", offsets: [100, -20, -10], isShown: true },
  ])("$name", ({ offsets, isShown }) => {
    const actions = createScrollActions();
    for (const offset of offsets) actions.onScroll(at(offset));
    expect(actions.createButton.get()).toBe(isShown);
  });
});

// The first event hides the buttons. The second stands at the end but also less than 20 points
// from the start (offset 0 or 15), which brings them back.
it.each([800, 815])("shows all buttons once the content has shrunk to %i points", (height) => {
  const actions = createScrollActions();
  actions.onScroll(at(300));
  actions.onScroll(at(height - 800, height));
  expect(actions.createButton.get()).toBe(true);
});

it("shows the way back to the newest message from 20 points away", () => {
  const { toBottomButton, onScroll } = createScrollActions();
  const shown = [19, 20, 300, 10].map((offset) => {
    onScroll(at(offset));
    return toBottomButton.get();
  });
  expect(shown).toEqual([false, true, true, false]);
});

// At 2190 the reader moves up, yet only 10 points remain, so the footer stays away.
describe("a floating footer", () => {
  it.each([
    { name: "goes on the way down", offsets: [10], isShown: false },
    { name: "comes back on the way up", offsets: [300, 200], isShown: true },
    { name: "is away at the end in both directions", offsets: [2200, 2190], isShown: false },
    { name: "is there at the top", offsets: [300, 0], isShown: true },
  ])("$name", ({ offsets, isShown }) => {
    const { footer, onScroll } = createFloatingFooter();
    for (const offset of offsets) onScroll(at(offset));
    expect(footer.get()).toBe(isShown);
  });
});
