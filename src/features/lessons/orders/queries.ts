import { queryOptions } from "@tanstack/react-query";

import { LessonApiClient } from "@/core/api/client";
import { useMutation } from "@/core/mutation";
import { queryClient } from "@/core/query";
import { useUser } from "@/core/session/useAuth";
import { flash } from "@/core/utils/flash";
import type { Id } from "@/core/wire";

import { fetchList } from "../queries";
import type { LessonOrder, NewOrder } from "./types";

const ORDERS = ["lessons", "orders"];

export const ordersQuery = () =>
  queryOptions({
    queryKey: ORDERS,
    queryFn: () => fetchList<LessonOrder>("orders"),
  });

export const orderQuery = (id: Id | undefined) =>
  queryOptions({
    queryKey: [...ORDERS, Number(id)],
    queryFn: () => LessonApiClient.get<LessonOrder>(`orders/${id}`),
    enabled: id !== undefined,
    // The amount of an earlier visit must not be offered for a refund.
    gcTime: 0,
  });

type Purchase = { name: string } & (
  { type: "Lesson"; registId: Id } | { type: "Voucher"; voucherProductId: Id }
);

/** The price that is sent is a placeholder: the server prices the order. */
export function useCreateOrder() {
  const user = useUser();
  return useMutation({
    mutationFn: (purchase: Purchase) =>
      LessonApiClient.post<NewOrder>("orders", {
        ...purchase,
        price: 1,
        tovrinUserId: user?.member_idx,
      }),
  });
}

export const useRequestRefund = () =>
  useMutation({
    mutationFn: ({ id, refundPrice }: LessonOrder) =>
      LessonApiClient.post(`orders/${id}/refunds`, { requestAmount: refundPrice }),
    once: true,
    onSuccess: () => flash("환불 신청이 완료되었습니다."),
    // Also after a refusal, which may be about an amount that has changed.
    onSettled: () => void queryClient.invalidateQueries({ queryKey: ORDERS }),
  });
