/** The close handlers of the open dialogs, oldest first. */
const closers = new Set<() => void>();

/** Registers an open dialog; call the returned function when it has closed. */
export function dialogOpened(close: () => void): () => void {
  closers.add(close);
  return () => void closers.delete(close);
}

/** Called before a link is followed: open dialogs would lie over the new screen. */
export function closeDialogs(): void {
  for (const close of [...closers].reverse()) close();
}
