import { useMutation, useQuery } from "@tanstack/react-query";

import { type ApiBody, apiClient, messageOf } from "@/core/api/client";
import { flash } from "@/core/utils/flash";

import { refreshRecords } from "../queries";
import type { Center, LpsGame, PracticeRecord } from "./types";

const ask = async <Data>(path: string, body?: object) =>
  (await apiClient.post<ApiBody<Data>>(path, body)).data;

/** A record to change. Asked for anew by every form: it may have been changed elsewhere. */
export function usePractice(pgr_seq: number | string) {
  return useQuery({
    queryKey: ["practice", String(pgr_seq)],
    queryFn: () => ask<PracticeRecord>("my/practice/info", { pgr_seq }),
    // What is being typed must not change below the fingers.
    staleTime: Infinity,
    gcTime: 0,
  });
}

/** Where a new practice probably takes place. */
export const proposeCenter = () =>
  ask<Partial<Center> & { game_date: string }>("my/practice/center");

interface Place {
  center_idx: Center["center_idx"];
  game_date: string;
}

/** Fails where no lane machine reports to us. */
export const fetchLanes = async (place: Place) =>
  Object.values(await ask<Record<string, number | string>>("lps/info", place)).map(Number);

interface LaneSearch extends Place {
  bname: string;
  lane: string;
  intime: string | null;
  endtime: string | null;
}

export const searchLaneGames = (search: LaneSearch) =>
  ask<LpsGame[]>("lps/list", { ...search, indate: search.game_date });

/** Adds a practice, or changes the one of the route. Says how it went, wherever the member is by then. */
export function useSavePractice(pgr_seq?: number | string) {
  return useMutation({
    mutationFn: async (practice: { is_lps: string }) => {
      if (pgr_seq) await ask("my/practice/update", { ...practice, pgr_seq });
      else await ask("my/practice/insert", practice);
    },
    onSuccess() {
      flash(pgr_seq ? "기록이 변경되었습니다." : "기록이 등록되었습니다.");
      void refreshRecords();
    },
    onError(error, { is_lps }) {
      const reason = messageOf(error);
      flash(reason && is_lps === "T" ? "잘못된 기록입니다." : reason);
    },
  });
}

/** Centres by name, those of the member first. */
export function useCenters(keyword: string) {
  return useQuery({
    queryKey: ["practice", "centers", keyword],
    queryFn: () => ask<(Center & { addr1: string })[]>("my/practice/centers", { keyword }),
    placeholderData: (shown) => shown,
  });
}
