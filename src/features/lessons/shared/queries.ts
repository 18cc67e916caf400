import { LessonApiClient } from "@/core/api/client";
import { useMutation } from "@/core/mutation";
import { updateLike } from "@/core/store/slices/likeUpdateReducer";
import { store } from "@/core/store/store";
import type { Id } from "@/core/wire";
import { requestChat } from "@/features/chats/shared/requestChat";

import type { LessonLike } from "../types";

export const useTeacherChat = (teacherId: Id) =>
  useMutation({ mutationFn: (firstMessage: string) => requestChat(teacherId, firstMessage) });

/** The server toggles the like; the search takes the result from the store. */
export const useLessonLike = (classId: Id) =>
  useMutation({
    mutationFn: () => LessonApiClient.post<LessonLike>(`classes/${classId}/like`),
    onSuccess: ({ like, likes }) => store.dispatch(updateLike({ classId, liked: like, likes })),
  });
