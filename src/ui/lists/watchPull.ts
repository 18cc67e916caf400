/** How far a finger or a mouse moves before it is clear what it means. */
const SLOP = 6;

interface Pull {
  onPull: (distance: number) => void;
  onRelease: (distance: number) => void;
}

function isScrolledDown(target: EventTarget | null, frame: HTMLElement): boolean {
  let element = target instanceof Element ? target : null;
  while (element && element !== frame) {
    if (element.scrollTop > 0) return true;
    element = element.parentElement;
  }
  return false;
}

/** A page has no pull to refresh of its own: tells when what is inside `frame` is drawn down from its top. */
export function watchPull(frame: HTMLElement, { onPull, onRelease }: Pull): () => void {
  const abort = new AbortController();
  const { signal } = abort;
  let start: { x: number; y: number } | undefined;
  let distance = 0;

  function begin(event: Event, { clientX, clientY }: Touch | MouseEvent) {
    distance = 0;
    start = isScrolledDown(event.target, frame) ? undefined : { x: clientX, y: clientY };
  }

  function move(event: Event, { clientX, clientY }: Touch | MouseEvent) {
    if (!start) return;
    const down = clientY - start.y;
    if (distance === 0) {
      const aside = Math.abs(clientX - start.x);
      if (Math.max(Math.abs(down), aside) < SLOP) return;
      if (down < aside) {
        start = undefined;
        return;
      }
      getSelection()?.removeAllRanges();
      // As when anything scrolls, the row under the finger is no longer being pressed.
      frame.dispatchEvent(new Event("scroll"));
    }
    if (event.cancelable) event.preventDefault();
    distance = Math.max(down, 1);
    onPull(distance);
  }

  function end(event: Event) {
    start = undefined;
    if (distance === 0) return;
    onRelease(event.type === "touchcancel" ? 0 : distance);
    // The row under the mouse was not clicked.
    if (event.type === "mouseup") swallowClick();
    distance = 0;
  }

  frame.addEventListener(
    "touchstart",
    (event) => event.touches[0] && begin(event, event.touches[0]),
    { passive: true, signal },
  );
  frame.addEventListener(
    "touchmove",
    (event) => event.touches[0] && move(event, event.touches[0]),
    { passive: false, signal },
  );
  frame.addEventListener("touchend", end, { signal });
  frame.addEventListener("touchcancel", end, { signal });
  frame.addEventListener("mousedown", (event) => event.button === 0 && begin(event, event), {
    signal,
  });
  window.addEventListener("mousemove", (event) => move(event, event), { signal });
  window.addEventListener("mouseup", end, { signal });
  frame.addEventListener("selectstart", (event) => distance > 0 && event.preventDefault(), {
    signal,
  });
  return () => abort.abort();
}

/** Keeps the click that ends a drag from reaching anything. */
export function swallowClick(): void {
  const swallow = (event: Event) => event.stopPropagation();
  addEventListener("click", swallow, { capture: true, once: true });
  setTimeout(() => removeEventListener("click", swallow, { capture: true }));
}
