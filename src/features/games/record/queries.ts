import { queryOptions } from "@tanstack/react-query";
import dayjs from "dayjs";

import { type ApiBody, apiClient } from "@/core/api/client";
import { now } from "@/core/clock";
import { useMutation } from "@/core/mutation";
import { queryClient } from "@/core/query";
import { stopSaving } from "@/core/stopSaving";
import { updateRecord } from "@/core/store/slices/recordUpdatedReducer";
import { store } from "@/core/store/store";
import { flash } from "@/core/utils/flash";
import type { Flag } from "@/core/wire";
import { handicapSettingQuery } from "@/features/clubs/queries";
import type { HandicapInclusion } from "@/features/clubs/types";
import { fetchGameDetail, gameIds, invalidateGames } from "@/features/meetups/queries";
import type { GameDay, MeetupDetail } from "@/features/meetups/types";

import type { GameIds } from "../types";
import { gamesOf, rowsToSave, type Scores } from "./scores";
import { changesFor, type Sheet } from "./sheet";
import type { GameSheet, RecordListRow } from "./types";

async function fetchRows({ clubId, gameId }: GameIds, detail: MeetupDetail) {
  const body = { ...gameIds(clubId, gameId), game_date: detail.aGameSchedule.game_date };
  const { data } = await apiClient.post<ApiBody<RecordListRow[] | null>, GameDay>(
    "record/list",
    body,
  );
  return data ?? [];
}

async function completeSheet(ids: GameIds, detail: MeetupDetail): Promise<Sheet> {
  const [rows, setting] = await Promise.all([
    fetchRows(ids, detail),
    queryClient.query(handicapSettingQuery(ids.clubId)),
  ]);
  return { detail, rows, setting };
}

const fetchSheet = async (ids: GameIds) =>
  completeSheet(ids, await fetchGameDetail(ids.clubId, ids.gameId));

export const useReloadSheet = (ids: GameIds) => useMutation({ mutationFn: () => fetchSheet(ids) });

/** The game as it is at the opening, or "early" before its day. Nothing fetches it while scores are typed. */
export const sheetQuery = (ids: GameIds) =>
  queryOptions({
    queryKey: ["games", "scores", ids],
    async queryFn(): Promise<Sheet | "early"> {
      const detail = await fetchGameDetail(ids.clubId, ids.gameId);
      const isEarly = dayjs(now()).isBefore(detail.aGameSchedule.game_date);
      return isEarly ? "early" : completeSheet(ids, detail);
    },
    staleTime: Infinity,
    refetchOnMount: "always",
    gcTime: 0,
  });

export interface ScoresToSave {
  /** "R" saves, "T" makes the game final. */
  is_complete: "R" | "T";
  push: Flag;
  /** Chosen on this screen. */
  inclusion: HandicapInclusion | undefined;
  scores: Scores;
}

/**
 * A save replaces every cell, so the game is read again just before it. Where what was typed has lost its
 * place or its meaning, the sheet is first shown as it is by now.
 */
export const useSaveGameScores = (ids: GameIds, shown: Sheet, showAnew: (sheet: Sheet) => void) =>
  useMutation<unknown, ScoresToSave>({
    // A second try would tell the club once more.
    look:
      async ({ is_complete, push }) =>
      async () => {
        const { is_finish } = (await fetchGameDetail(ids.clubId, ids.gameId)).aGameSchedule;
        const isDone = is_complete === "T" && is_finish !== shown.detail.aGameSchedule.is_finish;
        return isDone ? push : undefined;
      },
    async mutationFn({ scores, inclusion, ...fields }, pushed) {
      store.dispatch(updateRecord(true));
      const sheet = await fetchSheet(ids);
      const changes = changesFor(scores, { shown, now: sheet, inclusion });
      if (changes.length > 0) {
        showAnew(sheet);
        return stopSaving([...changes, "확인 후 다시 저장해주세요."].join("\n"));
      }
      const { aJoin, aGameSchedule } = sheet.detail;
      return apiClient.post<unknown, GameSheet>("record/insert", {
        ...gameIds(ids.clubId, ids.gameId),
        input_type: "M",
        ...fields,
        push: pushed === "T" ? "F" : fields.push,
        handi_socre_type: inclusion ?? aGameSchedule.handi_socre_type ?? "",
        score: rowsToSave(aJoin, gamesOf(sheet.detail), sheet.rows, scores),
      });
    },
    once: true,
    reload: () => invalidateGames(ids.clubId),
    onSuccess: () => flash("저장되었습니다."),
  });
