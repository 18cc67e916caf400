/*
 * Holds two mutations bound to one id each: the first message to a teacher, and the like of a
 * lesson.
 */
import { LessonApiClient } from "@/core/api/client";
import { useMutation } from "@/core/mutation";
import { updateLike } from "@/core/store/slices/likeUpdateReducer";
import { store } from "@/core/store/store";
import type { Id } from "@/core/wire";
import { requestChat } from "@/features/chats/shared/requestChat";

import { refetchLike } from "../search/queries";
import type { LessonLike } from "../types";

export const useTeacherChat = (teacherId: Id) =>
  useMutation({ mutationFn: (firstMessage: string) => requestChat(teacherId, firstMessage) });

/** Called with what the tap is for. The server toggles; the search takes the result from the store. */
export const useLessonLike = (classId: Id) =>
  useMutation<LessonLike, boolean>({
    // Gives the refetched lesson only if its like is already the wanted one, otherwise undefined.
    look: async (wanted) => async () => {
      const found = await refetchLike(classId);
      return found?.like === wanted ? found : undefined;
    },
    // Posting toggles, so with `wanted` true and a found like of true a post would take the like
    // away.
    mutationFn: (wanted, found) =>
      found?.like === wanted ? found : LessonApiClient.post(`classes/${classId}/like`),
    // Both the flag and the count come from the answer, not from a local guess.
    onSuccess: ({ like, likes }) => store.dispatch(updateLike({ classId, liked: like, likes })),
  });
