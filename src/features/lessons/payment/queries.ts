import { queryOptions } from "@tanstack/react-query";

import { LessonApiClient, watchLogout } from "@/core/api/client";
import { wait } from "@/core/utils/wait";
import type { GatewayResponse, PaymentData } from "@/platform/checkout/types";

import type { OrderCheck } from "../orders/types";
import { invalidateLessons } from "../queries";

/** Asked once by each payment screen, and never again while the member is in a card or bank app. */
export const orderCheckQuery = ({ merchant_uid, amount }: PaymentData, screenKey: string) =>
  queryOptions({
    queryKey: ["order-check", screenKey, merchant_uid, amount],
    queryFn: async () =>
      (await LessonApiClient.get<OrderCheck | null>(
        `/orders/${encodeURIComponent(merchant_uid)}/check?price=${amount}`,
      )) ?? null,
    staleTime: Infinity,
    gcTime: 0,
    retry: false,
  });

/** In ms, before each try. */
const WAITS = [0, 1000, 3000, 10_000, 30_000, 60_000];

/**
 * Tells the lesson server of a payment, wherever the member goes meanwhile. The money has been taken,
 * so a failure is tried again; the server counts an order's record once.
 */
export async function recordPayment(request: PaymentData, response: GatewayResponse) {
  const hasLoggedOut = watchLogout();
  const record = {
    orderCode: response.merchant_uid ?? request.merchant_uid,
    price: request.amount,
    log: { request, response },
  };
  for (const delay of WAITS) {
    if (delay > 0) await wait(delay);
    if (hasLoggedOut()) return;
    try {
      await LessonApiClient.post("/payments", record);
    } catch {
      continue;
    }
    return invalidateLessons();
  }
}
