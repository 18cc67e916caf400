/*
 * Runs the timer challenge: a member sends the time they stopped at, a hit on the event's target
 * earns pins or a coupon, and a second request claims the reward. Each new try is a row in
 * `timer_tries`; counts, winners, resends and claims are worked out from these rows and from the
 * advertisements seen, with no state in memory. The first try of a day is free, but its hit needs
 * an advertisement before the claim, while later tries need theirs beforehand. The key
 * `timer:{id}` ties a hit to its one payout.
 */
import { z } from "zod";

import type { DailyEventSummary, Winner } from "../../../src/features/rewards/daily/types.ts";
import type {
  RewardAnswer,
  SecondChallengeEvent,
  TimerStop,
  TimerTry,
} from "../../../src/features/rewards/timer/types.ts";
import { millis, now, today } from "../../clock.ts";
import type { Fields } from "../../fields.ts";
import { refuse } from "../../refusal.ts";
import { apiv2, test } from "../../routes.ts";
import { all, insert, one, run } from "../../store.ts";
import { adViewsToday, offerAd } from "../advertisements.ts";
import { issueCoupon } from "../coupons.ts";
import { type DailyEvent, dailySummary, requireDailyEvent } from "../dailyEvents.ts";
import { hasPinEntry, payPins } from "../pins.ts";
import { shopKeyOf } from "../shop/shop.ts";

const TRIES_A_DAY = 5;
/**
 * Compared with a span that has a second added, so a resend is recognised up to 59 seconds after
 * its try.
 */
const REPEAT_MS = 60_000;
const COUPON_SHARE = 0.3;
const kind = "second-challenge";
const path = "missions/daily/second-challenge";
const rewardType = z.enum(["pin", "coupon"]);

/**
 * A guest has no id, and `member_id = null` matches no row in SQL, which gives 0. Times are text
 * beginning with the date, so they can be compared with the bare date of today.
 */
const triesToday = (eventId: number, memberId?: number): number =>
  one<{ count: number }>`
    select count(*) as count from timer_tries
    where member_id = ${memberId ?? null} and event_id = ${eventId} and made_at >= ${today()}`
    ?.count ?? 0;

const summaryFor = (memberId?: number) => dailySummary(kind, ({ id }) => triesToday(id, memberId));

/** An event that names no kind of gift leaves it to chance. */
const drawRewardType = (event: DailyEvent) =>
  rewardType.safeParse(event.reward_type).data ?? (Math.random() < COUPON_SHARE ? "coupon" : "pin");

interface Try {
  id: number;
  event_id: number;
  member_id: number;
  stopped: number;
  reward_type: string | null;
  made_at: string;
}

/**
 * Sorted by id, because two short tries can carry the same second.
 */
const lastTryOf = (memberId: number) =>
  one<Try>`select * from timer_tries where member_id = ${memberId} order by id desc`;

/**
 * With `>=`, a view in the same whole second as the try counts as later.
 */
const hasWatchedSince = ({ member_id, made_at }: Try): boolean =>
  one`
    select 1 from ad_views
    where member_id = ${member_id} and action = ${kind} and seen_at >= ${made_at}` !== undefined;

/** The advertisement of the day's free try comes after it; that of any other came before it. */
function owesAdvertisement(hit: Try): boolean {
  const { id, event_id, member_id, made_at } = hit;
  // Goes by the day of the try, not by today: a free hit of 23:59:55 that is claimed at 00:00:05
  // is still the first try of its day.
  const earlierTry = one`
    select 1 from timer_tries
    where member_id = ${member_id} and event_id = ${event_id} and id < ${id}
      and made_at >= date(${made_at})`;
  return !earlierTry && !hasWatchedSince(hit);
}

offerAd(kind, (memberId) => {
  // With no event in the summary, the fallback of 5 makes the first condition below false and
  // leaves the decision to the last try.
  const tries = summaryFor(memberId).data?.[0]?.todayDrawCount ?? TRIES_A_DAY;
  const last = lastTryOf(memberId);
  // A free hit may still need its advertisement when the event's last day is over.
  return { valid: tries < TRIES_A_DAY || Boolean(last?.reward_type && owesAdvertisement(last)) };
});

apiv2.get(path, { guest: true }, ({ member }): DailyEventSummary => summaryFor(member?.id));

apiv2.get(`${path}/:id`, { guest: true }, ({ params, member }): { data: SecondChallengeEvent } => {
  const event = requireDailyEvent(kind, params.id);
  // A hit is listed as soon as it is made, claimed or not.
  const winnerList = all<Winner>`
    select nick_name as name from timer_tries join members on members.id = member_id
    where event_id = ${event.id} and reward_type is not null and made_at >= ${today()}
    order by timer_tries.id desc limit 20`;
  return {
    data: {
      todayDrawCount: triesToday(event.id, member?.id),
      answerTime: event.target,
      winnerList,
    },
  };
});

/**
 * The fixed width, 00.00 to 60.00, lets the point simply be dropped to get hundredths: "07.77"
 * becomes 777.
 */
const stop = z.object({
  second: z.string().regex(/^([0-5]\d\.\d\d|60\.00)$/),
} satisfies Fields<TimerStop>);

apiv2.post(`${path}/:id`, { body: stop }, ({ params, body, member }): { data: TimerTry } => {
  const stopped = Number(body.second.replace(".", ""));
  // Answers run one at a time, so the second of two equal requests finds the row of the first
  // here.
  const last = lastTryOf(member.id);
  // A try takes as long as it shows, and times are kept in whole seconds.
  const passed = last ? millis() - millis(last.made_at) + 1000 : Infinity;
  // Both sides are milliseconds. For 07.77 the limit is 7770, which the added second lets a try
  // reach 6.77 seconds after the last one's stored time.
  const isTooSoon = passed < stopped * 10;
  // Without an answer the phone sends its try again.
  if (
    last?.event_id === params.id &&
    last.stopped === stopped &&
    (isTooSoon || (passed <= REPEAT_MS && !hasWatchedSince(last)))
  )
    return { data: { id: last.id, rewardType: last.reward_type ?? "" } };
  if (isTooSoon) refuse("이전 도전이 끝난 뒤에 다시 도전해주세요.");

  // Resends have been answered by now, so the checks from here on concern new tries and cannot
  // turn a repeat into a refusal.
  const event = requireDailyEvent(kind, params.id);
  const tries = triesToday(event.id, member.id);
  if (tries >= TRIES_A_DAY) refuse("1일 5회 도전을 완료했어요.");
  // With two tries made, the third needs two views today. The view that releases a free hit counts
  // here too, and so pays for the second try.
  if (adViewsToday(member.id, kind) < tries) refuse("광고 시청이 아직 확인되지 않았어요.");

  // Rounding removes any floating-point remainder of the target times 100. An event without a
  // target has no hits.
  const isHit = event.target !== null && stopped === Math.round(event.target * 100);
  const reward_type = isHit ? drawRewardType(event) : null;
  const id = insert("timer_tries", {
    event_id: event.id,
    member_id: member.id,
    stopped,
    reward_type,
    made_at: now(),
  });
  return { data: { id, rewardType: reward_type ?? "" } };
});

// A repeated claim hands out nothing more, and is answered as the first was.
apiv2.post(
  `${path}/:id/reward/:tryId`,
  { query: z.object({ type: rewardType }) },
  ({ params, query: { type }, member }): RewardAnswer => {
    // The period of the event is not asked for, so a hit of the last evening can be claimed the
    // day after. A miss has a null reward type, which equals neither kind and ends in the 404.
    const hit =
      one<Try & { max_reward: number }>`
        select tries.*, max_reward
        from timer_tries as tries join daily_events on daily_events.id = event_id
        where tries.id = ${params.tryId} and event_id = ${params.id} and member_id = ${member.id}
          and tries.reward_type = ${type}` ??
      refuse("받을 수 있는 보상이 없어요.", { status: 404 });
    const once = `timer:${hit.id}`;
    // A hit whose pins are paid already passes without another look at the advertisements.
    if (!hasPinEntry(once) && owesAdvertisement(hit)) refuse("광고 시청이 아직 확인되지 않았어요.");

    if (type === "pin") {
      payPins(member.id, { amount: hit.max_reward, title: "초 맞추기 도전", once });
      return { result: true, data: { rewardCount: hit.max_reward } };
    }
    // Refusing before anything is issued leaves the hit open: the member can link the account and
    // claim again.
    if (!shopKeyOf(member.id)) refuse("테사벤 계정을 먼저 연동해주세요.");
    issueCoupon(member.id, "테사벤 7천원 할인쿠폰", once);
    return { result: true, data: { rewardCount: 1 } };
  },
);

/** Decides the gift of the hits to come. */
test("rewards/timer", { body: z.object({ rewardType }) }, ({ body }) => {
  // Either value parses as a kind of gift, so chance decides nothing while it is set.
  run`update daily_events set reward_type = ${body.rewardType} where kind = ${kind}`;
});
