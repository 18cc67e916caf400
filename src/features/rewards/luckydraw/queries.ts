import { queryOptions } from "@tanstack/react-query";

import { apiClientV2 } from "@/core/api/client";
import { useMutation } from "@/core/mutation";
import { getBluePinInfo } from "@/core/store/slices/bluepinInfo";
import { store } from "@/core/store/store";
import type { Id } from "@/core/wire";

import type { CardDraw, CardDrawId, LuckyDrawEvent } from "./types";

/** The id may come from a link. */
const pathOf = (eventIdx: Id) => `/missions/daily/lucky-draw/${encodeURIComponent(eventIdx)}`;

export const luckyDrawQuery = (eventIdx: Id) =>
  queryOptions({
    queryKey: ["luckyDraw", Number(eventIdx)],
    queryFn: async () =>
      (await apiClientV2.get<{ data: LuckyDrawEvent }>(pathOf(eventIdx))).data.data,
    retry: false,
  });

export const useDrawCard = (eventIdx: Id) =>
  useMutation({
    mutationFn: async (uid: string) =>
      (await apiClientV2.post<{ data: CardDraw }, CardDrawId>(pathOf(eventIdx), { uid })).data.data
        .reward,
  });

/** Has the prize paid. Safe to repeat: a draw is paid once. */
export const useConfirmDraw = (eventIdx: Id) =>
  useMutation({
    mutationFn: (uid: string) =>
      apiClientV2.post<unknown, CardDrawId>(`${pathOf(eventIdx)}/reward`, { uid }),
    // A failure may be only the answer's: the pins can have been paid.
    onSettled: () => store.dispatch(getBluePinInfo()),
  });

export const useDeleteDraw = (eventIdx: Id) =>
  useMutation({
    mutationFn: (uid: string) => apiClientV2.delete(pathOf(eventIdx), { params: { uid } }),
    errorMessage: false,
  });
