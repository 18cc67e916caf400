/*
 * Turns the server's answers to a watched query into changes. `known` keeps the last data of each
 * document between answers, so each watch needs a function of its own. An answer with `all`
 * replaces the whole set, while one with `now` touches just the documents it names.
 */
import type { Watched } from "./protocol";
import type { DocumentChange } from "./types";

/** Knows what fits a watched query, and tells what is new in each answer of the server. */
export function followChanges<Data>() {
  const known = new Map<string, Data>();

  return function changesIn(result: Watched<Data>): DocumentChange<Data>[] {
    const isThere = "all" in result ? new Set(result.all.map(({ id }) => id)) : undefined;
    const gone = isThere ? [...known.keys()].filter((id) => !isThere.has(id)) : [];
    const now = "all" in result ? result.all : result.now;

    // Documents missing from a full answer are handled like nulls, after those that are there.
    return [...now, ...gone.map((id) => ({ id, data: null }))].flatMap(
      ({ id, data }): DocumentChange<Data>[] => {
        const before = known.get(id);
        if (data === null) {
          known.delete(id);
          // A document that was not known is not reported as removed.
          return before === undefined ? [] : [{ kind: "removed", id, data: before }];
        }
        known.set(id, data);
        if (before === undefined) return [{ kind: "added", id, data }];
        const isSame = JSON.stringify(before) === JSON.stringify(data);
        return isSame ? [] : [{ kind: "changed", id, data }];
      },
    );
  };
}
