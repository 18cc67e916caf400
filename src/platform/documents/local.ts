/*
 * Turns each document operation into a request on one shared connection. Reads and writes go
 * through `ask` and settle with a single answer, while `watch` goes through `follow`, whose
 * callback may run many times, and returns what `follow` gives back. The result types are casts
 * that rest on what `protocol.ts` promises.
 */
import { config } from "@/core/config";
import { readToken } from "@/core/session/token";

import { followChanges } from "./changes";
import { createConnection, type Socket } from "./connection";
import { newId } from "./newId";
import type { Watched } from "./protocol";
import type { DocumentChange, Documents, Query, StoredDocument } from "./types";

export const connection = createConnection(
  () => new WebSocket(`${config.app.host.replace(/^http/, "ws")}/documents`) as Socket,
  readToken,
);

/** The product's own server as the document store; `protocol.ts` says how it is spoken to. */
export const localDocuments: Documents = {
  get: <Data>(collection: string, doc: string) =>
    connection.ask({ call: "get", collection, doc }) as Promise<Data | null>,

  query: <Data>(collection: string, query = {}) =>
    connection.ask({ call: "query", collection, query }) as Promise<StoredDocument<Data>[]>,

  count: (collection, query = {}) =>
    connection.ask({ call: "count", collection, query }) as Promise<number>,

  async add(collection, data) {
    // The id is made before the request, so a plain "set" is enough and the caller gets the id
    // without reading the answer.
    const doc = newId();
    await connection.ask({ call: "set", collection, doc, data });
    return doc;
  },

  async set(collection, doc, data, signal) {
    await connection.ask({ call: "set", collection, doc, data }, signal);
  },

  async update(collection, doc, data) {
    await connection.ask({ call: "update", collection, doc, data });
  },

  async remove(collection, doc) {
    await connection.ask({ call: "remove", collection, doc });
  },

  watch<Data>(
    collection: string,
    query: Query,
    listener: (changes: DocumentChange<Data>[]) => void,
  ) {
    const changesIn = followChanges<Data>();
    // Lets the first answer through even without changes, so that a listener learns that nothing
    // fits the query.
    let isFirst = true;
    return connection.follow({ call: "watch", collection, query }, (result) => {
      const changes = changesIn(result as Watched<Data>);
      // After a reconnect the server sends the whole result again, mostly unchanged.
      if (isFirst || changes.length > 0) listener(changes);
      isFirst = false;
    });
  },
};
