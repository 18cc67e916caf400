/*
 * Reads a league and the available payment methods, and creates the order that a payment starts
 * from. Creating an order first goes through the payment reports of the same league, which ties
 * this code to `./payment/queries`.
 */
import { queryOptions } from "@tanstack/react-query";

import { apiClientV2 } from "@/core/api/client";
import { useMutation } from "@/core/mutation";
import { messageOfOrder } from "@/core/paymentReports";
import { QUERY_KEY } from "@/core/query";

import { requireReported } from "./payment/queries";
import type { League, LeagueOrder, LeagueOrderBody, PaymentMethod } from "./types";

/**
 * The same key that the payment reports invalidate, so a reported payment makes the league reload.
 */
export const leagueQuery = (id: number) =>
  queryOptions({
    queryKey: QUERY_KEY.LEAGUES(id).ROOT,
    queryFn: async () => (await apiClientV2.get<League>(`/leagues/${id}`)).data,
  });

/**
 * Switching to another app and back, or losing the connection for a while, doesn't reload the
 * list.
 */
export const paymentMethodsQuery = () =>
  queryOptions({
    queryKey: ["payments", "methods"],
    queryFn: async () =>
      (await apiClientV2.get<PaymentMethod[]>("/payments/methods?available=1")).data,
    refetchOnWindowFocus: false,
    refetchOnReconnect: false,
  });

/** Orders the entry fee or the fee of the final. Only an answer with an `id` leads on to "Payment". */
export const useCreateOrder = (leagueId: number) =>
  useMutation({
    async mutationFn(order: LeagueOrderBody) {
      // Has to come first and be awaited: if it rejects, no order is posted and its error is the
      // one shown.
      await requireReported(leagueId);
      return (await apiClientV2.post<LeagueOrder | null, LeagueOrderBody>("/orders", order)).data;
    },
    // `||` also replaces an empty message.
    errorMessage: (error) => messageOfOrder(error) || "결제에 실패했습니다.",
  });
