import { today } from "../clock.ts";
import { refuse } from "../refusal.ts";
import { all, insert } from "../store.ts";
import { payPins } from "./pins.ts";

const cardDays = 28;

/** Every full week pays double, and the full card most. */
const pinsOfDay = (day: number) => (day === cardDays ? 30 : day % 7 === 0 ? 10 : 5);

interface CheckInRow {
  id: number;
  made_on: string;
  pins: number;
}

/** The check-ins of the current stamp card. A full card gives way to an empty one the next day. */
export function stampCardOf(memberId: number): CheckInRow[] {
  const rows = all<CheckInRow>`
    select checkins.id, made_on, coalesce(amount, 0) as pins
    from checkins left join pins on once = 'checkin:' || checkins.id
    where checkins.member_id = ${memberId} order by made_on`;
  const earlier = rows.filter(({ made_on }) => made_on < today()).length;
  return rows.slice(earlier - (earlier % cardDays));
}

export const todaysCheckIn = (memberId: number) =>
  stampCardOf(memberId).find(({ made_on }) => made_on === today());

/** Stamps today and returns the pins that it paid. */
export function checkIn(memberId: number): number {
  if (todaysCheckIn(memberId)) refuse("오늘은 이미 출석체크를 했습니다.");
  const day = stampCardOf(memberId).length + 1;
  const id = insert("checkins", { member_id: memberId, made_on: today() });
  const amount = pinsOfDay(day);
  payPins(memberId, { amount, title: `출석체크 ${day}일차`, once: `checkin:${id}` });
  return amount;
}
