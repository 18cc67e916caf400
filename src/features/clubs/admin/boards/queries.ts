/*
 * Reads the rights on a club's boards and saves changes to them, one right at a time. Saves go
 * through a queued mutation, and the hook lays the changes still pending over the cached list, so
 * a caller sees them before the server has answered.
 */
import { queryOptions, useQuery } from "@tanstack/react-query";

import { type ApiBody, apiClient } from "@/core/api/client";
import { useMutation } from "@/core/mutation";
import { QUERY_KEY, queryClient } from "@/core/query";
import type { Id } from "@/core/wire";

import type { ClubId } from "../../types";
import type { BoardRight, BoardRights, ClubBoardConfig } from "./types";

async function fetchBoardConfigs(clubId: number): Promise<ClubBoardConfig[]> {
  const { data } = await apiClient.post<ApiBody<ClubBoardConfig[] | null>, ClubId>(
    "board/config/club/list",
    { club_idx: String(clubId) },
  );
  return data ?? [];
}

const boardConfigsQuery = (clubId: number) =>
  queryOptions({
    queryKey: QUERY_KEY.CLUB(clubId).ADMIN.BOARDS.CONFIGS,
    queryFn: () => fetchBoardConfigs(clubId),
  });

export interface RightChange {
  board_idx: Id;
  right: BoardRight;
  level: number;
}

/**
 * Copies just the board whose index is strictly equal; with an unknown index the boards stay as
 * they are. The level is stored as a string: right "able_read" with level 3 sets able_read to "3".
 */
const withChange = (boards: ClubBoardConfig[], { board_idx, right, level }: RightChange) =>
  boards.map((board) =>
    board.board_idx === board_idx ? { ...board, [right]: String(level) } : board,
  );

/** The boards with the changes that are still on their way: a refused one goes back by itself. */
export function useClubBoardsData(clubId: number) {
  const options = boardConfigsQuery(clubId);
  const { queryKey } = options;
  const { data, isError, error, refetch } = useQuery(options);

  const { mutate, pending } = useMutation({
    queue: true,
    // All boards are sent: read anew, they hold the changes before this one and those of others.
    async mutationFn(change: RightChange) {
      const board = withChange(await fetchBoardConfigs(clubId), change);
      await apiClient.post<unknown, BoardRights>("board/config/club/modify", {
        club_idx: clubId,
        board,
      });
      // A read begun before the save could otherwise finish later and put the old rights over the
      // list that onSuccess writes.
      await queryClient.cancelQueries({ queryKey });
      return board;
    },
    reload: () => queryClient.invalidateQueries({ queryKey }),
    onSuccess: (board) => queryClient.setQueryData(queryKey, board),
  });

  // Applied in list order, so the later of two changes to the same right wins. Until the first
  // load there is nothing to lay them over, and boards is undefined.
  const boards = data && pending.reduce(withChange, data);
  return { boards, isError, error, refetch, updateBoards: mutate };
}
