import { useRef, useState } from "react";

import { apiClient, messageOf, wasAnswered } from "@/core/api/client";
import { useMutation } from "@/core/mutation";
import { useInFront } from "@/core/navigation/useInFront";
import { queryClient } from "@/core/query";
import { waitingScreens } from "@/core/session/waitingScreens";
import { changesOf, mergeLists } from "@/core/utils/changes";
import { wait } from "@/core/utils/wait";
import { registerRequestedCenter } from "@/features/centers/queries";
import type { PickedCenter } from "@/features/centers/types";

import { categoryCodesQuery, clubBody } from "../../form/queries";
import { clubErrors, type ClubValues, hasNone, MOST_CATEGORIES, valuesOf } from "../../form/rules";
import type { ClubUpdate } from "../../form/types";
import { fetchClub, invalidateClub, invalidateMemberships } from "../../queries";
import type { Club } from "../../types";

/** In ms: every save reloads the whole club, which is too much for each keystroke. */
const TYPING_PAUSE = 300;

/** In ms: only another try tells whether the line is back. */
const RETRY_PAUSE = 2000;

/** Calls back when the sign-in above the waiting screens has ended. */
function onceSignedIn(callback: () => void): void {
  const stop = waitingScreens.subscribe(() => {
    stop();
    callback();
  });
}

/**
 * The form of a club's information, which saves every change that keeps the rules: one at a time, but for
 * those that a newer one has overtaken while they waited. What others have changed shows after a save.
 * What was not refused is saved again: as soon as the member has signed in, or when the line is back.
 */
export function useClubInfo(club: Club) {
  const [stored, setStored] = useState(() => valuesOf(club));
  const [edits, setEdits] = useState<Partial<ClubValues>>({});
  const newest = useRef(edits);
  /** Those of which has been shown that the line is dead. */
  const told = useRef<Partial<ClubValues>>(undefined);
  const registered = useRef<PickedCenter>(undefined);
  /** Before the unsaved edits, and between them: each may have been stored without an answer. */
  const earlierCategories = useRef<string[][]>([]);
  const inFront = useInFront();

  /** With what another manager has changed meanwhile, unless that makes none or too many. */
  function mergeCategories(edited: string[], found: string[]): string[] {
    const merged = mergeLists({ own: earlierCategories.current, edited, stored: found });
    return merged.length > 0 && merged.length <= MOST_CATEGORIES ? merged : edited;
  }

  const { mutate } = useMutation({
    queue: true,
    /** Answers whether it was sent. `categories` holds labels. */
    async mutationFn(sent: Partial<ClubValues>) {
      if (sent !== newest.current) return false;
      await wait(TYPING_PAUSE);
      if (sent !== newest.current) return false;

      const found = valuesOf(await fetchClub(club.id));
      const present = { ...found, ...sent };
      if (sent.categories) present.categories = mergeCategories(sent.categories, found.categories);
      // What breaks the rules cannot be sent back.
      const values = hasNone(clubErrors(present)) ? present : { ...stored, ...sent };
      const codes = await queryClient.query({ ...categoryCodesQuery, staleTime: "static" });
      const club_idx = String(club.id);
      if (values.center !== registered.current) {
        await registerRequestedCenter(club_idx, values.center);
        registered.current = values.center;
      }
      const category = codes
        .filter(({ item_value }) => values.categories.includes(item_value))
        .map(({ item_idx }) => item_idx);
      await apiClient.post<unknown, ClubUpdate>("club/admin/info/modify", {
        ...clubBody(values),
        club_idx,
        category,
      });
      setStored(values);
      setEdits((present) => changesOf(sent, present));
      return true;
    },
    onSuccess(wasSent) {
      if (!wasSent) return;
      void invalidateClub(club.id);
      invalidateMemberships();
    },
    errorMessage: (error, edits) =>
      wasAnswered(error) || edits !== told.current ? messageOf(error) : undefined,
    onError(error, edits) {
      const saveAgain = () => inFront(() => mutate(edits));
      // A missing centre may have been requested by now: only the next change does that again.
      const isCenterOpen = edits.centerId === 0 && edits.center !== registered.current;
      if (waitingScreens.get()) onceSignedIn(saveAgain);
      // The refusal of an expired login, which has come after the new one.
      else if (messageOf(error) === undefined) saveAgain();
      else if (!wasAnswered(error) && !isCenterOpen) {
        told.current = edits;
        setTimeout(saveAgain, RETRY_PAUSE);
      }
    },
  });

  const values = { ...stored, ...edits };
  function change(changes: Partial<ClubValues>) {
    if (changes.categories)
      earlierCategories.current = [
        ...(edits.categories ? earlierCategories.current : []),
        values.categories,
      ];
    const next = { ...edits, ...changes };
    setEdits(next);
    if (!hasNone(clubErrors({ ...stored, ...next }))) return;
    newest.current = next;
    mutate(next);
  }
  return { values, change };
}
