import { queryOptions } from "@tanstack/react-query";

import { type ApiBody, apiClient, failureOf, messageOf } from "@/core/api/client";
import { lookAfter } from "@/core/createMutation";
import { useMutation } from "@/core/mutation";
import { QUERY_KEY, queryClient } from "@/core/query";
import { flash } from "@/core/utils/flash";
import type { Id } from "@/core/wire";
import { addMessage, fetchRoom, invalidateRooms } from "@/features/chats/queries";
import { timestamp } from "@/features/chats/shared/times";

import { fetchClub, hasForbiddenWord, invalidateClub, invalidateMemberships } from "../queries";
import { LEVEL, levelIn } from "../shared/levels";
import type { ClubId, ClubStanding, JoinAnswer, JoinRequest } from "../types";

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

/** Ends when the club shows the new standing, by when the join button is gone and no other tap can follow. */
async function joined(club_idx: Id, clubmb_idx?: Id): Promise<{ clubmb_idx?: Id }> {
  await invalidateClub(Number(club_idx));
  return { clubmb_idx };
}

/** `onJoined` runs although the join button is gone by then. */
export const useJoinClub = (onJoined?: () => void) =>
  useMutation({
    look: lookAfter(async ({ club_idx }) =>
      levelIn(await fetchClub(Number(club_idx))) === LEVEL.out ? undefined : joined(club_idx),
    ),
    async mutationFn(request: JoinRequest) {
      type Answer = ApiBody<JoinAnswer | undefined>;
      const { data } = await apiClient.post<Answer, JoinRequest>("club/member/join", request);
      return joined(request.club_idx, data?.clubmb_idx);
    },
    errorMessage: (error) => (failureOf(error).data ? undefined : messageOf(error)),
    reload: invalidateMemberships,
    // The member may have asked on another phone.
    onError: (_, { club_idx }) => invalidateClub(Number(club_idx)),
    onSuccess: onJoined,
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

/** Whether the member is out of the club, or the club is closed. */
const hasLeft = ({ clubId }: Leave) =>
  fetchClub(clubId).then(
    (club) => !club.my?.isMyClub,
    (error: unknown) => {
      if (failureOf(error).statusCode === 404) return true;
      throw error;
    },
  );

async function left(leave: Leave): Promise<true> {
  // The member has left whether or not the room hears of it.
  writeLeaveNotice(leave).catch(() => undefined);
  const refreshed = invalidateClub(leave.clubId);
  // Of a closed club there is nothing to wait for.
  if (!leave.my.isMaster) await refreshed;
  return true;
}

/** Leaves a club; from its master that closes it. */
export const useLeaveClub = () =>
  useMutation({
    look: lookAfter(async (leave) => ((await hasLeft(leave)) ? left(leave) : undefined)),
    async mutationFn(leave: Leave) {
      await apiClient.post<unknown, ClubId>("club/member/out", { club_idx: String(leave.clubId) });
      return left(leave);
    },
    errorMessage: "오류가 발생했습니다. 다시 시도해주세요.",
    // A manager may have been quicker.
    onError: (_, { clubId }) => invalidateClub(clubId),
    onSuccess() {
      invalidateMemberships();
      void invalidateRooms();
      flash("클럽 탈퇴가 완료되었습니다.");
    },
  });
