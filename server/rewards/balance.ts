import dayjs from "dayjs";

import type { BluepinEndType } from "../../src/features/rewards/types.ts";

export interface PinRow {
  id?: number;
  amount: number;
  kind: string;
  /** A refund names the row that it takes back: "refund:31". */
  once?: string | null;
  made_at: string;
}

/** Free pins expire after so many days; paid ones never do. */
export const freePinDays = 45;

const expiresAt = (madeAt: string) =>
  dayjs(madeAt).add(freePinDays, "day").format("YYYY-MM-DD HH:mm:ss");

/** The last second of the week, which ends on Sunday. */
export function endOfWeek(now: string): string {
  const day = dayjs(now);
  return day.add((7 - day.day()) % 7, "day").format("YYYY-MM-DD 23:59:59");
}

/** Free pins that were earned together. */
interface Lot {
  id?: number;
  left: number;
  until: string;
  isTakenBack: boolean;
}

function endOf({ left, until, isTakenBack }: Lot, now: string): BluepinEndType {
  if (isTakenBack) return "refund";
  if (left === 0) return "use";
  return until > now ? "yet" : "period";
}

/**
 * What is left of a member's pins, from all that came in and went out, oldest first. Spending takes
 * the free pins that lapse first, then paid ones.
 */
export function balance(rows: readonly PinRow[], now: string) {
  let paid = 0;
  const lots: Lot[] = [];
  const heldAt = (time: string) => lots.filter(({ until }) => until > time);

  for (const { id, amount, kind, once, made_at } of rows) {
    if (kind === "free" && amount > 0) {
      lots.push({ id, left: amount, until: expiresAt(made_at), isTakenBack: false });
    } else if (amount > 0) {
      paid += amount;
    } else {
      const isSpent = kind === "spent";
      let owed = -amount;
      for (const lot of heldAt(made_at)) {
        if (!isSpent && once !== `refund:${lot.id}`) continue;
        const taken = Math.min(lot.left, owed);
        lot.left -= taken;
        lot.isTakenBack ||= !isSpent;
        owed -= taken;
      }
      paid -= owed;
    }
  }

  const sum = (some: Lot[]) => some.reduce((total, { left }) => total + left, 0);
  const held = heldAt(now);
  const sunday = endOfWeek(now);
  return {
    total: paid + sum(held),
    paid,
    /** What lapses before this week is over. */
    lapsing: sum(held.filter(({ until }) => until <= sunday)),
    /** What became of each row of free pins, by its id. */
    ends: new Map(lots.map((lot) => [lot.id, endOf(lot, now)])),
  };
}
