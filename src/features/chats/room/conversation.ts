import { createSignal } from "@/core/utils/signal";
import type { Documents, Query, StoredDocument } from "@/platform/documents/types";

import type { ChatMessage } from "../types";

type Stored = StoredDocument<ChatMessage>;

interface Room {
  documents: Pick<Documents, "query" | "watch">;
  room_id: string;
  /** The member sees no older messages. */
  since: number;
  /** Messages that arrived while the room was open. */
  onArrival: (messages: ChatMessage[]) => void;
}

export interface Conversation {
  /** Newest first. */
  messages: readonly Stored[];
  state: "loading" | "failed" | "open";
  /** Whether there are older messages than these. */
  hasMore: boolean;
}

const PAGE = 50;

/** Ids sort as they were made: that decides within a second. */
const newestFirst = (a: Stored, b: Stored) =>
  b.data.timestamp - a.data.timestamp || (a.id < b.id ? 1 : -1);

/**
 * The messages of a room, each once and in order, wherever they come from: the newest page, the live
 * query that goes on from its oldest message, the older pages, and what this phone has sent.
 */
export function createConversation({ documents, room_id, since, onArrival }: Room) {
  const shown = createSignal<Conversation>({ messages: [], state: "loading", hasMore: false });
  const known = new Set<string>();
  let isClosed = false;
  let isFetching = false;
  let stopWatching = () => {};

  const change = (next: Partial<Conversation>) => shown.set({ ...shown.get(), ...next });

  /** Gives those that are new. */
  function take(found: Stored[], next: Partial<Conversation> = {}): Stored[] {
    const added = found.filter(({ id }) => !known.has(id));
    for (const { id } of added) known.add(id);
    const before = shown.get().messages;
    const messages = added.length ? [...before, ...added].sort(newestFirst) : before;
    if (added.length || Object.keys(next).length) change({ ...next, messages });
    return added;
  }

  const page = (where: Query["where"], limit: number) =>
    documents.query<ChatMessage>(room_id, {
      where,
      orderBy: "timestamp",
      direction: "desc",
      limit,
    });

  async function open(): Promise<void> {
    change({ state: "loading" });
    let newest: Stored[];
    try {
      newest = await page({ timestamp: { atLeast: since } }, PAGE);
    } catch {
      return change({ state: "failed" });
    }
    if (isClosed) return;
    const hasMore = newest.length === PAGE;
    take(newest, { state: "open", hasMore });

    // From the page's own beginning, so that nothing falls between the two, also not a message whose
    // sender's clock is late.
    const from = (hasMore && newest.at(-1)?.data.timestamp) || since;
    const live = { where: { timestamp: { atLeast: from } }, orderBy: "timestamp" };
    stopWatching = documents.watch<ChatMessage>(room_id, live, (changes) => {
      const added = take(changes.filter(({ kind }) => kind !== "removed").map(stored));
      if (added.length) onArrival(added.map(({ data }) => data));
    });
  }

  return {
    get: shown.get,
    subscribe: shown.subscribe,
    open,
    async loadOlder(): Promise<void> {
      const { messages, hasMore } = shown.get();
      const oldest = messages.at(-1)?.data.timestamp;
      if (isFetching || !hasMore || oldest === undefined) return;
      isFetching = true;
      // Others of the same second may be missing still.
      const again = messages.filter(({ data }) => data.timestamp === oldest).length;
      const limit = PAGE + again;
      try {
        const older = await page({ timestamp: { atLeast: since, atMost: oldest } }, limit);
        take(older, { hasMore: older.length === limit });
      } catch {
        // The next scroll asks again.
      }
      isFetching = false;
    },
    /** What this phone has sent is there at once. */
    add: (id: string, data: ChatMessage) => void take([{ id, data }]),
    close() {
      isClosed = true;
      stopWatching();
    },
  };
}

const stored = ({ id, data }: Stored): Stored => ({ id, data });
