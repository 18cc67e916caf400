import { useRef } from "react";

import { useRewardedAd } from "@/core/ads/useRewardedAd";
import { useMutation } from "@/core/mutation";
import { useAuth } from "@/core/session/useAuth";
import { flash } from "@/core/utils/flash";
import type { Id } from "@/core/wire";

import { fetchAdValidity } from "../queries";
import type { AdRewardAction, AdRewardValidity } from "../types";
import { type AdDetails, adUnitOf, rewardedAdOptions } from "./adOptions";

/** One attempt. It ends in exactly one of `onEarned`, `onStopped`, `onFailed` and `onRefused`. */
interface AdAttempt {
  /** For an advertisement that belongs to one thing, such as a check-in. */
  uniqueId?: string;
  details?: AdDetails;
  /** The server allows it, and it begins to load. */
  onAllowed?: (validity: AdRewardValidity) => void;
  /** Watched to its end and closed; without it a toast tells of the reward. */
  onEarned?: () => void;
  /** Closed before its end. */
  onStopped?: () => void;
  /** It could not be loaded. */
  onFailed?: () => void;
  /** None is shown: the server said no, or, after a toast, the check failed or a guest asked. */
  onRefused?: (failure?: { error: unknown }) => void;
}

/** The advertisement step of every reward: asks the server whether one may be shown, and shows it. */
export function useAdStep(action: AdRewardAction) {
  const { user } = useAuth();
  const { showRewardAds, rewardAdLoading, extraRewarded, setExtraRewarded } = useRewardedAd();
  const check = useMutation({
    mutationFn: ({ uniqueId }: AdAttempt) => fetchAdValidity(action, uniqueId),
  });
  // From the load until the advertisement is gone; a tap can come before the button is redrawn.
  const isPresenting = useRef(false);

  function present(memberId: Id, validity: AdRewardValidity, attempt: AdAttempt) {
    isPresenting.current = true;
    attempt.onAllowed?.(validity);
    void showRewardAds({
      adUnitId: adUnitOf(validity),
      options: rewardedAdOptions(memberId, action, attempt.details),
      onEarnReward: attempt.onEarned,
      onClosed(earned) {
        isPresenting.current = false;
        if (!earned) attempt.onStopped?.();
      },
      onError() {
        isPresenting.current = false;
        attempt.onFailed?.();
      },
    });
  }

  /** A second call is ignored while an attempt is under way. */
  function watchAd(attempt: AdAttempt = {}): void {
    if (isPresenting.current) return;
    if (!user) {
      flash("로그인 후 이용해주세요.");
      attempt.onRefused?.();
      return;
    }
    check.mutate(attempt, {
      onSuccess: (validity) =>
        validity.valid ? present(user.member_idx, validity, attempt) : attempt.onRefused?.(),
      onError: (error) => attempt.onRefused?.({ error }),
    });
  }

  return {
    watchAd,
    /** From the tap until the advertisement has ended or failed. */
    isLoading: check.isPending || rewardAdLoading,
    /** Turns on with the reward, while the advertisement may still be on screen. */
    extraRewarded,
    setExtraRewarded,
  };
}
