/*
 * Reads a club's join requests and carries out three changes: deciding about a request, editing a
 * member with an account, and editing one without. Both editors read the member anew before
 * posting and merge the form's edits with what is stored now. Their reload then covers the member
 * lists, the summary, the records and the club itself. In a club with a chat room, a notice is
 * written when an applicant is accepted or a member with an account is put out.
 */
import { queryOptions } from "@tanstack/react-query";

import { apiClient, apiClientV2 } from "@/core/api/client";
import { lookAfter } from "@/core/createMutation";
import { useMutation } from "@/core/mutation";
import { QUERY_KEY, queryClient } from "@/core/query";
import { mergeEdits } from "@/core/utils/changes";
import { flash } from "@/core/utils/flash";
import { toFlag } from "@/core/wire";
import { addMessage, invalidateRooms, writeReadMark } from "@/features/chats/queries";
import { timestamp } from "@/features/chats/shared/times";

import { findMember, invalidateMembers } from "../../members/queries";
import { invalidateMemberships } from "../../queries";
import { LEVEL } from "../../shared/levels";
import { markFields, type Person, personFields } from "../../shared/person";
import type { Club, ClubJoinRequest, ClubLevelCode, ClubMember, PersonUpdate } from "../../types";
import type { LevelUpdate, MemberUpdate } from "./types";

const FAILED = "오류가 발생했습니다.";

/**
 * The answer may be null, which becomes an empty list, so callers can search it without a check.
 */
const fetchJoinRequests = async (clubId: number) =>
  (await apiClientV2.get<ClubJoinRequest[] | null>(`clubs/${clubId}/members/requests`)).data || [];

export const joinRequestsQuery = (clubId: number) =>
  queryOptions({
    queryKey: QUERY_KEY.CLUB(clubId).MEMBERS.REQUESTS,
    queryFn: () => fetchJoinRequests(clubId),
  });

/**
 * Tells where the applicant stands now. A request still in the list means LEVEL.applicant;
 * otherwise the member's level counts, and whoever is in neither place is LEVEL.out. A refusal is
 * thus recognised by absence from both.
 */
async function levelOf(clubId: number, request: ClubJoinRequest): Promise<ClubLevelCode> {
  const requests = await fetchJoinRequests(clubId);
  if (requests.some(({ id }) => id === request.id)) return LEVEL.applicant;
  return (await findMember({ ...request, clubId }))?.levelCode ?? LEVEL.out;
}

/** The whole room reads the notice: it holds no birth date, sex or message of the applicant. */
function addJoinNotice(roomId: string, request: ClubJoinRequest, level: ClubLevelCode): void {
  // The message and the read mark share one time, so the new member's mark is not older than the
  // notice about them.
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
  /** Ends when the request is no longer on screen. */
  async function decided() {
    await invalidateMembers(club.id);
    return true;
  }
  // The look ends like the mutation itself when the applicant already stands at the wanted level,
  // and gives undefined otherwise. If LEVEL.regular was asked for and the request is still in the
  // list, levelOf answers LEVEL.applicant and the decision does not count as made.
  return useMutation({
    look: lookAfter(async (level) =>
      (await levelOf(club.id, request)) === level ? decided() : undefined,
    ),
    async mutationFn(level: ClubLevelCode) {
      await apiClient.post<unknown, LevelUpdate>("club/admin/member/level", {
        club_idx: String(club.id),
        clubmb_idx: String(request.id),
        level_code: String(level),
      });
      return decided();
    },
    once: true,
    errorMessage: FAILED,
    // Another manager may have decided meanwhile.
    onError: () => invalidateMembers(club.id),
    onSuccess(_, level) {
      // A refusal stops here: nobody has joined, so the room gets no notice and the rooms are not
      // reloaded.
      if (level === LEVEL.out) return flash("가입이 거절되었습니다.");
      flash("가입이 수락되었습니다.");
      if (club.chatRoom) addJoinNotice(club.chatRoom.roomId, request, level);
      void invalidateRooms();
    },
  });
}

/**
 * Query keys match by prefix, so without exact every cached query whose key begins with this one
 * would be reloaded too.
 */
const invalidateRecord = (clubId: number) =>
  queryClient.invalidateQueries({ queryKey: QUERY_KEY.CLUB(clubId).ROOT, exact: true });

/**
 * Resetting drops the loaded members back to their initial state, whereas the invalidated queries
 * go on showing their old data until the new arrives.
 */
function reloadMembers(clubId: number): void {
  const { MEMBERS, SUMMARY, RECORDS } = QUERY_KEY.CLUB(clubId);
  // Reset, not removed: a list on screen would not notice a removal.
  void queryClient.resetQueries({ queryKey: MEMBERS.ROOT });
  void invalidateRecord(clubId);
  for (const queryKey of [SUMMARY.MEMBERS, RECORDS.all])
    void queryClient.invalidateQueries({ queryKey });
  invalidateMemberships();
}

/** Makes the master a regular member in the cached record, and returns the undo. */
function giveUpRights(clubId: number) {
  const queryKey = QUERY_KEY.CLUB(clubId).ROOT;
  const before = queryClient.getQueryData<Club>(queryKey);
  // Without a cached record, or with one that holds no membership of the user, there is nothing to
  // change and so nothing to undo.
  if (!before?.my) return undefined;
  // A read already under way could otherwise land after the write below and bring the master's
  // rights back.
  void queryClient.cancelQueries({ queryKey, exact: true });
  const my = { ...before.my, levelCode: LEVEL.regular, isMaster: false, isManager: false };
  queryClient.setQueryData<Club>(queryKey, { ...before, my });
  return () => {
    queryClient.setQueryData<Club>(queryKey, before);
    // Only the answer may have been lost.
    void invalidateRecord(clubId);
  };
}

interface Standing extends Pick<Person, "isDisabled" | "isPro"> {
  /** `LEVEL.master` hands the club over, `LEVEL.out` puts the member out. */
  level: ClubLevelCode;
}

export interface MemberEdit extends Standing {
  member: ClubMember;
}

/** Rejects for whoever has left: what the form knows of them is out of date. */
async function readMember(known: ClubMember): Promise<ClubMember> {
  // The search starts from the known member, but the result is what is stored now, which the
  // editors need for their merge.
  const member = await findMember(known);
  if (!member) throw new Error("The member has left.");
  return member;
}

/**
 * Has the same fields as the form's edit, so that opened, edited and stored values can be compared
 * one by one.
 */
const standingOf = (member: ClubMember): Standing => ({
  level: member.levelCode,
  isDisabled: member.isDisabledPerson,
  isPro: member.playerType === "P",
});

/**
 * Fills the form and also serves as the opened state in the merge, so an untouched field is equal
 * in both. A missing name or birth date becomes an empty string.
 */
export const personOf = (member: ClubMember): Person => ({
  name: member.clubNickName ?? "",
  birth: member.birth ?? "",
  isFemale: member.isFemale,
  isDisabled: member.isDisabledPerson,
  isPro: member.playerType === "P",
});

export function useEditMember(clubId: number, chatRoom: Club["chatRoom"]) {
  return useMutation({
    async mutationFn({ member, ...edited }: MemberEdit) {
      // Comes before the post, so for a member who has left the mutation fails with nothing sent.
      const stored = standingOf(await readMember(member));
      // If the form opened with isDisabled false and isPro false, was saved with isDisabled true,
      // and isPro has meanwhile been stored as true, the opened state shows that only isDisabled
      // was edited here.
      const standing = mergeEdits({ opened: standingOf(member), edited, stored });
      await apiClient.post<unknown, MemberUpdate>("club/admin/member/pc/update", {
        club_idx: String(clubId),
        clubmb_idx: String(member.id),
        level_code: String(standing.level),
        ...markFields(standing),
      });
    },
    // Two edits of the same member share a key, whatever they change.
    keyOf: ({ member }) => member.id,
    // Only a handover touches the cache before the answer, as it takes the user's own rights away.
    // Other levels have nothing to undo.
    optimistic: ({ level }) => (level === LEVEL.master ? giveUpRights(clubId) : undefined),
    errorMessage: FAILED,
    reload: () => reloadMembers(clubId),
    onSuccess(_, { member, level }) {
      flash("변경되었습니다.");
      // Written only after the post has succeeded. The level is the one asked for in the form, not
      // the merged one.
      if (level === LEVEL.out && chatRoom) addExitNotice(chatRoom.roomId, member);
    },
  });
}

export function useEditUnauth(club: Club, member: ClubMember) {
  return useMutation({
    // An exit is told twice in the same request, by LEVEL.out as the level and by the isOut flag.
    // The edited details go along in either case.
    async mutationFn({ person: edited, isOut }: { person: Person; isOut: boolean }) {
      const stored = personOf(await readMember(member));
      await apiClient.post<unknown, PersonUpdate>("club/admin/member/update", {
        club_idx: String(club.id),
        clubmb_idx: String(member.id),
        ...personFields(mergeEdits({ opened: personOf(member), edited, stored })),
        level_code: String(isOut ? LEVEL.out : member.levelCode),
        isOut: toFlag(isOut),
      });
    },
    once: true,
    errorMessage: FAILED,
    // The same reload as for members with an account, since both kinds of edit can change the list
    // and the counts.
    reload: () => reloadMembers(club.id),
    onSuccess: () => flash("변경되었습니다."),
  });
}
