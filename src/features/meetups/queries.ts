import { queryOptions } from "@tanstack/react-query";

import { type ApiBody, apiClient } from "@/core/api/client";
import { QUERY_KEY, queryClient } from "@/core/query";
import type { Id } from "@/core/wire";
import { invalidateRecords } from "@/features/records/queries";

import type { GameMember, MeetupDetail, MeetupDetailAnswer, MeetupStateAnswer } from "./types";

/** How requests to the `api` host name a meetup or a regular game. */
export const gameIds = (clubId: number, gameId: number) => ({
  club_idx: String(clubId),
  game_idx: String(gameId),
});

/**
 * Call after any change of scores or games: the club with its games, the member's page and the
 * rankings are fetched again. Resolves when what is on screen of the club is fresh.
 */
export function invalidateGames(clubId: number): Promise<void> {
  invalidateRecords();
  void queryClient.invalidateQueries({ queryKey: ["rankings"] });
  return queryClient.invalidateQueries({ queryKey: QUERY_KEY.CLUB(clubId).ROOT });
}

const normalizeDetail = (detail: MeetupDetailAnswer): MeetupDetail => ({
  ...detail,
  aGames: detail.aGames ?? [],
  aJoin: detail.aJoin ?? [],
  club_member_list: detail.club_member_list ?? [],
  like: { is_like: detail.like?.is_like ?? "F", count: Number(detail.like?.count) || 0 },
});

/** A meetup with its games and teams, or a regular game with its lane plan. */
export const gameDetailQuery = (clubId: number, gameId: number) =>
  queryOptions({
    queryKey: [...QUERY_KEY.CLUB(clubId).GAME(gameId).ROOT, "detail"],
    queryFn: async () => {
      const body = gameIds(clubId, gameId);
      const { data } = await apiClient.post<ApiBody<MeetupDetailAnswer>>("club/game/detail", body);
      return normalizeDetail(data);
    },
  });

/** Whether teams have been saved for a meetup. */
export const meetupStartedQuery = (clubId: number, gameId: number) =>
  queryOptions({
    queryKey: [...QUERY_KEY.CLUB(clubId).GAME(gameId).ROOT, "state"],
    queryFn: async () => {
      const body = { ...gameIds(clubId, gameId), mode: "get" };
      const { data } = await apiClient.post<ApiBody<MeetupStateAnswer | null>>(
        "club/game/state",
        body,
      );
      return data?.game_state === "start";
    },
  });

/** Answers for a member of the club or a guest; without `clubmb_idx`, for the signed-in member. */
export const joinGame = (
  clubId: number,
  gameId: number,
  answer: { clubmb_idx?: Id; choice: "T" | "F" | "W" },
) =>
  apiClient.post<ApiBody<GameMember | null | undefined>>("club/game/join", {
    ...gameIds(clubId, gameId),
    ...answer,
  });

/** The one reminder to the members who have not answered. */
export const remindMembers = (clubId: number, gameId: number) =>
  apiClient.post("club/game/remind", gameIds(clubId, gameId));
