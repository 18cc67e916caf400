import { randomUUID } from "node:crypto";

import { now } from "../../clock.ts";
import { insert } from "../../store.ts";
import { payPins } from "../pins.ts";
import { dailyEvents } from "./dailyEvents.ts";

/** A few members have drawn today, so that the ticker has winners. */
export function seedLuckyDraw(): void {
  [5, 1000, 10, 30, 100].forEach((reward, index) => {
    const [uid, member_id] = [randomUUID(), 31 + index];
    insert("card_draws", {
      uid,
      event_id: dailyEvents.luckyDraw,
      member_id,
      reward,
      drawn_at: now(),
    });
    payPins(member_id, { amount: reward, title: "행운의 카드뽑기", once: `card:${uid}` });
  });
}
