/*
 * Reads the post summary and saves changes of the member's record, here the picture and the push
 * consent. Each save is sent to the server first and reaches the store on success. Where a save
 * gets no answer, `lookAtMember` fetches the member and compares the record with what was asked
 * for.
 */
import { queryOptions } from "@tanstack/react-query";
import dayjs from "dayjs";

import { apiClient, apiClientV2, messageOf } from "@/core/api/client";
import { now } from "@/core/clock";
import { MEMBER_INFO_KEY } from "@/core/member/queries";
import { useMutation } from "@/core/mutation";
import { QUERY_KEY, queryClient } from "@/core/query";
import type { AuthUser } from "@/core/session/types";
import { getSignedInUser } from "@/core/store/queries";
import { updateUser } from "@/core/store/slices/auth";
import { store } from "@/core/store/store";
import { flash } from "@/core/utils/flash";
import { toFlag } from "@/core/wire";

import type { PostsSummary, ProfileChange, PushConsent } from "./types";

/** Shows a saved change wherever the member is drawn. */
export function applyProfileChange(fields: Partial<AuthUser>, toast: string): void {
  // The store changes first, so screens reading the user are right before the refetch ends.
  store.dispatch(updateUser(fields));
  void queryClient.invalidateQueries({ queryKey: MEMBER_INFO_KEY });
  flash(toast);
}

/**
 * The `look` of a change of the member's own record, which says after silence whether it was made. Nothing
 * needs to be read before.
 */
export const lookAtMember =
  <Variables>(isMade: (member: AuthUser, variables: Variables) => boolean) =>
  async (variables: Variables) =>
  async () => {
    // The fetched member goes into the store whether or not it shows the change.
    const member = await getSignedInUser();
    store.dispatch(updateUser(member));
    // False becomes undefined: a record without the change leaves the outcome open and doesn't
    // claim that the save failed.
    return isMade(member, variables) || undefined;
  };

export const postsSummaryQuery = () =>
  queryOptions({
    queryKey: QUERY_KEY.USERS.POSTS.summary,
    queryFn: async () => (await apiClientV2.get<PostsSummary | null>("/users/posts-summary")).data,
  });

/** The empty path removes the picture. */
export const useUpdatePicture = () =>
  useMutation<unknown, string>({
    look: lookAtMember((member, picture) => member.picture === picture),
    mutationFn: (picture) => apiClientV2.patch<unknown, ProfileChange>("users", { picture }),
    queue: true,
    // The fixed text steps in when the error carries no message.
    errorMessage: (error) =>
      messageOf(error) || "프로필 사진 변경에 실패했습니다. 다시 시도해주세요.",
    onSuccess: (_, picture) => applyProfileChange({ picture }, "프로필 사진이 변경되었습니다."),
  });

export const useUpdatePush = () =>
  useMutation<unknown, boolean>({
    look: lookAtMember(({ is_push }, isOn) => is_push === toFlag(isOn)),
    mutationFn: (isOn) =>
      apiClient.post<unknown, PushConsent>("my/push/update", { is_push: toFlag(isOn) }),
    queue: true,
    // Updates the store alone, without the refetch that `applyProfileChange` starts. The toast's
    // second line gives the time at which the success was handled.
    onSuccess(_, isOn) {
      store.dispatch(updateUser({ is_push: toFlag(isOn) }));
      const answer = isOn ? "허용" : "거부";
      const time = dayjs(now()).format("M월 D일 HH:mm:ss");
      flash(`푸시 알림을 ${answer}하였습니다.\n수신${answer} : ${time}`);
    },
  });
