import { queryOptions } from "@tanstack/react-query";

import { apiClientV2, failureOf, messageOf } from "@/core/api/client";
import { useMutation } from "@/core/mutation";
import { queryClient } from "@/core/query";
import type { AuthUser } from "@/core/session/types";
import { getSignedInUser } from "@/core/store/queries";
import { updateUser } from "@/core/store/slices/auth";
import { store } from "@/core/store/store";
import { changesOf } from "@/core/utils/changes";
import { fetchIdentity } from "@/features/auth/queries";
import type { IdentityRecord, NickNameAnswer } from "@/features/auth/types";

import { applyProfileChange, lookAtMember } from "../profile/queries";
import type { ProfileChange } from "../profile/types";
import { certifiedFacts } from "./identity";
import type { CertifiedMember, NickNameChange } from "./types";

export const isBlocked = (error: unknown) => failureOf(error).errorCode === "USER_BLOCKED";

const hasAll = (member: AuthUser, facts: Partial<AuthUser>) =>
  Object.keys(changesOf<Partial<AuthUser>>(member, facts)).length === 0;

/** For a member who counts as uncertified: the answer to the certification may have been lost. */
export const certificationQuery = queryOptions({
  queryKey: ["users", "certification"],
  async queryFn() {
    const { is_identified, member_name, gender, birth, phone } = await getSignedInUser();
    // Nothing else: the nickname may be changing meanwhile.
    const facts = { is_identified, member_name, gender, birth, phone };
    const isCertified = is_identified === "T";
    if (isCertified) store.dispatch(updateUser(facts));
    return isCertified;
  },
});

/** Looks a certification up and saves it. `saving` is the record while its save is under way. */
export function useCertify(userId: string) {
  const save = useMutation<unknown, IdentityRecord>({
    look: lookAtMember((member, record) => hasAll(member, certifiedFacts(record))),
    mutationFn: (record) =>
      apiClientV2.post<unknown, CertifiedMember>("/users/identity", { ...record, userId }),
    queue: true,
    onSuccess: (_, record) =>
      applyProfileChange(certifiedFacts(record), "본인인증 및 정보수정이 완료되었습니다."),
  });
  const lookUp = useMutation({
    mutationFn: (impUid: string) => fetchIdentity(impUid, "mypage"),
    errorMessage: (error) => (isBlocked(error) ? undefined : messageOf(error)),
    onSuccess: (record) => record && save.mutate(record),
  });
  return { certify: lookUp.mutate, saving: save.pending.at(-1) };
}

export const nickNameQuery = (nickname: string) =>
  queryOptions({
    queryKey: ["users", "nickname", nickname],
    async queryFn() {
      const path = `users/nickname/available?nickname=${encodeURIComponent(nickname)}`;
      return (await apiClientV2.get<NickNameAnswer>(path)).data;
    },
    gcTime: 0,
  });

/** The change goes out only once the server has called this very text available. */
export const useChangeNickName = () =>
  useMutation<unknown, string>({
    // Before the check, too: the member's own new nickname is no longer available.
    look: lookAtMember(({ nick_name }, nickname) => nick_name === nickname),
    async mutationFn(nickname) {
      // A second tap: the server would call the member's own nickname taken.
      if (store.getState().auth.user?.nick_name === nickname) return;
      const { available, message } = await queryClient.query(nickNameQuery(nickname));
      if (!available) throw new Error(message || "사용할 수 없는 닉네임입니다.");
      await apiClientV2.patch<unknown, NickNameChange>("users/nickname", { nickname });
    },
    queue: true,
    errorMessage: (error) => (error instanceof Error ? error.message : messageOf(error)),
    onSuccess: (_, nick_name) => applyProfileChange({ nick_name }, "닉네임이 변경되었습니다."),
  });

export type HandicapFacts = Pick<AuthUser, "is_disabled_person" | "player_type">;

export const useSaveHandicap = () =>
  useMutation<unknown, HandicapFacts>({
    look: lookAtMember(hasAll),
    mutationFn: ({ is_disabled_person, player_type }) =>
      apiClientV2.patch<unknown, ProfileChange>("users", {
        isDisabledPerson: is_disabled_person ?? undefined,
        playerType: player_type ?? undefined,
      }),
    queue: true,
    onSuccess: (_, facts) => applyProfileChange(facts, "핸디설정이 변경되었습니다."),
  });
