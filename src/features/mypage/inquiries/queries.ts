import { queryOptions } from "@tanstack/react-query";

import { apiClientV2 } from "@/core/api/client";
import { lookFor } from "@/core/createMutation";
import { useMutation } from "@/core/mutation";
import { QUERY_KEY, queryClient } from "@/core/query";
import { flash } from "@/core/utils/flash";
import type { Id } from "@/core/wire";
import { photoChanges } from "@/features/posts/shared/postForm";
import { readDeviceInfo } from "@/platform/device";
import { useInfiniteList } from "@/ui/lists/useInfiniteList";

import { storedPhotos } from "./form";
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

const fetchInquiry = async (id: Id) => (await apiClientV2.get<Inquiry>(`inquiry/${id}`)).data;

/** Each screen loads its own, and keeps it only while it is open. */
export const inquiryQuery = (id: number, screenKey: string) =>
  queryOptions({
    queryKey: ["inquiry", id, screenKey],
    queryFn: () => fetchInquiry(id),
    staleTime: Infinity,
    gcTime: 0,
  });

export const deviceInfoQuery = queryOptions({ queryKey: ["deviceInfo"], queryFn: readDeviceInfo });

const reloadInquiries = () =>
  void queryClient.invalidateQueries({ queryKey: QUERY_KEY.INQUIRIES.all });

/** The newest inquiries; of one that is changed its state, as a second save would store its photos again. */
async function fetchStored({ id }: InquiryRequest): Promise<string[]> {
  if (!id) return (await fetchInquiries(1)).map((inquiry) => String(inquiry.id));
  const { category, title, contents, files } = await fetchInquiry(id);
  return [JSON.stringify([category, title, contents, files])];
}

/** What is left to do for the photos after a try without an answer. */
function photosOf(inquiry: Inquiry, { file }: InquiryRequest) {
  const { boardFile: qaFile, ...removals } = photoChanges(storedPhotos(inquiry), file);
  return { qaFile, ...removals };
}

/** Changes the inquiry that the request names, or adds a new one. */
export const useSaveInquiry = () =>
  useMutation<string | undefined, InquiryRequest>({
    look: lookFor(fetchStored, (before, now, { id }) => {
      const added = now.find((stored) => !before.includes(stored));
      return added && (id ?? added);
    }),
    async mutationFn(request, earlier) {
      const id = request.id ?? earlier;
      if (id) {
        const photos = earlier && photosOf(await fetchInquiry(id), request);
        const change = { ...request, ...photos, id };
        await apiClientV2.patch<unknown, InquiryRequest>(`inquiry/${id}`, change);
      } else await apiClientV2.post<unknown, InquiryRequest>("inquiry", request);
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
