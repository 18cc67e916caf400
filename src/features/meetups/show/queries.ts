/*
 * Holds the scores query and the changes a viewer can make to a meetup: answer, remind, like and
 * delete. The mutations share a pattern: send the request, then write the result into the cached
 * data or mark that data stale, so screens update through their queries and not through return
 * values. Likes and reminders patch the detail in place, an answer goes through `showAnswer`, and
 * a deletion has the club's games read again.
 */
import { queryOptions } from "@tanstack/react-query";

import { type ApiBody, apiClient } from "@/core/api/client";
import { lookAfter, lookIfGone } from "@/core/createMutation";
import { useMutation } from "@/core/mutation";
import { QUERY_KEY, queryClient } from "@/core/query";
import { flash } from "@/core/utils/flash";
import type { AttendanceChoice } from "@/features/clubs/types";

import {
  fetchGameDetail,
  gameIds,
  invalidateAnswers,
  invalidateGames,
  isGameThere,
  joinGame,
  patchDetail,
  remindMembers,
  setGameLike,
  showAnswer,
} from "../queries";
import type { GameDay, GameParams, MeetupRecordRow } from "../types";

/** The scores of a meetup, one row a bowler. */
export const meetupRecordsQuery = (clubId: number, gameId: number, game_date: string) =>
  queryOptions({
    queryKey: [...QUERY_KEY.CLUB(clubId).GAME(gameId).RECORDS_ALL, game_date],
    // An answer of null becomes an empty list, so readers can tell "no scores" from "not loaded",
    // which is undefined. With `gcTime` at 0 the rows are dropped once no screen uses them, and
    // the next visit loads them anew.
    queryFn: async () => {
      const body = { ...gameIds(clubId, gameId), game_date };
      const { data } = await apiClient.post<ApiBody<MeetupRecordRow[] | null>, GameDay>(
        "game/record/list",
        body,
      );
      return data ?? [];
    },
    gcTime: 0,
  });

/** Reads the meetup and its scores again, unless the screen that changed them has asked already. */
export function refreshMeetup(clubId: number, gameId: number): void {
  // Invalidation matches by prefix: each cached query whose key begins with this one turns stale,
  // and those in use are fetched again at once.
  const queryKey = QUERY_KEY.CLUB(clubId).GAME(gameId).ROOT;
  void queryClient.invalidateQueries({ queryKey }, { cancelRefetch: false });
}

/** The viewer's own answer. */
export const useAnswer = (clubId: number, gameId: number) =>
  useMutation({
    mutationFn: (choice: AttendanceChoice) => joinGame(clubId, gameId, { choice }),
    // The server's data and the choice are both needed to show the answer. "W" takes an earlier
    // answer back, and is the one choice that gets a notice.
    onSuccess({ data }, choice) {
      showAnswer(clubId, gameId, data, choice);
      if (choice === "W") flash("취소 되었습니다.");
    },
    // After a failure it is unknown which answer the server holds, so the answers of the club are
    // read again.
    onError: () => invalidateAnswers(clubId),
  });

/**
 * The look reads the detail afresh and gives true if the reminder is marked as sent, otherwise
 * undefined and not false.
 */
export const useRemind = (clubId: number, gameId: number) =>
  useMutation<unknown>({
    // A second try is refused.
    look: lookAfter(
      async () => (await fetchGameDetail(clubId, gameId)).is_remind_push === "T" || undefined,
    ),
    mutationFn: () => remindMembers(clubId, gameId),
    once: true,
    onSuccess() {
      // Marks the reminder as sent in the cached detail, which spares a reload.
      patchDetail(clubId, gameId, () => ({ is_remind_push: "T" }));
      flash("푸시 발송이 완료되었습니다.");
    },
  });

export const useToggleLike = (clubId: number, gameId: number) =>
  useMutation({
    mutationFn: (isLike: boolean) => setGameLike(clubId, gameId, isLike),
    // State and count come from the server, so likes by others in the meantime are counted too.
    // The count may be text: "12" becomes 12, and text that is no number becomes 0.
    onSuccess: ({ data }) =>
      patchDetail(clubId, gameId, () => ({
        like: { is_like: data.isLike, count: Number(data.likeCount) || 0 },
      })),
    onError: () => invalidateAnswers(clubId),
  });

/**
 * Success is judged by absence: the look asks whether the game is still there. The `reload` covers
 * the whole club, since lists of its games would otherwise go on showing the deleted one.
 */
export const useDeleteMeetup = (clubId: number, gameId: number) =>
  useMutation<unknown>({
    look: lookIfGone(() => isGameThere(clubId, gameId)),
    mutationFn: () =>
      apiClient.post<unknown, GameParams>("club/game/delete", gameIds(clubId, gameId)),
    once: true,
    reload: () => invalidateGames(clubId),
    onSuccess: () => flash("삭제되었습니다."),
  });
