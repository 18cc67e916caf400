import { useQuery } from "@tanstack/react-query";

import { type ApiBody, apiClient } from "@/core/api/client";

import { fetchCenters, MY_QUERY_KEYS } from "../queries";
import type { ScoreRecord } from "../types";

/** Everything that the signed-in member recorded, in one answer. */
export function useAllRecords() {
  return useQuery({
    queryKey: [...MY_QUERY_KEYS.lists, "all"],
    queryFn: async () => (await apiClient.post<ApiBody<ScoreRecord[]>>("my/record/list")).data,
  });
}

/** The centres where a member has games, however they were played. */
export function useCentersPlayed(memberId: number) {
  return useQuery({
    queryKey: ["center", "my", memberId, "played"],
    queryFn: async () =>
      (await fetchCenters(memberId)).filter((center) =>
        [
          center.my_center_game_cnt,
          center.my_center_meetup_game_cnt,
          center.my_center_practics_game_cnt,
        ].some((games) => Number(games) > 0),
      ),
  });
}
