import { watchAlerts } from "@/platform/alert/opened";

/** The close handlers of the open dialogs, oldest first, and whether a dialog belongs to a screen. */
const closers = new Map<() => void, boolean>();

let next: (() => void) | undefined;

/** Not at once: a dialog may be about to give way to another. */
const goOnSoon = () =>
  setTimeout(() => {
    if (closers.size > 0) return;
    const act = next;
    next = undefined;
    act?.();
  });

/** Registers an open dialog; call the returned function when it has closed. */
export function dialogOpened(close: () => void, isOfScreen = false): () => void {
  closers.set(close, isOfScreen);
  return () => {
    closers.delete(close);
    if (next) goOnSoon();
  };
}

// Only an answer closes an alert.
watchAlerts(() => dialogOpened(() => undefined));

export function closeDialogs(): void {
  for (const close of [...closers.keys()].reverse()) close();
}

/** For a screen that opens by itself: it hides the dialogs of the others, but not these. */
export function closeGlobalDialogs(): void {
  for (const [close, isOfScreen] of [...closers].reverse()) if (!isOfScreen) close();
}

/**
 * For a link that is followed: open dialogs would lie over the new screen, so they close. A question that
 * has to be answered stays, and the last link that came meanwhile is followed after the answer.
 */
export function afterDialogs(act: () => void): void {
  if (closers.size === 0) return act();
  next = act;
  closeDialogs();
}
