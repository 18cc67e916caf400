/*
 * Turns accepted registrations and voucher products into orders, and takes their payment and
 * refund requests. The price comes from the server's own data, and a lesson must pass
 * requirePayable when it is ordered, checked and paid through the gateway. Payment arrives by the
 * gateway's handlers or by the app's own record, and both end in settle. A refund is kept on the
 * order itself, so there is one per order.
 */
import { z } from "zod";

import type {
  LessonOrder,
  LessonPurchase,
  OrderPayment,
  RefundRequest,
  VoucherPurchase,
} from "../../../src/features/lessons/orders/types.ts";
import { now } from "../../clock.ts";
import { onPayment, settle, type Order } from "../../core/orders.ts";
import { anything, type Fields, id, whole } from "../../fields.ts";
import { refuse } from "../../refusal.ts";
import { lesson } from "../../routes.ts";
import { toIsoTime } from "../../serializers.ts";
import { all, one, sql, update, type Sql } from "../../store.ts";
import { requireTeacher } from "../lessons.ts";
import { orderLesson, ordersOf, orderVoucher, refundable, voucherProducts } from "../orders.ts";
import { requireRegistration, type Registration } from "../registrations.ts";
import { imagePath } from "../serializers.ts";

/**
 * The condition is joined with a bare "and", so one containing "or" needs its own parentheses, or
 * it would reach other members' orders.
 */
const requireOwn = (memberId: number, condition: Sql) =>
  one<Order>`${ordersOf(memberId)} and ${condition}` ??
  refuse("주문을 찾을 수 없습니다.", { status: 404 });

function lessonFields(order: Order) {
  // No member is passed because requireOwn or the list has already matched the order to its owner.
  const registration = requireRegistration(order.ref_id);
  const { lesson, product } = registration;
  return {
    refundPrice: refundable(order, registration),
    lessonCount: product.lesson_count,
    completeScheduleCount: registration.done,
    classId: lesson.id,
    title: lesson.title,
    TeacherTovrinId: lesson.teacher_id,
    TeacherAvatar: imagePath(lesson.teacher_picture),
    TeacherName: lesson.teacher_name,
    classRegistId: registration.id,
  };
}

/**
 * The refund has no row of its own, so refundId repeats the order's id. The lesson fields must be
 * spread last to replace the refundPrice of 0, which stays for vouchers and makes them
 * non-refundable.
 */
const serialize = (order: Order): LessonOrder => ({
  id: order.id,
  code: order.code,
  name: order.name,
  type: order.kind === "lesson" ? "Lesson" : "Voucher",
  price: order.price,
  state: order.paid_at ? "결제완료" : "결제대기",
  createdAt: toIsoTime(order.made_at) ?? "",
  updatedAt: toIsoTime(order.paid_at),
  refundId: order.refund_state ? order.id : null,
  refundState: order.refund_state,
  refundCreatedAt: toIsoTime(order.refund_at),
  refundUpdatedAt: toIsoTime(order.refund_done_at),
  refundPrice: 0,
  ...(order.kind === "lesson" && lessonFields(order)),
});

/**
 * Only "accept" passes, and the registration is returned so that calls can be nested.
 */
function requirePayable(registration: Registration): Registration {
  if (registration.state === "request") return refuse("강사님이 아직 수락하지 않은 레슨입니다.");
  if (registration.state !== "accept") return refuse("이미 결제된 레슨입니다.");
  requireTeacher(registration.lesson);
  return registration;
}

/**
 * Accepted so that the app's body parses, but not used for the order.
 */
const claims = { name: anything, price: anything, tovrinUserId: anything };
const purchase = z.discriminatedUnion("type", [
  z.object({
    ...claims,
    type: z.literal("Lesson"),
    registId: id,
  } satisfies Fields<LessonPurchase>),
  z.object({
    ...claims,
    type: z.literal("Voucher"),
    voucherProductId: id,
  } satisfies Fields<VoucherPurchase>),
]);

lesson.post("orders", { body: purchase }, ({ body, member }): LessonOrder => {
  if (body.type === "Lesson")
    return serialize(orderLesson(requirePayable(requireRegistration(body.registId, member.id))));

  const product = voucherProducts.read().find(({ id }) => id === body.voucherProductId);
  if (!product) return refuse("판매하지 않는 이용권입니다.", { status: 404 });
  return serialize(orderVoucher(member.id, product));
});

// Unpaid orders are left out, though they can still be opened by id or code.
lesson.get("orders", {}, ({ member }): LessonOrder[] =>
  all<Order>`${ordersOf(member.id)} and paid_at is not null order by paid_at desc, id desc`.map(
    serialize,
  ),
);

lesson.get("orders/:id", {}, ({ params, member }): LessonOrder =>
  serialize(requireOwn(member.id, sql`id = ${params.id}`)),
);

lesson.get("orders/code/:code", {}, ({ params, member }): LessonOrder =>
  serialize(requireOwn(member.id, sql`code = ${params.code}`)),
);

/** Answers with the order's own price, which the app compares with what it is about to pay. */
lesson.get("orders/:code/check", {}, ({ params, member }): LessonOrder => {
  const order = requireOwn(member.id, sql`code = ${params.code}`);
  if (order.paid_at) return refuse("이미 결제된 주문입니다.");
  if (order.kind === "lesson") requirePayable(requireRegistration(order.ref_id));
  return serialize(order);
});

const record = z.object({
  orderCode: z.string().max(80),
  price: whole,
  log: anything,
} satisfies Fields<OrderPayment>);

/** May come any number of times. */
lesson.post("payments", { body: record }, ({ body, member }) => {
  // requirePayable is not called here: after the first record the state is "paid", and it would
  // refuse the repeats that this route has to accept.
  const order = requireOwn(member.id, sql`code = ${body.orderCode}`);
  if (body.price !== order.price) return refuse("결제 금액이 주문 금액과 다릅니다.");
  settle(order, "direct");
});

onPayment("voucher", settle);
// The teacher may have left since the order was made, so the lesson is checked again before it
// settles. A voucher has no registration to check.
onPayment("lesson", (order, method) => {
  requirePayable(requireRegistration(order.ref_id));
  settle(order, method);
});

const refund = z.object({ requestAmount: whole } satisfies Fields<RefundRequest>);

lesson.post("orders/:id/refunds", { body: refund }, ({ params, body, member }) => {
  const order = requireOwn(member.id, sql`id = ${params.id}`);
  // A rejected refund counts too, so it cannot be asked for a second time.
  if (order.refund_state) return refuse("이미 환불을 요청한 주문입니다.");
  const amount = serialize(order).refundPrice;
  if (!amount) return refuse("환불할 수 있는 금액이 없습니다.");
  // The app sends the amount the member saw, which shrinks if a lesson is completed meanwhile. For
  // 240,000 and 8 lessons, 4 done leaves 120,000, but 5 done leaves 90,000, and the old figure is
  // refused.
  if (body.requestAmount !== amount) return refuse("환불금액이 변경되었습니다. 다시 확인해주세요.");
  update("orders", order.id, { refund_state: "request", refund_price: amount, refund_at: now() });
});
