import { useRef } from "react";

import { apiClient } from "@/core/api/client";
import { stopSaving } from "@/core/stopSaving";
import { useMutation } from "@/core/mutation";
import { flash } from "@/core/utils/flash";

import { fetchGameDetail, gameIds, invalidateGames } from "../queries";
import type { GameValues, MeetupGame, MeetupGameIds } from "../types";
import { findGame, isEmpty, isUnclear } from "./sameGame";

/** Takes the number of games that the meetup is to have. */
export const useAddGame = (clubId: number, gameId: number) =>
  useMutation({
    async mutationFn(game_number: number) {
      // Others may have added more meanwhile, which a lower number would take away again.
      if ((await fetchGameDetail(clubId, gameId)).aGames.length >= game_number)
        return invalidateGames(clubId);
      await apiClient.post<unknown, GameValues>("club/game/modify", {
        ...gameIds(clubId, gameId),
        game_number,
      });
    },
    onSuccess: () => flash("게임이 추가되었습니다."),
    // Only the answer may have been lost.
    onError: () => invalidateGames(clubId),
  });

interface Removal {
  game: MeetupGame;
  /** All games that the member saw. */
  shown: MeetupGame[];
}

/**
 * Deletes the game that the member saw, whatever its number is by now, and no other if it is gone. Lasts
 * until the meetup has been fetched again.
 */
export function useRemoveGame(clubId: number, gameId: number) {
  const fetchGames = async () => (await fetchGameDetail(clubId, gameId)).aGames;
  /** The games as they were just before the deletion was sent. */
  const before = useRef<MeetupGame[]>([]);

  async function findRemoved(game: MeetupGame) {
    const now = await fetchGames();
    const isGone =
      isUnclear(now, before.current) || isEmpty(game) || !findGame(now, game, before.current);
    if (now.length >= before.current.length || !isGone) return undefined;
    await invalidateGames(clubId);
    return game;
  }

  return useMutation({
    look({ game }: Removal) {
      before.current = [];
      return Promise.resolve(() => findRemoved(game));
    },
    async mutationFn({ game, shown }, removed?: MeetupGame) {
      // Nothing had told the member so, and the next game may stand in its place by now.
      if (removed) return removed;
      const games = await fetchGames();
      const isKnown = !isUnclear(games, shown);
      const found = isKnown && findGame(games, game, shown);
      if (found && found.bIsSubmitted === "T" && game.bIsSubmitted !== "T")
        return stopSaving("다른 사람이 점수를 입력했습니다.\n확인 후 다시 삭제해주세요.");
      if (found) {
        before.current = games;
        const game_seq = Number(found.game_seq);
        await apiClient.post<unknown, MeetupGameIds>("game/record/delete", {
          ...gameIds(clubId, gameId),
          game_seq,
        });
      } else if (!isKnown || games.length >= shown.length) {
        return stopSaving("다른 사람이 게임을 변경했습니다.\n확인 후 다시 삭제해주세요.");
      }
      await invalidateGames(clubId);
      return game;
    },
    onSuccess: () => flash("게임이 삭제되었습니다."),
    onError: () => invalidateGames(clubId),
  });
}
