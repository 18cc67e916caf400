import { createSignal } from "@/core/utils/signal";
import { wait } from "@/core/utils/wait";
import { newId } from "@/platform/documents/newId";

import type { ChatMessage } from "../types";

/** A message that is not stored in its room yet. */
export interface Outgoing {
  /** The document's id, so that a retry cannot store it twice. */
  id: string;
  /** Shared by a picture and its caption, which have one push notice together. */
  batch: string;
  message: ChatMessage;
  state: "sending" | "failed";
  /** The push notice is done. If the app ends before its answer, it is sent again: two are better than none. */
  isAnnounced?: boolean;
  /** The timestamp is final: a write may have reached the store. */
  isDated?: boolean;
}

/** The three requests reject with undefined when no answer came. */
interface Sender {
  /** Puts a message, or what is new about it, into the phone's storage. */
  keep(item: Outgoing): Promise<unknown>;
  /** It is stored in its room, or given up. */
  drop(id: string): Promise<unknown>;
  /** Whether the member may send now. If not, the messages wait for `resume`. */
  isSignedIn(): boolean;
  /** What must happen before a message may be sent. Safe to repeat. */
  prepare(): Promise<unknown>;
  /** Sends the push notice. Not safe to repeat. */
  push(notice: string): Promise<unknown>;
  /** Any read, to learn whether the server can be reached. */
  ping(): Promise<unknown>;
  /** The signal takes back what has not reached the store. */
  write(id: string, message: ChatMessage, signal: AbortSignal): Promise<unknown>;
  /** The current time as a message timestamp. */
  now(): number;
  onError(error: unknown): void;
}

/** After this long without a connection the messages are marked as failed. */
const TIMEOUT = 90_000;
const LONGEST_PAUSE = 5_000;

class WriteTimeout extends Error {}

export const isUnreachable = (error: unknown) =>
  error === undefined || error instanceof WriteTimeout;

async function withTimeout(write: Promise<unknown>): Promise<void> {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const timeout = new Promise((_, reject) => {
    timer = setTimeout(() => reject(new WriteTimeout()), TIMEOUT);
  });
  await Promise.race([write, timeout]).finally(() => clearTimeout(timer));
}

/** False when no answer came; a refusal still rejects. */
async function getsAnswer(request: Promise<unknown>): Promise<boolean> {
  try {
    await request;
    return true;
  } catch (error) {
    if (isUnreachable(error)) return false;
    throw error;
  }
}

/** Sends messages one after another. A failed one stays in its place until retried or discarded. */
export function createOutbox(sender: Sender) {
  const queue = createSignal<readonly Outgoing[]>([]);
  const storedListeners = new Set<(id: string, message: ChatMessage) => void>();
  let isFlushing = false;
  /** Ends when the phone's storage holds what the queue does. */
  let saving: Promise<unknown> = Promise.resolve();

  function change(next: readonly Outgoing[]) {
    const before = queue.get();
    queue.set(next);
    const gone = before.filter(({ id }) => next.every((item) => item.id !== id));
    // A full storage keeps nobody from sending.
    saving = Promise.allSettled([
      ...next.filter((item) => !before.includes(item)).map((item) => sender.keep(item)),
      ...gone.map(({ id }) => sender.drop(id)),
    ]);
  }

  const update = (matches: (item: Outgoing) => boolean, fields: Partial<Outgoing>) =>
    change(queue.get().map((item) => (matches(item) ? { ...item, ...fields } : item)));
  const remove = ({ id }: Outgoing) => change(queue.get().filter((item) => item.id !== id));
  const isWaiting = (id: string) => queue.get().some((item) => item.id === id);

  async function retryUntilAnswered(request: () => Promise<unknown>): Promise<void> {
    const start = sender.now();
    for (let pause = 500; ; pause = Math.min(LONGEST_PAUSE, pause * 2)) {
      try {
        await request();
        return;
      } catch (error) {
        if (!isUnreachable(error) || sender.now() - start > TIMEOUT) throw error;
      }
      await wait(pause);
    }
  }

  async function announce({ image, msg }: ChatMessage): Promise<void> {
    const notice = image ? "사진을 보냈습니다." : msg;
    if (await getsAnswer(sender.push(notice))) return;
    // The server is reachable, so only the answer was lost: another push would be a second notice.
    if (await getsAnswer(sender.ping())) return;
    // The phone is offline. Wait for the connection, then push one last time.
    await retryUntilAnswered(sender.ping);
    await getsAnswer(sender.push(notice));
  }

  /** Nothing of it stays on the way once the message is given up, or marked as failed. */
  async function store(id: string, message: ChatMessage): Promise<void> {
    const writing = new AbortController();
    const stopWatching = queue.subscribe(() => {
      if (!isWaiting(id)) writing.abort();
    });
    await withTimeout(sender.write(id, message, writing.signal)).finally(() => {
      stopWatching();
      writing.abort();
    });
  }

  async function deliver(item: Outgoing): Promise<void> {
    await saving;
    await retryUntilAnswered(sender.prepare);
    if (!item.isAnnounced) {
      await announce(item.message);
      update(({ batch }) => batch === item.batch, { isAnnounced: true });
    }
    // Dated when it is stored: with an earlier time it could fall behind the others' read marks.
    const message = item.isDated ? item.message : { ...item.message, timestamp: sender.now() };
    update(({ id }) => id === item.id, { isDated: true, message });
    await saving;
    if (!isWaiting(item.id)) return;
    await store(item.id, message);
    for (const listener of storedListeners) listener(item.id, message);
    remove(item);
  }

  async function flush(): Promise<void> {
    if (isFlushing) return;
    isFlushing = true;
    for (;;) {
      const item = queue.get().find(({ state }) => state === "sending");
      if (!item) break;
      try {
        await deliver(item);
      } catch (error) {
        if (!sender.isSignedIn()) break;
        // Given up meanwhile: there is nothing to tell.
        if (!isWaiting(item.id)) continue;
        // Without a connection the others would only wait as long again.
        update(({ batch }) => isUnreachable(error) || batch === item.batch, { state: "failed" });
        sender.onError(error);
      }
    }
    isFlushing = false;
  }

  return {
    get: queue.get,
    subscribe: queue.subscribe,
    onStored(listener: (id: string, message: ChatMessage) => void) {
      storedListeners.add(listener);
      return () => void storedListeners.delete(listener);
    },
    /** Messages of one call share the push notice of the first, and fail and are retried together. */
    send(...messages: ChatMessage[]) {
      const batch = newId();
      const added = messages.map((message): Outgoing => ({
        id: newId(),
        batch,
        message,
        state: "sending",
      }));
      change([...queue.get(), ...added]);
      void flush();
    },
    /** Goes on after a restart or a sign-in, with what the phone's storage has kept. */
    resume(kept: readonly Outgoing[]) {
      const known = queue.get();
      const added = kept.filter(({ id }) => known.every((item) => item.id !== id));
      // Ids sort by creation.
      queue.set([...known, ...added].sort((a, b) => (a.id < b.id ? -1 : 1)));
      void flush();
    },
    retry(item: Outgoing) {
      update(({ batch }) => batch === item.batch, { state: "sending" });
      void flush();
    },
    discard: remove,
    discardAll: () => change([]),
  };
}

export type Outbox = ReturnType<typeof createOutbox>;
