import { useQuery } from "@tanstack/react-query";

import { type ApiBody, apiClient, messageOf } from "@/core/api/client";
import { fetchMemberInfo, ownInfoQuery } from "@/core/member/queries";
import { useMutation } from "@/core/mutation";
import { useUser } from "@/core/session/useAuth";
import { flash } from "@/core/utils/flash";
import type { Id } from "@/core/wire";
import { registerRequestedCenter } from "@/features/centers/queries";
import type { PickedCenter } from "@/features/centers/types";

import { clubBody } from "../form/queries";
import type { ClubValues } from "../form/rules";
import type { ClubCategoryCode, ClubUpdate, CreatedClub, NewClub } from "../form/types";
import { invalidateMemberships } from "../queries";

const CENTER_FAILED = "볼링장 등록 요청을 보내지 못했습니다.";

/** The club exists by now: a failure of the centre's request must not invite founding it again. */
const withCenter = async (club_idx: Id, center: PickedCenter | undefined) => ({
  club_idx,
  center,
  centerFailure: await registerRequestedCenter(club_idx, center).then(
    () => undefined,
    (error: unknown) => messageOf(error) ?? CENTER_FAILED,
  ),
});

/** `categories` holds the ids of the codes as text. */
export function useCreateClub(codes: readonly ClubCategoryCode[]) {
  const user = useUser();
  // Read while the form is filled in, so that founding need not wait for it.
  const own = useQuery({ ...ownInfoQuery(Number(user?.member_idx)), enabled: Boolean(user) });
  return useMutation({
    once: true,
    async look({ clubName, center }, earlier) {
      // Without them an older club of this name would pass for the new one.
      const { my_club: clubs } = own.data ?? (await fetchMemberInfo());
      // What an earlier try has founded does not tell whether a change of it has arrived.
      const before = [earlier, ...clubs].map((club) => Number(club?.club_idx));
      return async () => {
        const { my_club } = await fetchMemberInfo();
        const founded = my_club.find(
          ({ club_idx, club_name }) =>
            club_name === clubName.trim() && !before.includes(Number(club_idx)),
        );
        return founded && withCenter(founded.club_idx, center);
      };
    },
    async mutationFn(values: ClubValues, earlier?: Awaited<ReturnType<typeof withCenter>>) {
      const { center } = values;
      const category = values.categories.map(
        (chosen) => codes.find(({ item_idx }) => String(item_idx) === chosen)?.item_idx ?? chosen,
      );
      const body = { ...clubBody(values), category };
      if (earlier) {
        const { club_idx } = earlier;
        await apiClient.post<unknown, ClubUpdate>("club/admin/info/modify", {
          ...body,
          club_idx: String(club_idx),
        });
        return earlier.center === center ? earlier : withCenter(club_idx, center);
      }
      type Answer = ApiBody<CreatedClub>;
      const { data } = await apiClient.post<Answer, NewClub>("club/make/register", {
        ...body,
        center,
      });
      return withCenter(data.club_idx, center);
    },
    reload: invalidateMemberships,
    onSuccess({ centerFailure }) {
      flash(`클럽이 개설되었습니다.\n${centerFailure ?? "마이볼링에서 내 클럽을 확인하세요."}`);
    },
  });
}
