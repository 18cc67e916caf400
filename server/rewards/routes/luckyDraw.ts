/*
 * Runs the daily card draw in two steps: a post stores a draw with its prize under the client's
 * uid, and a second post pays it once an advertisement has been counted. No flag marks a draw as
 * paid; that is read from the pin entry whose once is "card:" plus the uid. The daily count, the
 * winner list, the clean-up and the delete route all rely on that key, so its form must stay the
 * same everywhere.
 */
import { z } from "zod";

import type { DailyEventSummary, Winner } from "../../../src/features/rewards/daily/types.ts";
import type {
  CardDraw,
  CardDrawId,
  LuckyDrawEvent,
} from "../../../src/features/rewards/luckydraw/types.ts";
import { now, today } from "../../clock.ts";
import type { Fields } from "../../fields.ts";
import { createRandom } from "../../random.ts";
import { refuse } from "../../refusal.ts";
import { apiv2 } from "../../routes.ts";
import { all, insert, one, run } from "../../store.ts";
import { adViewsSince, offerAd } from "../advertisements.ts";
import { dailySummary, requireDailyEvent } from "../dailyEvents.ts";
import { hasPinEntry, payPins } from "../pins.ts";
import { cardPrize } from "../prizes.ts";

const DRAWS_A_DAY = 2;
const path = "missions/daily/lucky-draw";
const withUid = z.object({ uid: z.uuid() } satisfies Fields<CardDrawId>);

/** A paid draw counts for the day it was drawn, also when its advertisement ran past midnight. */
const drawsOn = (day: string, memberId?: number): number =>
  one<{ count: number }>`
    select count(*) as count from card_draws join pins on pins.once = 'card:' || uid
    where card_draws.member_id = ${memberId ?? null} and date(drawn_at) = ${day}`?.count ?? 0;

/**
 * For a guest the id becomes null, which equals no member_id in SQL, so the count is 0.
 */
const drawsToday = (memberId?: number): number => drawsOn(today(), memberId);

/** The number of the member's next draw of the day, from 1. */
function requireTurn(memberId: number): number {
  // Only paid draws count: with one paid the turn is 2, with two it would be 3 and is refused. An
  // unpaid draw uses up no turn.
  const turn = drawsToday(memberId) + 1;
  return turn <= DRAWS_A_DAY ? turn : refuse("오늘의 뽑기를 모두 완료했어요.");
}

const findDraw = (uid: string) =>
  one<{ event_id: number; member_id: number; reward: number; day: string }>`
    select event_id, member_id, reward, date(drawn_at) as day from card_draws where uid = ${uid}`;

function requireOwnDraw(uid: string, eventId: number, memberId: number) {
  const draw = findDraw(uid);
  // A draw of another member or event gets the same 404 as a missing one, so the answer does not
  // reveal that the uid exists.
  if (draw?.member_id === memberId && draw.event_id === eventId) return draw;
  return refuse("뽑기 내역을 찾을 수 없어요.", { status: 404 });
}

offerAd("lucky-draw", (memberId) => ({ valid: drawsToday(memberId) < DRAWS_A_DAY }));

apiv2.get(path, { guest: true }, ({ member }): DailyEventSummary =>
  dailySummary("lucky-draw", () => drawsToday(member?.id)),
);

apiv2.get(`${path}/:id`, { guest: true }, ({ params, member }): { data: LuckyDrawEvent } => {
  const event = requireDailyEvent("lucky-draw", params.id);
  const winnerList = all<Winner>`
    select members.nick_name as name, reward as rewardCount
    from card_draws
    join pins on pins.once = 'card:' || uid
    join members on members.id = card_draws.member_id
    where event_id = ${event.id} and drawn_at >= ${today()}
    order by pins.id desc limit 20`;
  return {
    data: {
      todayDrawCount: drawsToday(member?.id),
      maxReward: event.max_reward,
      rewardType: event.reward_type,
      winnerList,
    },
  };
});

apiv2.post(`${path}/:id`, { body: withUid }, ({ params, body, member }): { data: CardDraw } => {
  const event = requireDailyEvent("lucky-draw", params.id);
  const { uid } = body;
  // This comes before requireTurn, so repeating a paid draw's request still returns its prize when
  // the day's turns are used up.
  if (findDraw(uid)) return { data: { reward: requireOwnDraw(uid, event.id, member.id).reward } };

  // The prize belongs to the turn, and only one draw is open: drawing again gains nothing.
  const luck = createRandom(`card:${event.id}:${member.id}:${today()}:${requireTurn(member.id)}`);
  const reward = cardPrize(luck.next(), event.max_reward);
  // This removes the member's unpaid draws, from earlier days too, and keeps the paid ones that
  // the count needs. It runs after requireTurn, so a refused request deletes nothing.
  run`
    delete from card_draws
    where member_id = ${member.id} and not exists (select 1 from pins where once = 'card:' || uid)`;
  insert("card_draws", { uid, event_id: event.id, member_id: member.id, reward, drawn_at: now() });
  return { data: { reward } };
});

apiv2.post(`${path}/:id/reward`, { body: withUid }, ({ params, body, member }) => {
  const { reward, day } = requireOwnDraw(body.uid, params.id, member.id);
  const once = `card:${body.uid}`;
  // This must precede the advertisement check. After the first payment there is 1 view and 1 paid
  // draw, and 1 <= 1 would refuse a harmless repeat.
  if (hasPinEntry(once)) return;
  // Each draw takes one advertisement: the first after it, the second before it.
  if (adViewsSince(day, member.id, "lucky-draw") <= drawsOn(day, member.id))
    refuse("광고 시청이 아직 확인되지 않았어요.");
  payPins(member.id, { amount: reward, title: "행운의 카드뽑기", once });
});

apiv2.delete(`${path}/:id`, { query: withUid }, ({ params, query: { uid }, member }) => {
  // A paid draw keeps its row; without it the join would no longer count the draw, and the member
  // would gain a turn.
  if (hasPinEntry(`card:${uid}`)) return;
  run`delete from card_draws where uid = ${uid} and event_id = ${params.id} and member_id = ${member.id}`;
});
