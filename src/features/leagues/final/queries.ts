/*
 * Reads the invitation to the final and gives the place up. A drop invalidates the cached
 * invitations, so the mounted modal, buttons and cards follow the server's new state.
 */
import { queryOptions } from "@tanstack/react-query";

import { apiClientV2 } from "@/core/api/client";
import { useMutation } from "@/core/mutation";
import { QUERY_KEY, queryClient } from "@/core/query";
import { flash } from "@/core/utils/flash";

import type { FinalDrop, LeagueFinalGroup } from "./types";

/** The member's invitation: that of one entry, or of whichever entry holds one. */
export const finalGroupQuery = (leagueId: number, groupMemberId?: number) =>
  queryOptions({
    queryKey: QUERY_KEY.LEAGUES(leagueId).FINAL_GROUP({ groupMemberId }),
    queryFn: async () => {
      const { data } = await apiClientV2.get<LeagueFinalGroup | null>(
        `leagues/${leagueId}/final-group`,
        { params: { "group-member-id": groupMemberId } },
      );
      // TanStack Query treats `undefined` as a failed query, so an empty body becomes `null`,
      // meaning no invitation.
      return data || null;
    },
  });

export const useDropFinal = (leagueId: number, successMessage: string) =>
  useMutation({
    mutationFn: (groupMemberId: number) =>
      apiClientV2.patch<unknown, FinalDrop>(`leagues/${leagueId}/final-drop`, { groupMemberId }),
    reload() {
      const keys = QUERY_KEY.LEAGUES(leagueId);
      // The empty filter matches the invitations of all entries.
      void queryClient.invalidateQueries({ queryKey: keys.FINAL_GROUP({}) });
      // An entry has a `final` state of its own, which `GroupCard` compares with the invitation,
      // so the group data is marked stale too.
      void queryClient.invalidateQueries({ queryKey: keys.GROUPS.all });
    },
    onSuccess: () => flash(successMessage),
  });
