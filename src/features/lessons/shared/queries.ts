import { useMutation } from "@/core/mutation";
import type { Id } from "@/core/wire";
import { requestChat } from "@/features/chats/shared/requestChat";

export const useTeacherChat = (teacherId: Id) =>
  useMutation({ mutationFn: (firstMessage: string) => requestChat(teacherId, firstMessage) });
