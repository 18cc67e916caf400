import { createSignal } from "@/core/utils/signal";
import type { Query, StoredDocument } from "@/platform/documents/types";

import type { messageStore } from "../queries";
import type { ChatMessage } from "../types";

type Stored = StoredDocument<ChatMessage>;

interface ConversationOptions {
  store: typeof messageStore;
  room_id: string;
  /** The member sees no older messages. */
  since: number;
  /** Messages that arrived while the room was open. */
  onArrival: (messages: ChatMessage[]) => void;
}

interface Conversation {
  /** Newest first. */
  messages: readonly Stored[];
  state: "loading" | "failed" | "open";
  /** Whether there are older messages than these. */
  hasMore: boolean;
}

const PAGE = 50;

/** Within one second the ids decide: they sort by creation. */
const newestFirst = (a: Stored, b: Stored) =>
  b.data.timestamp - a.data.timestamp || (a.id < b.id ? 1 : -1);

/**
 * The messages of a room, each once and in order, wherever they come from: the newest page, the live
 * query that goes on from its oldest message, the older pages, and what this phone has sent.
 */
export function createConversation({ store, room_id, since, onArrival }: ConversationOptions) {
  const shown = createSignal<Conversation>({ messages: [], state: "loading", hasMore: false });
  const known = new Set<string>();
  let isClosed = false;
  let isFetching = false;
  let stopWatching = () => {};

  const change = (next: Partial<Conversation>) => shown.set({ ...shown.get(), ...next });

  /** Adds the messages that are not known yet, and returns them. */
  function merge(found: Stored[], next: Partial<Conversation> = {}): Stored[] {
    const added = found.filter(({ id }) => !known.has(id));
    for (const { id } of added) known.add(id);
    const before = shown.get().messages;
    const messages = added.length ? [...before, ...added].sort(newestFirst) : before;
    if (added.length || Object.keys(next).length) change({ ...next, messages });
    return added;
  }

  const fetchPage = (where: Query["where"], limit: number) =>
    store.query(room_id, {
      where,
      orderBy: "timestamp",
      direction: "desc",
      limit,
    });

  async function open(): Promise<void> {
    change({ state: "loading" });
    let newest: Stored[];
    try {
      newest = await fetchPage({ timestamp: { atLeast: since } }, PAGE);
    } catch {
      return change({ state: "failed" });
    }
    if (isClosed) return;
    const hasMore = newest.length === PAGE;
    merge(newest, { state: "open", hasMore });

    // The live query overlaps the page, so that it also finds a message whose sender's clock is slow.
    const from = (hasMore && newest.at(-1)?.data.timestamp) || since;
    const live = { where: { timestamp: { atLeast: from } }, orderBy: "timestamp" };
    stopWatching = store.watch(room_id, live, (changes) => {
      const added = merge(changes.filter(({ kind }) => kind !== "removed"));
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
      // The page starts at that same second, as more messages of it may be missing.
      const overlap = messages.filter(({ data }) => data.timestamp === oldest).length;
      const limit = PAGE + overlap;
      try {
        const older = await fetchPage({ timestamp: { atLeast: since, atMost: oldest } }, limit);
        merge(older, { hasMore: older.length === limit });
      } catch {
        // The next scroll asks again.
      }
      isFetching = false;
    },
    /** Shows a message that this phone has stored, without waiting for the live query. */
    add: (id: string, data: ChatMessage) => void merge([{ id, data }]),
    close() {
      isClosed = true;
      stopWatching();
    },
  };
}
