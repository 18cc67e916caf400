/*
 * Holds the reward requests: whether an advertisement may be watched, the attendance record and
 * the count of hits on goods. Attendance is offered as query options, the hit count as a mutation,
 * and the validity check as a plain function to await.
 */
import { queryOptions } from "@tanstack/react-query";

import { apiClientV2 } from "@/core/api/client";
import { useMutation } from "@/core/mutation";
import type { Id } from "@/core/wire";

import type { AdRewardAction, AdRewardValidity, AttendanceInfo } from "./types";

/** Never cached: it is asked right before each advertisement. */
export async function fetchAdValidity(action: AdRewardAction, uniqueId?: string) {
  // Without an id the parameter is left out, not sent empty. Encoding keeps an "&" inside the id
  // from starting another parameter.
  const unique = uniqueId === undefined ? "" : `&unique-id=${encodeURIComponent(uniqueId)}`;
  const path = `admob/reward/valid?action=${action}${unique}`;
  return (await apiClientV2.get<AdRewardValidity>(path)).data;
}

/**
 * Fills in missing fields so that callers get the full type. `confirmText` uses ||, so an empty
 * string also becomes the default label, whereas `confirmLink` may stay empty.
 */
export async function fetchAttendance(): Promise<AttendanceInfo> {
  const { data } = await apiClientV2.get<Partial<AttendanceInfo>>("/bluepin/attendance");
  return {
    attendance: data.attendance ?? [],
    active: Boolean(data.active),
    confirmText: data.confirmText || "확인",
    confirmLink: data.confirmLink ?? "",
    ads: Boolean(data.ads),
    extra: Boolean(data.extra),
  };
}

export const attendanceQuery = () =>
  queryOptions({ queryKey: ["attendance"], queryFn: fetchAttendance });

export const useCountGoodsHit = () =>
  useMutation({
    mutationFn: (goodsId: Id) => apiClientV2.patch(`goods/hit/${goodsId}`),
    // A recycled card may show other goods while its request is under way.
    keyOf: (goodsId) => goodsId,
    errorMessage: false,
  });
