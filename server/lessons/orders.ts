import type { VoucherProduct } from "../../src/features/lessons/vouchers/types.ts";
import { today } from "../clock.ts";
import { createOrder, type Order } from "../core/orders.ts";
import { setting } from "../core/settings.ts";
import { one, sql } from "../store.ts";
import { priceOf } from "./lessons.ts";
import type { Registration } from "./registrations.ts";

export const voucherProducts = setting<VoucherProduct[]>("voucher-products", [
  { id: 1, amount: 100_000 },
  { id: 2, amount: 200_000 },
  { id: 3, amount: 300_000 },
]);

/** The orders that the lesson host knows of a member; competitions have theirs in the same table. */
export const ordersOf = (memberId: number) =>
  sql`select * from orders where member_id = ${memberId} and kind in ('lesson', 'voucher')`;

export const paidOrderOf = (registrationId: number) =>
  one<Order>`
    select * from orders where kind = 'lesson' and ref_id = ${registrationId} and paid_at is not null`;

/** An unpaid order for the same thing at the same price is taken up again. */
function openOrder(order: Pick<Order, "member_id" | "kind" | "ref_id" | "name" | "price">): Order {
  const unpaid = one<Order>`
    ${ordersOf(order.member_id)} and kind = ${order.kind} and ref_id = ${order.ref_id}
      and price = ${order.price} and paid_at is null`;
  if (unpaid) return unpaid;

  const next = one<{ id: number }>`select max(id) + 1 as id from orders`?.id ?? 1;
  const code = `L${today().replaceAll("-", "")}-${String(next).padStart(5, "0")}`;
  return createOrder({ ...order, code });
}

export const orderLesson = ({ id, member_id, lesson, product }: Registration) =>
  openOrder({
    member_id,
    kind: "lesson",
    ref_id: id,
    name: `레슨 [${lesson.teacher_name} 강사님] ${lesson.center_name}`,
    price: priceOf(product),
  });

export const orderVoucher = (member_id: number, { id, amount }: VoucherProduct) =>
  openOrder({ member_id, kind: "voucher", ref_id: Number(id), name: "레슨 이용권", price: amount });

/** The share of the price for the lessons that are not done. */
export function refundable(order: Order, { product, done }: Registration): number {
  if (!order.paid_at || order.refund_state) return 0;
  const left = Math.max(product.lesson_count - done, 0);
  return Math.floor((order.price * left) / product.lesson_count);
}
