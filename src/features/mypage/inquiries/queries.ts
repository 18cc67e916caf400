import { queryOptions } from "@tanstack/react-query";

import { apiClientV2 } from "@/core/api/client";
import { lookAfter, lookFor } from "@/core/createMutation";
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

const lookForNew = lookAfter(async ({ title }: InquiryRequest, isSince) => {
  const added = (await fetchInquiries(1)).find(
    (inquiry) => inquiry.title === title.trim() && isSince(inquiry.regdate),
  );
  return added && String(added.id);
});

/** A second save would store the photos of a change again. */
const lookForChange = lookFor(
  async ({ id = "" }: InquiryRequest) => {
    const { category, title, contents, files } = await fetchInquiry(id);
    return JSON.stringify([category, title, contents, files]);
  },
  (before, now, { id }) => (before === now ? undefined : id),
);

/** What is left to do for the photos after a try without an answer. */
function photosOf(inquiry: Inquiry, { file }: InquiryRequest) {
  const { boardFile: qaFile, ...removals } = photoChanges(storedPhotos(inquiry), file);
  return { qaFile, ...removals };
}

/** Changes the inquiry that the request names, or adds a new one. */
export const useSaveInquiry = () =>
  useMutation<string | undefined, InquiryRequest>({
    look: (request) => (request.id ? lookForChange(request) : lookForNew(request)),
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
