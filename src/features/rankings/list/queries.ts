/*
 * Builds the paged ranking list for one filter and viewer: the query key, the fetch of a page and
 * the id of a row. The first page puts the own rows, as ownRows picks them, ahead of the ranked
 * ones.
 */
import { type ApiBody, apiClient } from "@/core/api/client";
import { config } from "@/core/config";
import { QUERY_KEY } from "@/core/query";

import { ownRows } from "../rules";
import type { RankingFilter, RankingListAnswer, RankingListRequest, RankingRow } from "../types";

type ListedRow = RankingRow & {
  /** An own row before the list, which may hold the same member or club again at its place. */
  isPinned?: boolean;
};

export const rankingList = (filter: RankingFilter, viewerId: number) => ({
  queryKey: [...QUERY_KEY.RANKINGS, "list", viewerId, filter],
  async getPage(page: number): Promise<{ rows: ListedRow[]; isLast: boolean }> {
    const { data } = await apiClient.post<ApiBody<RankingListAnswer | null>, RankingListRequest>(
      `${config.rankingApi.host}/ranking/list`,
      { ...filter, page },
    );
    const own = data && page === 1 ? ownRows(data, filter) : [];
    // Own rows don't count for the end of the list: a page without ranked rows is the last,
    // whatever is pinned above.
    const ranked = data?.ranking_list ?? [];
    return {
      rows: [...own.map((row) => ({ ...row, isPinned: true })), ...ranked],
      isLast: ranked.length === 0,
    };
  },
  // The prefix keeps a pinned row apart from the ranked row of the same member: "own-7" and "7".
  idOf: (row: ListedRow) => `${row.isPinned ? "own-" : ""}${row.member_idx || row.club_idx}`,
});
