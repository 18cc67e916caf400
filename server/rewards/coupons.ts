import { randomBytes } from "node:crypto";

import { now } from "../clock.ts";
import { insert, one } from "../store.ts";

export interface Coupon {
  title: string;
  code: string;
}

export const findCoupon = (once: string) =>
  one<Coupon>`select title, code from coupons where once = ${once}`;

/** Gives a member a coupon of the partner shop; the same `once` answers the same coupon. */
export function issueCoupon(memberId: number, title: string, once: string): Coupon {
  const issued = findCoupon(once);
  if (issued) return issued;
  const code = randomBytes(6)
    .toString("hex")
    .toUpperCase()
    .replace(/(.{4})(?=.)/g, "$1-");
  insert("coupons", { member_id: memberId, title, code, once, made_at: now() });
  return { title, code };
}
