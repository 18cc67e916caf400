import { queryOptions } from "@tanstack/react-query";

import { apiClientV2 } from "@/core/api/client";
import { type UnfinishedCalls, wasRefused } from "@/core/createMutation";
import { useMutation } from "@/core/mutation";
import { queryClient } from "@/core/query";
import { purchaseKey, spentPins } from "@/core/spentPins";
import { getBluePinInfo } from "@/core/store/slices/bluepinInfo";
import { getBluepinBalances } from "@/core/store/queries";
import { store } from "@/core/store/store";
import type { Id } from "@/core/wire";

import { postDrawEntry } from "../shared/queries";
import type { DrawEntryAnswer } from "../types";
import { spinFailureText } from "./spin";
import type {
  CurrentRoulette,
  DrawRound,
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
    errorMessage: spinFailureText,
    // The coupon may exist all the same: won on another phone, or with an answer that was lost.
    onError: () => queryClient.invalidateQueries({ queryKey: ROULETTE }),
    onSettled: () => store.dispatch(getBluePinInfo()),
  });

const FESTIVAL_PERIOD = "startedAt=2023-11-01&endedAt=2024-01-07";

/** Loaded once for each visit of the tab. */
export const drawRoundsQuery = () =>
  queryOptions({
    queryKey: ["festival", "draw"],
    queryFn: async () =>
      (await apiClientV2.get<DrawRound[] | null>(`/draw?${FESTIVAL_PERIOD}`)).data ?? [],
    gcTime: 0,
    refetchOnWindowFocus: false,
  });

/** A refusal does not say why, so the balance tells whether pins were the reason. */
async function enterRound({ id, needBluepin }: DrawRound): Promise<DrawEntryAnswer | "short"> {
  try {
    return await postDrawEntry(id);
  } catch (error) {
    if (!wasRefused(error)) throw error;
    const balance = await getBluepinBalances().catch(() => undefined);
    if (balance && balance.totalBalance < needBluepin) return "short";
    throw error;
  }
}

const unfinishedEntries: UnfinishedCalls<DrawEntryAnswer | "short", DrawRound> = new Map();

export const useEnterRound = () =>
  useMutation<DrawEntryAnswer | "short", DrawRound>({
    look: spentPins(({ needBluepin }) => needBluepin, {}),
    mutationFn: (round, entered) => entered ?? enterRound(round),
    unfinished: unfinishedEntries,
    keyOf: ({ id }) => purchaseKey(id),
    onSuccess(answer, { id }) {
      if (answer === "short") return;
      queryClient.setQueryData(drawRoundsQuery().queryKey, (rounds) =>
        rounds?.map((round) =>
          round.id === id ? { ...round, applyCount: answer.applyCount ?? round.applyCount } : round,
        ),
      );
    },
    onSettled: () => store.dispatch(getBluePinInfo()),
  });
