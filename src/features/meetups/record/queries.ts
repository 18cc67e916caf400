import { queryOptions } from "@tanstack/react-query";

import { apiClient } from "@/core/api/client";
import { useMutation } from "@/core/mutation";
import { stopSaving } from "@/core/stopSaving";

import { isUnclear } from "../board/sameGame";
import { fetchGameDetail, gameIds, invalidateGames } from "../queries";
import type { MeetupDetail } from "../types";
import { type Entries, moveEntries, recordOf } from "./entries";
import type { MeetupScores } from "./types";

/** The meetup as it is at the opening: nothing fetches it again while scores are typed. */
export const scoreSheetQuery = (clubId: number, gameId: number) =>
  queryOptions({
    queryKey: ["meetups", "scores", clubId, gameId],
    queryFn: () => fetchGameDetail(clubId, gameId),
    staleTime: Infinity,
    refetchOnMount: "always",
    gcTime: 0,
  });

export interface ScoresToSave {
  /** The meetup as the sheet shows it. */
  shown: MeetupDetail;
  entries: Entries;
}

/**
 * A save replaces every score, so the meetup is read again just before it. Where entered scores have lost
 * their place, the sheet is first shown as it is by now.
 */
export const useSaveScores = (
  clubId: number,
  gameId: number,
  showAnew: (meetup: MeetupDetail) => void,
) =>
  useMutation({
    async mutationFn({ shown, entries }: ScoresToSave) {
      const now = await fetchGameDetail(clubId, gameId);
      const { moved, lost } = moveEntries(entries, shown.aGames, now.aGames);
      if (lost.length > 0 || isUnclear(now.aGames, shown.aGames)) {
        showAnew(now);
        const names = [...new Set(lost.map(({ club_nick_name }) => club_nick_name))].join(", ");
        return stopSaving(
          [
            "팀 구성이 변경되었습니다.",
            ...(names ? [`입력한 점수의 자리가 없어진 선수: ${names}`] : []),
            "확인 후 다시 저장해주세요.",
          ].join("\n"),
        );
      }
      return apiClient.post<unknown, MeetupScores>("game/record/insert", {
        ...gameIds(clubId, gameId),
        input_type: "M",
        is_complete: "T",
        record: recordOf(now.aGames, moved),
      });
    },
    once: true,
    reload: () => invalidateGames(clubId),
  });
