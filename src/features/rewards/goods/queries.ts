/*
 * Describes the two requests behind the goods screen: the keywords, and the paged list for one
 * keyword.
 */
import { queryOptions } from "@tanstack/react-query";

import { apiClientV2 } from "@/core/api/client";
import type { Id } from "@/core/wire";
import { useInfiniteList } from "@/ui/lists/useInfiniteList";

import type { GoodsItem, GoodsKeyword } from "../types";

/**
 * Its id is sent as `keyword_id=0` like that of any other keyword.
 */
export const ALL_GOODS: GoodsKeyword = { id: 0, name: "전체" };

export const goodsKeywordsQuery = () =>
  queryOptions({
    queryKey: ["goods", "keywords"],
    queryFn: async () =>
      (await apiClientV2.get<GoodsKeyword[] | null>("goods/keywords")).data ?? [],
  });

export const useGoods = (keywordId: Id) =>
  useInfiniteList({
    queryKey: ["goods", "list", String(keywordId)],
    // A null answer becomes an empty page, so the list gets an array either way.
    getPage: async (page) =>
      (await apiClientV2.get<GoodsItem[] | null>(`goods/list?page=${page}&keyword_id=${keywordId}`))
        .data ?? [],
    idOf: ({ goodsId }) => goodsId,
  });
