import { queryOptions } from "@tanstack/react-query";

import { LessonApiClient } from "@/core/api/client";
import { createPaymentReports, type Opening } from "@/core/paymentReports";
import type { GatewayResponse, PaymentData } from "@/platform/checkout/types";

import type { OrderPayment, OwnOrder } from "../orders/types";
import { invalidateLessons } from "../queries";
import { checkOrder, dropOpen, keepOpen } from "./openOrders";
import { buyerFields } from "./rules";

interface PaymentRecord {
  /** Without the buyer, whom the phone need not keep: it is the member who sends it. */
  request: PaymentData;
  response: GatewayResponse;
}

export const lessonPayments = createPaymentReports<PaymentRecord>({
  name: "lessons",
  send({ request, response }, member) {
    const record = {
      orderCode: response.merchant_uid ?? request.merchant_uid,
      price: request.amount,
      log: { request: { ...request, ...buyerFields(member) }, response },
    };
    return LessonApiClient.post<unknown, OrderPayment>("/payments", record, { untilDecided: true });
  },
  reload: invalidateLessons,
});

/** The gateway has taken the money. */
export function reportPayment(
  memberId: string,
  paymentData: PaymentData,
  response: GatewayResponse,
) {
  const { buyer_name: _, buyer_tel: __, buyer_email: ___, ...request } = paymentData;
  const code = String(request.merchant_uid);
  const sent = lessonPayments.report(memberId, code, { request, response });
  // What is kept and dropped keeps its order: the report lies on the phone by now.
  void dropOpen(memberId, code);
  return sent;
}

interface CheckedOrder {
  state: Opening;
  isPayable?: boolean;
}

/** Asked once by each payment screen, and never again while the member is in a card or bank app. */
export const orderCheckQuery = (
  paymentData: PaymentData,
  order: OwnOrder | undefined,
  screenKey: string,
  memberId = "",
) =>
  queryOptions({
    queryKey: ["order-check", screenKey, paymentData.merchant_uid, paymentData.amount],
    async queryFn(): Promise<CheckedOrder> {
      const state = await lessonPayments.open(memberId, String(paymentData.merchant_uid));
      if (state !== "free") return { state };
      const isPayable = await checkOrder(paymentData);
      if (order && isPayable) await keepOpen(memberId, order);
      return { state, isPayable };
    },
    enabled: memberId !== "",
    staleTime: Infinity,
    gcTime: 0,
    retry: false,
  });
