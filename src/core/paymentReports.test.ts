/*
 * Drives `createPaymentReports` against a Map in place of the phone's storage, a `send` whose
 * answers the tests script, and a shared `auth` object as the login. A call through `restart()`
 * builds a new instance, so whatever it knows of earlier steps came through that Map. The outcomes
 * are read from the calls of `send`, `flash` and `alert` and from what is left in the Map.
 */
import { beforeEach, expect, it, vi } from "vitest";

import { setClock } from "./clock";
import { createPaymentReports, type Verdict } from "./paymentReports";

/**
 * `vi.mock` factories run before the imports, so what they share with the tests has to come from
 * `vi.hoisted`.
 */
const { phone, alert, flash, auth } = vi.hoisted(() => ({
  phone: new Map<string, string>(),
  alert: vi.fn(),
  flash: vi.fn(),
  auth: { user: { member_idx: "7" }, isRestoring: false },
}));
vi.mock("@/platform/storage", () => ({
  storage: {
    get: async (key: string) => phone.get(key) ?? null,
    set: async (key: string, text: string) => void phone.set(key, text),
    remove: async (key: string) => void phone.delete(key),
  },
}));
vi.mock("@/platform/alert", () => ({ alert }));
vi.mock("./utils/flash", () => ({ flash }));
vi.mock("./store/store", () => ({ store: { getState: () => ({ auth }) } }));
// Rejecting with `undefined` thus means that no answer came, and rejecting with a text means a
// refusal with that message.
vi.mock("./api/client", () => ({
  wasAnswered: (error: unknown) => error !== undefined,
  messageOf: (error: unknown) => error,
}));

const send = vi.fn<(report: string) => Promise<unknown>>();
/** As after a restart: only the phone's storage is left. */
const restart = () => createPaymentReports({ name: "test", send, reload: () => undefined });

beforeEach(() => {
  phone.clear();
  // Puts back `phone.set`, which one test makes throw; storage would otherwise stay full for those
  // after it.
  vi.restoreAllMocks();
  vi.clearAllMocks();
  auth.user.member_idx = "7";
  setClock(null);
});

it("sends a report with its member's login alone, until it is accepted", async () => {
  send.mockRejectedValueOnce(undefined);
  await restart().report("7", "order", "paid");
  auth.user.member_idx = "8";
  await restart().sendAll();
  expect(send.mock.calls).toHaveLength(1);

  auth.user.member_idx = "7";
  send.mockResolvedValueOnce("ok");
  await restart().sendAll();
  expect(flash).toHaveBeenCalledOnce();
  expect([send.mock.calls.length, phone.size]).toEqual([2, 0]);
});

it("goes on sending while the app runs, though the phone is full", async () => {
  vi.spyOn(phone, "set").mockImplementation(() => {
    throw new Error("full");
  });
  // One instance throughout: with nothing written to the phone, a restart would lose the report.
  const payments = restart();
  send.mockRejectedValueOnce(undefined);
  await payments.report("7", "order", "paid");
  send.mockResolvedValueOnce("ok");
  await payments.sendAll();
  // Has nothing left to send, hence two calls and not three.
  await payments.sendAll();
  expect([send.mock.calls.length, flash.mock.calls.length]).toEqual([2, 1]);
});

it.each([
  ["환불을 요청한 주문입니다.", false],
  ["이미 마감된 대회입니다.", false],
  ["이미 결제된 주문입니다.", true],
])("tells once that the server has said %s", async (message, isPaid) => {
  send.mockRejectedValue(message);
  const payments = restart();
  const told: Verdict[] = [];
  const unfollow = payments.follow("order", (verdict) => told.push(verdict));
  // With a follower, neither `flash` nor `alert` is called; the second report, after `unfollow`,
  // falls back to `announce`.
  await payments.report("7", "order", "paid");
  expect(told).toEqual([{ isPaid, message }]);
  unfollow();
  await payments.report("7", "order", "paid");
  expect([alert, flash].map(({ mock }) => mock.calls.length)).toEqual(isPaid ? [0, 1] : [1, 0]);
  expect(phone.size).toBe(0);
});

it("asks quietly about a checkout that never told its end, and not for ever", async () => {
  expect(await restart().open("7", "order", "question")).toBe("free");
  send.mockRejectedValue("결제가 완료되지 않았습니다.");
  // The question's age is near zero, below the 15 minutes in which a refusal isn't final, so both
  // tries leave it kept.
  await restart().sendAll();
  await restart().sendAll();
  expect([send.mock.calls.length, phone.size]).toEqual([2, 1]);

  // One hour is past those 15 minutes: the next refusal drops the question, still without telling
  // the member.
  setClock(new Date(Date.now() + 3_600_000));
  await restart().sendAll();
  expect([send.mock.calls.length, phone.size]).toEqual([3, 0]);
  expect([alert, flash].flatMap(({ mock }) => mock.calls)).toEqual([]);
});

it("gives up a question that the server never answers, but no report", async () => {
  send.mockRejectedValue(undefined);
  await restart().open("7", "order", "question");
  await restart().report("7", "another", "paid");
  // 31 days exceed the limit of 30, but a report has no `openedAt`, so its age counts as 0 and it
  // stays.
  setClock(new Date(Date.now() + 31 * 24 * 3_600_000));
  await restart().sendAll();
  // The round before still asked the question once more; clearing leaves the calls of the last
  // round alone.
  send.mockClear();
  await restart().sendAll();
  expect(send.mock.calls).toEqual([["paid", auth.user]]);
});

it("lets nothing be ordered again while its payment is unreported", async () => {
  send.mockRejectedValue(undefined);
  await restart().report("7", "order", "paid");
  const order = (name: string) => restart().requireReported((report) => report === name);
  await expect(order("paid")).rejects.toThrow("결제 결과를 확인하고 있습니다.");
  // Passes although the payment still waits, as the condition doesn't match its report "paid".
  await order("another");
  send.mockResolvedValue("ok");
  await order("paid");
});

it("opens no checkout for an order whose payment is still to be reported", async () => {
  send.mockRejectedValue(undefined);
  await restart().report("7", "order", "paid");
  expect(await restart().open("7", "order")).toBe("waiting");
  expect(await restart().open("7", "another")).toBe("free");
  send.mockResolvedValue("ok");
  // `open` itself sends the waiting report first, and the acceptance turns "waiting" into "paid".
  expect(await restart().open("7", "order")).toBe("paid");
});
