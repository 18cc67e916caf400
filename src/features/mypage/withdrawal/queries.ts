import { queryOptions } from "@tanstack/react-query";
import { useRef } from "react";

import { apiClient, wasAnswered, watchLogout } from "@/core/api/client";
import { ownInfoQuery } from "@/core/member/queries";
import { useMutation } from "@/core/mutation";
import { queryClient } from "@/core/query";
import { writeToken } from "@/core/session/token";
import { releaseScreens } from "@/core/session/waitingScreens";
import { getSignedInUser } from "@/core/store/queries";
import { store } from "@/core/store/store";
import { wait } from "@/core/utils/wait";
import { addMessage, removeReadMarks } from "@/features/chats/queries";
import { timestamp } from "@/features/chats/shared/times";
import { fetchClubInfo } from "@/features/clubs/queries";

import { logoutEverywhere } from "../logout";
import type { Withdrawal } from "./types";

/** The document store waits for ever for a connection; the member should not. */
const DOCUMENTS_TIMEOUT = 5000;

/** The id of the account that the server knows this login by. */
export const accountIdQuery = () =>
  queryOptions({
    queryKey: ["account"],
    queryFn: async () => (await getSignedInUser()).member_idx,
  });

/** What each club's room will be told. It can only be looked up while the account exists. */
async function fetchLeaveNotices(memberId: string) {
  const { my_club } = await queryClient.query(ownInfoQuery(Number(memberId)));
  const notices = my_club.map(async ({ club_idx, room_id }) => {
    const { member } = await fetchClubInfo(club_idx);
    if (!room_id || !member) return [];
    const msg = `${member.club_nick_name}(${member.member_name}) 회원이 탈퇴하였습니다.`;
    return [{ room_id, msg, mb_idx: String(member.member_idx) }];
  });
  return (await Promise.all(notices)).flat();
}

type LeaveNotices = Awaited<ReturnType<typeof fetchLeaveNotices>>;

/** What follows once the account is gone. No room hears of a withdrawal before the server has accepted it. */
async function leave(mb_idx: string, notices: LeaveNotices): Promise<void> {
  // These writes need the login, so the logout waits for them. The account is gone even if they fail.
  const writes = Promise.allSettled([
    removeReadMarks(mb_idx),
    ...notices.map(({ room_id, ...notice }) =>
      addMessage(room_id, { ...notice, timestamp: timestamp(), notify: "out" }),
    ),
  ]);
  await Promise.race([writes, wait(DOCUMENTS_TIMEOUT)]);
  // Not in `onSuccess`, which is skipped when another request has found the login dead first.
  logoutEverywhere(mb_idx);
}

/** Asks for the member. One who is gone is refused, or their login ends as if it had expired. */
async function isGone(): Promise<boolean> {
  const hasLoggedOut = watchLogout();
  const isRefused = await getSignedInUser({ untilDecided: true }).then(() => false, wasAnswered);
  if (!isRefused && !hasLoggedOut()) return false;
  // Nobody can sign in again for the screens that wait.
  releaseScreens();
  return true;
}

export function useWithdraw() {
  /** As `look` has asked for them before each try; a refusal ends that. */
  const notices = useRef(Promise.resolve<LeaveNotices>([]));
  return useMutation<true, string>({
    async look(mb_idx) {
      const { token } = store.getState().auth;
      notices.current = fetchLeaveNotices(mb_idx);
      const known = await notices.current;
      return async (): Promise<true | undefined> => {
        if (!(await isGone())) return undefined;
        // The rooms still know the login by which they were opened.
        await writeToken(token);
        await leave(mb_idx, known);
        return true;
      };
    },
    async mutationFn(mb_idx): Promise<true> {
      const known = await notices.current;
      await apiClient.post<unknown, Withdrawal>("member/modify/out", { mb_idx });
      await leave(mb_idx, known);
      return true;
    },
    once: true,
  });
}
