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
 * rows of chips. Returns what ends it.
 */
export function startMouseDrag(): () => void {
  const abort = new AbortController();
  const { signal } = abort;
  let scroller: HTMLElement | undefined;
  let start = { x: 0, left: 0 };
  let moved = 0;

  function release() {
    const element = scroller;
    scroller = undefined;
    if (!element || moved === 0) return;
    swallowClick();
    const page = element.clientWidth;
    element.style.userSelect = "";
    if (!element.style.scrollSnapType) return;
    // A fifth of a page is enough to turn it.
    const turn = Math.abs(moved) > page / 5 ? Math.sign(moved) : 0;
    const left = Math.round(start.left / page) * page + turn * page;
    element.addEventListener("scrollend", () => (element.style.scrollSnapType = ""), {
      once: true,
    });
    element.scrollTo({ left, behavior: "smooth" });
  }

  addEventListener(
    "mousedown",
    (event) => {
      scroller = event.button === 0 ? sidewaysScroller(event.target) : undefined;
      start = { x: event.clientX, left: scroller?.scrollLeft ?? 0 };
      moved = 0;
    },
    { signal },
  );
  addEventListener(
    "mousemove",
    (event) => {
      const distance = start.x - event.clientX;
      if (!scroller || (moved === 0 && Math.abs(distance) < 6)) return;
      if (moved === 0) {
        getSelection()?.removeAllRanges();
        scroller.style.userSelect = "none";
        if (getComputedStyle(scroller).scrollSnapType !== "none") {
          scroller.style.scrollSnapType = "none";
        }
      }
      moved = distance;
      scroller.scrollLeft = start.left + distance;
    },
    { signal },
  );
  addEventListener("mouseup", release, { signal });
  return () => abort.abort();
}
