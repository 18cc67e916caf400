/*
 * Builds the query options for vouchers and for the shop that sells them. Owned vouchers are
 * cached under the lessons' key, while products and terms have a separate root, so refreshing the
 * vouchers leaves the shop's data alone.
 */
import { queryOptions } from "@tanstack/react-query";

import { LessonApiClient } from "@/core/api/client";
import type { Id } from "@/core/wire";

import { fetchList, LESSONS } from "../queries";
import type { Voucher, VoucherProduct, VoucherTerms } from "./types";

/**
 * A prefix of the detail keys as well, so invalidating it reaches the list and every single
 * voucher.
 */
const VOUCHERS = [...LESSONS, "vouchers"];

export const vouchersQuery = () =>
  queryOptions({
    queryKey: VOUCHERS,
    queryFn: () => fetchList<Voucher>("/vouchers"),
  });

/**
 * `Number` gives an id of "7" and one of 7 the same cache entry.
 */
export const voucherQuery = (id: Id) =>
  queryOptions({
    queryKey: [...VOUCHERS, Number(id)],
    queryFn: () => LessonApiClient.get<Voucher>(`/vouchers/${id}`),
  });

export const voucherProductsQuery = () =>
  queryOptions({
    queryKey: ["voucher-shop", "products"],
    queryFn: () => fetchList<VoucherProduct>("/vouchers/products"),
  });

export const voucherTermsQuery = () =>
  queryOptions({
    queryKey: ["voucher-shop", "terms"],
    // Falls back to a string when the reply or its contents are missing, since a query function
    // must not resolve to undefined.
    queryFn: async () =>
      (await LessonApiClient.get<VoucherTerms | null>("/terms/voucher"))?.contents ?? "",
  });
