import { type ApiBody, apiClient } from "@/core/api/client";
import { lookAfter, lookFor } from "@/core/createMutation";
import { useMutation } from "@/core/mutation";
import { loaded, loading } from "@/core/store/slices/load";
import { store } from "@/core/store/store";
import { flash } from "@/core/utils/flash";
import type { Id } from "@/core/wire";
import { storedPhotos } from "@/ui/media/photoFile";

import {
  deletePost,
  fetchContent,
  fetchPost,
  fetchUsersPosts,
  invalidateUsersPosts,
  reloadPostLists,
  unlessDeleted,
} from "../queries";
import { photoChanges } from "../shared/postForm";
import type { Endpoint, NewPost, PostChange, SavedPost } from "../types";

type PostRequest = NewPost | PostChange;

const save = async (endpoint: Endpoint, request: PostRequest) =>
  (await apiClient.post<ApiBody<SavedPost | undefined>, PostRequest>(endpoint, request)).data;

const lookForNew = lookAfter(async ({ board_idx, title }: PostRequest, isSince) => {
  const added = (await fetchUsersPosts({ type: "posts" }, 1)).find(
    (post) =>
      post.title === title.trim() && post.boardId === Number(board_idx) && isSince(post.regDate),
  );
  return added && { post_idx: added.id };
});

const lookForChange = lookFor(
  ({ board_idx, post_idx = 0 }: { board_idx: Id; post_idx?: Id }) =>
    fetchContent({ board_idx, post_idx }),
  (before, now, { post_idx }) => (before !== now && post_idx ? { post_idx } : undefined),
);

/** Makes a post that an earlier try has written into what the form says by now. */
async function rewrite({ post_idx }: SavedPost, request: PostRequest) {
  const { board_idx } = request;
  const post = (await unlessDeleted(fetchPost({ board_idx, post_idx })))?.data;
  if (post && Number(post.board_idx) === Number(board_idx)) {
    await save("board/update", {
      ...request,
      post_idx,
      status: undefined,
      // The clubs have heard of it.
      isNotificationCenter: undefined,
      ...photoChanges(storedPhotos(post.boardFile), request.file),
    });
    return { post_idx };
  }
  // The server says that it is gone.
  if ("post_idx" in request) return save("board/update", request);
  // A post stays on its board.
  if (post) await deletePost({ board_idx: post.board_idx, post_idx });
  return save("board/insert", request);
}

export function useSavePost(endpoint: Endpoint) {
  const isNew = endpoint === "board/insert";
  return useMutation<SavedPost | undefined, PostRequest>({
    look: isNew ? lookForNew : lookForChange,
    optimistic: () => void store.dispatch(loading()),
    mutationFn: (request, earlier) =>
      earlier ? rewrite(earlier, request) : save(endpoint, request),
    once: true,
    reload() {
      reloadPostLists();
      void invalidateUsersPosts();
    },
    onSuccess: () => isNew && flash("등록되었습니다."),
    onSettled: () => store.dispatch(loaded()),
  });
}
