import { queryOptions } from "@tanstack/react-query";

import { apiClientV2 } from "@/core/api/client";
import { useMutation } from "@/core/mutation";
import { queryClient } from "@/core/query";
import { getBluePinInfo } from "@/core/store/slices/bluepinInfo";
import { store } from "@/core/store/store";
import type { Id } from "@/core/wire";

import { spinFailureText } from "./spin";
import type {
  CurrentRoulette,
  FestivalImageSet,
  FestivalImageType,
  MysteryBoxAddress,
  RouletteCoupon,
} from "./types";

export const getFestivalImage = (type: FestivalImageType = "main") =>
  apiClientV2.get<Partial<FestivalImageSet> | null>(`events/festival/images?type=${type}`);

export const festivalImagesQuery = (type: FestivalImageType) =>
  queryOptions({
    queryKey: ["festival", "images", type],
    queryFn: async (): Promise<FestivalImageSet> => {
      const { data } = await getFestivalImage(type);
      return { top: data?.top ?? [], bottom: data?.bottom ?? [] };
    },
  });

/** The address of the page that sells the mystery box. */
export const mysteryBoxQuery = () =>
  queryOptions({
    queryKey: ["festival", "mystery-box"],
    queryFn: async () =>
      (await apiClientV2.get<MysteryBoxAddress | null>("events/mystery-box")).data ?? "",
  });

/** Has the server work out the year's totals before the member opens them. */
export function generateTotalRecords(): void {
  apiClientV2.get("records/summary/total").catch(() => undefined);
}

const ROULETTE = ["festival", "roulette"];

/** Kept by member, as a guest may sign in while the tab is open. */
export const rouletteQuery = (memberId: Id | undefined) =>
  queryOptions({
    queryKey: [...ROULETTE, memberId],
    queryFn: async () => (await apiClientV2.get<CurrentRoulette>("roulette/current")).data,
    // Yesterday's coupon must not block today's spin.
    gcTime: 0,
  });

export const keepTodayCoupon = (memberId: Id | undefined, myTodayCoupon: RouletteCoupon) =>
  queryClient.setQueryData(
    rouletteQuery(memberId).queryKey,
    (roulette) => roulette && { ...roulette, myTodayCoupon },
  );

export const useSpinRoulette = () =>
  useMutation({
    mutationFn: async (id: Id) =>
      (await apiClientV2.post<RouletteCoupon>(`roulette/${id}/spin`)).data,
    once: true,
    errorMessage: spinFailureText,
    // The coupon may exist all the same: won on another phone, or with an answer that was lost.
    onError: () => queryClient.invalidateQueries({ queryKey: ROULETTE }),
    onSettled: () => store.dispatch(getBluePinInfo()),
  });
