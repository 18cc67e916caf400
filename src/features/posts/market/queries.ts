/*
 * Holds the server calls of the market: the author's benefit, the sale status, the highlight's
 * price and its purchase. Both mutations reload the post lists, since status and highlight concern
 * them too. The purchase is guarded against paying twice.
 */
import { queryOptions } from "@tanstack/react-query";

import { apiClient, apiClientV2, messageOf } from "@/core/api/client";
import type { UnfinishedCalls } from "@/core/createMutation";
import { useMutation } from "@/core/mutation";
import { purchaseKey, spentPins } from "@/core/spentPins";
import { flash } from "@/core/utils/flash";
import type { Id } from "@/core/wire";

import { reloadPostLists } from "../queries";
import type { SaleStatus } from "./sale";
import type {
  Benefit,
  BenefitAnswer,
  HighlightOrder,
  HighlightPrice,
  SaleStatusChange,
} from "./types";

/**
 * Gives 12 for "12.7", and 0 for "-3", "abc" or undefined.
 */
const wholeNumber = (value: unknown) => Math.max(parseInt(String(value), 10) || 0, 0);

export const authorBenefitQuery = (postId: number) =>
  queryOptions({
    queryKey: ["market", "benefit", postId],
    queryFn: async (): Promise<Benefit> => {
      const { data } = await apiClientV2.get<BenefitAnswer>(`markets/author/benefit?id=${postId}`);
      return {
        clubMemberCount: wholeNumber(data?.clubMemberCount),
        fromMonths: wholeNumber(data?.fromMonths),
      };
    },
  });

export const useChangeSaleStatus = (post_idx: Id, refresh: () => void) =>
  useMutation({
    mutationFn: (status: SaleStatus) =>
      apiClient.post<unknown, SaleStatusChange>("board/update", {
        mode: "status",
        board_idx: 4,
        post_idx,
        status: String(status),
        boardname: "market",
      }),
    errorMessage: "판매상태 변경에 실패했습니다.",
    // Refreshes the open post through the caller, and the lists besides.
    reload() {
      refresh();
      reloadPostLists();
    },
    onSuccess: () => flash("판매상태가 변경되었습니다."),
  });

/** Fetched once for a post screen: the price must not change under an open sheet. */
export const highlightPriceQuery = () =>
  queryOptions({
    queryKey: ["market", "highlight-price"],
    queryFn: async () =>
      (await apiClientV2.get<HighlightPrice>("posts/paid?name=highlight")).data.needBluepin,
    staleTime: Infinity,
    gcTime: 0,
    refetchOnWindowFocus: false,
  });

/** The result of a purchase shows once its sheet has gone, this many milliseconds later. */
export const RESULT_DELAY = 500;

/**
 * Lives outside the hook, so an unsettled purchase is still known after the sheet unmounts.
 * `purchaseKey` keeps posts apart.
 */
const unfinished: UnfinishedCalls<unknown, number> = new Map();

/** Is called with the price. */
export const useBuyHighlight = (postId: Id) =>
  useMutation<unknown, number>({
    look: spentPins((price) => price, true),
    unfinished,
    keyOf: () => purchaseKey(postId),
    // Posts an order only if `isPaid` is null or undefined; otherwise the earlier payment stands
    // as the result.
    mutationFn: (_, isPaid) =>
      isPaid ?? apiClientV2.post<unknown, HighlightOrder>("posts/highlight", { postId }),
    already: () => true,
    once: true,
    errorMessage: false,
    reload: reloadPostLists,
    // Waits as long as the success dialog does, so the message comes after the sheet has closed.
    onError: (error) => setTimeout(() => flash(messageOf(error)), RESULT_DELAY),
  });
