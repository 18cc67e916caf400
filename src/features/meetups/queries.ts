import { queryOptions } from "@tanstack/react-query";
import dayjs from "dayjs";
import { useRef } from "react";

import { type ApiBody, apiClient, apiClientV2, failureOf } from "@/core/api/client";
import { now } from "@/core/clock";
import { lookAfter, patchQueries } from "@/core/createMutation";
import { useMutation } from "@/core/mutation";
import { QUERY_KEY, queryClient } from "@/core/query";
import { changesOf, mergeEdits } from "@/core/utils/changes";
import type { Id } from "@/core/wire";
import { invalidateClub, invalidateMemberships } from "@/features/clubs/queries";
import type { AttendanceChoice, GameScheduleItem } from "@/features/clubs/types";
import { setLike } from "@/features/posts/queries";
import { invalidateRecords } from "@/features/records/queries";

import { idOf, withMember } from "./shared/attendance";
import type {
  GameAnswer,
  GameLikeAnswer,
  GameMember,
  GameParams,
  GameValues,
  MeetupDetail,
  MeetupDetailAnswer,
  MeetupStateAnswer,
  MeetupStateQuery,
  RecentGame,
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
  const { data } = await apiClient.post<ApiBody<MeetupDetailAnswer>, GameParams>(
    "club/game/detail",
    body,
  );
  return normalizeDetail(data);
}

/** A meetup with its games and teams, or a regular game with its lane plan. */
export const gameDetailQuery = (clubId: number, gameId: number) =>
  queryOptions({
    queryKey: [...QUERY_KEY.CLUB(clubId).GAME(gameId).ROOT, "detail"],
    queryFn: () => fetchGameDetail(clubId, gameId),
    gcTime: 0,
  });

/** The games that are open, and the club's lists of games, which show answers too. */
export const invalidateAnswers = (clubId: number) =>
  queryClient.invalidateQueries({ queryKey: QUERY_KEY.CLUB(clubId).GAMES.all });

/** Whether teams have been saved for a meetup. */
export const meetupStartedQuery = (clubId: number, gameId: number) =>
  queryOptions({
    queryKey: [...QUERY_KEY.CLUB(clubId).GAME(gameId).ROOT, "state"],
    queryFn: async () => {
      const { data } = await apiClient.post<ApiBody<MeetupStateAnswer | null>, MeetupStateQuery>(
        "club/game/state",
        { ...gameIds(clubId, gameId), mode: "get" },
      );
      return data?.game_state === "start";
    },
    gcTime: 0,
  });

/** For `lookIfGone`: whether a meetup or a regular game exists. */
export const isGameThere = (clubId: number, gameId: number) =>
  apiClientV2.get(`clubs/${clubId}/games/${gameId}`).then(
    () => true,
    (error: unknown) => {
      if (failureOf(error).statusCode === 404) return false;
      throw error;
    },
  );

/** Answers for a member of the club or a guest; without `clubmb_idx`, for the signed-in member. */
export const joinGame = (
  clubId: number,
  gameId: number,
  answer: { clubmb_idx?: Id; choice: AttendanceChoice },
) =>
  apiClient.post<ApiBody<GameMember | null | undefined>, GameAnswer>("club/game/join", {
    ...gameIds(clubId, gameId),
    ...answer,
  });

export const setGameLike = (clubId: number, gameId: number, isLike: boolean) =>
  setLike(isLike, () =>
    apiClient.post<ApiBody<GameLikeAnswer>, GameParams>(
      "club/game/like/update",
      gameIds(clubId, gameId),
    ),
  );

/** The one reminder to the members who have not answered. */
export const remindMembers = (clubId: number, gameId: number) =>
  apiClient.post<unknown, GameParams>("club/game/remind", gameIds(clubId, gameId));

export const patchDetail = (
  clubId: number,
  gameId: number,
  change: (detail: MeetupDetail) => Partial<MeetupDetail>,
) =>
  patchQueries<MeetupDetail>(gameDetailQuery(clubId, gameId).queryKey, (detail) => ({
    ...detail,
    ...change(detail),
  }));

/** Shows an answer that the server has taken. */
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
  void invalidateAnswers(clubId);
}

/** The organiser's answer for somebody else. Each member's request stands by itself. */
export const useSetAttendance = (clubId: number, gameId: number) =>
  useMutation({
    mutationFn: ({ member, choice }: { member: GameMember; choice: AttendanceChoice }) =>
      joinGame(clubId, gameId, { clubmb_idx: member.clubmb_idx, choice }),
    keyOf: ({ member }) => idOf(member),
    onSuccess: (_, { member, choice }) => showAnswer(clubId, gameId, member, choice),
    // Only the answer may have been lost.
    onError: () => invalidateAnswers(clubId),
  });

/** The club's latest game, to fill a form with; without `game_type`, a regular one. */
export const useRecentGame = (body: RecentGame) =>
  useMutation({
    mutationFn: async () =>
      (await apiClient.post<ApiBody<ScheduleRecord | null>, RecentGame>("club/game/recent", body))
        .data,
    errorMessage: false,
  });

async function fetchGamesLike({ club_idx, game_date = "", game_type }: GameValues, page: number) {
  const params = { page, year: Number(game_date.slice(0, 4)), type: Number(game_type) };
  const path = `clubs/${club_idx}/games`;
  return (await apiClientV2.get<GameScheduleItem[] | null>(path, { params })).data ?? [];
}

/** A server that repeats itself is not asked on. */
const MOST_PAGES = 20;

/** No list tells when a game was registered, so it is the member's own of this name, day and time. */
const lookForNewGame = lookAfter(async (values: GameValues) => {
  const { club_idx, title = "", game_date = "", game_time = "" } = values;
  const isAlike = (game: GameScheduleItem) =>
    game.title.trim() === title.trim() &&
    game.gameDate === game_date &&
    (game.gameTime ?? game_time).startsWith(game_time);
  for (let page = 1; page <= MOST_PAGES; page++) {
    const games = await fetchGamesLike(values, page);
    for (const { id } of games.filter(isAlike))
      if ((await fetchGameDetail(Number(club_idx), id)).is_owner !== "F") return id;
    const [first, last] = [games[0]?.gameDate ?? "", games.at(-1)?.gameDate ?? ""];
    // Where the latest game comes first, only earlier ones follow.
    if (!last || (first >= last && last < game_date)) return undefined;
  }
  return undefined;
});

/**
 * For the forms of meetups and games. `save` changes the game that the values name, else registers one, and
 * gives its id: others may have changed it since the form was `opened`. `look` is for `useMutation`, as a
 * second try would ask the members again.
 */
export function useSaveGame(opened: GameValues, bodyOf: (values: GameValues) => GameValues) {
  /** What tries without an answer have changed, which may be stored. */
  const sent = useRef<Partial<GameValues>>({});
  /** What the last save was to change in the stored game. */
  const changing = useRef<Partial<GameValues>>({});

  async function fetchGame({ club_idx, game_idx }: GameValues): Promise<GameValues> {
    const { aGameSchedule } = await fetchGameDetail(Number(club_idx), Number(game_idx));
    return { ...opened, ...aGameSchedule };
  }

  async function save(values: GameValues): Promise<Id> {
    const { game_idx } = values;
    let body = bodyOf(values);
    if (game_idx) {
      const stored = await fetchGame(values);
      const versions = { opened, edited: values, sent: { ...opened, ...sent.current }, stored };
      body = bodyOf(mergeEdits(versions, [["center", "center_idx", "center_name"]]));
      changing.current = changesOf(stored, body);
    }
    sent.current = { ...sent.current, ...changesOf(opened, values) };
    const path = game_idx ? "club/game/modify" : "club/game/register";
    const answer = await apiClient.post<ApiBody<Id>, GameValues>(path, body);
    return game_idx || answer.data;
  }

  /** Not every change can be read again, as the push. */
  async function findChange(values: GameValues) {
    const missing = changesOf<Partial<GameValues>>(await fetchGame(values), changing.current);
    const isStored = Object.keys(missing).length < Object.keys(changing.current).length;
    return isStored ? values.game_idx : undefined;
  }

  function look(values: GameValues) {
    changing.current = {};
    return values.game_idx ? Promise.resolve(() => findChange(values)) : lookForNewGame(values);
  }

  return { save, look };
}
