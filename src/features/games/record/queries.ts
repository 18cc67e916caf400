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
import type { RecordListRow } from "./types";

export interface Sheet {
  detail: MeetupDetail;
  rows: RecordListRow[];
  setting: ClubHandicapSetting;
}

async function fetchGameAndScores({ clubId, gameId }: GameIds) {
  const detail = await fetchGameDetail(clubId, gameId);
  const { game_date } = detail.aGameSchedule;
  if (dayjs(now()).isBefore(game_date)) return "early";
  const body = { ...gameIds(clubId, gameId), game_date };
  const { data } = await apiClient.post<ApiBody<RecordListRow[] | null>>("record/list", body);
  return { detail, rows: data ?? [] };
}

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
  score: RecordListRow[];
}

export const useSaveGameScores = ({ clubId, gameId }: GameIds) =>
  useMutation({
    mutationFn(scores: ScoresToSave) {
      store.dispatch(updateRecord(true));
      const body = { ...gameIds(clubId, gameId), input_type: "M", ...scores };
      return apiClient.post("record/insert", body);
    },
    once: true,
    onSuccess() {
      void invalidateGames(clubId);
      flash("저장되었습니다.");
    },
  });
