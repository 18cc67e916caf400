import { useQuery } from "@tanstack/react-query";

import { type ApiBody, apiClient } from "@/core/api/client";
import { queryClient } from "@/core/query";

import { fetchCenters, MY_QUERY_KEYS } from "../queries";
import type { ScoreRecord } from "../records";

const ALL_RECORDS = [...MY_QUERY_KEYS.records, "list"];

/** Everything that the signed-in member recorded, in one answer. */
export function useAllRecords() {
  return useQuery({
    queryKey: ALL_RECORDS,
    queryFn: async () => (await apiClient.post<ApiBody<ScoreRecord[]>>("my/record/list")).data,
  });
}

/** A deleted practice is gone at once, not only with the next answer. */
export const dropPractice = (pgr_seq: string) =>
  queryClient.setQueryData<ScoreRecord[]>(ALL_RECORDS, (records) =>
    records?.filter((record) => record.pgr_seq !== pgr_seq),
  );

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
