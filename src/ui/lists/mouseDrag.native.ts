/** Fingers swipe by themselves. */
export function startMouseDrag(): void {}
