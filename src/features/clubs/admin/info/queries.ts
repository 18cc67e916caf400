import { useRef } from "react";

import { apiClient, wasAnswered } from "@/core/api/client";
import { useMutation } from "@/core/mutation";
import { queryClient } from "@/core/query";
import { mergeEdits } from "@/core/utils/changes";
import { wait } from "@/core/utils/wait";
import { registerRequestedCenter } from "@/features/centers/queries";
import type { PickedCenter } from "@/features/centers/types";

import { categoryCodesQuery, clubBody } from "../../form/queries";
import { clubErrors, type ClubValues, hasNone, valuesOf } from "../../form/rules";
import { fetchClub, invalidateClub, invalidateMemberships } from "../../queries";

/** In ms: every save reloads the whole club, which is too much for each keystroke. */
const TYPING_PAUSE = 300;

/** Saves one form at a time, and skips those that a newer one has overtaken while they waited. */
export function useSaveClubInfo(clubId: number, opened: ClubValues): (values: ClubValues) => void {
  const saved = useRef(opened);
  const newest = useRef<ClubValues>(undefined);
  const registered = useRef<PickedCenter>(undefined);

  function reload() {
    void invalidateClub(clubId);
    invalidateMemberships();
  }

  const { mutate } = useMutation({
    queue: true,
    /** Answers whether it was sent. `categories` holds labels. */
    async mutationFn(form: ClubValues) {
      if (form !== newest.current) return false;
      await wait(TYPING_PAUSE);
      if (form !== newest.current) return false;

      const stored = valuesOf(await fetchClub(clubId));
      const values = mergeEdits(
        // What breaks the rules cannot be sent back.
        {
          opened: saved.current,
          edited: form,
          stored: hasNone(clubErrors(stored)) ? stored : form,
        },
        [["center", "centerId", "centerName"]],
      );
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
      saved.current = form;
      return true;
    },
    onSuccess: (wasSent) => wasSent && reload(),
    onError: (error) => wasAnswered(error) || reload(),
  });

  return (values) => {
    newest.current = values;
    mutate(values);
  };
}
