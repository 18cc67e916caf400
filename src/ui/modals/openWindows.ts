import { consumeKey } from "@/platform/keys";

interface OpenWindow {
  element: HTMLElement;
  onBack: () => void;
}

/** From the lowest to the topmost. */
const open: OpenWindow[] = [];

function onKeyDown(event: KeyboardEvent) {
  const top = open.at(-1);
  if (!top || event.key !== "Escape" || event.isComposing) return;
  const focused = document.activeElement;
  // Focus elsewhere is in something above all dialogs, such as a system alert.
  if (focused && focused !== document.body && !top.element.contains(focused)) return;
  consumeKey(event);
  if (!event.repeat) top.onBack();
}

/** Only the topmost dialog can be reached; the page and the dialogs below it cannot. */
function updateInert() {
  const top = open.at(-1);
  document.getElementById("root")?.toggleAttribute("inert", top !== undefined);
  for (const { element } of open) element.inert = element !== top?.element;
  if (top) document.addEventListener("keydown", onKeyDown, true);
  else document.removeEventListener("keydown", onKeyDown, true);
}

/** Takes the focus into a dialog; the returned function gives it back. */
export function enterWindow(element: HTMLElement, onBack: () => void): () => void {
  const before = document.activeElement;
  const entry = { element, onBack };
  open.push(entry);
  updateInert();
  if (!element.contains(document.activeElement)) element.focus({ preventScroll: true });

  return () => {
    open.splice(open.indexOf(entry), 1);
    updateInert();
    const focused = document.activeElement;
    const isLost = !focused || focused === document.body || element.contains(focused);
    if (isLost && before instanceof HTMLElement) before.focus({ preventScroll: true });
  };
}
