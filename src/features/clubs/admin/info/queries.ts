import { useRef } from "react";

import { apiClient } from "@/core/api/client";
import { useMutation } from "@/core/mutation";
import { queryClient } from "@/core/query";
import { wait } from "@/core/utils/wait";
import { registerRequestedCenter } from "@/features/centers/queries";
import type { PickedCenter } from "@/features/centers/types";

import { categoryCodesQuery, clubBody } from "../../form/queries";
import type { ClubValues } from "../../form/rules";
import { invalidateClub, invalidateMemberships } from "../../queries";

/** In ms: every save reloads the whole club, which is too much for each keystroke. */
const TYPING_PAUSE = 300;

/** Saves one form at a time, and skips those that a newer one has overtaken while they waited. */
export function useSaveClubInfo(clubId: number): (values: ClubValues) => void {
  const newest = useRef<ClubValues>(undefined);
  const registered = useRef<PickedCenter>(undefined);

  const { mutate } = useMutation({
    queue: true,
    /** Answers whether it was sent. `categories` holds labels. */
    async mutationFn(values: ClubValues) {
      if (values !== newest.current) return false;
      await wait(TYPING_PAUSE);
      if (values !== newest.current) return false;

      const codes = await queryClient.query({ ...categoryCodesQuery, staleTime: "static" });
      const club_idx = String(clubId);
      if (values.center !== registered.current) {
        await registerRequestedCenter(club_idx, values.center);
        registered.current = values.center;
      }
      const category = codes
        .filter(({ item_value }) => values.categories.includes(item_value))
        .map(({ item_idx }) => item_idx);
      await apiClient.post("club/admin/info/modify", { ...clubBody(values), club_idx, category });
      return true;
    },
    onSuccess(wasSent) {
      if (!wasSent) return;
      void invalidateClub(clubId);
      invalidateMemberships();
    },
  });

  return (values) => {
    newest.current = values;
    mutate(values);
  };
}
