/*
 * Serves documents and presence over WebSockets: each socket gets a connection record, and its
 * messages are parsed, handled and answered under the id the client sent. A login only stores a
 * token; rights are worked out from it again at each request and each pushed change. Document
 * requests run inside a transaction, and a thrown refusal becomes an error answer. Watches and
 * entered rooms stay on the connection, so that document changes and arrivals or departures are
 * sent later under the id of the original request.
 */
import type { WebSocket } from "ws";
import { z } from "zod";

import type { Answer, Request, Watched } from "../../src/platform/documents/protocol.ts";
import type { Member } from "../auth/members.ts";
import { leaverOf, memberOf } from "../auth/sessions.ts";
import { asRefusal } from "../http/answer.ts";
import { forbid, refuse } from "../refusal.ts";
import { web } from "../routes.ts";
import { onReset, transaction } from "../store.ts";
import {
  countDocuments,
  findDocuments,
  matchingDocument,
  onDocuments,
  query,
  readDocument,
  removeDocument,
  writeDocument,
} from "./documents.ts";
import { checkWrite, mayRead, mayRemove } from "./rights.ts";
import { refuseOutsider } from "./rooms.ts";

/** The document store and presence, as `src/platform/documents/protocol.ts` describes them. */

const name = z.string().min(1).max(100);
const place = { collection: name, doc: name };
/**
 * Accepts any fields, because the allowed ones depend on the collection; checkWrite narrows them
 * before anything is stored.
 */
const data = z.record(z.string(), z.unknown());

const envelope = z.object({ id: name });

const request: z.ZodType<Request> = z.discriminatedUnion("call", [
  z.object({ call: z.literal("login"), token: z.string().nullable() }),
  z.object({ call: z.literal("ping") }),
  z.object({ call: z.literal("get"), ...place }),
  z.object({ call: z.literal(["query", "count"]), collection: name, query }),
  z.object({ call: z.literal("watch"), collection: name, query }),
  z.object({ call: z.literal(["set", "update"]), ...place, data }),
  z.object({ call: z.literal("remove"), ...place }),
  z.object({ call: z.literal("enter"), room: name }),
  z.object({ call: z.literal("stop"), request: name }),
]);

type Call<Name extends Request["call"]> = Extract<Request, { call: Name }>;

interface Connection {
  socket: WebSocket;
  /**
   * Null until a login. The member is looked up from it at each use, not kept here.
   */
  token: string | null;
  /** Live requests by id: they are answered again at each change. */
  subscriptions: Map<string, Call<"watch"> | Call<"enter">>;
  /** Rooms entered on this connection. */
  rooms: Set<string>;
  /**
   * Set by any message or pong and cleared in each round of the timer at the end.
   */
  isAlive: boolean;
}

const connections = new Set<Connection>();
/** A leaver is in no room any more: all that is left to them are leave notices and own read marks. */
const signedInMember = ({ token }: Connection): Member | undefined =>
  token ? (memberOf(token) ?? leaverOf(token)) : undefined;

const reply = (connection: Connection, answer: Answer) =>
  connection.socket.send(JSON.stringify(answer));

/** Ids of finished writes, so that a repeated request is not carried out twice. */
const done = new Set<string>();
const MAX_REMEMBERED = 10_000;
onReset(() => done.clear());

/**
 * The id is remembered only after the work succeeds, so a refused write can be sent again under
 * the same id. Ids are shared by all connections, which lets a retry after a reconnect be
 * recognised. A Set iterates in insertion order: the 10,001st id pushes out the first.
 */
function writeOnce(id: string, work: () => void): null {
  if (done.has(id)) return null;
  work();
  done.add(id);
  const [oldest] = done;
  if (done.size > MAX_REMEMBERED && oldest) done.delete(oldest);
  return null;
}

function readable(member: Member | undefined, collection: string): string {
  return mayRead(member, collection) ? collection : refuseOutsider();
}

/**
 * Merges top-level fields: a stored mark { lastest: 5, reg_date: 1 } updated with { reg_date: 2 }
 * becomes { lastest: 5, reg_date: 2 }. For a message, checkWrite returns the stored one to its
 * sender, so the merge changes nothing.
 */
function updateDocument(
  member: Member | undefined,
  collection: string,
  doc: string,
  data: object,
): void {
  const before = readDocument(collection, doc) ?? refuse("없는 문서입니다.", { status: 404 });
  writeDocument(collection, doc, { ...before, ...checkWrite(member, collection, doc, data) });
}

/** The members who entered a room and are still connected. */
function onlineIn(room: string): string[] {
  // Connections without a signed-in member drop out, and a member with two connections counts
  // once: ids 7, 7, 9 give "7", "9".
  const present = [...connections].filter(({ rooms }) => rooms.has(room));
  const members = present.flatMap((connection) => signedInMember(connection)?.id ?? []);
  return [...new Set(members)].map(String);
}

function broadcastPresence(room: string): void {
  const online = onlineIn(room);
  for (const connection of connections)
    for (const [id, subscription] of connection.subscriptions)
      if (subscription.call === "enter" && subscription.room === room)
        reply(connection, { id, result: online });
}

function handleRequest(connection: Connection, id: string, asked: Request): unknown {
  const member = signedInMember(connection);
  switch (asked.call) {
    case "ping":
      return null;
    case "get":
      // Null rather than undefined, which JSON.stringify would leave out of the answer.
      return readDocument(readable(member, asked.collection), asked.doc) ?? null;
    case "query":
      return findDocuments(readable(member, asked.collection), asked.query);
    case "count":
      return countDocuments(readable(member, asked.collection), asked.query);
    case "watch":
      // Stored before the right is checked; if the check throws, fail removes it again. This first
      // answer carries `all`, later ones `now`.
      connection.subscriptions.set(id, asked);
      return {
        all: findDocuments(readable(member, asked.collection), asked.query),
      } satisfies Watched;
    case "set":
      return writeOnce(id, () =>
        writeDocument(
          asked.collection,
          asked.doc,
          checkWrite(member, asked.collection, asked.doc, asked.data),
        ),
      );
    case "update":
      return writeOnce(id, () => updateDocument(member, asked.collection, asked.doc, asked.data));
    case "remove":
      if (!mayRemove(member, asked.collection)) return forbid("지울 수 없습니다.");
      return writeOnce(id, () => removeDocument(asked.collection, asked.doc));
    case "enter":
      // The right is checked before the room is added, and both entries exist before the
      // broadcast, so the newcomer is counted and also receives it.
      connection.rooms.add(readable(member, asked.room));
      connection.subscriptions.set(id, asked);
      broadcastPresence(asked.room);
      return onlineIn(asked.room);
    default:
      return undefined;
  }
}

function handleMessage(connection: Connection, text: string): void {
  let id = "";
  let call = "?";
  try {
    const sent: unknown = JSON.parse(text);
    // Read first, so that the refusal of a malformed request reaches whoever waits for it.
    id = envelope.parse(sent).id;
    const asked = request.parse(sent);
    call = asked.call;
    // Login and stop send no answer when they succeed.
    if (asked.call === "login") connection.token = asked.token;
    else if (asked.call === "stop") connection.subscriptions.delete(asked.request);
    else reply(connection, { id, result: transaction(() => handleRequest(connection, id, asked)) });
  } catch (error) {
    fail(connection, id, error, call);
  }
}

function fail(connection: Connection, id: string, error: unknown, call: string): void {
  connection.subscriptions.delete(id);
  reply(connection, { id, error: asRefusal(error, `documents ${call}`).message });
}

/**
 * Sends only the changed documents. One that matchingDocument does not find goes out with null
 * data instead of being skipped, so the watcher can drop it.
 */
function sendChanges(connection: Connection, id: string, watch: Call<"watch">, docs: string[]) {
  // The member may have left the room since the watch began.
  if (!mayRead(signedInMember(connection), watch.collection)) {
    connection.subscriptions.delete(id);
    return;
  }
  const now = docs.map((doc) => ({
    id: doc,
    data: matchingDocument(watch.collection, doc, watch.query)?.data ?? null,
  }));
  reply(connection, { id, result: { now } satisfies Watched });
}

onDocuments((collection, docs) => {
  for (const connection of connections)
    for (const [id, subscription] of connection.subscriptions) {
      if (subscription.call !== "watch" || subscription.collection !== collection) continue;
      // This runs outside any request: an error ends this one watch, not the process.
      try {
        sendChanges(connection, id, subscription, docs);
      } catch (error) {
        fail(connection, id, error, "watch");
      }
    }
});

/** A test control: drops all connections and refuses new ones. */
let isCut = false;
export function cutConnections(cut: boolean): void {
  isCut = cut;
  // Passing false only admits new connections; those dropped must connect again.
  if (cut) for (const { socket } of connections) socket.terminate();
}
onReset(() => cutConnections(false));

web.socket("/documents", (socket) => {
  if (isCut) return socket.terminate();
  const connection: Connection = {
    socket,
    token: null,
    subscriptions: new Map(),
    rooms: new Set(),
    isAlive: true,
  };
  connections.add(connection);
  socket.on("message", (text: Buffer) => {
    connection.isAlive = true;
    handleMessage(connection, text.toString());
  });
  socket.on("pong", () => (connection.isAlive = true));
  // Without a listener, Node throws an error event as an exception. Terminating leads to the close
  // handler, which cleans up.
  socket.on("error", () => socket.terminate());
  socket.on("close", () => {
    // Must come before the broadcast, or the closed connection would still count as online.
    connections.delete(connection);
    connection.rooms.forEach(broadcastPresence);
  });
});

/** Drops connections that no longer answer, which sets their members offline. */
setInterval(() => {
  for (const connection of connections) {
    // A connection pinged in one round has 20 seconds to send anything; if it stays silent, the
    // next round ends it. Checking comes before clearing, otherwise every connection would be
    // dropped.
    if (!connection.isAlive) connection.socket.terminate();
    connection.isAlive = false;
    connection.socket.ping();
  }
}, 20_000).unref();
