/*
 * Tests the document store from outside, through WebSocket clients, with the HTTP API for signing
 * in, finding rooms and leaving them. `connect` returns a client whose `ask` waits for one answer,
 * while `follow` gathers what keeps coming for a watch or an entered room. `roomWith` finds the
 * room of two members, and its `room_id` names the collection that holds the messages. The tests
 * share one server and its data, so a message stored or a room left in one test stays so for the
 * next.
 */
import { expect, test } from "vitest";
import { WebSocket } from "ws";

import type { RawListedRoom, RawRoomInfo } from "../../src/features/chats/types.ts";
import type { Answer, Request } from "../../src/platform/documents/protocol.ts";
import { people } from "../auth/demo.ts";
import { clubs } from "../clubs/demo.ts";
import { startFileServer } from "../testing/fileServer.ts";

const server = await startFileServer();

/**
 * Shared by the clients, so that no two generated request ids are equal.
 */
let count = 0;

/** A client of the document store, signed in as this member. */
async function connect(memberId?: number) {
  const token = memberId ? await server.signIn({ memberId }) : null;
  const socket = new WebSocket(`${server.url.replace("http", "ws")}/documents`);
  // Handlers by request id. They stay after an answer, because a watch is answered again and again
  // under the same id.
  const waiting = new Map<string, (answer: Answer) => void>();
  socket.on("message", (text: Buffer) => {
    const answer = JSON.parse(text.toString()) as Answer;
    waiting.get(answer.id)?.(answer);
  });
  // `ws` throws when something is sent before the socket is open.
  await new Promise((resolve) => socket.on("open", resolve));
  const send = (request: Request, id: string) => socket.send(JSON.stringify({ id, ...request }));
  // The answer is not awaited: messages on one socket keep their order, so the login reaches the
  // server before any request. No handler waits for the id "login", so its answer is dropped.
  send({ call: "login", token }, "login");

  return {
    ask: (request: Request, id = `ask-${++count}`) =>
      new Promise<unknown>((resolve) => {
        // A refusal resolves too, as the string "refused", so that tests can compare it like any
        // other result.
        waiting.set(id, (answer) => resolve("error" in answer ? "refused" : answer.result));
        send(request, id);
      }),
    // Returns the array at once and fills it as answers come in, so callers have to poll it.
    follow(request: Request) {
      const heard: unknown[] = [];
      const id = `follow-${++count}`;
      waiting.set(id, (answer) => heard.push("error" in answer ? "refused" : answer.result));
      send(request, id);
      return heard;
    },
    close: () => socket.close(),
  };
}

/** Later than all seeded messages. */
const startedAt = Date.now();

/**
 * The fixed `startedAt` makes two calls with the same arguments equal, which lets tests compare a
 * stored message with a newly built one. `more` comes last and can override any field.
 */
const message = (mb_idx: number, more: object = {}) => ({
  msg: "안녕하세요",
  timestamp: startedAt,
  mb_idx: String(mb_idx),
  ...more,
});

async function roomWith(memberId: number, otherId: number): Promise<RawListedRoom> {
  const token = await server.signIn({ memberId });
  const { data } = (await server.api<{ data: RawListedRoom[] }>("chat/list", {}, token)).body;
  // Type "P" together with the other member's id picks the room of the two, not a larger one they
  // share.
  const room = data.find(
    ({ type, user_list }) =>
      type === "P" && user_list?.some(({ member_idx }) => member_idx === String(otherId)),
  );
  if (!room) throw new Error("They have no room");
  return room;
}

test("a stranger gets nothing of a room, by any request or path", async () => {
  const { room_id: collection, cr_idx } = await roomWith(people.demo, people.second);
  // Reads the id of a stored message straight from the database, so that `get` and `remove` below
  // aim at a document that exists.
  const [first] = await server.rows<{ doc: string }>(
    "select doc from documents where collection = ? limit 1",
    collection,
  );
  const doc = first?.doc ?? "";
  const query = {};
  // One member who is not in the room, and one client that logs in with a null token.
  for (const memberId of [people.pro, undefined]) {
    const phone = await connect(memberId);
    const mine = String(people.demo);
    // The first seven aim at the room itself, the other five at the collection named after a
    // member of it, which keeps a document for the room. The message to be set bears the signed-in
    // member's own name, so a false name can't be the reason for its refusal.
    const requests: Request[] = [
      { call: "get", collection, doc },
      { call: "query", collection, query },
      { call: "count", collection, query },
      { call: "watch", collection, query },
      { call: "enter", room: collection },
      { call: "set", collection, doc: "x", data: message(memberId ?? people.demo) },
      { call: "remove", collection, doc },
      { call: "get", collection: mine, doc: collection },
      { call: "query", collection: mine, query },
      { call: "set", collection: mine, doc: collection, data: { lastest: 1, reg_date: 1 } },
      { call: "update", collection: mine, doc: collection, data: { reg_date: 1 } },
      { call: "remove", collection: mine, doc: collection },
    ];
    for (const request of requests) expect(await phone.ask(request), request.call).toBe("refused");
    phone.close();
  }

  const token = await server.signIn({ memberId: people.pro });
  // Room details are not refused with an error: an outsider gets an empty object, whichever key is
  // used to ask.
  for (const key of [{ cr_idx }, { room_id: collection }, { club_idx: clubs.own }])
    expect((await server.api<{ data: RawRoomInfo }>("chat/info", key, token)).body.data).toEqual(
      {},
    );
  for (const [path, more] of [
    ["push", { msg: "안녕" }],
    ["udt/accept", {}],
    ["udt/leave", {}],
    ["udt/alarm", { is_push: "F" }],
  ] as const)
    expect((await server.api(`chat/${path}`, { cr_idx, ...more }, token)).status, path).toBe(403);
});

test("members write in their own name, and what was said stays", async () => {
  const { room_id: collection } = await roomWith(people.demo, people.second);
  const demo = await connect(people.demo);
  const set = (doc: string, data: object) => demo.ask({ call: "set", collection, doc, data });

  // A write that succeeds is answered with null.
  expect(await set("m1", message(people.demo))).toBeNull();
  // Writing in another's name fails, with a `notify` or without. In one's own name, a "register"
  // notice, an image path that climbs out of its folder and an empty text fail as well.
  expect(await set("m2", message(people.second))).toBe("refused");
  expect(await set("m3", message(people.second, { notify: "out" }))).toBe("refused");
  expect(await set("m4", message(people.demo, { notify: "register" }))).toBe("refused");
  expect(await set("m5", message(people.demo, { image: "chat/../../secret.jpg" }))).toBe("refused");
  expect(await set("m6", message(people.demo, { msg: "" }))).toBe("refused");
  // Even the author can't remove a message.
  expect(await demo.ask({ call: "remove", collection, doc: "m1" })).toBe("refused");

  const other = await connect(people.second);
  // The data names the sender correctly, so what is refused here is replacing somebody else's
  // message.
  const change = { call: "set", collection, doc: "m1", data: message(people.second) } as const;
  expect(await other.ask(change)).toBe("refused");
  // Sent again after its answer was lost: done already, and not done again.
  expect(await set("m1", message(people.demo, { msg: "다른 말" }))).toBeNull();
  // The first text is still there: the repeated write was answered with null but changed nothing.
  expect(await demo.ask({ call: "get", collection, doc: "m1" })).toEqual(message(people.demo));
  demo.close();
  other.close();
});

test("what is watched arrives as it is written, until the member has left", async () => {
  const { room_id: collection, cr_idx } = await roomWith(people.second, people.teacher);
  const [second, teacher] = [await connect(people.second), await connect(people.teacher)];
  const from = startedAt;
  const where = { timestamp: { atLeast: from } };
  // The watch begins at `startedAt`, so its first answer, `all`, is an empty list. Waiting for
  // that answer before writing makes the later changes arrive separately as `now`.
  const heard = teacher.follow({ call: "watch", collection, query: { where } });
  const online = second.follow({ call: "enter", room: collection });
  await expect.poll(() => heard).toEqual([{ all: [] }]);
  await teacher.ask({ call: "enter", room: collection });
  // Whoever entered earlier hears of the newcomer; the last answer lists the members present.
  await expect.poll(() => online.at(-1)).toEqual([String(people.second), String(people.teacher)]);

  const say = (doc: string, time: number) =>
    second.ask({
      call: "set",
      collection,
      doc,
      data: message(people.second, { timestamp: time }),
    });
  await say("w1", from);
  // One millisecond before the watched range. The watcher still hears of the change, but with null
  // data, as for a document that does not match.
  await say("w2", from - 1);
  const first = { id: "w1", data: message(people.second) };
  await expect
    .poll(() => heard)
    .toEqual([{ all: [] }, { now: [first] }, { now: [{ id: "w2", data: null }] }]);

  const token = await server.signIn({ memberId: people.teacher });
  await server.api("chat/udt/leave", { cr_idx }, token);
  const goodbye = (doc: string) =>
    teacher.ask({ call: "set", collection, doc, data: message(people.teacher, { notify: "out" }) });
  // After leaving, a member may still write a single "out" notice. The second one is refused,
  // though its id is new.
  expect(await goodbye("w3")).toBeNull();
  expect(await goodbye("w4"), "only once").toBe("refused");
  await say("w5", from);
  // Still the three answers from before leaving: neither w3 nor w5 has reached the former member's
  // open watch.
  expect(heard).toHaveLength(3);
  expect(await teacher.ask({ call: "query", collection, query: {} })).toBe("refused");

  teacher.close();
  // Closing the socket takes the member off the list of those present.
  await expect.poll(() => online.at(-1)).toEqual([String(people.second)]);
  second.close();
});

// Besides a plausible date, a number far beyond what a Date can hold, which must not break the
// conversion.
test.each([
  ["next year", startedAt + 365 * 86_400_000],
  ["1e300", 1e300],
])("a time in the future (%s) is stored as now", async (doc, time) => {
  const { room_id: collection } = await roomWith(people.demo, people.teacher);
  const demo = await connect(people.demo);
  const store = async (collection: string, doc: string, data: object) => {
    await demo.ask({ call: "set", collection, doc, data });
    return demo.ask({ call: "get", collection, doc });
  };
  // Five seconds of tolerance, as the server reads its clock a little before the test does.
  const aboutNow = expect.toSatisfy((stored: number) => Math.abs(stored - Date.now()) < 5000);

  expect(await store(collection, doc, message(people.demo, { timestamp: time }))).toMatchObject({
    timestamp: aboutNow,
  });
  // The same limit holds for both times in the member's own document about the room.
  expect(await store(String(people.demo), collection, { lastest: time, reg_date: time })).toEqual({
    lastest: aboutNow,
    reg_date: aboutNow,
  });
  demo.close();
});

test("a watch with about a thousand conditions is refused, and the server lives on", async () => {
  const { room_id: collection } = await roomWith(people.demo, people.second);
  const demo = await connect(people.demo);
  // Around SQLite's depth limit: the first query passes, and the one for a change does not.
  const answers = Array.from({ length: 12 }, (_, more) => {
    // The twelve watches have 990 to 1001 conditions, one on each of the fields f0, f1 and so on.
    const fields = Array.from({ length: 990 + more }, (_, at) => [`f${at}`, { is: 1 }] as const);
    return demo.follow({ call: "watch", collection, query: { where: Object.fromEntries(fields) } });
  });
  // A write to the watched collection would make the server test the new document against any
  // watch it had accepted.
  await demo.ask({ call: "set", collection, doc: "after", data: message(people.demo) });

  expect((await server.api("chat/list")).status).toBe(200);
  // Each watch got exactly one answer, the refusal, and nothing after the write.
  expect(answers).toEqual(answers.map(() => ["refused"]));
  demo.close();
});
