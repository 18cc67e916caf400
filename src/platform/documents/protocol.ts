import type { Query, StoredDocument } from "./types.ts";

/**
 * What the app and its own server say to each other at `{app host}/documents`, as JSON texts.
 *
 * - Each request has an id that is never used again. Its answer carries the same id.
 * - After a lost connection the app sends again what was not answered. A write whose id the server
 *   has seen is answered as before, but not done again.
 * - "watch" and "enter" are answered again whenever their result changes, until "stop" or the end of
 *   the connection. The app repeats them on the next one.
 */
export type Request =
  /** First on every connection, and again when the user changes; null is a guest. Not answered. */
  | { call: "login"; token: string | null }
  /** Asks for a sign of life. Result: null. */
  | { call: "ping" }
  /** Result: the document's data, or null. */
  | { call: "get"; collection: string; doc: string }
  /** Result: a list of `StoredDocument`. */
  | { call: "query"; collection: string; query: Query }
  /** Result: a `Watched`, first with everything that fits the query, then with each change. */
  | { call: "watch"; collection: string; query: Omit<Query, "limit"> }
  /** Result: a number. */
  | { call: "count"; collection: string; query: Query }
  /** "set" replaces the document or makes it; "update" needs it to exist. Result: null. */
  | { call: "set" | "update"; collection: string; doc: string; data: object }
  | { call: "remove"; collection: string; doc: string }
  /**
   * The member looks at a chat room, and counts as online in it until the connection ends, whatever
   * is stopped. Result: the ids of all members online in the room.
   */
  | { call: "enter"; room: string }
  /** Ends a "watch" or "enter". Not answered. */
  | { call: "stop"; request: string };

export type Answer = { id: string } & ({ result: unknown } | { error: string });

export type Watched<Data = unknown> =
  | { all: StoredDocument<Data>[] }
  /** Documents as they now are; null when one no longer fits the query. */
  | { now: { id: string; data: Data | null }[] };
