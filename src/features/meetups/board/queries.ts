import { apiClient } from "@/core/api/client";
import { useMutation } from "@/core/mutation";
import { flash } from "@/core/utils/flash";

import { gameIds, invalidateGames } from "../queries";

/** Takes the number of games that the meetup is to have. */
export const useAddGame = (clubId: number, gameId: number) =>
  useMutation({
    mutationFn: (game_number: number) =>
      apiClient.post("club/game/modify", { ...gameIds(clubId, gameId), game_number }),
    onSuccess: () => flash("게임이 추가되었습니다."),
  });

/** Lasts until the meetup has been fetched again: by then the number names another game. */
export const useRemoveGame = (clubId: number, gameId: number) =>
  useMutation({
    async mutationFn(game_seq: number) {
      await apiClient.post("game/record/delete", { ...gameIds(clubId, gameId), game_seq });
      await invalidateGames(clubId);
    },
    onSuccess: () => flash("게임이 삭제되었습니다."),
    // Only the answer may have been lost.
    onError: () => invalidateGames(clubId),
  });
