import { queryOptions } from "@tanstack/react-query";

import { LessonApiClient } from "@/core/api/client";
import { lookAfter } from "@/core/createMutation";
import { useMutation } from "@/core/mutation";
import { messageOfOrder } from "@/core/paymentReports";
import { queryClient } from "@/core/query";
import { useUser } from "@/core/session/useAuth";
import { flash } from "@/core/utils/flash";
import type { Id } from "@/core/wire";

import { findOpen } from "../payment/openOrders";
import { lessonPayments } from "../payment/queries";
import { fetchList, invalidateLessons, LESSONS } from "../queries";
import type {
  LessonOrder,
  LessonPurchase,
  NewOrder,
  OwnOrder,
  RefundRequest,
  VoucherPurchase,
} from "./types";

const ORDERS = [...LESSONS, "orders"];

export const ordersQuery = () =>
  queryOptions({
    queryKey: ORDERS,
    queryFn: () => fetchList<LessonOrder>("orders"),
  });

const fetchOrder = (id?: Id) => LessonApiClient.get<LessonOrder>(`orders/${id}`);

export const orderQuery = (id: Id | undefined) =>
  queryOptions({
    queryKey: [...ORDERS, Number(id)],
    queryFn: () => fetchOrder(id),
    enabled: id !== undefined,
    // The amount of an earlier visit must not be offered for a refund.
    gcTime: 0,
  });

type NewOrderAnswer = Omit<NewOrder, "price"> & { price: number | string };

/** Takes the price that the member sees, and sends a placeholder: the server prices the order. */
export function useCreateOrder() {
  const user = useUser();
  return useMutation({
    async mutationFn(purchase: LessonPurchase | VoucherPurchase) {
      // The server may make a new order, though the last one is paid.
      await lessonPayments.requireReported(({ request }) => request.name === purchase.name);
      const choice = JSON.stringify(purchase);
      const open = user && (await findOpen(user.member_idx, choice));
      if (open) return open;

      const order = await LessonApiClient.post<NewOrderAnswer, LessonPurchase | VoucherPurchase>(
        "orders",
        {
          ...purchase,
          price: 1,
          tovrinUserId: user?.member_idx,
        },
      );
      return { ...order, price: Number(order.price), choice } satisfies OwnOrder;
    },
    errorMessage: messageOfOrder,
    // It may have been paid elsewhere, or by now.
    onError: () => void invalidateLessons(),
  });
}

export const useRequestRefund = () =>
  useMutation<unknown, LessonOrder>({
    look: lookAfter(async ({ id }) => (await fetchOrder(id)).refundId ?? undefined),
    mutationFn: ({ id, refundPrice }) =>
      LessonApiClient.post<unknown, RefundRequest>(`orders/${id}/refunds`, {
        requestAmount: refundPrice,
      }),
    once: true,
    onSuccess: () => flash("환불 신청이 완료되었습니다."),
    // Also after a refusal, which may be about an amount that has changed.
    onSettled: () => void queryClient.invalidateQueries({ queryKey: ORDERS }),
  });
