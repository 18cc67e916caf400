import { type ApiBody, apiClient } from "@/core/api/client";
import { useMutation } from "@/core/mutation";
import { loaded, loading } from "@/core/store/slices/load";
import { store } from "@/core/store/store";
import { flash } from "@/core/utils/flash";

import { invalidateUsersPosts, reloadPostLists } from "../queries";
import type { Endpoint, SavedPost } from "../types";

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
