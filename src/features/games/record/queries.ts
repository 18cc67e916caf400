import { queryOptions } from "@tanstack/react-query";
import dayjs from "dayjs";

import { type ApiBody, apiClient } from "@/core/api/client";
import { now } from "@/core/clock";
import { useMutation } from "@/core/mutation";
import { queryClient } from "@/core/query";
import { updateRecord } from "@/core/store/slices/recordUpdatedReducer";
import { store } from "@/core/store/store";
import { flash } from "@/core/utils/flash";
import type { Flag } from "@/core/wire";
import { handicapSettingQuery } from "@/features/clubs/queries";
import type { HandicapInclusion, ClubHandicapSetting } from "@/features/clubs/types";
import { fetchGameDetail, gameIds, invalidateGames } from "@/features/meetups/queries";
import type { MeetupDetail } from "@/features/meetups/types";

import type { GameIds } from "../types";
import { gameCount, rowsToSave, type Scores, storedScores } from "./scores";
import type { RecordListRow } from "./types";

export interface Sheet {
  detail: MeetupDetail;
  rows: RecordListRow[];
  setting: ClubHandicapSetting;
}

async function fetchRows({ clubId, gameId }: GameIds, detail: MeetupDetail) {
  const body = { ...gameIds(clubId, gameId), game_date: detail.aGameSchedule.game_date };
  const { data } = await apiClient.post<ApiBody<RecordListRow[] | null>>("record/list", body);
  return data ?? [];
}

async function fetchGameAndScores(ids: GameIds) {
  const detail = await fetchGameDetail(ids.clubId, ids.gameId);
  if (dayjs(now()).isBefore(detail.aGameSchedule.game_date)) return "early";
  return { detail, rows: await fetchRows(ids, detail) };
}

export const useReloadSheet = (ids: GameIds) =>
  useMutation({
    async mutationFn() {
      const detail = await fetchGameDetail(ids.clubId, ids.gameId);
      return { detail, rows: await fetchRows(ids, detail) };
    },
  });

/** The game as it is at the opening, or "early" before its day. Nothing fetches it while scores are typed. */
export const sheetQuery = (ids: GameIds) =>
  queryOptions({
    queryKey: ["games", "scores", ids],
    queryFn: async (): Promise<Sheet | "early"> => {
      const [game, setting] = await Promise.all([
        fetchGameAndScores(ids),
        queryClient.query(handicapSettingQuery(ids.clubId)),
      ]);
      return game === "early" ? game : { ...game, setting };
    },
    staleTime: Infinity,
    refetchOnMount: "always",
    gcTime: 0,
  });

export interface ScoresToSave {
  /** "R" saves, "T" makes the game final. */
  is_complete: "R" | "T";
  push: Flag;
  handi_socre_type: HandicapInclusion | "";
  scores: Scores;
}

/** A save replaces every cell, so those that were not touched are read again just before it. */
export const useSaveGameScores = (ids: GameIds, game: MeetupDetail) =>
  useMutation({
    async mutationFn({ scores, ...fields }: ScoresToSave) {
      store.dispatch(updateRecord(true));
      const rows = await fetchRows(ids, game);
      const score = rowsToSave(game.aJoin, storedScores(game.aJoin, gameCount(game), rows, scores));
      const body = { ...gameIds(ids.clubId, ids.gameId), input_type: "M", ...fields, score };
      return apiClient.post("record/insert", body);
    },
    once: true,
    onSuccess() {
      void invalidateGames(ids.clubId);
      flash("저장되었습니다.");
    },
  });
