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

/** In ms, before a save that got no answer, or lost its login, is tried again. */
const RETRY_PAUSE = 5000;

/**
 * The form of a club's information, which saves every change that keeps the rules: one at a time, but for
 * those that a newer one has overtaken while they waited. What others have changed shows after a save.
 */
export function useClubInfo(club: Club) {
  const [stored, setStored] = useState(() => valuesOf(club));
  const [edits, setEdits] = useState<Partial<ClubValues>>({});
  const newest = useRef(edits);
  const registered = useRef<PickedCenter>(undefined);
  /** The last save that is tried again: its failure has been shown. */
  const repeated = useRef(edits);
  /** The categories before the unsaved edits, and between them. */
  const earlierCategories = useRef<string[][]>([]);
  const inFront = useInFront();

  function reload() {
    void invalidateClub(club.id);
    invalidateMemberships();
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
      if (sent.categories)
        present.categories = mergeLists({
          own: earlierCategories.current,
          edited: sent.categories,
          stored: found.categories,
        }).slice(0, MOST_CATEGORIES);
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
    onSuccess: (wasSent) => wasSent && reload(),
    errorMessage: (error, sent) =>
      wasAnswered(error) || sent !== repeated.current ? messageOf(error) : undefined,
    onError(error, sent) {
      if (!wasAnswered(error)) reload();
      // An expired login refuses nothing.
      else if (!waitingScreens.get()) return;
      repeated.current = sent;
      setTimeout(() => inFront(() => mutate(sent)), RETRY_PAUSE);
    },
  });

  function change(changes: Partial<ClubValues>) {
    if (changes.categories)
      earlierCategories.current = edits.categories
        ? [...earlierCategories.current, edits.categories]
        : [stored.categories];
    const next = { ...edits, ...changes };
    setEdits(next);
    if (!hasNone(clubErrors({ ...stored, ...next }))) return;
    newest.current = next;
    mutate(next);
  }
  return { values: { ...stored, ...edits }, change };
}
