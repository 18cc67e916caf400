/*
 * Gives the two demo people a history of pins: check-ins, charges by card, gifts, spending and
 * refunds, dated back from today so that it stays recent whenever it is seeded. Check-ins run
 * through `checkIn` with the clock set back; the other entries are inserted directly with their
 * past times. A refund is an entry of its own with the negative amount, and the entry it takes
 * back stays.
 */
import { people } from "../../auth/demo.ts";
import { now, shift, today, withClockAt } from "../../clock.ts";
import { insert } from "../../store.ts";
import { endOfWeek, freePinDays } from "../balance.ts";
import { checkIn } from "../checkIns.ts";

/** The demo member comes by on most days, the second one hardly ever. */
const attendance = [
  [people.demo, [18, 16, 15, 14, 13, 11, 9, 8, 7, 4, 2, 1]],
  [people.second, [12, 3]],
] as const;

const wonPerPin = 110;

/** So many days ago, at a time of day that differs from day to day. */
const daysAgo = (days: number) =>
  shift(`${today()} 08:00:00`, { days: -days, minutes: (days * 197) % 780 });

/**
 * Has no `once`: the column is unique, but nulls do not collide, so many entries can go without.
 */
const entry = (
  member_id: number,
  kind: string,
  amount: number,
  title: string,
  made_at: string,
) => ({
  member_id,
  kind,
  amount,
  title,
  made_at,
});

function charge(member_id: number, pins: number, at: string, refundedAt?: string): void {
  const price = pins * wonPerPin;
  // The member is part of the code because times can coincide: both charges of 20 days ago fall on
  // 08:40, as 20 × 197 = 3940 leaves 40 minutes after dividing by 780.
  const orderId = insert("orders", {
    code: `pins-${member_id}-${at.replace(/\D/g, "")}`,
    member_id,
    kind: "pins",
    name: `핀 ${pins}개`,
    price,
    method: "card",
    made_at: at,
    paid_at: at,
    ...(refundedAt && {
      refund_state: "complete",
      refund_price: price,
      refund_at: refundedAt,
      refund_done_at: refundedAt,
    }),
  });
  const row = { ...entry(member_id, "paid", pins, "핀충전", at), once: `order:${orderId}` };
  const id = insert("pins", row);
  if (refundedAt) takeBack(id, row, refundedAt);
}

function takeBack(id: number, row: ReturnType<typeof entry>, made_at: string): void {
  // `once` has to be replaced after the spread, since a charge brings its `order:` key along and
  // the unique column would reject it a second time.
  insert("pins", { ...row, kind: "refund", amount: -row.amount, once: `refund:${id}`, made_at });
}

/** Leaves the demo member with 340 pins, 15 of which lapse on Sunday night, and the second with 25. */
export function seedPins(): void {
  for (const [memberId, days] of attendance)
    for (const day of days) withClockAt(daysAgo(day), () => checkIn(memberId));

  charge(people.second, 15, daysAgo(20));
  charge(people.demo, 200, daysAgo(20));
  // Charged and refunded a day later, so 260 of the 360 pins charged remain.
  charge(people.demo, 100, daysAgo(8), daysAgo(7));
  charge(people.demo, 60, daysAgo(3));

  // Counts the term of free pins back from the end of this week, whatever day the seed runs on.
  const lapsesOnSunday = shift(endOfWeek(now()), { days: -freePinDays });
  for (const [kind, amount, title, at] of [
    ["free", 20, "가입 축하 선물", daysAgo(100)],
    ["free", 10, "행운의 카드뽑기", daysAgo(52)],
    ["spent", -10, "볼링공 드로우 응모", daysAgo(50)],
    ["free", 60, "볼링 퀴즈 정답 보상", lapsesOnSunday],
    ["spent", -30, "3볼 롤러백 드로우 응모", daysAgo(10)],
    ["spent", -15, "이달의 볼링장 투표", daysAgo(2)],
  ] as const)
    insert("pins", entry(people.demo, kind, amount, title, at));

  // The two entries, 10 and -10, cancel out and leave the balance as it was.
  const paidTwice = entry(people.demo, "free", 10, "이벤트 보상 (중복 지급)", daysAgo(6));
  takeBack(insert("pins", paidTwice), paidTwice, daysAgo(5));
}
