import { now } from "../../clock.ts";
import { insert } from "../../store.ts";
import { payPins } from "../pins.ts";
import { dailyEvents } from "./dailyEvents.ts";

/** A few members have hit the target today, so that the ticker has winners. */
export function seedTimer(): void {
  for (const member_id of [36, 37, 38]) {
    const id = insert("timer_tries", {
      event_id: dailyEvents.secondChallenge,
      member_id,
      stopped: 777,
      reward_type: "pin",
      made_at: now(),
    });
    payPins(member_id, { amount: 100, title: "초 맞추기 도전", once: `timer:${id}` });
  }
}
