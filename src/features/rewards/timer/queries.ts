import { queryOptions } from "@tanstack/react-query";

import { apiClientV2, wasAnswered } from "@/core/api/client";
import { useMutation } from "@/core/mutation";
import { getBluePinInfo } from "@/core/store/slices/bluepinInfo";
import { store } from "@/core/store/store";
import { flash } from "@/core/utils/flash";
import { wait } from "@/core/utils/wait";
import type { Id } from "@/core/wire";

import type { Reward, RewardAnswer, SecondChallengeEvent, TimerStop, TimerTry } from "./types";

/** The id may come from a link. */
const pathOf = (eventIdx: Id) => `/missions/daily/second-challenge/${encodeURIComponent(eventIdx)}`;

async function getluckyDrawDetail(eventIdx: Id) {
  return (await apiClientV2.get<{ data: SecondChallengeEvent }>(pathOf(eventIdx))).data.data;
}

export const secondChallengeQuery = (eventIdx: Id) =>
  queryOptions({
    queryKey: ["secondChallenge", Number(eventIdx)],
    queryFn: () => getluckyDrawDetail(eventIdx),
    retry: false,
  });

/** Before a try without an answer is sent again. */
const PAUSE_MS = 1000;

/**
 * Takes the time as it is shown: "07.77". Without an answer it is sent once more: the gift of a hit can be
 * claimed only with the answer, and the server takes the same time, sent again soon, for the same try.
 */
export const useSubmitTry = (eventIdx: Id) =>
  useMutation({
    async mutationFn(second: string) {
      const send = () =>
        apiClientV2.post<{ data: TimerTry }, TimerStop>(pathOf(eventIdx), { second });
      const { data } = await send().catch(async (error: unknown) => {
        if (wasAnswered(error)) throw error;
        await wait(PAUSE_MS);
        return send();
      });
      return data.data;
    },
  });

async function claimReward({ eventIdx, sceIdx = 0, rewardType = "" }: Reward) {
  const path = `${pathOf(eventIdx)}/reward/${sceIdx}?type=${encodeURIComponent(rewardType)}`;
  return (await apiClientV2.post<RewardAnswer>(path)).data;
}

/** The balance is refreshed after a failure too: only the answer may have been lost. */
export const useClaimPins = () =>
  useMutation({ mutationFn: claimReward, onSettled: () => store.dispatch(getBluePinInfo()) });

/** Each call names the toast that tells of its success. */
export const useClaimCoupon = (reward: Reward) =>
  useMutation<RewardAnswer, string>({
    mutationFn: () => claimReward(reward),
    onSuccess: (_, toast) => flash(toast),
    once: true,
  });
