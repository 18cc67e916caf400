import { queryOptions } from "@tanstack/react-query";

import { apiClient, apiClientV2 } from "@/core/api/client";
import { useMutation } from "@/core/mutation";
import { QUERY_KEY, queryClient } from "@/core/query";
import { flash } from "@/core/utils/flash";
import { toFlag } from "@/core/wire";
import { addMessage, invalidateRooms, writeReadMark } from "@/features/chats/queries";
import { timestamp } from "@/features/chats/shared/times";

import { invalidateMembers } from "../../members/queries";
import { invalidateMemberships } from "../../queries";
import { LEVEL } from "../../shared/levels";
import { markFields, type Person, personFields } from "../../shared/person";
import type { Club, ClubJoinRequest, ClubLevelCode, ClubMember } from "../../types";

const FAILED = "오류가 발생했습니다.";

export const joinRequestsQuery = (clubId: number) =>
  queryOptions({
    queryKey: QUERY_KEY.CLUB(clubId).MEMBERS.REQUESTS,
    queryFn: async () =>
      (await apiClientV2.get<ClubJoinRequest[] | null>(`clubs/${clubId}/members/requests`)).data ||
      [],
  });

/** The whole room reads the notice: it holds no birth date, sex or message of the applicant. */
function addJoinNotice(roomId: string, request: ClubJoinRequest, level: ClubLevelCode): void {
  const at = timestamp();
  const member_idx = String(request.userId);
  const notice = addMessage(roomId, {
    msg: `${request.clubNickName}(${request.memberName}) 회원이 가입하였습니다.`,
    timestamp: at,
    mb_idx: member_idx,
    notify: "register",
    member: {
      member_idx,
      nick_name: request.nickName ?? "",
      club_nick_name: request.clubNickName,
      member_name: request.memberName,
      level_code: String(level),
    },
  });
  const mark = writeReadMark(member_idx, roomId, { lastest: at, reg_date: at });
  // The approval stands even if these writes fail.
  for (const write of [notice, mark]) write.catch(() => undefined);
}

function addExitNotice(roomId: string, member: ClubMember): void {
  addMessage(roomId, {
    msg: `${member.clubNickName}(${member.memberName}) 회원이 탈퇴하였습니다.`,
    timestamp: timestamp(),
    mb_idx: String(member.userId),
    notify: "out",
  }).catch(() => undefined);
}

/** Gives an applicant a level; `LEVEL.out` refuses. */
export function useDecideRequest(club: Club, request: ClubJoinRequest) {
  return useMutation({
    async mutationFn(level: ClubLevelCode) {
      await apiClient.post("club/admin/member/level", {
        club_idx: String(club.id),
        clubmb_idx: String(request.id),
        level_code: String(level),
      });
      await invalidateMembers(club.id);
    },
    once: true,
    errorMessage: FAILED,
    onSuccess(_, level) {
      if (level === LEVEL.out) return flash("가입이 거절되었습니다.");
      flash("가입이 수락되었습니다.");
      if (club.chatRoom) addJoinNotice(club.chatRoom.roomId, request, level);
      void invalidateRooms();
    },
  });
}

const invalidateRecord = (clubId: number) =>
  queryClient.invalidateQueries({ queryKey: QUERY_KEY.CLUB(clubId).ROOT, exact: true });

function afterEdit(clubId: number): void {
  const { MEMBERS, SUMMARY, RECORDS } = QUERY_KEY.CLUB(clubId);
  // Reset, not removed: a list on screen would not notice a removal.
  void queryClient.resetQueries({ queryKey: MEMBERS.ROOT });
  flash("변경되었습니다.");
  void invalidateRecord(clubId);
  for (const queryKey of [SUMMARY.MEMBERS, RECORDS.all])
    void queryClient.invalidateQueries({ queryKey });
  invalidateMemberships();
}

/** Makes the master a regular member in the cached record, and returns the undo. */
function giveUpRights(clubId: number) {
  const queryKey = QUERY_KEY.CLUB(clubId).ROOT;
  const before = queryClient.getQueryData<Club>(queryKey);
  if (!before?.my) return undefined;
  void queryClient.cancelQueries({ queryKey, exact: true });
  const my = { ...before.my, levelCode: LEVEL.regular, isMaster: false, isManager: false };
  queryClient.setQueryData<Club>(queryKey, { ...before, my });
  return () => {
    queryClient.setQueryData<Club>(queryKey, before);
    // Only the answer may have been lost.
    void invalidateRecord(clubId);
  };
}

export interface MemberEdit extends Pick<Person, "isDisabled" | "isPro"> {
  member: ClubMember;
  /** `LEVEL.master` hands the club over, `LEVEL.out` puts the member out. */
  level: ClubLevelCode;
}

export function useEditMember(club: Club) {
  return useMutation({
    mutationFn: (edit: MemberEdit) =>
      apiClient.post("club/admin/member/pc/update", {
        club_idx: String(club.id),
        clubmb_idx: String(edit.member.id),
        level_code: String(edit.level),
        ...markFields(edit),
      }),
    keyOf: ({ member }) => member.id,
    optimistic: ({ level }) => (level === LEVEL.master ? giveUpRights(club.id) : undefined),
    errorMessage: FAILED,
    onSuccess(_, { member, level }) {
      afterEdit(club.id);
      if (level === LEVEL.out && club.chatRoom) addExitNotice(club.chatRoom.roomId, member);
    },
  });
}

export function useEditUnauth(club: Club, member: ClubMember) {
  return useMutation({
    mutationFn: ({ person, isOut }: { person: Person; isOut: boolean }) =>
      apiClient.post("club/admin/member/update", {
        club_idx: String(club.id),
        clubmb_idx: String(member.id),
        ...personFields(person),
        level_code: String(isOut ? LEVEL.out : member.levelCode),
        isOut: toFlag(isOut),
      }),
    once: true,
    errorMessage: FAILED,
    onSuccess: () => afterEdit(club.id),
  });
}
