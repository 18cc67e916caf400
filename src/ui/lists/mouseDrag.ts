import { clamp } from "@/core/utils/numbers";

import { swallowClick } from "./watchPull";

/** The view that scrolls sideways under the mouse. */
function sidewaysScroller(target: EventTarget | null): HTMLElement | undefined {
  let element = target instanceof HTMLElement ? target : null;
  while (element) {
    const { overflowX } = getComputedStyle(element);
    if (overflowX === "auto" && element.scrollWidth > element.clientWidth) return element;
    element = element.parentElement;
  }
  return undefined;
}

/**
 * A wheel only turns up and down. Lets a mouse drag what a finger would swipe sideways: carousels and
 * rows of chips, wherever they are.
 */
export function startMouseDrag(): void {
  /** How a view snaps to its pages, while the mouse keeps it from doing so. */
  const snapping = new WeakMap<HTMLElement, string>();
  let scroller: HTMLElement | undefined;
  let start = { x: 0, left: 0 };
  let moved = 0;

  function begin({ button, target, clientX }: MouseEvent) {
    scroller = button === 0 ? sidewaysScroller(target) : undefined;
    start = { x: clientX, left: scroller?.scrollLeft ?? 0 };
    moved = 0;
  }

  function move({ clientX }: MouseEvent) {
    const distance = start.x - clientX;
    if (!scroller || (moved === 0 && Math.abs(distance) < 6)) return;
    if (moved === 0) {
      getSelection()?.removeAllRanges();
      if (!snapping.has(scroller)) snapping.set(scroller, scroller.style.scrollSnapType);
      Object.assign(scroller.style, { userSelect: "none", scrollSnapType: "none" });
    }
    moved = distance;
    scroller.scrollLeft = start.left + distance;
  }

  function release() {
    const element = scroller;
    scroller = undefined;
    if (!element || moved === 0) return;
    swallowClick();
    element.style.userSelect = "";
    if (snapping.get(element)) turnPage(element);
  }

  function turnPage(element: HTMLElement) {
    const page = element.clientWidth;
    // A fifth of a page is enough to turn it.
    const turn = Math.abs(moved) > page / 5 ? Math.sign(moved) : 0;
    const index = Math.round(start.left / page) + turn;
    const left = clamp(index * page, 0, element.scrollWidth - page);

    const rest = () => (element.style.scrollSnapType = snapping.get(element) ?? "");
    if (Math.abs(element.scrollLeft - left) < 1) rest();
    else element.addEventListener("scrollend", rest, { once: true });
    element.scroll({ left, behavior: "smooth" });
  }

  addEventListener("mousedown", begin);
  addEventListener("mousemove", move);
  addEventListener("mouseup", release);
}
