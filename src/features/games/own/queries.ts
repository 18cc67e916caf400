import { queryOptions } from "@tanstack/react-query";

import { apiClientV2 } from "@/core/api/client";
import { useMutation } from "@/core/mutation";
import { QUERY_KEY } from "@/core/query";
import { flash } from "@/core/utils/flash";
import { invalidateGames } from "@/features/meetups/queries";

import type { MemberHandicap } from "../scoreboard/types";
import type { GameIds } from "../types";
import type { ScoreCell } from "./types";

export const myHandicapQuery = (clubId: number) =>
  queryOptions({
    queryKey: [...QUERY_KEY.CLUB(clubId).ROOT, "my-handicap"],
    queryFn: async () =>
      (await apiClientV2.get<MemberHandicap>(`clubs/${clubId}/my-handicap`)).data,
  });

export const useSaveMyRecord = ({ clubId, gameId }: GameIds) =>
  useMutation({
    mutationFn: (records: ScoreCell[]) =>
      apiClientV2.patch(`clubs/${clubId}/games/${gameId}/my-record`, { records }),
    once: true,
    onSuccess() {
      flash("저장되었습니다.");
      void invalidateGames(clubId);
    },
  });
