/*
 * Saves the post form, for a new post as for an edit, in a way that survives a try whose answer
 * was lost. Before a repeated try, a look at the server tells whether the earlier one was stored.
 * A new post found that way is updated instead of inserted twice, and an edit goes out again
 * without a second push to the clubs. `knownPosts` holds the ids already accounted for, so that
 * none of them passes for a fresh insert.
 */
import { type ApiBody, apiClient } from "@/core/api/client";
import { lookAfter } from "@/core/createMutation";
import { useMutation } from "@/core/mutation";
import { loaded, loading } from "@/core/store/slices/load";
import { store } from "@/core/store/store";
import { flash } from "@/core/utils/flash";
import { storedPhotos } from "@/ui/media/photoFile";

import {
  deletePost,
  fetchPost,
  fetchUsersPosts,
  invalidateUsersPosts,
  knownPosts,
  reloadPostLists,
  unlessDeleted,
} from "../queries";
import { photoChanges } from "../shared/postForm";
import { useChangeLook } from "../shared/useChangeLook";
import type { BoardPost, Endpoint, NewPost, PostChange, SavedPost } from "../types";
import { isSame } from "./form";

type PostRequest = NewPost | PostChange;

const save = async (endpoint: Endpoint, request: PostRequest) =>
  (await apiClient.post<ApiBody<SavedPost | undefined>, PostRequest>(endpoint, request)).data;

/**
 * Finds the result of a lost insert among the first page of the member's own posts. Title, board
 * and time must match, and the id must not be known yet: a second post with an equal title is
 * therefore not mistaken for the first.
 */
const lookForNew = lookAfter(async ({ board_idx, title }: PostRequest, isSince) => {
  const added = (await fetchUsersPosts({ type: "posts" }, 1)).find(
    (post) =>
      post.title.trim() === title.trim() &&
      post.boardId === Number(board_idx) &&
      isSince(post.regDate) &&
      !knownPosts.has(post.id),
  );
  return added && { post_idx: added.id };
});

/** Makes a new post that an earlier try has written into what the form says by now. */
async function rewrite({ post_idx }: SavedPost, request: PostRequest) {
  // The form may have changed since the lost try, its board included. If the stored post is on
  // board 2 and the form now says 4, the post is deleted and inserted anew; if it is gone already,
  // it is only inserted.
  const { board_idx } = request;
  knownPosts.add(Number(post_idx));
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
  // A post stays on its board.
  if (post) await deletePost({ board_idx: post.board_idx, post_idx });
  return save("board/insert", request);
}

/** `opened` is the post that the form changes. */
export function useSavePost(endpoint: Endpoint, opened?: BoardPost) {
  const isNew = endpoint === "board/insert";
  const { look, photosLeft } = useChangeLook(async (request: PostRequest) => {
    // The 0 only satisfies the type for a new post, where this look is not used.
    const { post_idx = 0 } = opened ?? {};
    const { data: post } = await fetchPost({ board_idx: request.board_idx, post_idx });
    // A save that changes nothing may be there for the clubs' push, which no post tells of.
    const isChange =
      request.boardFile.length + request.deleteFiles.length > 0 ||
      (opened !== undefined && !isSame(opened, request));
    // With the title changed from "A" to "B", a stored "B" means that the earlier save arrived,
    // and a stored "A" that it did not.
    const saved = isChange && isSame(post, request) ? { post_idx } : undefined;
    return { photos: storedPhotos(post.boardFile), saved };
  });
  return useMutation<SavedPost | undefined, PostRequest>({
    look: isNew ? lookForNew : look,
    optimistic: () => void store.dispatch(loading()),
    mutationFn(request, earlier) {
      if (isNew) return earlier ? rewrite(earlier, request) : save(endpoint, request);
      // Once stored, the clubs have heard of it.
      const isNotificationCenter = earlier ? undefined : request.isNotificationCenter;
      // The order of the spreads matters: the photos still left to change replace those of the
      // request.
      return save(endpoint, { ...request, ...photosLeft(request), isNotificationCenter });
    },
    once: true,
    reload() {
      reloadPostLists();
      void invalidateUsersPosts();
    },
    onSuccess(saved) {
      if (!isNew) return;
      if (saved) knownPosts.add(Number(saved.post_idx));
      flash("등록되었습니다.");
    },
    onSettled: () => store.dispatch(loaded()),
  });
}
