import { queryOptions } from "@tanstack/react-query";

import { apiClientV2 } from "@/core/api/client";
import { useMutation } from "@/core/mutation";
import { getBluePinInfo } from "@/core/store/slices/bluepinInfo";
import { store } from "@/core/store/store";
import { flash } from "@/core/utils/flash";
import type { Id } from "@/core/wire";

import type { Reward, RewardAnswer, SecondChallengeEvent, TimerTry } from "./types";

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

/** Takes the time as it is shown: "07.77". */
export const useSubmitTry = (eventIdx: Id) =>
  useMutation({
    mutationFn: async (second: string) =>
      (await apiClientV2.post<{ data: TimerTry }>(pathOf(eventIdx), { second })).data.data,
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
