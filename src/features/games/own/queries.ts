/*
 * Loads the member's handicap in a club and saves the scores they typed for themselves. A save
 * first reads the record and the club's handicap policy, then holds them against what was typed. A
 * vanished game or a different inclusion ends the attempt and hands the caller, through `onTold`,
 * the values to go on with. When both checks pass, the edits are laid over the cells just read and
 * sent.
 */
import { queryOptions } from "@tanstack/react-query";

import { apiClientV2 } from "@/core/api/client";
import { useMutation } from "@/core/mutation";
import { QUERY_KEY, queryClient } from "@/core/query";
import { stopSaving } from "@/core/stopSaving";
import { flash } from "@/core/utils/flash";
import { handicapPolicyQuery } from "@/features/clubs/queries";
import type { HandicapInclusion, HandicapPolicy } from "@/features/clubs/types";
import { invalidateGames } from "@/features/meetups/queries";
import type { Edit } from "@/features/meetups/shared/scoreEdits";

import { myRecordQuery } from "../queries";
import { inclusionChanged } from "../scoreboard/handicapKinds";
import type { MemberHandicap } from "../scoreboard/types";
import type { GameIds } from "../types";
import { type CellEdits, cellsToSave } from "./cells";
import type { MyGameRecord, OwnRecord, ScoreCell } from "./types";

export const myHandicapQuery = (clubId: number) =>
  queryOptions({
    queryKey: [...QUERY_KEY.CLUB(clubId).ROOT, "my-handicap"],
    queryFn: async () =>
      (await apiClientV2.get<MemberHandicap>(`clubs/${clubId}/my-handicap`)).data,
  });

/** What the typed scores are to hold: the game's choice, or else the club's. */
export function inclusionOf(record: MyGameRecord | null, policy: HandicapPolicy | undefined) {
  // A game with its own choice never needs the policy. With "N" and no policy at hand the answer
  // is undefined, which the save below takes as unknown.
  const own = record?.game?.handiSocreType;
  return own === "N" ? policy?.include : own;
}

export interface OwnScores {
  edits: CellEdits;
  /** What the scores were typed to hold. */
  inclusion?: HandicapInclusion | null;
}

/** A save holds other cells than the member's changes, so these are read again just before it. */
export const useSaveMyRecord = (
  { clubId, gameId }: GameIds,
  /** What the member has been told counts from then on. */
  onTold: (change: Partial<OwnScores>) => void,
) =>
  useMutation({
    async mutationFn(scores: OwnScores) {
      // A policy that can't be read becomes undefined instead of failing the save; a record that
      // can't be read does fail it.
      const [record, policy] = await Promise.all([
        queryClient.query(myRecordQuery(clubId, gameId)),
        queryClient.query(handicapPolicyQuery(clubId)).catch(() => undefined),
      ]);
      if (!record) return stopSaving("배정된 레인이 없습니다.");
      const stored = record.records ?? [];
      const inclusion = inclusionOf(record, policy);
      const places = stored.map(({ gameNumber }) => gameNumber);
      // An edit whose score is null doesn't stop the save. The edit may be undefined because the
      // map rebuilt below has a key for each remaining game, changed or not.
      const isGone = (edit?: Edit<ScoreCell>) =>
        edit && edit.edited.score !== null && !places.includes(edit.edited.gameNumber);
      if (Object.values(scores.edits).some(isGone)) {
        // Keeps just the edits of games that still exist, so the next attempt with them gets past
        // this check: edits of games 1 and 4 with places [1, 2, 3] leave game 1's edit and
        // undefined for 2 and 3.
        onTold({ edits: Object.fromEntries(places.map((place) => [place, scores.edits[place]])) });
        return stopSaving("게임수가 변경되었습니다.\n확인 후 다시 저장해주세요.");
      }
      // Compared only when both sides are known. Handing over the new inclusion lets the member
      // check the scores and save again without being stopped for the same difference.
      if (inclusion && scores.inclusion && inclusion !== scores.inclusion) {
        onTold({ inclusion });
        return stopSaving(`${inclusionChanged(inclusion)}\n확인 후 다시 저장해주세요.`);
      }
      return apiClientV2.patch<unknown, OwnRecord>(`clubs/${clubId}/games/${gameId}/my-record`, {
        records: cellsToSave(stored, scores.edits),
      });
    },
    once: true,
    reload: () => invalidateGames(clubId),
    onSuccess: () => flash("저장되었습니다."),
  });
