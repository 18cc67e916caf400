/*
 * Runs createConversation against a store in memory and checks which messages it shows, in what
 * order, and which it reports as arrived. The store answers queries from an array, and its write
 * both adds to that array and tells the live listener. A test can thus place a message before,
 * between or after the conversation's own reads.
 */
import { expect, test, vi } from "vitest";

import type { DocumentChange, Documents, Query, StoredDocument } from "@/platform/documents/types";

import type { ChatMessage } from "../types";
import { createConversation } from "./conversation";

type Stored = StoredDocument<ChatMessage>;

const messageAt = (id: string, second: number): Stored => ({
  id,
  data: { msg: id, timestamp: second * 1000, mb_idx: "1" },
});

/** A store in memory that answers as the real one: ties in the order of the ids. */
function createStore(...documents: Stored[]) {
  // Does nothing until watch replaces it, so an earlier write reaches the array but no listener.
  let notify = (_: DocumentChange<ChatMessage>[]) => {};
  const fitting = ({ where = {}, direction, limit = Infinity }: Query) => {
    const { atLeast = 0, atMost = Infinity } = where["timestamp"] ?? {};
    const found = documents
      .filter(({ data }) => data.timestamp >= Number(atLeast) && data.timestamp <= Number(atMost))
      .sort((a, b) => a.data.timestamp - b.data.timestamp || (a.id < b.id ? -1 : 1));
    return (direction === "desc" ? found.reverse() : found).slice(0, limit);
  };
  const asked = vi.fn(async (_: string, query: Query = {}) => fitting(query));
  return {
    asked,
    documents: {
      query: asked as unknown as Documents["query"],
      watch: ((_: string, query: Query, listener: typeof notify) => {
        notify = listener;
        // The listener first gets all that already fits, which is how a message written between
        // the page and the watch is still found.
        listener(fitting(query).map((one) => ({ kind: "added", ...one })));
        return () => undefined;
      }) as Documents["watch"],
    },
    write(...added: Stored[]) {
      documents.push(...added);
      notify(added.map((one) => ({ kind: "added", ...one })));
    },
  };
}

const room = { room_id: "room-1", since: 0 };

test("every message once and in order, wherever it comes from", async () => {
  const past = Array.from({ length: 120 }, (_, at) =>
    messageAt(`a${String(at).padStart(3, "0")}`, at),
  );
  const store = createStore(...past);
  const onArrival = vi.fn();
  const conversation = createConversation({ ...room, store: store.documents, onArrival });
  const ids = () =>
    conversation
      .get()
      .messages.map(({ id }) => id)
      .reverse();

  // One arrives after the newest page was read and before the live query stands.
  store.asked.mockImplementationOnce(async (_, query = {}) => {
    const page = [...past].reverse().slice(0, query.limit);
    store.write(messageAt("b1", 119));
    return page;
  });
  await conversation.open();
  // The page brings 50, a070 to a119, and the first answer of the live query adds b1.
  expect(ids()).toHaveLength(51);

  conversation.add("b3", messageAt("b3", 121).data);
  store.write(messageAt("b3", 121), messageAt("b4", 121));
  // The clock of its sender is late.
  store.write(messageAt("b2", 120));
  // The second call returns at once, as the first is still fetching. That page has 51 messages,
  // a070 down to a020; the next finds only 21, down to a000, and so clears hasMore.
  await Promise.all([conversation.loadOlder(), conversation.loadOlder()]);
  await conversation.loadOlder();

  expect(ids()).toEqual([...past.map(({ id }) => id), "b1", "b2", "b3", "b4"]);
  expect(conversation.get().hasMore).toBe(false);
  const arrived = onArrival.mock.calls.flat(2).map(({ msg }: ChatMessage) => msg);
  // b3 is absent because add had shown it before the live query brought it. b4 precedes b2 since
  // arrivals are told in the order of writing, not of time.
  expect(arrived).toEqual(["b1", "b4", "b2"]);
});

test("a page that ends within a second loses nothing of it", async () => {
  const crowd = Array.from({ length: 130 }, (_, at) =>
    messageAt(`c${String(at).padStart(3, "0")}`, 5),
  );
  const { documents } = createStore(messageAt("a", 1), ...crowd);
  const conversation = createConversation({ ...room, store: documents, onArrival: vi.fn() });
  await conversation.open();
  // The live query has already brought all 130 of that second, so the next limit is 50 + 130 = 180
  // and "a" fits in. With a plain 50 the page would hold only known messages and this loop would
  // not end.
  while (conversation.get().hasMore) await conversation.loadOlder();
  expect(conversation.get().messages).toHaveLength(131);
});

test("a room that could not be read can be opened again", async () => {
  const store = createStore(messageAt("a", 1));
  store.asked.mockRejectedValueOnce(new Error());
  const conversation = createConversation({
    ...room,
    store: store.documents,
    onArrival: vi.fn(),
  });
  await conversation.open();
  expect(conversation.get().state).toBe("failed");
  await conversation.open();
  expect(conversation.get()).toMatchObject({ state: "open", messages: [{ id: "a" }] });
});
