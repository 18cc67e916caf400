import { queryOptions } from "@tanstack/react-query";

import { type ApiBody, apiClient, failureOf, messageOf } from "@/core/api/client";
import { useMutation } from "@/core/mutation";
import { QUERY_KEY, queryClient } from "@/core/query";
import { flash } from "@/core/utils/flash";
import type { Id } from "@/core/wire";
import { addMessage, fetchRoom, invalidateRooms } from "@/features/chats/queries";
import { timestamp } from "@/features/chats/shared/times";

import { hasForbiddenWord, invalidateClub, invalidateMemberships } from "../queries";
import type { ClubStanding, JoinAnswer, JoinRequest } from "../types";

/** Keyed by the nickname, so that a late answer never judges a newer one. */
export const forbiddenWordQuery = (nickName: string) =>
  queryOptions({
    queryKey: ["forbidden", nickName],
    queryFn: () => hasForbiddenWord(nickName),
    gcTime: 0,
  });

/** Asks anew, as a failed check may pass now. Gives whether the nickname is forbidden. */
export const useCheckNickName = () =>
  useMutation({
    mutationFn: (nickName: string) => queryClient.query(forbiddenWordQuery(nickName)),
  });

/** Drops what a guest has read of a club. What is on screen the stack refreshes after the sign-in. */
export const forgetClub = (id: number) =>
  queryClient.removeQueries({ queryKey: QUERY_KEY.CLUB(id).ROOT, type: "inactive" });

/** Ends once the club shows the new standing: until then its join button could be pressed again. */
export const useJoinClub = (onJoined?: () => void) =>
  useMutation({
    async mutationFn(request: JoinRequest) {
      const path = "club/member/join";
      const { data } = await apiClient.post<ApiBody<JoinAnswer | undefined>>(path, request);
      await invalidateClub(Number(request.club_idx));
      return data;
    },
    errorMessage: (error) => (failureOf(error).data ? undefined : messageOf(error)),
    onSuccess() {
      invalidateMemberships();
      onJoined?.();
    },
  });

interface Leave {
  clubId: number;
  memberId: Id;
  /** As it is before the leave. */
  my: ClubStanding;
}

async function writeLeaveNotice({ clubId, memberId, my }: Leave) {
  const room = (await fetchRoom({ club_idx: clubId })).data.room_info;
  if (!room?.room_id) return;
  await addMessage(room.room_id, {
    msg: `${my.clubNickName}(${my.memberName}) 회원이 탈퇴하였습니다.`,
    timestamp: timestamp(),
    mb_idx: String(memberId),
    notify: "out",
  });
}

/** Leaves a club; from its master that closes it. */
export const useLeaveClub = () =>
  useMutation({
    async mutationFn(leave: Leave) {
      await apiClient.post("club/member/out", { club_idx: String(leave.clubId) });
      // The member has left whether or not the room hears of it.
      writeLeaveNotice(leave).catch(() => undefined);
      const refreshed = invalidateClub(leave.clubId);
      // Of a closed club there is nothing to wait for.
      if (!leave.my.isMaster) await refreshed;
    },
    errorMessage: "오류가 발생했습니다. 다시 시도해주세요.",
    onSuccess() {
      invalidateMemberships();
      void invalidateRooms();
      flash("클럽 탈퇴가 완료되었습니다.");
    },
  });
