import { now } from "../clock.ts";
import { createOrder, settle, type Order } from "../core/orders.ts";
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

export function requireOpen({ opens_at, closes_at }: LeagueRow): void {
  if (now() < opens_at) refuse("아직 접수 기간이 아닙니다.");
  if (now() >= closes_at) refuse("참가접수가 마감되었습니다.");
}

/** Something that a member can pay for right now. */
interface Fee extends Pick<Order, "member_id" | "kind" | "ref_id" | "name" | "price"> {
  /** What follows from its payment. */
  deliver?: () => void;
}

export function entryFee(registrationId: number | null, member_id: number): Fee {
  const registration = one<RegistrationRow>`
    select * from league_regs where id = ${registrationId} and member_id = ${member_id}`;
  if (!registration) return refuse("신청 내역이 없습니다.", { status: 404 });
  if (paidOrderOf(registration.id)) refuse("이미 참가비를 결제했습니다.");
  const league = requireLeague(registration.league_id);
  requireOpen(league);
  const price = league.price * registeredGroups(registration.id).length;
  return { member_id, kind: "league", ref_id: registration.id, name: league.title, price };
}

export function finalFee(entryId: number | null, member_id: number): Fee {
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
  if (now() >= final.starts_at) refuse("결선 접수가 마감되었습니다.");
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

/** Refuses if the fee is no longer due: the invitation was withdrawn, registration has closed. */
export function settleFee(order: Order, method: string): void {
  if (order.paid_at) return;
  const fee = (order.kind === "final" ? finalFee : entryFee)(order.ref_id, order.member_id);
  if (settle(order, method)) fee.deliver?.();
}
