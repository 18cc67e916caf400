/*
 * Serves a member's vouchers, the products to choose from and the terms of use. Vouchers have no
 * table of their own: they are read from the member's paid orders, and what was spent comes from
 * the lesson_cash rows that name the voucher. The balance is worked out again on each read, so no
 * stored total has to be kept in step.
 */
import type {
  Voucher,
  VoucherProduct,
  VoucherTerms,
} from "../../../src/features/lessons/vouchers/types.ts";
import type { Order } from "../../core/orders.ts";
import { setting } from "../../core/settings.ts";
import { refuse } from "../../refusal.ts";
import { lesson } from "../../routes.ts";
import { toIsoTime } from "../../serializers.ts";
import { all, one, sql } from "../../store.ts";
import { ordersOf, voucherProducts } from "../orders.ts";

const terms = setting(
  "voucher-terms",
  [
    "상품명\n토브린 레슨 이용권 (10만원권, 20만원권, 30만원권)",
    "발행자\n토브린",
    "이용 방법\n토브린에 등록된 강사님의 레슨비로 사용할 수 있으며, 사용한 금액만큼 잔액에서 차감됩니다.",
    "이용 조건\n구매한 회원 본인만 사용할 수 있고, 다른 회원에게 양도할 수 없습니다.",
    "환불 및 문의\n마이페이지의 1:1 문의로 접수해주세요.",
  ].join("\n\n"),
);

/** A voucher is its paid order. */
const vouchersOf = (memberId: number) =>
  sql`${ordersOf(memberId)} and kind = 'voucher' and paid_at is not null`;

/**
 * Spending is stored as a negative amount, so the sign is turned here: a row of -100000 is listed
 * as a payment of 100000. Both tables have a made_at; the list is sorted by that of the cash row
 * but shows that of the order.
 */
const paymentsFrom = (voucher: Order) =>
  all<{ id: number; amount: number; made_at: string; name: string; code: string }>`
    select lesson_cash.id, -amount as amount, orders.made_at, name, code
    from lesson_cash join orders on orders.id = order_id
    where voucher_id = ${voucher.id} order by lesson_cash.made_at desc`.map(
    ({ id, amount, made_at, name, code }) => ({
      id,
      amount,
      order: { createdAt: toIsoTime(made_at) ?? "", name, code },
    }),
  );

const serialize = (voucher: Order): Voucher => ({
  id: voucher.id,
  amount: voucher.price,
  balance: paymentsFrom(voucher).reduce((left, { amount }) => left - amount, voucher.price),
  createdAt: toIsoTime(voucher.paid_at) ?? "",
});

lesson.get("vouchers", {}, ({ member }): Voucher[] =>
  all<Order>`${vouchersOf(member.id)} order by paid_at desc, id desc`.map(serialize),
);

lesson.get("vouchers/:id", {}, ({ params, member }): Voucher => {
  // The search stays within the member's own paid vouchers, so somebody else's id gives the same
  // 404 as an unknown one.
  const voucher = one<Order>`${vouchersOf(member.id)} and id = ${params.id}`;
  if (!voucher) return refuse("이용권을 찾을 수 없습니다.", { status: 404 });
  return { ...serialize(voucher), voucherPayments: paymentsFrom(voucher) };
});

lesson.get("vouchers/products", { guest: true }, (): VoucherProduct[] => voucherProducts.read());

lesson.get("terms/voucher", { guest: true }, (): VoucherTerms => ({ contents: terms.read() }));
