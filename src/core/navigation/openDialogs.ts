/** The ways back out of the dialogs that are open, the first opened first. */
const waysBack = new Set<() => void>();

/** Tells of an open dialog; the returned function tells that it has closed. */
export function dialogOpened(goBack: () => void): () => void {
  waysBack.add(goBack);
  return () => void waysBack.delete(goBack);
}

/** Whoever follows a link leaves the dialogs behind: they would lie over the new screen. */
export function leaveDialogs(): void {
  for (const goBack of [...waysBack].reverse()) goBack();
}
