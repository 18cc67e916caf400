import { queryOptions } from "@tanstack/react-query";

import { apiClientV2, failureOf, messageOf } from "@/core/api/client";
import { useMutation } from "@/core/mutation";
import { getBluePinInfo } from "@/core/store/slices/bluepinInfo";
import { useAppDispatch } from "@/core/store/store";
import { flash } from "@/core/utils/flash";
import type { Id } from "@/core/wire";

import { fetchAdValidity, fetchAttendance } from "../queries";
import type { CheckInAnswer } from "../types";

/** Apart from `attendanceQuery`, so that the screen never opens on the card of an earlier visit. */
export const stampCardQuery = () =>
  queryOptions({ queryKey: ["attendance", "card"], queryFn: fetchAttendance, gcTime: 0 });

export function useCheckIn() {
  const dispatch = useAppDispatch();
  return useMutation({
    mutationFn: async () => (await apiClientV2.post<CheckInAnswer>("/bluepin/attendance")).data,
    // Also after a failure: an answer that was lost may have paid.
    onSettled: () => dispatch(getBluePinInfo()),
  });
}

export const useCheckInAdValidity = () =>
  useMutation({ mutationFn: () => fetchAdValidity("attendance", "attendance-") });

export const CARD_FAILED = "출석 정보를 불러오는 데 실패했습니다.";

/** The answer to a check-in does not tell its id. */
export const useRefreshToday = () =>
  useMutation({
    mutationFn: async () => (await fetchAttendance()).attendance.find(({ isToday }) => isToday),
    errorMessage: CARD_FAILED,
  });

export const doublingId = (checkInId: Id = "") => `attendance-plus-${checkInId}`;

const isRewarded = (error: unknown) => failureOf(error).code === "REWARDED";

/** The two refusals that close the doubling for today; any other failure says nothing about it. */
export const meansDoubled = (error: unknown): boolean =>
  isRewarded(error) ||
  Boolean(messageOf(error)?.includes("오늘 시청 가능한 횟수를 초과하였습니다."));

export const isDoubledQuery = (checkInId?: Id) =>
  queryOptions({
    queryKey: ["attendance", "doubled", checkInId],
    queryFn: () =>
      fetchAdValidity("attendance-plus", doublingId(checkInId)).then(
        ({ valid }) => !valid,
        (error: unknown) => {
          if (isRewarded(error)) flash(messageOf(error));
          return meansDoubled(error);
        },
      ),
    staleTime: Infinity,
    gcTime: 0,
  });
