import { queryOptions } from "@tanstack/react-query";

import { apiClientV2, messageOf } from "@/core/api/client";
import { lookAfter, lookFor, patchQueries } from "@/core/createMutation";
import { useMutation } from "@/core/mutation";
import { QUERY_KEY, queryClient } from "@/core/query";
import { flash } from "@/core/utils/flash";
import { wait } from "@/core/utils/wait";
import { invalidateClub, reuseMember } from "@/features/clubs/queries";
import { LEVEL } from "@/features/clubs/shared/levels";
import type { AttendanceChoice, CreatedMember } from "@/features/clubs/types";
import { remindMembers } from "@/features/meetups/queries";

import { gameQuery } from "../queries";
import type { GameIds } from "../types";
import { personOf } from "./rules";
import type { CreateMember, CreateMembers, GameMember, MemberChoice, OwnChoice } from "./types";

/** How long the reminder's dialog shows that it is sending, at least. */
const SENDING_TIME = 2700;

const pathOf = ({ clubId, gameId }: GameIds) => `clubs/${clubId}/games/${gameId}`;
const keysOf = ({ clubId, gameId }: GameIds) => QUERY_KEY.CLUB(clubId).GAME(gameId);

/** Those who gave this answer; without one, everybody. */
export const gameMembersQuery = (ids: GameIds, choice?: "T" | "F") =>
  queryOptions({
    queryKey: keysOf(ids).MEMBERS({ choice }),
    queryFn: async () => {
      const path = `${pathOf(ids)}/members`;
      return (await apiClientV2.get<GameMember[] | null>(path, { params: { choice } })).data || [];
    },
  });

export const invalidateAttendance = (ids: GameIds) =>
  void queryClient.invalidateQueries({ queryKey: keysOf(ids).MEMBERS_ALL });

/** The club's lists of games show the viewer's answer; their keys end in a filter or a name. */
const invalidateGameLists = ({ clubId }: GameIds) =>
  void queryClient.invalidateQueries({
    queryKey: QUERY_KEY.CLUB(clubId).GAMES.all,
    predicate: ({ queryKey }) => typeof queryKey[3] !== "number",
  });

/** The viewer's own answer, given in the panel of `list`. It leaves the other list at once. */
export const useChoice = (ids: GameIds, list: "T" | "F") =>
  useMutation({
    mutationFn: (choice: AttendanceChoice) =>
      apiClientV2.patch<unknown, OwnChoice>(`${pathOf(ids)}/choice`, { choice }),
    optimistic: () =>
      patchQueries<GameMember[]>(keysOf(ids).MEMBERS({ choice: list === "T" ? "F" : "T" }), (all) =>
        all.filter(({ isMe }) => !isMe),
      ),
    onSettled() {
      invalidateAttendance(ids);
      invalidateGameLists(ids);
    },
  });

export const useReminder = ({ clubId, gameId }: GameIds) =>
  useMutation<unknown>({
    // A second try is refused.
    look: lookAfter(
      async () => (await queryClient.query(gameQuery(clubId, gameId))).isRemindPush || undefined,
    ),
    mutationFn: () => Promise.all([remindMembers(clubId, gameId), wait(SENDING_TIME)]),
    once: true,
    onSuccess() {
      const { queryKey } = gameQuery(clubId, gameId);
      queryClient.setQueryData(queryKey, (game) => game && { ...game, isRemindPush: true });
      flash("알림을 모두 보냈습니다");
    },
  });

let taps = 0;
const nextTap = () => ++taps;

const withChoice = (members: GameMember[], { clubMemberId, choice }: MemberChoice) =>
  members.map((member) => (member.clubMemberId === clubMemberId ? { ...member, choice } : member));

/** The last tap on each member: the answer to an earlier one must not undo it on screen. */
const lastChanges = new Map<number, MemberChoice>();

/** The organiser's answer for somebody. Every tap shows at once and is a request of its own. */
export function useMemberChoice(ids: GameIds) {
  const { queryKey } = gameMembersQuery(ids);
  return useMutation({
    mutationFn: (change: MemberChoice) =>
      apiClientV2.patch<MemberChoice, MemberChoice>(`${pathOf(ids)}/admin/choice`, change),
    // A correction must not overtake what it corrects.
    keyOf: ({ clubMemberId }) => clubMemberId,
    queue: true,
    optimistic(change) {
      lastChanges.set(change.clubMemberId, change);
      return patchQueries<GameMember[]>(queryKey, (all) => withChoice(all, change));
    },
    onSuccess({ data }, change) {
      if (lastChanges.get(change.clubMemberId) === change)
        queryClient.setQueryData(queryKey, (all) => all && withChoice(all, data));
      for (const choice of ["T", "F"] as const)
        void queryClient.invalidateQueries({ queryKey: keysOf(ids).MEMBERS({ choice }) });
    },
    reload: () => invalidateGameLists(ids),
    onError: () => invalidateAttendance(ids),
  });
}

type Identity = Pick<CreateMember, "memberName" | "birth">;

/** Gives what the server has against a name and birth date; empty for nothing. */
export const useCheckMember = (ids: GameIds) =>
  useMutation({
    mutationFn: (params: Identity) =>
      apiClientV2.get(`/${pathOf(ids)}/members/valid`, { params }).then(
        () => "",
        (error: unknown) => messageOf(error) ?? "",
      ),
    keyOf: nextTap,
  });

/** Whoever has come under the names of these rows, if that is everybody. */
function findEntered(before: GameMember[], now: GameMember[], rows: CreateMember[]) {
  const known = new Set(before.map(({ clubMemberId }) => clubMemberId));
  const added = now.filter(({ clubMemberId }) => !known.has(clubMemberId));
  const entered = rows.flatMap(({ memberName }): CreatedMember[] => {
    const name = memberName.trim();
    const index = added.findIndex(({ clubMember }) => clubMember.memberName === name);
    return added.splice(index, index < 0 ? 0 : 1).map(({ clubMemberId }) => ({
      clubmb_idx: clubMemberId,
      club_nick_name: name,
      member_name: name,
    }));
  });
  return entered.length === rows.length ? entered : undefined;
}

export const useCreateGameMembers = (ids: GameIds) =>
  useMutation({
    look: lookFor(() => queryClient.query(gameMembersQuery(ids)), findEntered),
    async mutationFn(rows: CreateMember[], earlier: CreatedMember[] = []) {
      await Promise.all(
        earlier.map((member, index) => {
          const row = rows[index];
          return reuseMember(ids.clubId, member, row && personOf(row));
        }),
      );
      const members = rows.slice(earlier.length);
      const body = { levelCode: LEVEL.unregistered, members };
      if (members.length > 0)
        await apiClientV2.post<unknown, CreateMembers>(`${pathOf(ids)}/admin/members`, body);
      return earlier;
    },
    once: true,
    // They join the club too.
    reload: () => invalidateClub(ids.clubId),
    onSuccess: () => flash("저장되었습니다."),
  });
