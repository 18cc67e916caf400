import { createSignal } from "@/core/utils/signal";
import { newId } from "@/platform/documents/newId";

import type { ChatMessage } from "../types";

/** A message on its way into the room's collection. */
export interface Post {
  /** Of its document: however often it is sent, there is one. */
  id: string;
  message: ChatMessage;
  /** What the phones of the others are told; the caption of a picture comes without. */
  notice?: string;
  state: "sending" | "failed";
  /** The server was told of it and it has its time: only the document may be missing. */
  isOut?: boolean;
}

export interface Sender {
  /** Tells the server, which may refuse. Out of its reach, it rejects with nothing. */
  push(notice: string): Promise<unknown>;
  write(id: string, message: ChatMessage): Promise<unknown>;
  /** The time as messages have it. */
  now(): number;
  onRefused(error: unknown): void;
}

/** A connection that is gone for longer ends the attempts, until the member asks for another. */
const PATIENCE = 90_000;
const LONGEST_PAUSE = 5_000;

class Late extends Error {}

/** The server client rejects with nothing when there was no answer. */
export const isUnreachable = (error: unknown) => error === undefined || error instanceof Late;

const pause = (time: number) => new Promise((resolve) => setTimeout(resolve, time));

async function inTime(work: Promise<unknown>): Promise<void> {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const late = new Promise((_, reject) => {
    timer = setTimeout(() => reject(new Late()), PATIENCE);
  });
  await Promise.race([work, late]).finally(() => clearTimeout(timer));
}

/**
 * Sends one message after another. What could not be sent stays, and keeps its place, until it is
 * sent again or thrown away.
 */
export function createOutbox(sender: Sender) {
  const posts = createSignal<readonly Post[]>([]);
  let isWorking = false;
  const receivers = new Set<(id: string, message: ChatMessage) => void>();

  const replace = (post: Post, next: Partial<Post>) =>
    posts.set(posts.get().map((other) => (other.id === post.id ? { ...other, ...next } : other)));
  const remove = (post: Post) => posts.set(posts.get().filter(({ id }) => id !== post.id));

  /** Tries for as long as the server is out of reach. */
  async function push(notice: string): Promise<void> {
    const start = sender.now();
    for (let wait = 500; ; wait = Math.min(LONGEST_PAUSE, wait * 2)) {
      try {
        await sender.push(notice);
        return;
      } catch (error) {
        if (!isUnreachable(error) || sender.now() - start > PATIENCE) throw error;
      }
      await pause(wait);
    }
  }

  async function deliver(post: Post): Promise<void> {
    let { message } = post;
    if (!post.isOut) {
      if (post.notice !== undefined) await push(post.notice);
      // The time of a message is that of its arrival, or others would take it for read.
      message = { ...message, timestamp: sender.now() };
      replace(post, { isOut: true, message });
    }
    await inTime(sender.write(post.id, message));
    for (const receive of receivers) receive(post.id, message);
    remove(post);
  }

  async function work(): Promise<void> {
    if (isWorking) return;
    isWorking = true;
    for (;;) {
      const post = posts.get().find(({ state }) => state === "sending");
      if (!post) break;
      try {
        await deliver(post);
      } catch (error) {
        // Out of reach, the ones behind it would only wait as long again.
        const failed = isUnreachable(error) ? posts.get() : [post];
        const ids = failed.map(({ id }) => id);
        posts.set(
          posts
            .get()
            .map((other) => (ids.includes(other.id) ? { ...other, state: "failed" } : other)),
        );
        sender.onRefused(error);
      }
    }
    isWorking = false;
  }

  return {
    posts: posts.get,
    subscribe: posts.subscribe,
    /** Hears what has been stored. */
    onStored(receive: (id: string, message: ChatMessage) => void) {
      receivers.add(receive);
      return () => void receivers.delete(receive);
    },
    send(...messages: { message: ChatMessage; notice?: string }[]) {
      const added = messages.map((one): Post => ({ ...one, id: newId(), state: "sending" }));
      posts.set([...posts.get(), ...added]);
      void work();
    },
    retry(post: Post) {
      replace(post, { state: "sending" });
      void work();
    },
    discard: remove,
  };
}

export type Outbox = ReturnType<typeof createOutbox>;
