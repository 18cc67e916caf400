import { queryOptions } from "@tanstack/react-query";

import { apiClientV2 } from "@/core/api/client";
import { useMutation } from "@/core/mutation";
import { QUERY_KEY, queryClient } from "@/core/query";
import { flash } from "@/core/utils/flash";
import { readDeviceInfo } from "@/platform/device";
import { useInfiniteList } from "@/ui/lists/useInfiniteList";

import type { InquiryRequest } from "./form";
import type { Inquiry } from "./types";

export function useInquiries({ hasAnswer }: { hasAnswer?: boolean } = {}) {
  return useInfiniteList({
    queryKey: QUERY_KEY.INQUIRIES.lists({ hasAnswer }),
    getPage: async (page) =>
      (await apiClientV2.get<Inquiry[] | null>(`inquiry?page=${page}`)).data || [],
    idOf: (inquiry: Inquiry) => inquiry.id,
    keep: (inquiry) => Boolean(inquiry.id),
  });
}

/** Each screen loads its own, and keeps it only while it is open. */
export const inquiryQuery = (id: number, screenKey: string) =>
  queryOptions({
    queryKey: ["inquiry", id, screenKey],
    queryFn: async () => (await apiClientV2.get<Inquiry>(`inquiry/${id}`)).data,
    staleTime: Infinity,
    gcTime: 0,
  });

export const deviceInfoQuery = queryOptions({ queryKey: ["deviceInfo"], queryFn: readDeviceInfo });

const createInquiry = (request: InquiryRequest) => apiClientV2.post("inquiry", request);
const updateInquiry = (request: InquiryRequest) =>
  apiClientV2.patch(`inquiry/${request.id}`, request);

function announceChange(toast: string) {
  void queryClient.invalidateQueries({ queryKey: QUERY_KEY.INQUIRIES.all });
  flash(toast);
}

export const useSaveInquiry = () =>
  useMutation({
    mutationFn: (request: InquiryRequest) =>
      request.id ? updateInquiry(request) : createInquiry(request),
    once: true,
    onSuccess: (_, { id }) =>
      announceChange(id ? "문의사항이 변경되었습니다." : "문의가 등록되었습니다."),
  });

export const useDeleteInquiry = (id: number) =>
  useMutation({
    mutationFn: () => apiClientV2.delete(`inquiry/${id}`),
    once: true,
    onSuccess: () => announceChange("삭제가 완료되었습니다."),
  });
