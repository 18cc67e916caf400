/*
 * Runs createOutbox against a fake sender, with fake timers whose clock starts at 0. The tests
 * make the sender refuse, hang or stay silent, move the time on, and compare the queue, the stored
 * texts and the calls. A request that rejects with undefined stands for no answer; one that
 * rejects with a text or an Error counts as a refusal.
 */
import { beforeEach, expect, test, vi } from "vitest";

import { createOutbox, type Outgoing } from "./outbox";

const text = (msg: string) => ({ msg, timestamp: 0, mb_idx: "1" });
const picture = { ...text(""), image: "chat/1.jpg" };

function setUp() {
  const stored = new Map<string, string>();
  // Holds what keep and drop leave behind, which is all that a restarted outbox gets to see.
  const phone = new Map<string, Outgoing>();
  const sender = {
    keep: async (item: Outgoing) => phone.set(item.id, item),
    drop: async (id: string) => phone.delete(id),
    isSignedIn: vi.fn(() => true),
    prepare: async () => null,
    ping: vi.fn(async (): Promise<unknown> => null),
    push: vi.fn(async (_: string): Promise<unknown> => null),
    write: vi.fn(
      async (id: string, { msg, timestamp }: ReturnType<typeof text>, _: AbortSignal) => {
        // Keyed by id, so writing the same message twice leaves one entry, with the later time.
        stored.set(id, `${msg} ${timestamp}`);
      },
    ),
    // Whole seconds, rounded down: 62.5 s gives 62000.
    now: () => Math.floor(Date.now() / 1000) * 1000,
    onError: vi.fn(),
  };
  return { sender, outbox: createOutbox(sender), phone, stored: () => [...stored.values()] };
}

/**
 * Pending promises run as well, so wait(0) can carry a delivery through without moving the clock.
 */
const wait = (seconds: number) => vi.advanceTimersByTimeAsync(seconds * 1000);
const states = (outbox: ReturnType<typeof createOutbox>) => outbox.get().map((one) => one.state);

beforeEach(() => {
  vi.useFakeTimers({ now: 0 });
  return () => vi.useRealTimers();
});

test("what is written while the server is out of reach arrives once, in order, when it is back", async () => {
  const { sender, outbox, stored } = setUp();
  for (const request of [sender.push, sender.ping]) request.mockRejectedValue(undefined);
  outbox.send(text("a"));
  await wait(30);
  outbox.send(text("b"));
  await wait(30);
  expect(states(outbox)).toEqual(["sending", "sending"]);
  expect(stored()).toEqual([]);

  for (const request of [sender.push, sender.ping]) request.mockResolvedValue(null);
  // The pings pause for 0.5, 1, 2, 4 and then 5 seconds each time. After the one at 57.5 s the
  // next comes at 62.5 s, within these 6 seconds, and both messages are dated then.
  await wait(6);
  expect(outbox.get()).toEqual([]);
  expect(stored()).toEqual(["a 62000", "b 62000"]);
  // The first attempt never left the phone.
  expect(sender.push.mock.calls).toEqual([["a"], ["a"], ["b"]]);
  expect(sender.onError).not.toHaveBeenCalled();
});

test("after too long they are marked, and go out when the member says so", async () => {
  const { sender, outbox, stored } = setUp();
  for (const request of [sender.push, sender.ping]) request.mockRejectedValue(undefined);
  outbox.send(text("a"));
  outbox.send(text("b"));
  // The first ping more than 90 s after the start, at 92.5 s, gives up. b had no attempt of its
  // own, but a missing connection marks the whole queue.
  await wait(100);
  expect(states(outbox)).toEqual(["failed", "failed"]);

  for (const request of [sender.push, sender.ping]) request.mockResolvedValue(null);
  const [a, b] = outbox.get();
  if (a) outbox.retry(a);
  if (b) outbox.discard(b);
  await wait(0);
  expect(stored()).toEqual(["a 100000"]);
  expect(outbox.get()).toEqual([]);
});

test("a refused message stays and holds up no other", async () => {
  const { sender, outbox, stored } = setUp();
  sender.push.mockRejectedValueOnce("제한되었습니다.");
  outbox.send(text("a"));
  outbox.send(text("b"));
  await wait(0);
  expect(sender.onError).toHaveBeenCalledWith("제한되었습니다.");
  expect(outbox.get()).toMatchObject([{ message: { msg: "a" }, state: "failed" }]);
  // b was sent by a call of its own, so it is in another batch and the refusal does not mark it.
  expect(stored()).toEqual(["b 0"]);
});

test("a message whose document failed is announced once and keeps its id and time", async () => {
  const { sender, outbox } = setUp();
  sender.write.mockRejectedValueOnce(new Error("no"));
  outbox.send(picture, text("caption"));
  await wait(5);
  const [failed] = outbox.get();
  if (failed) outbox.retry(failed);
  await wait(0);

  // The first attempt marked the whole batch as announced, so neither the retry nor the caption
  // pushes again.
  expect(sender.push.mock.calls).toEqual([["사진을 보냈습니다."]]);
  const [first, again] = sender.write.mock.calls.map(([id, message]) => [id, message]);
  // The retry happens at 5 s, yet the message keeps the time 0 from its first write.
  expect(again).toEqual(first);
});

test("the caption of a refused picture is held back, and has its own notice when sent alone", async () => {
  const { sender, outbox, stored } = setUp();
  sender.push.mockRejectedValueOnce("제한되었습니다.");
  outbox.send(picture, text("caption"));
  await wait(0);
  // Picture and caption share a batch, so the refusal marks both before the caption is tried.
  expect(stored()).toEqual([]);

  const [failedPicture, caption] = outbox.get();
  if (failedPicture) outbox.discard(failedPicture);
  if (caption) outbox.retry(caption);
  await wait(0);
  expect(stored()).toEqual(["caption 0"]);
  // The refused push left the batch unannounced, so the caption pushes its own text.
  expect(sender.push).toHaveBeenLastCalledWith("caption");
});

test.each([
  { ended: "offline", request: "push", pushes: 2, time: 60_000 },
  { ended: "while the message is being stored", request: "write", pushes: 1, time: 0 },
] as const)("a message arrives once when the app was ended $ended", async (one) => {
  const { sender, outbox, phone, stored } = setUp();
  const { promise: never } = Promise.withResolvers<never>();
  // Kept so that the replacement below can really store the message and then hang.
  const write = sender.write.getMockImplementation();
  if (one.request === "push") sender.push.mockReturnValueOnce(never);
  // It reaches the store, and the phone does not hear of it.
  else
    sender.write.mockImplementationOnce(
      (...message) => write?.(...message).then(() => never) ?? never,
    );
  outbox.send(text("a"));
  outbox.send(text("b"));
  await wait(60);

  const restarted = createOutbox(sender);
  restarted.resume([...phone.values()]);
  await wait(0);
  // Ended during the push, a had no final time yet and is dated at 60 s. Ended during the write,
  // it was already dated and keeps 0.
  expect(stored()).toEqual([`a ${one.time}`, "b 60000"]);
  // The added one is the push for b.
  expect(sender.push).toHaveBeenCalledTimes(one.pushes + 1);
  expect(phone.size).toBe(0);
});

test("a message that is given up on its way is taken back", async () => {
  const { sender, outbox, stored } = setUp();
  const pushed = Promise.withResolvers<null>();
  sender.push.mockReturnValueOnce(pushed.promise);
  outbox.send(text("a"));
  await wait(0);
  outbox.discardAll();
  // The answer comes after the discard. The delivery then finds that a is no longer waiting and
  // stops before the write.
  pushed.resolve(null);
  await wait(0);
  expect(stored()).toEqual([]);

  sender.write.mockImplementationOnce(
    (_id, _message, signal) =>
      new Promise((_, reject) => signal.addEventListener("abort", () => reject(new Error("Gone")))),
  );
  outbox.send(text("b"));
  await wait(0);
  // This aborts the signal and so rejects the write. As b has left the queue, the error is not
  // reported, and the running loop goes on to c.
  outbox.discardAll();
  outbox.send(text("c"));
  await wait(0);
  expect(stored()).toEqual(["c 0"]);
  expect(sender.onError).not.toHaveBeenCalled();
});

test("messages wait for their member to sign in again", async () => {
  const { sender, outbox, stored } = setUp();
  sender.push.mockImplementationOnce(async () => {
    sender.isSignedIn.mockReturnValue(false);
    throw new Error("expired");
  });
  outbox.send(text("a"));
  await wait(0);
  // Being signed out ends the loop before anything is marked as failed.
  expect(states(outbox)).toEqual(["sending"]);
  expect(sender.onError).not.toHaveBeenCalled();

  sender.isSignedIn.mockReturnValue(true);
  // With nothing to add, this only starts the loop again for what is still queued.
  outbox.resume([]);
  await wait(0);
  expect(stored()).toEqual(["a 0"]);
});
