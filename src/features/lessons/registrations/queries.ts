import { LessonApiClient } from "@/core/api/client";
import { useMutation } from "@/core/mutation";
import { flash } from "@/core/utils/flash";
import type { Id } from "@/core/wire";

import { invalidateLessons } from "../queries";

export const useCancelRegist = () =>
  useMutation({
    mutationFn: (id: Id) => LessonApiClient.delete(`classes/regist/${id}`),
    keyOf: (id) => id,
    onSuccess: () => flash("레슨 신청이 취소되었습니다."),
    // Also after a refusal: the teacher may have accepted meanwhile.
    onSettled: () => void invalidateLessons(),
  });
