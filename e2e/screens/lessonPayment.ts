/*
 * Lists the screens for booking lessons, for orders, payments and vouchers. Some need an order
 * whose id or code only the server knows, so their `params` is a function that gets the running
 * server and looks the order up or places one.
 */
import { registrations } from "../../server/lessons/demo.ts";
import type { TestServer } from "../../server/testing/testServer.ts";
import { firstId, type Screen } from "../support/screen.ts";

/**
 * `refId` alone doesn't settle which order is meant, so the query also compares `kind`: "lesson"
 * goes with a registration, "voucher" with a voucher.
 */
const orderId = (server: TestServer, kind: string, refId: number) =>
  firstId(server, "select id from orders where kind = ? and ref_id = ?", kind, refId);

const runningOrder = async (server: TestServer) => ({
  order: { id: await orderId(server, "lesson", registrations.running) },
});

/**
 * Places a voucher order through the API, so that the payment screen gets a code that comes from
 * the server.
 */
async function newPayment(server: TestServer) {
  const { body: order } = await server.ask<{ code: string; name: string; price: number }>(
    "POST",
    "lesson/orders",
    { type: "Voucher", voucherProductId: 1 },
    { authorization: `Bearer ${await server.signIn()}` },
  );
  const { code, name, price } = order;
  // The order's `code` becomes `merchant_uid` and its `price` becomes `amount`.
  return {
    paymentData: { pg: "uplus", pay_method: "direct", merchant_uid: code, name, amount: price },
  };
}

const name = "레슨 [김프로 강사님] 잠실 볼링센터";

/**
 * `PaymentOrder` gets both prices of the lesson, 480,000 and 432,000 won, and must show the
 * discounted one.
 */
export const screens: Screen[] = [
  { path: "LessonNavigator/Regist", shows: "일정 확인하기", guest: { shows: "완료된 레슨 숨김" } },
  {
    path: "LessonNavigator/Status",
    params: { classRegistId: registrations.running },
    shows: "강의 일정을 확인해주세요!",
    guest: "signIn",
  },
  { path: "OrderNavigator/List", shows: "환불 완료", guest: "signIn" },
  { path: "OrderNavigator/Show", params: runningOrder, shows: "신용카드", guest: "signIn" },
  { path: "OrderNavigator/Refund", params: runningOrder, shows: "120,000원", guest: "signIn" },
  {
    path: "PaymentNavigator/PaymentOrder",
    params: {
      order: { code: "L1", name, type: "Lesson", price: 432_000 },
      teacher: { name: "김프로", tovrinId: 6 },
      lesson: { lessonCount: 8, price: 480_000, discount: true, discountPrice: 432_000 },
    },
    shows: "432,000 원",
    guest: { shows: "결제" },
  },
  { path: "PaymentNavigator/Payment", params: newPayment, shows: "결제", guest: "same" },
  {
    path: "PaymentNavigator/PaymentResult",
    params: { response: { merchant_uid: "L1" }, paymentData: { name, amount: 432_000 } },
    shows: "432,000원",
    guest: "same",
  },
  { path: "VoucherNavigator/List", shows: "사용중", guest: "signIn" },
  {
    path: "VoucherNavigator/Detail",
    // The 3 is what the order refers to, not the id of the order, which is looked up here.
    params: async (server) => ({ voucher: { id: await orderId(server, "voucher", 3) } }),
    shows: "- 160,000원",
    guest: "signIn",
  },
  { path: "VoucherNavigator/Buy", shows: "200,000원", guest: "same" },
];
