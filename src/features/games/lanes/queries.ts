/*
 * Talks to the server about the lanes of a game: it asks for a deal, lists the bowlers and saves
 * the seats. The two reads turn a null answer into an empty list, so callers need no null check.
 */
import { type ApiBody, apiClient } from "@/core/api/client";
import { useMutation } from "@/core/mutation";
import { fetchGameDetail, gameIds, invalidateGames } from "@/features/meetups/queries";
import type { Bowler } from "@/features/meetups/shared/lineup/types";
import type { SavedPlaces } from "@/features/meetups/shared/lineup/useSavedPlaces";
import type { GameParams } from "@/features/meetups/types";

import type { GameIds } from "../types";
import { lanePlaces } from "./plan";
import type { LaneDeal, LaneSeat, LaneSeats } from "./types";

/** The server's proposal; nothing is saved. */
export async function dealLanes({ clubId, gameId }: GameIds, type: "S" | "A", lanes: number[]) {
  // Copied first, since sort works in place and the array belongs to the caller. The comparison is
  // numeric: by default [10, 2, 1] would sort to 1, 10, 2.
  const lane_number = [...lanes].sort((a, b) => a - b).join(",");
  const body = { ...gameIds(clubId, gameId), type, lane_number };
  const { data } = await apiClient.post<ApiBody<LaneSeat[] | null>, LaneDeal>(
    "club/game/lane/deploy",
    body,
  );
  return data ?? [];
}

/** Everybody who can be placed, attending or not. */
export async function fetchBowlers({ clubId, gameId }: GameIds): Promise<Bowler[]> {
  const body = gameIds(clubId, gameId);
  return (
    (await apiClient.post<ApiBody<Bowler[] | null>, GameParams>("club/game/lane/add", body)).data ??
    []
  );
}

export const useSaveLanes = ({ clubId, gameId }: GameIds, savedPlaces: SavedPlaces) =>
  useMutation({
    async mutationFn(lane: LaneSeat[]) {
      const { aJoin } = await fetchGameDetail(clubId, gameId);
      // Awaited before the post, so a rejection here stops the save. Both sides go through
      // lanePlaces, which writes a place as lane and seat, such as 2-1, so that they are
      // comparable.
      await savedPlaces.compare(lanePlaces(aJoin), lanePlaces(lane));
      return apiClient.post<unknown, LaneSeats>("club/game/lane/save", {
        ...gameIds(clubId, gameId),
        lane,
      });
    },
    reload: () => invalidateGames(clubId),
  });
