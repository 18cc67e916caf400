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

interface Line {
  socket: WebSocket;
  token: string | null;
  /** What is answered again with each change, by the request's id. */
  follows: Map<string, Call<"watch"> | Call<"enter">>;
  /** Rooms that the member looks at, or has looked at. */
  rooms: Set<string>;
  isAlive: boolean;
}

const lines = new Set<Line>();
const whose = ({ token }: Line): Member | undefined => (token ? memberOf(token) : undefined);

const say = (line: Line, answer: Answer) => line.socket.send(JSON.stringify(answer));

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
  return mayRead(member, collection)
    ? collection
    : refuse("참여 중인 채팅방이 아닙니다.", { status: 403 });
}

function change(member: Member | undefined, collection: string, doc: string, data: object): void {
  const before = readDocument(collection, doc) ?? refuse("없는 문서입니다.", { status: 404 });
  writeDocument(collection, doc, { ...before, ...accepted(member, collection, doc, data) });
}

/** Who looks at a room: members whose phones are still connected. */
const onlineIn = (room: string): string[] =>
  [
    ...new Set([...lines].flatMap((line) => (line.rooms.has(room) ? (whose(line)?.id ?? []) : []))),
  ].map(String);

function tellOnline(room: string): void {
  const online = onlineIn(room);
  for (const line of lines)
    for (const [id, follow] of line.follows)
      if (follow.call === "enter" && follow.room === room) say(line, { id, result: online });
}

function answer(line: Line, id: string, asked: Request): unknown {
  const member = whose(line);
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
      line.follows.set(id, asked);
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
      line.rooms.add(readable(member, asked.room));
      line.follows.set(id, asked);
      tellOnline(asked.room);
      return onlineIn(asked.room);
    default:
      return undefined;
  }
}

function hear(line: Line, text: string): void {
  let id = "";
  let call = "?";
  try {
    const { id: given, ...asked } = request.parse(JSON.parse(text));
    id = given;
    call = asked.call;
    if (asked.call === "login") line.token = asked.token;
    else if (asked.call === "stop") line.follows.delete(asked.request);
    else say(line, { id, result: transaction(() => answer(line, id, asked)) });
  } catch (error) {
    line.follows.delete(id);
    say(line, { id, error: asRefusal(error, `documents ${call}`).message });
  }
}

onDocuments((collection, docs) => {
  for (const line of lines)
    for (const [id, follow] of line.follows) {
      if (follow.call !== "watch" || follow.collection !== collection) continue;
      // Whoever was put out of the room hears no more of it.
      if (!mayRead(whose(line), collection)) {
        line.follows.delete(id);
        continue;
      }
      const now = docs.map((doc) => ({
        id: doc,
        data: fittingDocument(collection, doc, follow.query)?.data ?? null,
      }));
      say(line, { id, result: { now } satisfies Watched });
    }
});

/** Test controls cut all phones off, as a tunnel does. */
let isCut = false;
export function cutLines(cut: boolean): void {
  isCut = cut;
  if (cut) for (const { socket } of lines) socket.terminate();
}
onReset(() => cutLines(false));

web.socket("/documents", (socket) => {
  if (isCut) return socket.terminate();
  const line: Line = {
    socket,
    token: null,
    follows: new Map(),
    rooms: new Set(),
    isAlive: true,
  };
  lines.add(line);
  socket.on("message", (text: Buffer) => {
    line.isAlive = true;
    hear(line, text.toString());
  });
  socket.on("pong", () => (line.isAlive = true));
  socket.on("error", () => socket.terminate());
  socket.on("close", () => {
    lines.delete(line);
    line.rooms.forEach(tellOnline);
  });
});

/** A phone that went out of reach without a word is offline. */
setInterval(() => {
  for (const line of lines) {
    if (!line.isAlive) line.socket.terminate();
    line.isAlive = false;
    line.socket.ping();
  }
}, 20_000).unref();
