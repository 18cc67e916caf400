/*
 * Fetches the ids of the post that presents the push service.
 */
import { apiClientV2 } from "@/core/api/client";
import { useMutation } from "@/core/mutation";

import type { NoticePost } from "./types";

export const useFetchNoticePost = () =>
  useMutation({
    mutationFn: async () => {
      const { data } = await apiClientV2.get<NoticePost | null>("notifications/notice-posts");
      // An empty answer becomes a failure here, so success handlers can rely on a `postId`.
      if (!data?.postId) throw new Error("No post presents the push service.");
      return data;
    },
    errorMessage: "준비중입니다.",
  });
