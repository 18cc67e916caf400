import { now } from "../clock.ts";
import { refuse } from "../refusal.ts";
import { all, insert, one } from "../store.ts";
import { balance, type PinRow } from "./balance.ts";

export const pinsOf = (memberId: number) =>
  balance(
    all<PinRow>`
      select id, amount, kind, once, made_at from pins where member_id = ${memberId} order by made_at, id`,
    now(),
  );

/** Whether a pin entry with this idempotency key exists, such as "diary:2025:1". */
export const hasPinEntry = (once: string): boolean =>
  one`select 1 from pins where once = ${once}` !== undefined;

interface Payout {
  amount: number;
  /** As the member's history names it. */
  title: string;
  /** Names the cause, such as "checkin:12". */
  once: string;
}

/** Credits free pins, once for a cause; tells whether it did so now. */
export function payPins(memberId: number, { amount, title, once }: Payout): boolean {
  if (amount <= 0 || hasPinEntry(once)) return false;
  insert("pins", { member_id: memberId, amount, kind: "free", title, once, made_at: now() });
  return true;
}

interface Purchase {
  price: number;
  /** As the member's history names it. */
  title: string;
  once?: string;
}

export function spendPins(memberId: number, { price, title, once }: Purchase): void {
  if (pinsOf(memberId).total < price) refuse("보유핀이 부족합니다.");
  insert("pins", {
    member_id: memberId,
    amount: -price,
    kind: "spent",
    title,
    once,
    made_at: now(),
  });
}
