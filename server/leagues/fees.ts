import { now } from "../clock.ts";
import { createOrder, paymentOf, settle, type Order } from "../core/orders.ts";
import { refuse } from "../refusal.ts";
import { insert, one, run, update } from "../store.ts";
import {
  announceGroups,
  groupsOf,
  paidOrderOf,
  registeredGroups,
  requireLeague,
  type LeagueRow,
  type RegistrationRow,
} from "./leagues.ts";

export function requireOpen({ opens_at, closes_at }: LeagueRow, at = now()): void {
  if (at < opens_at) refuse("아직 접수 기간이 아닙니다.");
  if (at >= closes_at) refuse("참가접수가 마감되었습니다.");
}

/** Something that a member can pay for, now or at the time of a payment that is reported late. */
interface Fee extends Pick<Order, "member_id" | "kind" | "ref_id" | "name" | "price"> {
  /** What follows from its payment. */
  deliver?: () => void;
}

export function entryFee(registrationId: number | null, member_id: number, at = now()): Fee {
  const registration = one<RegistrationRow>`
    select * from league_regs where id = ${registrationId} and member_id = ${member_id}`;
  if (!registration) return refuse("신청 내역이 없습니다.", { status: 404 });
  if (paidOrderOf(registration.id)) refuse("이미 참가비를 결제했습니다.");
  const league = requireLeague(registration.league_id);
  requireOpen(league, at);
  const price = league.price * registeredGroups(registration.id).length;
  return { member_id, kind: "league", ref_id: registration.id, name: league.title, price };
}

export function finalFee(entryId: number | null, member_id: number, at = now()): Fee {
  const entry = one<{ id: number; reg_id: number; league_id: number; final: string | null }>`
    select league_entries.*, league_id from league_entries
    join league_regs on league_regs.id = reg_id
    where league_entries.id = ${entryId} and member_id = ${member_id}`;
  const final = entry && groupsOf(entry.league_id).find((group) => group.is_final);
  if (!entry || !final) return refuse("결선 진출 대상이 아닙니다.", { status: 404 });

  const { reg_id, league_id } = entry;
  if (one`select 1 from league_entries where reg_id = ${reg_id} and group_id = ${final.id}`)
    refuse("이미 결선 참가비를 결제했습니다.");
  if (entry.final !== "join") refuse("결선 진출 대상이 아닙니다.");
  if (at >= final.starts_at) refuse("결선 접수가 마감되었습니다.");
  if (final.taken >= final.places) refuse("결선 정원이 모두 찼습니다.");
  return {
    member_id,
    kind: "final",
    ref_id: entry.id,
    name: `${requireLeague(league_id).title} ${final.title}`,
    price: final.price ?? 0,
    deliver() {
      update("league_entries", entry.id, { final: "confirm" });
      insert("league_entries", { reg_id, group_id: final.id });
      announceGroups(league_id);
    },
  };
}

/** A fee has one open order at most, however often it is ordered: so it cannot be paid twice. */
export function orderFee({ member_id, kind, ref_id, name, price }: Fee): number {
  const open = one<Order>`
    select * from orders where kind = ${kind} and ref_id = ${ref_id} and paid_at is null`;
  if (open) update("orders", open.id, { price });
  return (open ?? createOrder({ member_id, kind, ref_id, name, price })).id;
}

/** A checkout that is still open with the old amount is then declined. */
export function repriceOpenOrder(registrationId: number, price: number): void {
  run`update orders set price = ${price}
    where kind = 'league' and ref_id = ${registrationId} and paid_at is null`;
}

/** Refuses if the fee was not due when it was paid: no invitation any more, registration closed. */
export function settleFee(order: Order, method: string): void {
  if (order.paid_at) return;
  const feeOf = order.kind === "final" ? finalFee : entryFee;
  const fee = feeOf(order.ref_id, order.member_id, paymentOf(order.code)?.made_at);
  if (settle(order, method)) fee.deliver?.();
}
