import { people } from "../auth/demo.ts";
import { now, shift, today } from "../clock.ts";
import { insert } from "../store.ts";

export const after = ["auth"];

/** The demo member comes by on most days, the second one hardly ever. */
const attendance = [
  [people.demo, [1, 2, 4, 7, 8, 9, 11, 13, 14, 15, 16, 18]],
  [people.second, [3, 12]],
] as const;

export function seed(): void {
  for (const [member_id, daysAgo] of attendance)
    for (const days of daysAgo)
      insert("checkins", { member_id, made_on: shift(today(), { days: -days }) });

  const charged = { kind: "paid", title: "핀충전", made_at: shift(now(), { days: -20 }) };
  insert("pins", { member_id: people.demo, amount: 340, ...charged });
  insert("pins", { member_id: people.second, amount: 25, ...charged });
}
