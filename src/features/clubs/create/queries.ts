import { type ApiBody, apiClient, messageOf } from "@/core/api/client";
import { useMutation } from "@/core/mutation";
import { flash } from "@/core/utils/flash";
import { registerRequestedCenter } from "@/features/centers/queries";

import { clubBody } from "../form/queries";
import type { ClubValues } from "../form/rules";
import type { ClubCategoryCode, CreatedClub } from "../form/types";
import { invalidateMemberships } from "../queries";

const CENTER_FAILED = "볼링장 등록 요청을 보내지 못했습니다.";

/** `categories` holds the ids of the codes as text. */
export function useCreateClub(codes: readonly ClubCategoryCode[]) {
  return useMutation({
    once: true,
    async mutationFn(values: ClubValues) {
      const category = values.categories.map(
        (chosen) => codes.find(({ item_idx }) => String(item_idx) === chosen)?.item_idx ?? chosen,
      );
      const { data } = await apiClient.post<ApiBody<CreatedClub>>("club/make/register", {
        ...clubBody(values),
        center: values.center,
        category,
      });
      // The club exists by now: a failure here must not invite founding it again.
      const centerFailure = await registerRequestedCenter(data.club_idx, values.center).then(
        () => undefined,
        (error: unknown) => messageOf(error) ?? CENTER_FAILED,
      );
      return { club_idx: data.club_idx, centerFailure };
    },
    onSuccess({ centerFailure }) {
      invalidateMemberships();
      flash(`클럽이 개설되었습니다.\n${centerFailure ?? "마이볼링에서 내 클럽을 확인하세요."}`);
    },
  });
}
