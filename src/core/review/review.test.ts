/*
 * Checks when a rating is due and what is then kept, with one variable in place of the phone's
 * storage and a clock set before each test. Each case writes a record, triggers one event and
 * compares both the answer and the stored record.
 */
import { beforeEach, expect, it, vi } from "vitest";

import { setClock } from "@/core/clock";

import { type ReviewCondition, type ReviewRecord, setReviewState, showReview } from "./review";

const phone = vi.hoisted(() => ({ entry: null as string | null, isAsked: true }));

vi.mock("@/platform/review", () => ({ review: { ask: async () => phone.isAsked } }));
vi.mock("@/platform/storage", () => ({
  storage: {
    get: async () => phone.entry,
    set: async (_key: string, text: string) => {
      phone.entry = text;
    },
  },
}));

const today = new Date("2024-05-01T12:00:00Z");
const days = (count: number) => today.getTime() + count * 24 * 60 * 60 * 1000;
const kept = () => JSON.parse(phone.entry ?? "null") as ReviewRecord | null;

beforeEach(() => setClock(today));

// Eight records become nine, which is past the early range, while 19 views become 20 and are due.
// Once expire is set, it alone decides: 30 views don't ask before that date, and no event is
// counted on either side of it.
it.each<[ReviewRecord | null, ReviewCondition, boolean, ReviewRecord]>([
  [null, "countRecordPractice", true, { countRecordPractice: 1 }],
  [{ countRecordPractice: 8 }, "countRecordPractice", false, { countRecordPractice: 9 }],
  [{ countBuysView: 18 }, "countBuysView", false, { countBuysView: 19 }],
  [{ countBuysView: 19 }, "countBuysView", true, { countBuysView: 20 }],
  [
    { expire: days(1), countBuysView: 30 },
    "countBuysView",
    false,
    { expire: days(1), countBuysView: 30 },
  ],
  [{ expire: days(-1) }, "countBuysView", true, { expire: days(-1) }],
])("after %j, one %s: asks %s", async (before, condition, isDue, after) => {
  phone.entry = before && JSON.stringify(before);
  expect(await setReviewState(condition)).toBe(isDue);
  // setReviewState doesn't wait for its write, so the record may change only after the answer.
  await vi.waitFor(() => expect(kept()).toEqual(after));
});

it("leaves whoever was asked alone for thirty days", async () => {
  phone.entry = JSON.stringify({ countBuysView: 20 });
  // The first call finds that nobody was asked and so must not start the pause; the second one
  // does.
  phone.isAsked = false;
  showReview();
  await Promise.resolve();
  phone.isAsked = true;
  showReview();
  await vi.waitFor(() => expect(kept()?.expire).toBeDefined());
  // Compared in whole seconds, so a few milliseconds on the clock don't matter.
  expect(Math.round((kept()?.expire ?? 0) / 1000)).toBe(days(30) / 1000);
});
