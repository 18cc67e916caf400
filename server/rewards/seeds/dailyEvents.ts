/*
 * Inserts the two daily events under fixed ids, by which other seeds refer to them. Both run from
 * a year ago to ten years ahead. The "random" of the second is no kind of gift, so each hit draws
 * one.
 */
import { shift, today } from "../../clock.ts";
import { insert } from "../../store.ts";

export const dailyEvents = { luckyDraw: 1, secondChallenge: 2 };

export function seedDailyEvents(): void {
  const period = { from_on: shift(today(), { years: -1 }), to_on: shift(today(), { years: 10 }) };
  insert("daily_events", {
    id: dailyEvents.luckyDraw,
    kind: "lucky-draw",
    title: "행운의 카드뽑기",
    subtitle: "최대 1,000핀 받기",
    reward_type: "auto",
    max_reward: 1000,
    ...period,
  });
  insert("daily_events", {
    id: dailyEvents.secondChallenge,
    kind: "second-challenge",
    title: "7.77초 맞추고",
    subtitle: "푸짐한 선물받기",
    reward_type: "random",
    max_reward: 100,
    target: 7.77,
    ...period,
  });
}
