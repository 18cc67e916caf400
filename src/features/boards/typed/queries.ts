/*
 * Describes how the pages of a typed board are fetched. Type and order are both part of the key,
 * so each pair is cached apart, and a null body becomes an empty page.
 */
import { apiClientV2 } from "@/core/api/client";
import { QUERY_KEY } from "@/core/query";
import type { PostPages } from "@/features/posts/shared/board/queries";

import type { BoardType, ListOrder } from "./types";

const paths: Record<BoardType, string> = {
  events: "posts/events",
  markets: "posts/markets",
  publicity: "posts/publicity",
  competitions: "posts/competition",
};

export const typedPages = <Row>(type: BoardType, order: ListOrder): PostPages<Row> => ({
  queryKey: [...QUERY_KEY.BOARDS, type, order],
  getPage: async (page) =>
    (await apiClientV2.get<Row[] | null>(paths[type], { params: { page, order } })).data || [],
});
