import dayjs from "dayjs";

export interface PinRow {
  amount: number;
  kind: string;
  made_at: string;
}

/** Free pins expire after so many days; paid ones never do. */
const freePinDays = 45;

const expiresAt = (madeAt: string) =>
  dayjs(madeAt).add(freePinDays, "day").format("YYYY-MM-DD HH:mm:ss");

/**
 * What is left of a member's pins, from all that came in and went out, oldest first. Spending takes
 * the free pins that lapse first, then paid ones.
 */
export function balance(rows: readonly PinRow[], now: string) {
  let paid = 0;
  let free: { left: number; until: string }[] = [];

  for (const { amount, kind, made_at } of rows) {
    free = free.filter(({ until }) => until > made_at);
    if (kind === "free" && amount > 0) {
      free.push({ left: amount, until: expiresAt(made_at) });
    } else if (amount > 0) {
      paid += amount;
    } else {
      let owed = -amount;
      for (const lot of kind === "spent" ? free : []) {
        const taken = Math.min(lot.left, owed);
        lot.left -= taken;
        owed -= taken;
      }
      paid -= owed;
    }
  }

  const sum = (lots: typeof free) => lots.reduce((total, { left }) => total + left, 0);
  const left = free.filter(({ until }) => until > now);
  const day = dayjs(now);
  const sunday = day
    .add((7 - day.day()) % 7, "day")
    .endOf("day")
    .format("YYYY-MM-DD HH:mm:ss");
  return {
    total: paid + sum(left),
    paid,
    /** What lapses before this week is over. */
    lapsing: sum(left.filter(({ until }) => until <= sunday)),
  };
}
