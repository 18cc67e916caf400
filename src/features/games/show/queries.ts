/*
 * Reads and changes the likes of a game, deletes a game and refreshes its page. A like is written
 * to the cache first and sent afterwards, and the answer is taken over only if no later tap has
 * changed the wish. Deleting and refreshing work through invalidation, which makes the affected
 * queries fetch again.
 */
import { queryOptions } from "@tanstack/react-query";

import { apiClient, apiClientV2 } from "@/core/api/client";
import { lookIfGone, patchQueries } from "@/core/createMutation";
import { useMutation } from "@/core/mutation";
import { QUERY_KEY, queryClient } from "@/core/query";
import { flash } from "@/core/utils/flash";
import { gameIds, invalidateGames, isGameThere, setGameLike } from "@/features/meetups/queries";
import type { GameParams } from "@/features/meetups/types";

import { refreshScoreboard } from "../scoreboard/queries";
import type { GameIds } from "../types";
import type { GameLikes } from "./types";

export const likesQuery = ({ clubId, gameId }: GameIds) =>
  queryOptions({
    queryKey: QUERY_KEY.CLUB(clubId).GAME(gameId).LIKES,
    // The initial data below gives the optimistic patch a count to work on even before this
    // request has answered.
    queryFn: async () =>
      (await apiClientV2.get<GameLikes>(`clubs/${clubId}/games/${gameId}/likes`)).data,
    initialData: { count: 0, isLike: false },
  });

/** Every tap flips the heart at once and sends a request of its own, one after the other. */
export function useToggleGameLike(ids: GameIds) {
  const { queryKey } = likesQuery(ids);
  // Reads the cache at the moment of the call, so taps and answers see the latest state and not
  // that of the last render.
  const isLiked = () => queryClient.getQueryData<GameLikes>(queryKey)?.isLike;
  const { mutate } = useMutation({
    mutationFn: (isLike: boolean) => setGameLike(ids.clubId, ids.gameId, isLike),
    queue: true,
    // A count of 4 without a like becomes 5 with one, and the next tap brings it back to 4.
    optimistic: () =>
      patchQueries<GameLikes>(queryKey, ({ count, isLike }) => ({
        count: count + (isLike ? -1 : 1),
        isLike: !isLike,
      })),
    errorMessage: false,
    // After a quick like and unlike the cache says false. The answer to the first request asked
    // for true and is dropped; the second one matches and sets the server's count.
    onSuccess({ data }, isLike) {
      // Else a later tap shows what it asks for.
      if (isLiked() === isLike)
        queryClient.setQueryData(queryKey, {
          count: Number(data.likeCount),
          isLike: data.isLike === "T",
        });
    },
    // Asks the server for the real state, since later taps may already have built on the failed
    // one.
    onError: () => queryClient.invalidateQueries({ queryKey }),
  });
  return { mutate: () => mutate(!isLiked()) };
}

/**
 * `lookIfGone` gets a check on whether the game still exists. On success the viewer sees a short
 * message; leaving the screen is up to the caller.
 */
export function useDeleteGame({ clubId, gameId }: GameIds) {
  return useMutation<unknown>({
    look: lookIfGone(() => isGameThere(clubId, gameId)),
    mutationFn: () =>
      apiClient.post<unknown, GameParams>("club/game/delete", gameIds(clubId, gameId)),
    once: true,
    reload: () => invalidateGames(clubId),
    onSuccess: () => flash("삭제되었습니다."),
  });
}

/** A pull fetches the game, its scoreboard and its ranks. */
export const refreshGame = (ids: GameIds): Promise<unknown> =>
  Promise.all([
    queryClient.invalidateQueries({
      queryKey: QUERY_KEY.CLUB(ids.clubId).GAME(ids.gameId).ROOT,
      exact: true,
    }),
    refreshScoreboard(ids),
  ]);
