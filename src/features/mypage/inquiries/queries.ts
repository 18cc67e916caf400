import { queryOptions } from "@tanstack/react-query";

import { apiClientV2 } from "@/core/api/client";
import { lookFor } from "@/core/createMutation";
import { useMutation } from "@/core/mutation";
import { QUERY_KEY, queryClient } from "@/core/query";
import { flash } from "@/core/utils/flash";
import { readDeviceInfo } from "@/platform/device";
import { useInfiniteList } from "@/ui/lists/useInfiniteList";

import type { Inquiry, InquiryRequest } from "./types";

const fetchInquiries = async (page: number) =>
  (await apiClientV2.get<Inquiry[] | null>(`inquiry?page=${page}`)).data || [];

export function useInquiries({ hasAnswer }: { hasAnswer?: boolean } = {}) {
  return useInfiniteList({
    queryKey: QUERY_KEY.INQUIRIES.lists({ hasAnswer }),
    getPage: fetchInquiries,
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

const reloadInquiries = () =>
  void queryClient.invalidateQueries({ queryKey: QUERY_KEY.INQUIRIES.all });

/** Of the newest inquiries; none for a change, which can be repeated. */
async function fetchNewestIds({ id }: InquiryRequest): Promise<string[]> {
  return id ? [] : (await fetchInquiries(1)).map((inquiry) => String(inquiry.id));
}

/** Changes the inquiry that the request names, or adds a new one. */
export const useSaveInquiry = () =>
  useMutation<string | undefined, InquiryRequest>({
    look: lookFor(fetchNewestIds, (before, now) => now.find((id) => !before.includes(id))),
    async mutationFn(request, added) {
      const id = request.id ?? added;
      if (id) await apiClientV2.patch<unknown, InquiryRequest>(`inquiry/${id}`, { ...request, id });
      else await apiClientV2.post<unknown, InquiryRequest>("inquiry", request);
      return id;
    },
    once: true,
    reload: reloadInquiries,
    onSuccess: (_, { id }) => flash(id ? "문의사항이 변경되었습니다." : "문의가 등록되었습니다."),
  });

export const useDeleteInquiry = (id: number) =>
  useMutation({
    mutationFn: () => apiClientV2.delete(`inquiry/${id}`),
    once: true,
    reload: reloadInquiries,
    onSuccess: () => flash("삭제가 완료되었습니다."),
  });
