import type { WebSocket } from "ws";
import { z } from "zod";

import type { Answer, Request, Watched } from "../../src/platform/documents/protocol.ts";
import type { Member } from "../auth/members.ts";
import { memberOf } from "../auth/sessions.ts";
import { asRefusal } from "../http/answer.ts";
import { refuse } from "../refusal.ts";
import { web } from "../routes.ts";
import { onReset, transaction } from "../store.ts";
import {
  countDocuments,
  findDocuments,
  fittingDocument,
  onDocuments,
  query,
  readDocument,
  removeDocument,
  writeDocument,
} from "./documents.ts";
import { accepted, mayRead, mayRemove } from "./rights.ts";
import { refuseOutsider } from "./rooms.ts";

/** The document store and presence, as `src/platform/documents/protocol.ts` describes them. */

const name = z.string().min(1).max(100);
const place = { collection: name, doc: name };
const data = z.record(z.string(), z.unknown());

const request: z.ZodType<Request & { id: string }> = z
  .object({ id: name })
  .and(
    z.discriminatedUnion("call", [
      z.object({ call: z.literal("login"), token: z.string().nullable() }),
      z.object({ call: z.literal("ping") }),
      z.object({ call: z.literal("get"), ...place }),
      z.object({ call: z.literal(["query", "count"]), collection: name, query }),
      z.object({ call: z.literal("watch"), collection: name, query }),
      z.object({ call: z.literal(["set", "update"]), ...place, data }),
      z.object({ call: z.literal("remove"), ...place }),
      z.object({ call: z.literal("enter"), room: name }),
      z.object({ call: z.literal("stop"), request: name }),
    ]),
  );

type Call<Name extends Request["call"]> = Extract<Request, { call: Name }>;

interface Connection {
  socket: WebSocket;
  token: string | null;
  /** What is answered again with each change, by the request's id. */
  follows: Map<string, Call<"watch"> | Call<"enter">>;
  /** Rooms that the member looks at, or has looked at. */
  rooms: Set<string>;
  isAlive: boolean;
}

const connections = new Set<Connection>();
const memberOn = ({ token }: Connection): Member | undefined =>
  token ? memberOf(token) : undefined;

const say = (connection: Connection, answer: Answer) =>
  connection.socket.send(JSON.stringify(answer));

/** Writes that were done, so that one which is sent again is not done again. */
const done = new Set<string>();
const remembered = 10_000;
onReset(() => done.clear());

function write(id: string, work: () => void): null {
  if (done.has(id)) return null;
  work();
  done.add(id);
  const [oldest] = done;
  if (done.size > remembered && oldest) done.delete(oldest);
  return null;
}

function readable(member: Member | undefined, collection: string): string {
  return mayRead(member, collection) ? collection : refuseOutsider();
}

function change(member: Member | undefined, collection: string, doc: string, data: object): void {
  const before = readDocument(collection, doc) ?? refuse("없는 문서입니다.", { status: 404 });
  writeDocument(collection, doc, { ...before, ...accepted(member, collection, doc, data) });
}

/** Who looks at a room: members memberOn phones are still connected. */
function onlineIn(room: string): string[] {
  const present = [...connections].filter(({ rooms }) => rooms.has(room));
  const members = present.flatMap((connection) => memberOn(connection)?.id ?? []);
  return [...new Set(members)].map(String);
}

function tellOnline(room: string): void {
  const online = onlineIn(room);
  for (const connection of connections)
    for (const [id, follow] of connection.follows)
      if (follow.call === "enter" && follow.room === room) say(connection, { id, result: online });
}

function answer(connection: Connection, id: string, asked: Request): unknown {
  const member = memberOn(connection);
  switch (asked.call) {
    case "ping":
      return null;
    case "get":
      return readDocument(readable(member, asked.collection), asked.doc) ?? null;
    case "query":
      return findDocuments(readable(member, asked.collection), asked.query);
    case "count":
      return countDocuments(readable(member, asked.collection), asked.query);
    case "watch":
      connection.follows.set(id, asked);
      return {
        all: findDocuments(readable(member, asked.collection), asked.query),
      } satisfies Watched;
    case "set":
      return write(id, () =>
        writeDocument(
          asked.collection,
          asked.doc,
          accepted(member, asked.collection, asked.doc, asked.data),
        ),
      );
    case "update":
      return write(id, () => change(member, asked.collection, asked.doc, asked.data));
    case "remove":
      if (!mayRemove(member, asked.collection)) return refuse("지울 수 없습니다.", { status: 403 });
      return write(id, () => removeDocument(asked.collection, asked.doc));
    case "enter":
      connection.rooms.add(readable(member, asked.room));
      connection.follows.set(id, asked);
      tellOnline(asked.room);
      return onlineIn(asked.room);
    default:
      return undefined;
  }
}

function hear(connection: Connection, text: string): void {
  let id = "";
  let call = "?";
  try {
    const { id: given, ...asked } = request.parse(JSON.parse(text));
    id = given;
    call = asked.call;
    if (asked.call === "login") connection.token = asked.token;
    else if (asked.call === "stop") connection.follows.delete(asked.request);
    else say(connection, { id, result: transaction(() => answer(connection, id, asked)) });
  } catch (error) {
    connection.follows.delete(id);
    say(connection, { id, error: asRefusal(error, `documents ${call}`).message });
  }
}

onDocuments((collection, docs) => {
  for (const connection of connections)
    for (const [id, follow] of connection.follows) {
      if (follow.call !== "watch" || follow.collection !== collection) continue;
      // Whoever was put out of the room hears no more of it.
      if (!mayRead(memberOn(connection), collection)) {
        connection.follows.delete(id);
        continue;
      }
      const now = docs.map((doc) => ({
        id: doc,
        data: fittingDocument(collection, doc, follow.query)?.data ?? null,
      }));
      say(connection, { id, result: { now } satisfies Watched });
    }
});

/** Test controls cut all phones off, as a tunnel does. */
let isCut = false;
export function cutConnections(cut: boolean): void {
  isCut = cut;
  if (cut) for (const { socket } of connections) socket.terminate();
}
onReset(() => cutConnections(false));

web.socket("/documents", (socket) => {
  if (isCut) return socket.terminate();
  const connection: Connection = {
    socket,
    token: null,
    follows: new Map(),
    rooms: new Set(),
    isAlive: true,
  };
  connections.add(connection);
  socket.on("message", (text: Buffer) => {
    connection.isAlive = true;
    hear(connection, text.toString());
  });
  socket.on("pong", () => (connection.isAlive = true));
  socket.on("error", () => socket.terminate());
  socket.on("close", () => {
    connections.delete(connection);
    connection.rooms.forEach(tellOnline);
  });
});

/** A phone that went out of reach without a word is offline. */
setInterval(() => {
  for (const connection of connections) {
    if (!connection.isAlive) connection.socket.terminate();
    connection.isAlive = false;
    connection.socket.ping();
  }
}, 20_000).unref();
