import { storage } from "@/platform/storage";

import { createQueue } from "./utils/queue";

const enqueue = createQueue();

/**
 * What must reach a server lies on the phone until it has, by member: it outlasts a dead line, an expired
 * login and the end of the app. Begin to send only when `keep` has ended, and `drop` what was accepted or
 * refused.
 */
export function keptUntilSent<Item extends { id: string }>(name: string) {
  type Change = (items: Item[]) => Item[];
  const keyOf = (memberId: string) => `unsent/${name}/${memberId}`;

  /** By member: what a full or unreadable storage has not taken. It lasts while the app runs. */
  const unstored = new Map<string, Change[]>();
  const apply = (changes: Change[] | undefined, items: Item[]) =>
    (changes ?? []).reduce((before, change) => change(before), items);

  async function read(memberId: string): Promise<Item[]> {
    const text = await storage.get(keyOf(memberId));
    try {
      const items: unknown = JSON.parse(text ?? "[]");
      return Array.isArray(items) ? items : [];
    } catch {
      return [];
    }
  }

  const change = (memberId: string, next: Change) =>
    enqueue(async () => {
      const changes = [...(unstored.get(memberId) ?? []), next];
      unstored.set(memberId, changes);
      try {
        const items = apply(changes, await read(memberId));
        if (items.length > 0) await storage.set(keyOf(memberId), JSON.stringify(items));
        else await storage.remove(keyOf(memberId));
        unstored.delete(memberId);
      } catch {
        // The next change tries again.
      }
    });

  return {
    /** The oldest first. */
    list: (memberId: string) =>
      enqueue(async () => apply(unstored.get(memberId), await read(memberId).catch(() => []))),
    /** An item with the same id is replaced, in its place. */
    keep: (memberId: string, item: Item) =>
      change(memberId, (items) =>
        items.some(({ id }) => id === item.id)
          ? items.map((other) => (other.id === item.id ? item : other))
          : [...items, item],
      ),
    drop: (memberId: string, id: string) =>
      change(memberId, (items) => items.filter((item) => item.id !== id)),
    /** For what a logout that was chosen ends. */
    dropAll: (memberId: string) => change(memberId, () => []),
  };
}
