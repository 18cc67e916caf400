/*
 * Manages the ad that doubles the pins of today's check-in. What is done comes from two sources, a
 * query to the server and the ad step's own flag, and either is enough. The ad is tied to the
 * check-in's id, so a tap without a known id first loads today's entry.
 */
import { useQuery } from "@tanstack/react-query";

import { getBluePinInfo } from "@/core/store/slices/bluepinInfo";
import { useAppDispatch } from "@/core/store/store";
import { flash } from "@/core/utils/flash";

import { useAdStep } from "../shared/useAdStep";
import type { CheckIn } from "../types";
import { doublingId, isDoubledQuery, meansDoubled, useRefreshToday } from "./queries";

export type Doubling = ReturnType<typeof useDoubling>;

/** The advertisement that doubles today's pins. `today` is missing until the card has been reloaded. */
export function useDoubling(today: CheckIn | undefined, isOffered: boolean) {
  const dispatch = useAppDispatch();
  const ad = useAdStep("attendance-plus");
  const refreshToday = useRefreshToday();
  const isDoubled = useQuery({ ...isDoubledQuery(today?.id), enabled: isOffered });

  // Takes the entry as an argument because it is also the callback of the reload, where `today`
  // from this render would still lack the id.
  function double(checkIn?: CheckIn) {
    if (!checkIn?.id) return flash("출석체크를 먼저 해주세요.");
    ad.watchAd({
      uniqueId: doublingId(checkIn.id),
      details: { attendanceId: checkIn.id },
      onEarned() {
        flash("적립이 완료되었습니다.");
        dispatch(getBluePinInfo());
      },
      onRefused(failure) {
        // A refusal without a failure also closes the offer. Other errors leave the button usable
        // for another try.
        if (!failure || meansDoubled(failure.error)) ad.setExtraRewarded(true);
      },
    });
  }

  return {
    isOffered,
    isDone: ad.extraRewarded || isDoubled.data === true,
    isLoading: ad.isLoading || refreshToday.isPending,
    onWatchAd: () =>
      today?.id ? double(today) : refreshToday.mutate(undefined, { onSuccess: double }),
    /** For the check-in of a new day on a screen that stayed open. */
    reset: () => ad.setExtraRewarded(false),
  };
}
