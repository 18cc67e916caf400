import { queryOptions } from "@tanstack/react-query";

import { type ApiBody, apiClient } from "@/core/api/client";
import { useMutation } from "@/core/mutation";
import { loaded, loading } from "@/core/store/slices/load";
import { store } from "@/core/store/store";
import { flash } from "@/core/utils/flash";

import { invalidateUsersPosts, type PostIds, reloadPostLists } from "../queries";
import type { Endpoint, PostAnswer, SavedPost } from "../types";

/** Fetched at every opening of the editor, and never again while the member types. */
export const editedPostQuery = (ids: PostIds) =>
  queryOptions({
    queryKey: ["posts", "edited", Number(ids.post_idx)],
    queryFn: async () => (await apiClient.post<PostAnswer>("board/detail", ids)).data,
    staleTime: Infinity,
    gcTime: 0,
  });

export const useSavePost = (endpoint: Endpoint) =>
  useMutation({
    async mutationFn(request: object) {
      store.dispatch(loading());
      return (await apiClient.post<ApiBody<SavedPost | undefined>>(endpoint, request)).data;
    },
    once: true,
    onSuccess() {
      reloadPostLists();
      void invalidateUsersPosts();
      if (endpoint === "board/insert") flash("등록되었습니다.");
    },
    onSettled: () => store.dispatch(loaded()),
  });
