/*
 * Tests the connection on fake sockets and fake timers, so that pauses, pings and timeouts pass at
 * once. A test opens the newest line by hand, looks at what was sent, and answers by the request's
 * id. The last test needs no line and feeds answers straight to followChanges.
 */
import { beforeEach, expect, test, vi } from "vitest";

import { followChanges } from "./changes";
import { createConnection, type Socket } from "./connection";
import type { Request } from "./protocol";

type Sent = Request & { id: string };

/** A line to a server that only answers when told to. */
class Line implements Socket {
  sent: Sent[] = [];
  onopen: Socket["onopen"] = null;
  onmessage: Socket["onmessage"] = null;
  onclose: Socket["onclose"] = null;
  send = (text: string) => this.sent.push(JSON.parse(text) as Sent);
  /**
   * The connection's close handler calls this in turn. The second round ends at once, because the
   * connection has let go of the socket by then.
   */
  close = () => this.onclose?.();
  answer = (id: string, result: unknown) =>
    this.onmessage?.({ data: JSON.stringify({ id, result }) });
  calls = () => this.sent.map(({ call }) => call);
}

let lines: Line[] = [];
/**
 * The connection reads this before it sends, so a test changes the member by assigning it.
 */
let token: string | null = "login-1";
const latest = () => lines.at(-1) as Line;

async function openLatest() {
  latest().onopen?.();
  // Lets the awaited token arrive, after which the login and the waiting requests go out.
  await vi.advanceTimersByTimeAsync(0);
}

function connect() {
  return createConnection(
    () => {
      lines.push(new Line());
      return latest();
    },
    async () => token,
  );
}

const write = (data: object): Request => ({ call: "set", collection: "room", doc: "1", data });

beforeEach(() => {
  vi.useFakeTimers();
  lines = [];
  token = "login-1";
  // Vitest runs a function returned from beforeEach as the cleanup after the test.
  return () => vi.useRealTimers();
});

test("an unanswered write goes out again after a lost line, with the same id, and completes once", async () => {
  const connection = connect();
  const first = connection.ask(write({ msg: "a" }));
  const second = connection.ask(write({ msg: "b" }));
  await openLatest();
  const [login, a, b] = latest().sent;
  expect(latest().calls()).toEqual(["login", "set", "set"]);
  expect(login).toMatchObject({ token: "login-1" });

  latest().answer(a?.id ?? "", null);
  await first;
  latest().close();
  // The first pause after a working line is 500 * 2 ** 0 = 500 ms.
  await vi.advanceTimersByTimeAsync(500);
  await openLatest();

  expect(lines).toHaveLength(2);
  // The answered write has left the queue; only the other follows the new login.
  expect(latest().sent.slice(1)).toEqual([b]);
  latest().answer(b?.id ?? "", null);
  await expect(second).resolves.toBeNull();

  latest().close();
  await vi.advanceTimersByTimeAsync(60_000);
  expect(lines, "nothing waits, so no new line").toHaveLength(2);
});

test("what is followed is followed again on a new line until it is stopped", async () => {
  const connection = connect();
  const heard: unknown[] = [];
  const stop = connection.follow({ call: "enter", room: "7" }, (result) => heard.push(result));
  await openLatest();
  const request = latest().sent[1];
  latest().answer(request?.id ?? "", ["1"]);
  latest().close();
  await vi.advanceTimersByTimeAsync(500);
  await openLatest();
  // The id stays the same on the new line, so later answers still find their listener.
  expect(latest().sent[1]).toEqual(request);
  latest().answer(request?.id ?? "", ["1", "2"]);
  expect(heard).toEqual([["1"], ["1", "2"]]);

  stop();
  expect(latest().sent.at(-1)).toMatchObject({ call: "stop", request: request?.id });
  // An answer that was already on its way when the caller stopped must not be heard.
  latest().answer(request?.id ?? "", []);
  expect(heard).toHaveLength(2);
});

test("a new login is told before the next request, and what is followed is asked for with it", async () => {
  const connection = connect();
  connection.follow({ call: "enter", room: "7" }, () => undefined);
  void connection.ask(write({}));
  await openLatest();
  token = "login-2";
  void connection.ask(write({}));
  void connection.ask(write({}));
  await vi.advanceTimersByTimeAsync(0);
  // Both new writes read the new token, but the first has noted it by the time the second
  // compares, so one login is sent. Only the "enter" is repeated after it; the first write, though
  // unanswered, is not.
  expect(latest().calls()).toEqual(["login", "enter", "set", "login", "enter", "set", "set"]);
});

test("a read gives up, a write waits", async () => {
  const connection = connect();
  const read = connection.ask({ call: "get", collection: "room", doc: "1" });
  const written = vi.fn();
  void connection.ask(write({})).finally(written);
  // Attached before the clock moves, or the rejection would count as unhandled.
  const refused = expect(read).rejects.toThrow("서버에 연결할 수 없습니다.");
  // A line that doesn't open is given up after 10 s, and the pauses between lines are 0.5, 1, 2, 4
  // and 5 s. The sixth line thus starts at 62.5 s and is there to be opened at 65 s.
  await vi.advanceTimersByTimeAsync(65_000);
  await refused;
  expect(written).not.toHaveBeenCalled();
  await openLatest();
  // The read was dropped when it gave up, so only the write is sent.
  expect(latest().calls()).toEqual(["login", "set"]);
});

test("a line that has gone silent is given up, one that answers is kept", async () => {
  const connection = connect();
  connection.follow({ call: "enter", room: "7" }, () => undefined);
  await openLatest();
  await vi.advanceTimersByTimeAsync(10_000);
  expect(latest().calls()).toEqual(["login", "enter", "ping"]);
  // Any message shows that the line is alive, even one whose id nobody waits for.
  latest().answer(latest().sent[2]?.id ?? "", null);
  await vi.advanceTimersByTimeAsync(10_000);
  expect(lines).toHaveLength(1);
  // The ping at 20 s stays unanswered, so the line is closed at 30 s and the next one starts 500
  // ms later.
  await vi.advanceTimersByTimeAsync(10_500);
  expect(lines).toHaveLength(2);
});

test("what is watched is told as changes, also after a new line began from the start", () => {
  const changesIn = followChanges();
  const a = { id: "1", data: { msg: "a" } };
  const b = { id: "2", data: { msg: "b" } };
  expect(changesIn({ all: [a] })).toEqual([{ kind: "added", ...a }]);
  // Document 9 was not known, so its null yields nothing.
  expect(changesIn({ now: [b, { id: "9", data: null }] })).toEqual([{ kind: "added", ...b }]);
  const changed = { id: "2", data: { msg: "c" } };
  // A full answer without document 1 removes it, and the change carries its last known data.
  expect(changesIn({ all: [changed] })).toEqual([
    { kind: "changed", ...changed },
    { kind: "removed", ...a },
  ]);
  expect(changesIn({ all: [changed] })).toEqual([]);
});
