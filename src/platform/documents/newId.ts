let last = 0;

/** Ids sort in the order in which this phone made them, so documents of one moment keep theirs. */
export function newId(): string {
  last = Math.max(Date.now(), last + 1);
  return last.toString(36) + Math.random().toString(36).slice(2, 12).padEnd(10, "0");
}
