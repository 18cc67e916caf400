import { apiClientV2 } from "@/core/api/client";
import { QUERY_KEY } from "@/core/query";
import { addLocationsOrder } from "@/core/utils/popups";
import type { PostPages } from "@/features/posts/shared/board/queries";

import type { BoardType, ListOrder } from "./types";

const paths: Record<BoardType, string> = {
  events: "posts/events",
  markets: "posts/markets",
  publicity: "posts/publicity",
  competitions: "posts/competition",
};

/** For a member, the phone notes the order in which the board last loaded. */
export function typedPages<Row>(
  type: BoardType,
  order: ListOrder,
  isMember: boolean,
): PostPages<Row> {
  return {
    queryKey: [...QUERY_KEY.BOARDS, type, order],
    async getPage(page, signal) {
      const { data } = await apiClientV2.get<Row[] | null>(paths[type], {
        params: { page, order },
      });
      if (page === 1 && isMember && !signal.aborted) addLocationsOrder(type, order).catch(() => {});
      return data || [];
    },
  };
}
