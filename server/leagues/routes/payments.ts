/*
 * Takes a league fee from order to payment, and an entry fee back again as a refund request. A
 * client opens an order at the price the server works out, reports how the payment went, and may
 * later ask for the entry fee back. The order is the state these routes share: its kind, paid_at
 * and refund_state decide what may still happen to it. settleFee is reached both through onPayment
 * and from the payment report.
 */
import { z } from "zod";

import type {
  EntryFeeOrder,
  FinalFeeOrder,
  LeagueOrder,
  LeagueRefund,
  PaymentMethod,
  PaymentReport,
} from "../../../src/features/leagues/types.ts";
import { now } from "../../clock.ts";
import { onPayment, paymentOf, requireOrder, returnPayment } from "../../core/orders.ts";
import { anything, type Fields, id, whole } from "../../fields.ts";
import { Refusal, refuse } from "../../refusal.ts";
import { apiv2 } from "../../routes.ts";
import { one, run, update } from "../../store.ts";
import { entryFee, finalFee, orderFee, settleFee } from "../fees.ts";
import { announceGroups, requireLeague, type RegistrationRow } from "../leagues.ts";

apiv2.get("payments/methods", { guest: true }, (): PaymentMethod[] => [
  { id: 1, pg: "uplus", method: "card", name: "신용·체크카드" },
  { id: 2, pg: "uplus", method: "trans", name: "실시간 계좌이체" },
  { id: 3, pg: "kakaopay", method: "kakaopay", name: "카카오페이" },
  { id: 4, pg: "tosspay", method: "tosspay", name: "토스페이" },
]);

/**
 * z.object drops keys it does not know, so a body that only fits the entry fee comes out without
 * final. That lets the handler tell the two kinds apart by that key alone.
 */
const newOrder = z.union([
  z.object({
    price: whole,
    groupMemberId: id,
    final: z.literal(true),
  } satisfies Fields<FinalFeeOrder>),
  z.object({ price: whole, leagueMemberId: id } satisfies Fields<EntryFeeOrder>),
]);

apiv2.post("orders", { body: newOrder }, ({ body, member }): LeagueOrder => {
  const fee =
    "final" in body
      ? finalFee(body.groupMemberId, member.id)
      : entryFee(body.leagueMemberId, member.id);
  // A client that still shows an earlier price is stopped here, before orderFee gives out an order
  // for a sum the member has not seen.
  if (body.price !== fee.price) refuse("참가비가 변경되었습니다. 다시 확인해주세요.");
  return { id: orderFee(fee) };
});

onPayment("league", settleFee);
onPayment("final", settleFee);

const report = z.object({
  paymentLog: z.looseObject({
    merchant_uid: z.union([z.string(), z.number()]).nullish(),
    error_msg: z.string().nullish(),
  }),
  method: z.string().max(20),
  final: anything,
} satisfies Fields<PaymentReport>);

// The report only names the order, and words the refusal: whether it is paid stands in the book.
apiv2.post(
  "payments",
  { body: report },
  ({ body: { paymentLog, method }, member }): Refusal | undefined => {
    const { merchant_uid, error_msg } = paymentLog;
    // The || also catches an empty message, which ?? would let through as a blank refusal.
    const failure = error_msg?.includes("(S053)")
      ? "결제를 취소했습니다."
      : error_msg?.slice(0, 200) || "결제가 완료되지 않았습니다.";
    if (!merchant_uid) return refuse(failure);

    const order = requireOrder(String(merchant_uid), member.id);
    if (order.kind !== "league" && order.kind !== "final")
      refuse("주문을 찾을 수 없습니다.", { status: 404 });
    if (order.refund_state) refuse("환불을 요청한 주문입니다.");
    // Either sign of payment is enough: the order already marked as paid, or a payment found under
    // its code.
    if (!order.paid_at && !paymentOf(order.code)) refuse(failure);
    try {
      settleFee(order, method);
    } catch (error) {
      // Only a Refusal sends the money back; any other error leaves before returnPayment is
      // reached.
      if (!(error instanceof Refusal)) throw error;
      returnPayment(order.code);
      // Thrown, it would undo that.
      return error;
    }
  },
);

const refund = z.object({
  leagueOrderId: id,
  leaguePaymentId: id,
  price: whole,
} satisfies Fields<LeagueRefund>);

apiv2.post("leagues/refunds", { body: refund }, ({ body, member }) => {
  const order = requireOrder(String(body.leagueOrderId), member.id);
  // A payment goes by its order's id, so both ids in the body must be the same number. An order
  // for the final's fee is answered as if there were no payment.
  if (order.kind !== "league" || !order.paid_at || body.leaguePaymentId !== order.id)
    refuse("결제 정보가 없습니다.", { status: 404 });
  if (order.refund_state) refuse("이미 환불을 요청했습니다.");
  if (body.price !== order.price) refuse("환불 금액이 결제 금액과 다릅니다.");

  const registration = one<RegistrationRow>`select * from league_regs where id = ${order.ref_id}`;
  if (!registration) return refuse("신청 내역이 없습니다.", { status: 404 });
  if (now() >= requireLeague(registration.league_id).closes_at)
    refuse("접수가 마감된 대회는 환불을 요청할 수 없습니다.");
  if (one`select 1 from league_entries where reg_id = ${registration.id} and final = 'confirm'`)
    refuse("결선 참가가 확정되어 환불을 요청할 수 없습니다.");

  // The order stays and carries the request, while the registration it paid for is deleted.
  update("orders", order.id, {
    refund_state: "request",
    refund_price: order.price,
    refund_at: now(),
  });
  // Entries are declared to cascade with their registration, so the groups are announced after
  // this, when the places are free.
  run`delete from league_regs where id = ${registration.id}`;
  announceGroups(registration.league_id);
});
