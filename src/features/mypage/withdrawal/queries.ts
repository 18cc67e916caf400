import { queryOptions } from "@tanstack/react-query";

import { apiClient } from "@/core/api/client";
import { ownInfoQuery } from "@/core/member/queries";
import { useMutation } from "@/core/mutation";
import { queryClient } from "@/core/query";
import { getSignedInUser } from "@/core/store/queries";
import { wait } from "@/core/utils/wait";
import { addMessage, removeReadMarks } from "@/features/chats/queries";
import { timestamp } from "@/features/chats/shared/times";
import { fetchClubInfo } from "@/features/clubs/queries";

import { logoutEverywhere } from "../logout";

/** The document store waits for ever for a connection; the member should not. */
const DOCUMENTS_TIMEOUT = 5000;

/** The id of the account that the server knows this login by. */
export const accountIdQuery = () =>
  queryOptions({
    queryKey: ["my", "account"],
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

/** No room hears of a withdrawal before the server has accepted it. */
export const useWithdraw = () =>
  useMutation({
    async mutationFn(mb_idx: string) {
      const notices = await fetchLeaveNotices(mb_idx);
      await apiClient.post("member/modify/out", { mb_idx });

      // These writes need the login, so the logout waits for them. The account is gone even if they fail.
      const writes = Promise.allSettled([
        removeReadMarks(mb_idx),
        ...notices.map(({ room_id, ...notice }) =>
          addMessage(room_id, { ...notice, timestamp: timestamp(), notify: "out" }),
        ),
      ]);
      await Promise.race([writes, wait(DOCUMENTS_TIMEOUT)]);
      // Not in `onSuccess`, which is skipped when another request has found the login dead first.
      logoutEverywhere();
    },
    once: true,
  });
