import type { AttendanceInfo, CheckInAnswer } from "../../../src/features/rewards/types.ts";
import { now, shift, today } from "../../clock.ts";
import { rewardFor } from "../../core/advertisements.ts";
import { setting } from "../../core/settings.ts";
import { refuse } from "../../refusal.ts";
import { apiv2 } from "../../routes.ts";
import { one } from "../../store.ts";
import { offerAd } from "../advertisements.ts";
import { checkIn, stampCardOf, todaysCheckIn } from "../checkIns.ts";
import { hasPinEntry, payPins } from "../pins.ts";

const isOpen = setting("attendance-open", true);
const hasAdBefore = setting("attendance-advertisement", false);
const hasDoubling = setting("attendance-doubling", true);
const confirmButton = setting("attendance-button", {
  confirmText: "미션 보러가기",
  confirmLink: "tovrin://mission",
});

apiv2.get("bluepin/attendance", {}, ({ member }): AttendanceInfo => ({
  attendance: stampCardOf(member.id).map(({ id, made_on, pins }) => ({
    id,
    isToday: made_on === today(),
    earnPin: pins,
  })),
  active: isOpen.read(),
  ads: hasAdBefore.read(),
  extra: hasDoubling.read(),
  ...confirmButton.read(),
}));

apiv2.post("bluepin/attendance", {}, ({ member }): CheckInAnswer => {
  if (!isOpen.read()) refuse("지금은 출석체크 기간이 아닙니다.");
  return { earnPin: checkIn(member.id) };
});

offerAd("attendance", (memberId) => ({ valid: isOpen.read() && !todaysCheckIn(memberId) }));

const doubled = (checkInId: number) => `checkin-plus:${checkInId}`;

// The app also asks before today's check-in, without an id, and takes a no for "already doubled".
offerAd("attendance-plus", (memberId, uniqueId = "") => {
  const todays = todaysCheckIn(memberId);
  const askedId = /-(\d+)$/.exec(uniqueId)?.[1];
  if (askedId && Number(askedId) !== todays?.id) refuse("오늘 출석만 2배로 받을 수 있습니다.");
  return {
    valid: hasDoubling.read() && !(todays && hasPinEntry(doubled(todays.id))),
    pin: todays?.pins,
  };
});

rewardFor("attendance-plus", ({ memberId, details }) => {
  // An advertisement that began just before midnight still counts.
  const earliestDay = shift(now(), { minutes: -10 }).slice(0, 10);
  const paid = one<{ id: number; amount: number }>`
    select checkins.id, amount from checkins join pins on once = 'checkin:' || checkins.id
    where checkins.id = ${Number(details.attendanceId) || 0}
      and checkins.member_id = ${memberId} and made_on >= ${earliestDay}`;
  if (paid && hasDoubling.read())
    payPins(memberId, { amount: paid.amount, title: "출석체크 2배 적립", once: doubled(paid.id) });
});
