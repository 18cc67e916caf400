import { beforeEach, expect, test, vi } from "vitest";

import { createOutbox } from "./outbox";

const message = (msg: string) => ({ msg, timestamp: 0, mb_idx: "1" });
const text = (msg: string) => ({ message: message(msg), notice: msg });

function setUp() {
  const stored = new Map<string, string>();
  const sender = {
    push: vi.fn(async (_: string): Promise<unknown> => null),
    write: vi.fn(async (id: string, { msg, timestamp }: ReturnType<typeof message>) => {
      stored.set(id, `${msg} ${timestamp}`);
    }),
    now: () => Math.floor(Date.now() / 1000) * 1000,
    onRefused: vi.fn(),
  };
  return { sender, outbox: createOutbox(sender), stored: () => [...stored.values()] };
}

const wait = (seconds: number) => vi.advanceTimersByTimeAsync(seconds * 1000);
const states = (outbox: ReturnType<typeof createOutbox>) => outbox.posts().map((one) => one.state);

beforeEach(() => {
  vi.useFakeTimers({ now: 0 });
  return () => vi.useRealTimers();
});

test("what is written while the server is out of reach arrives once, in order, when it is back", async () => {
  const { sender, outbox, stored } = setUp();
  sender.push.mockRejectedValue(undefined);
  outbox.send(text("a"));
  await wait(30);
  outbox.send(text("b"));
  await wait(30);
  expect(states(outbox)).toEqual(["sending", "sending"]);
  expect(stored()).toEqual([]);

  sender.push.mockResolvedValue(null);
  await wait(6);
  expect(outbox.posts()).toEqual([]);
  expect(stored()).toEqual(["a 62000", "b 62000"]);
  expect(sender.onRefused).not.toHaveBeenCalled();
});

test("after too long they are marked, and go out when the member says so", async () => {
  const { sender, outbox, stored } = setUp();
  sender.push.mockRejectedValue(undefined);
  outbox.send(text("a"), text("b"));
  await wait(100);
  expect(states(outbox)).toEqual(["failed", "failed"]);

  sender.push.mockResolvedValue(null);
  const [a, b] = outbox.posts();
  if (a) outbox.retry(a);
  if (b) outbox.discard(b);
  await wait(0);
  expect(stored()).toEqual(["a 100000"]);
  expect(outbox.posts()).toEqual([]);
});

test("a refused message stays and holds up no other", async () => {
  const { sender, outbox, stored } = setUp();
  sender.push.mockRejectedValueOnce("제한되었습니다.");
  outbox.send(text("a"), text("b"));
  await wait(0);
  expect(sender.onRefused).toHaveBeenCalledWith("제한되었습니다.");
  expect(outbox.posts()).toMatchObject([{ message: { msg: "a" }, state: "failed" }]);
  expect(stored()).toEqual(["b 0"]);
});

test("a message whose document failed is told of once and keeps its id and time", async () => {
  const { sender, outbox } = setUp();
  sender.write.mockRejectedValueOnce(new Error("no"));
  outbox.send(text("사진을 보냈습니다."), { message: message("caption") });
  await wait(5);
  const [failed] = outbox.posts();
  if (failed) outbox.retry(failed);
  await wait(0);

  expect(sender.push.mock.calls).toEqual([["사진을 보냈습니다."]]);
  const [first, , again] = sender.write.mock.calls;
  expect(again).toEqual(first);
});
