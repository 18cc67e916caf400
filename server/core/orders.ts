import { randomUUID } from "node:crypto";

import { now } from "../clock.ts";
import { refuse } from "../refusal.ts";
import { insert, one, run, update } from "../store.ts";
import { setting } from "./settings.ts";

export interface Order {
  id: number;
  code: string;
  member_id: number;
  kind: "league" | "final" | "lesson" | "voucher" | "pins";
  ref_id: number | null;
  name: string;
  price: number;
  made_at: string;
  paid_at: string | null;
  method: string | null;
  imp_uid: string | null;
  refund_state: "request" | "accept" | "complete" | "reject" | null;
  refund_price: number | null;
  refund_at: string | null;
  refund_done_at: string | null;
}

/** A line of the gateway's book. */
interface GatewayPayment {
  imp_uid: string;
  code: string;
  amount: number;
  state: "paid" | "failed" | "cancelled";
  made_at: string;
}

type NewOrder = Pick<Order, "member_id" | "kind" | "ref_id" | "name" | "price"> & { code?: string };

export const findOrder = (code: string) => one<Order>`select * from orders where code = ${code}`;

/** Somebody else's order is refused like one that does not exist. */
export function requireOrder(code: string, memberId: number): Order {
  const order = findOrder(code);
  if (order?.member_id !== memberId) return refuse("주문을 찾을 수 없습니다.", { status: 404 });
  return order;
}

/** Without a code of its own, an order's code is its id. */
export function createOrder(order: NewOrder): Order {
  const id = insert("orders", { ...order, code: order.code ?? randomUUID(), made_at: now() });
  const code = order.code ?? String(id);
  update("orders", id, { code });
  return requireOrder(code, order.member_id);
}

export const paymentOf = (code: string) =>
  one<GatewayPayment>`select * from gateway where code = ${code} and state = 'paid'`;

/** Writes into the gateway's book and returns the `imp_uid`: for the stand-in, and for seeds. */
export function bookPayment(
  code: string,
  amount: number,
  state: GatewayPayment["state"] = "paid",
): string {
  const imp_uid = `imp_${randomUUID().replaceAll("-", "")}`;
  insert("gateway", { imp_uid, code, amount, state, made_at: now() });
  return imp_uid;
}

/** Gives the money of an order back, as it can't be had any more. */
export const returnPayment = (code: string) =>
  run`update gateway set state = 'cancelled' where code = ${code} and state = 'paid'`;

/**
 * Marks an order as paid if the gateway's book has its whole price, and refuses otherwise: what a
 * phone reports counts for nothing. True only the first time, which is when to hand out the goods.
 */
export function settle(order: Pick<Order, "code">, method = "card"): boolean {
  const current = findOrder(order.code);
  if (!current) return refuse("주문을 찾을 수 없습니다.", { status: 404 });
  if (current.paid_at) return false;

  const payment = paymentOf(current.code);
  if (!payment) return refuse("결제가 완료되지 않았습니다.");
  if (payment.amount !== current.price) return refuse("결제 금액이 주문 금액과 다릅니다.");
  update("orders", current.id, { paid_at: now(), method, imp_uid: payment.imp_uid });
  return true;
}

/**
 * Whether the gateway tells the server of a payment. Tests switch it off: the server then knows only
 * what the app reports, and still believes only the gateway's book.
 */
const gatewayReports = setting("gateway-reports", true);

type PaymentListener = (order: Order, method: string) => void;
const listeners = new Map<Order["kind"], PaymentListener>();

/**
 * Hears of a payment from the gateway itself, so that it counts even if the phone never reports it.
 * A listener that refuses undoes the payment.
 */
export const onPayment = (kind: Order["kind"], listener: PaymentListener): void =>
  void listeners.set(kind, listener);

export const announcePayment: PaymentListener = (order, method) => {
  if (gatewayReports.read()) listeners.get(order.kind)?.(order, method);
};
