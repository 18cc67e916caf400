/*
 * Gives the demo member a history of lessons, with times counted from today so that it doesn't
 * age. Each paid case goes through the same steps: a registration is inserted, its order is made
 * and settled under a clock set back to that day, and then dates, voucher spending or a refund are
 * added. The orders come from the functions that the server itself uses, while the dates, refunds
 * and cash are written straight to the tables.
 */
import { people } from "../../auth/demo.ts";
import { shift, today, withClockAt } from "../../clock.ts";
import { bookPayment, settle, type Order } from "../../core/orders.ts";
import { insert, update } from "../../store.ts";
import { lessons, productId, registrations } from "../demo.ts";
import { orderLesson, orderVoucher, refundable, voucherProducts } from "../orders.ts";
import { requireRegistration } from "../registrations.ts";

const member_id = people.demo;

/** So many days from today, at a time of the day. */
const at = (days: number, time = "19:30") => shift(`${today()} ${time}:00`, { days });

function register(id: number, lessonId: number, count: 4 | 8 | 12, state = "accept"): number {
  return insert("lesson_regs", { id, product_id: productId(lessonId, count), member_id, state });
}

/**
 * Runs the whole purchase with the clock at 12:40 on the given day, so that what reads the clock
 * on the way sees that time. The order must exist before its payment is booked by code, and it is
 * settled last.
 */
const paid = (days: number, makeOrder: () => Order) =>
  withClockAt(at(days, "12:40"), () => {
    const order = makeOrder();
    bookPayment(order.code, order.price);
    settle(order, "direct");
    // Callers get an order that already carries its payment time, without reading it again.
    return { ...order, paid_at: order.made_at };
  });

/**
 * The registration must be in the table by now, which is why callers pass the result of register
 * as the id.
 */
const payLesson = (id: number, days: number) =>
  paid(days, () => orderLesson(requireRegistration(id)));

function buyVoucher(index: number, days: number): Order {
  const product = voucherProducts.read()[index];
  if (!product) throw new Error("The demo community needs three voucher products.");
  return paid(days, () => orderVoucher(member_id, product));
}

/**
 * The state becomes two flags: "open" gives 0 and 0, "accepted" gives 1 and 0, and "done" gives 1
 * and 1, since a finished lesson was confirmed too.
 */
function schedule(reg_id: number, days: number, state: "open" | "accepted" | "done", note = "") {
  const flags = { is_confirmed: Number(state !== "open"), is_done: Number(state === "done") };
  insert("lesson_times", { reg_id, starts_at: at(days), note, ...flags });
}

/**
 * A finished refund is dated two days after its request: asked on day -77, it is done on day -75
 * at 15:00.
 */
function askRefund(order: Order, days: number, isDone: boolean): void {
  update("orders", order.id, {
    refund_state: isDone ? "complete" : "request",
    refund_price: refundable(order, requireRegistration(order.ref_id)),
    refund_at: at(days, "10:15"),
    refund_done_at: isDone ? at(days + 2, "15:00") : null,
  });
}

/**
 * The row carries the order's own time and a negative amount. Its voucher_id keeps it out of the
 * member's cash.
 */
function spend(voucher: Order, { id, made_at }: Order, won: number): void {
  insert("lesson_cash", { member_id, voucher_id: voucher.id, order_id: id, amount: -won, made_at });
}

/** The demo member's registration in every state, with the orders, vouchers and cash around them. */
export function seedRegistrations(): void {
  const { completed, refunded, refunding, running, accepted, requested } = registrations;
  const usedUp = buyVoucher(0, -130);
  const begun = buyVoucher(2, -40);
  buyVoucher(1, -5);

  spend(usedUp, payLesson(register(completed, lessons.spares, 4), -120), 100_000);
  for (const days of [-115, -108, -101, -94]) schedule(completed, days, "done");

  askRefund(payLesson(register(refunded, lessons.thumbless, 4), -80), -77, true);

  // The order is held here so that the finished lesson is in the table before askRefund works out
  // the refund price.
  const toRefund = payLesson(register(refunding, lessons.cranker, 4), -30);
  schedule(refunding, -25, "done");
  askRefund(toRefund, -2, false);

  spend(begun, payLesson(register(running, lessons.basics, 4), -12), 160_000);
  schedule(running, -7, "done");
  schedule(running, 0, "accepted", "지난 시간에 배운 4스텝을 복습하고 푸시어웨이를 연습할게요.");
  schedule(running, 7, "open", "투구 영상을 찍을 예정이에요. 편한 옷차림으로 와주세요.");

  // Neither of these two gets an order, so neither counts as paid.
  register(accepted, lessons.twoHanded, 8);
  register(requested, lessons.hook, 12, "request");

  // These rows have no voucher_id, so they make up the member's cash: 10000 + 5000 - 8000 + 1000
  // leaves 8000.
  const cash: [days: number, time: string, amount: number, description: string, memo: string][] = [
    [-120, "12:41", 10_000, "첫 레슨 결제 적립", "첫 레슨을 응원해요"],
    [-94, "20:26", 5000, "레슨 완료 적립", "스페어 집중반 4회"],
    [-60, "21:08", -8000, "게임비 결제", "연습 2게임"],
    [-7, "20:23", 1000, "레슨 출석 적립", ""],
  ];
  for (const [days, time, amount, description, memo] of cash)
    insert("lesson_cash", { member_id, amount, description, memo, made_at: at(days, time) });
}
