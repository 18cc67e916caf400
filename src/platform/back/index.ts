const listeners = new Set<() => boolean>();

/** The history entry that the next press of the browser's back button uses up. */
const pushSpareEntry = () => history.pushState(null, "");

function closeDialog(): boolean {
  if (!document.querySelector("[role=dialog], dialog[open]")) return false;
  const focused = document.activeElement ?? document.body;
  focused.dispatchEvent(new KeyboardEvent("keydown", { key: "Escape", bubbles: true }));
  return true;
}

function handlePress(): void {
  if (closeDialog() || [...listeners].reverse().some((listener) => listener())) pushSpareEntry();
  else history.back();
}

let isListening = false;

/**
 * The browser's back button acts as the phone's: an open dialog gets the press, then the listeners,
 * the newest first, until one returns `true`. If none does, the browser leaves the page.
 */
export function onBack(listener: () => boolean): () => void {
  if (!isListening) {
    isListening = true;
    pushSpareEntry();
    addEventListener("popstate", handlePress);
  }
  listeners.add(listener);
  return () => void listeners.delete(listener);
}
