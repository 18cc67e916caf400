/*
 * Fills a payment page from the query on one route, and on the other turns an attempt into a row
 * of the gateway's book. A failed or cancelled attempt is booked and answered at once, while a
 * paid one must first agree with the order. Booking comes before the announcement, because a
 * listener that calls `settle` looks for the payment in that book.
 */
import { z } from "zod";

import type { GatewayResponse } from "../../src/platform/checkout/types.ts";
import { whole } from "../fields.ts";
import { sendPage } from "../http/pages.ts";
import { refuse } from "../refusal.ts";
import { apiv2, web } from "../routes.ts";
import { announcePayment, bookPayment, findOrder, paymentOf } from "./orders.ts";

// The stand-in for the gateway: its payment page and the request that the page sends.

const paymentPage = new URL("./pages/payment.html", import.meta.url);

web.get("gateway/payment", ({ query, response }) =>
  sendPage(response, paymentPage, {
    code: query.get("merchant_uid") ?? "",
    name: query.get("name") ?? "",
    amount: query.get("amount") ?? "",
    method: query.get("pay_method") ?? "card",
    buyer: query.get("buyer_name") ?? "",
  }),
);

const attempt = z.object({
  code: z.string().min(1).max(80),
  amount: whole,
  method: z.string().max(20).default("card"),
  outcome: z.enum(["paid", "failed", "cancelled"]).default("paid"),
});

const failures = {
  failed: { error_code: "F400", error_msg: "카드사에서 승인을 거절했습니다." },
  cancelled: { error_code: "S053", error_msg: "사용자가 결제를 취소하였습니다. (S053)" },
};

/** An order is charged once. The gateway does not repeat its first result, nor name the order. */
const alreadyPaid: GatewayResponse = {
  success: false,
  error_code: "F1002",
  error_msg: "이미 결제가 이루어진 거래건입니다.",
};

apiv2.post(
  "gateway/payments",
  { anyToken: true, withoutKey: true, body: attempt },
  ({ body: { code, amount, method, outcome } }): GatewayResponse => {
    // `imp_success` is the text "true" or "false", unlike the boolean `success` of `alreadyPaid`.
    const result = (imp_uid: string, isPaid: boolean) => ({
      imp_uid,
      merchant_uid: code,
      imp_success: String(isPaid),
    });
    // Only rows in state 'paid' count here, so a failed or cancelled attempt leaves the code free
    // for another try.
    if (paymentOf(code)) return alreadyPaid;
    if (outcome !== "paid")
      return { ...result(bookPayment(code, amount, outcome), false), ...failures[outcome] };

    const order = findOrder(code);
    if (!order) return refuse("주문을 찾을 수 없습니다.", { status: 404 });
    if (order.refund_state) return refuse("환불을 요청한 주문입니다.");
    // For an order of 30000, an amount of 29900 stops here with nothing booked; `settle` compares
    // the same two numbers again.
    if (order.price !== amount) return refuse("결제 금액이 주문 금액과 다릅니다.");
    // Reached when the order has `paid_at` but the book no longer has a paid row, as after
    // `returnPayment`.
    if (order.paid_at) return refuse("이미 결제된 주문입니다.");

    const impUid = bookPayment(code, amount);
    announcePayment(order, method);
    return result(impUid, true);
  },
);
