/*
 * Reads, saves and deletes inquiries, and reloads the lists after a change. A save first looks
 * whether an earlier try has already reached the server, by comparing texts. Depending on that and
 * on the request's id, it changes an existing inquiry or posts a new one.
 */
import { queryOptions } from "@tanstack/react-query";

import { apiClientV2 } from "@/core/api/client";
import { lookAfter } from "@/core/createMutation";
import { useMutation } from "@/core/mutation";
import { QUERY_KEY, queryClient } from "@/core/query";
import { flash } from "@/core/utils/flash";
import type { Id } from "@/core/wire";
import { photoChanges } from "@/features/posts/shared/postForm";
import { useChangeLook } from "@/features/posts/shared/useChangeLook";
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
    // Entries without an id are dropped, since the list tells its items apart by it.
    keep: (inquiry) => Boolean(inquiry.id),
  });
}

const fetchInquiry = async (id: Id) => (await apiClientV2.get<Inquiry>(`inquiry/${id}`)).data;

/** Each screen loads its own, and keeps it only while it is open. */
export const inquiryQuery = (id: number, screenKey: string) =>
  queryOptions({
    queryKey: ["inquiry", id, screenKey],
    // Data that never goes stale is not fetched again by itself, so the detail screen calls
    // `refetch` after an edit.
    queryFn: () => fetchInquiry(id),
    staleTime: Infinity,
    gcTime: 0,
  });

export const deviceInfoQuery = queryOptions({ queryKey: ["deviceInfo"], queryFn: readDeviceInfo });

const reloadInquiries = () =>
  void queryClient.invalidateQueries({ queryKey: QUERY_KEY.INQUIRIES.all });

type Texts = Pick<Inquiry, "category" | "title" | "contents">;

/**
 * Outer blanks don't count, and null and empty contents compare equal because `join` writes both
 * as nothing: the title " 제목 " with null contents in "일반문의" gives "일반문의,제목,".
 */
const textsOf = ({ category, title, contents }: Texts) =>
  [category, title.trim(), contents?.trim()].join();

/** Inquiries that an earlier try has made: they don't tell whether a change of them has arrived. */
const found = new Set<string>();

const lookForNew = lookAfter(async (request: InquiryRequest, isSince) => {
  // A match needs the same texts, a date that `isSince` accepts and an id not yet in `found`. Just
  // the first page is searched.
  const added = (await fetchInquiries(1)).find(
    (inquiry) =>
      textsOf(inquiry) === textsOf(request) &&
      isSince(inquiry.regdate) &&
      !found.has(String(inquiry.id)),
  );
  return added && String(added.id);
});

async function readInquiry(request: InquiryRequest) {
  const inquiry = await fetchInquiry(request.id ?? "");
  // The id comes back as `saved` when the stored texts equal those sent. The photos are returned
  // either way.
  const saved = textsOf(inquiry) === textsOf(request) ? request.id : undefined;
  return { photos: storedPhotos(inquiry), saved };
}

type PhotoChanges = ReturnType<typeof photoChanges>;

/** `photos` is what an earlier try has left to do for them. */
async function change(id: string, request: InquiryRequest, photos?: PhotoChanges) {
  // Without `photos` the request's own paths and removals stay. Otherwise those in `photos` win,
  // because they are spread after the request.
  const { boardFile: qaFile = request.qaFile, ...removals } = photos ?? {};
  const changed = { ...request, qaFile, ...removals, id };
  await apiClientV2.patch<unknown, InquiryRequest>(`inquiry/${id}`, changed);
  return id;
}

/** Changes the inquiry that the request names, or adds a new one. */
export function useSaveInquiry() {
  const { look, photosLeft } = useChangeLook(readInquiry);
  return useMutation<string | undefined, InquiryRequest>({
    look: (request) => (request.id ? look(request) : lookForNew(request)),
    async mutationFn(request, earlier) {
      if (request.id) return change(request.id, request, photosLeft(request));
      // An earlier try has already added this inquiry, so another post would make a duplicate. It
      // is changed instead, with its stored photos compared to those in the form.
      if (earlier) {
        found.add(earlier);
        const stored = storedPhotos(await fetchInquiry(earlier));
        return change(earlier, request, photoChanges(stored, request.file));
      }
      await apiClientV2.post<unknown, InquiryRequest>("inquiry", request);
      return undefined;
    },
    once: true,
    reload: reloadInquiries,
    // Judged by the id of the request and not by the result, so a new inquiry that was completed
    // by a change is still announced as registered.
    onSuccess: (_, { id }) => flash(id ? "문의사항이 변경되었습니다." : "문의가 등록되었습니다."),
  });
}

export const useDeleteInquiry = (id: number) =>
  useMutation({
    mutationFn: () => apiClientV2.delete(`inquiry/${id}`),
    once: true,
    reload: reloadInquiries,
    onSuccess: () => flash("삭제가 완료되었습니다."),
  });
