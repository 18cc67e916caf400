import type { DocumentChange, StoredDocument } from "./types";

/** What happened between two results of one query; documents are compared by content. */
export function changesBetween<Data>(
  before: readonly StoredDocument<Data>[],
  after: readonly StoredDocument<Data>[],
): DocumentChange<Data>[] {
  const old = new Map(before.map((document) => [document.id, document]));
  const changes: DocumentChange<Data>[] = [];
  for (const document of after) {
    const known = old.get(document.id);
    old.delete(document.id);
    if (!known) changes.push({ kind: "added", ...document });
    else if (JSON.stringify(known.data) !== JSON.stringify(document.data)) {
      changes.push({ kind: "changed", ...document });
    }
  }
  for (const document of old.values()) changes.push({ kind: "removed", ...document });
  return changes;
}
