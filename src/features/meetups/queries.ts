import { queryOptions } from "@tanstack/react-query";
import dayjs from "dayjs";

import { type ApiBody, apiClient } from "@/core/api/client";
import { now } from "@/core/clock";
import { patchQueries } from "@/core/createMutation";
import { useMutation } from "@/core/mutation";
import { QUERY_KEY, queryClient } from "@/core/query";
import type { Id } from "@/core/wire";
import { invalidateClub, invalidateMemberships } from "@/features/clubs/queries";
import type { AttendanceChoice } from "@/features/clubs/types";
import { invalidateRecords } from "@/features/records/queries";

import { idOf, withMember } from "./shared/attendance";
import type { GameValues } from "./shared/gameForm";
import type {
  GameMember,
  MeetupDetail,
  MeetupDetailAnswer,
  MeetupStateAnswer,
  ScheduleRecord,
} from "./types";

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
  invalidateMemberships();
  void queryClient.invalidateQueries({ queryKey: QUERY_KEY.RANKINGS });
  return invalidateClub(clubId);
}

const normalizeDetail = (detail: MeetupDetailAnswer): MeetupDetail => ({
  ...detail,
  aGames: detail.aGames ?? [],
  aJoin: detail.aJoin ?? [],
  club_member_list: detail.club_member_list ?? [],
  like: { is_like: detail.like?.is_like ?? "F", count: Number(detail.like?.count) || 0 },
});

export async function fetchGameDetail(clubId: number, gameId: number): Promise<MeetupDetail> {
  const body = gameIds(clubId, gameId);
  const { data } = await apiClient.post<ApiBody<MeetupDetailAnswer>>("club/game/detail", body);
  return normalizeDetail(data);
}

/** A meetup with its games and teams, or a regular game with its lane plan. */
export const gameDetailQuery = (clubId: number, gameId: number) =>
  queryOptions({
    queryKey: [...QUERY_KEY.CLUB(clubId).GAME(gameId).ROOT, "detail"],
    queryFn: () => fetchGameDetail(clubId, gameId),
    gcTime: 0,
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
    gcTime: 0,
  });

/** Answers for a member of the club or a guest; without `clubmb_idx`, for the signed-in member. */
export const joinGame = (
  clubId: number,
  gameId: number,
  answer: { clubmb_idx?: Id; choice: AttendanceChoice },
) =>
  apiClient.post<ApiBody<GameMember | null | undefined>>("club/game/join", {
    ...gameIds(clubId, gameId),
    ...answer,
  });

/** The one reminder to the members who have not answered. */
export const remindMembers = (clubId: number, gameId: number) =>
  apiClient.post("club/game/remind", gameIds(clubId, gameId));

export const patchDetail = (
  clubId: number,
  gameId: number,
  change: (detail: MeetupDetail) => Partial<MeetupDetail>,
) =>
  patchQueries<MeetupDetail>(gameDetailQuery(clubId, gameId).queryKey, (detail) => ({
    ...detail,
    ...change(detail),
  }));

/** Shows an answer that the server has taken; the club's lists of games show answers too. */
export function showAnswer(
  clubId: number,
  gameId: number,
  member: GameMember | null | undefined,
  choice: AttendanceChoice,
): void {
  const reg_date = dayjs(now()).format("YYYY-MM-DD HH:mm:ss");
  if (member) {
    patchDetail(clubId, gameId, ({ club_member_list }) => ({
      club_member_list: withMember(club_member_list, { ...member, choice, reg_date }),
    }));
  }
  void queryClient.invalidateQueries({ queryKey: QUERY_KEY.CLUB(clubId).GAMES.all });
}

/** The organiser's answer for somebody else. Each member's request stands by itself. */
export const useSetAttendance = (clubId: number, gameId: number) =>
  useMutation({
    mutationFn: ({ member, choice }: { member: GameMember; choice: AttendanceChoice }) =>
      joinGame(clubId, gameId, { clubmb_idx: member.clubmb_idx, choice }),
    keyOf: ({ member }) => idOf(member),
    onSuccess: (_, { member, choice }) => showAnswer(clubId, gameId, member, choice),
  });

/** The club's latest game, to fill a form with; without `game_type`, a regular one. */
export const useRecentGame = (body: { club_idx: Id; game_type?: 2 }) =>
  useMutation({
    mutationFn: async () =>
      (await apiClient.post<ApiBody<ScheduleRecord | null>>("club/game/recent", body)).data,
    errorMessage: false,
  });

/** Changes the meetup or game that the values name, else registers one. Gives its id. */
export async function saveGame(values: GameValues): Promise<Id> {
  const path = values.game_idx ? "club/game/modify" : "club/game/register";
  const answer = await apiClient.post<ApiBody<Id>>(path, values);
  return values.game_idx || answer.data;
}
