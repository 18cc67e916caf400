import type { DailyEventSummary } from "../../src/features/rewards/daily/types.ts";
import { today } from "../clock.ts";
import { refuse } from "../refusal.ts";
import { one } from "../store.ts";

export interface DailyEvent {
  id: number;
  kind: "lucky-draw" | "second-challenge";
  title: string;
  subtitle: string;
  reward_type: string;
  max_reward: number;
  /** Of the timer challenge, in seconds. */
  target: number | null;
}

/** An event that runs today. */
export const requireDailyEvent = (kind: DailyEvent["kind"], id: number): DailyEvent =>
  one<DailyEvent>`
    select * from daily_events
    where id = ${id} and kind = ${kind} and ${today()} between from_on and to_on` ??
  refuse("진행 중인 이벤트가 아닙니다.", { status: 404 });

/** Today's event of a kind, if there is one, with the turns that the member has had. */
export function dailySummary(
  kind: DailyEvent["kind"],
  countToday: (event: DailyEvent) => number,
): DailyEventSummary {
  const event = one<DailyEvent>`
    select * from daily_events
    where kind = ${kind} and ${today()} between from_on and to_on order by id desc`;
  if (!event) return { result: false, data: [] };
  const { id, title, subtitle: subTitle, reward_type: rewardType } = event;
  return {
    result: true,
    data: [{ id, title, subTitle, rewardType, todayDrawCount: countToday(event) }],
  };
}
