import { queryOptions } from "@tanstack/react-query";

import { LessonApiClient } from "@/core/api/client";
import { createPaymentReports, type Opening } from "@/core/paymentReports";
import type { GatewayResponse, PaymentData } from "@/platform/checkout/types";

import type { OrderCheck, OrderPayment } from "../orders/types";
import { invalidateLessons } from "../queries";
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
  return lessonPayments.report(memberId, String(request.merchant_uid), { request, response });
}

interface CheckedOrder {
  state: Opening;
  check?: OrderCheck | null;
}

/** Asked once by each payment screen, and never again while the member is in a card or bank app. */
export const orderCheckQuery = (
  { merchant_uid, amount }: PaymentData,
  screenKey: string,
  memberId = "",
) =>
  queryOptions({
    queryKey: ["order-check", screenKey, merchant_uid, amount],
    async queryFn(): Promise<CheckedOrder> {
      const state = await lessonPayments.open(memberId, String(merchant_uid));
      if (state !== "free") return { state };
      const path = `/orders/${encodeURIComponent(merchant_uid)}/check?price=${amount}`;
      return { state, check: await LessonApiClient.get<OrderCheck | null>(path) };
    },
    enabled: memberId !== "",
    staleTime: Infinity,
    gcTime: 0,
    retry: false,
  });
