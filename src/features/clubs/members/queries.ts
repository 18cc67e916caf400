import { apiClient, apiClientV2, type ApiBody } from "@/core/api/client";
import { useMutation } from "@/core/mutation";
import { QUERY_KEY, queryClient } from "@/core/query";
import { loaded, loading } from "@/core/store/slices/load";
import { useAppDispatch } from "@/core/store/store";
import { flash } from "@/core/utils/flash";
import type { Id } from "@/core/wire";
import { changeRows } from "@/ui/lists/paging";
import { useInfiniteList } from "@/ui/lists/useInfiniteList";

import { hasForbiddenWord, invalidateMemberships } from "../queries";
import { FORBIDDEN_WORD } from "../shared/nickName";
import { birthError, nameError, type Person, personFields } from "../shared/person";
import type { ClubMember, CreatedMember } from "../types";

export function useClubMembers({ clubId, keyword }: { clubId?: number; keyword: string }) {
  const list = useInfiniteList<ClubMember>({
    queryKey: QUERY_KEY.CLUB(clubId ?? 0).MEMBERS.lists(keyword),
    enabled: Boolean(clubId),
    idOf: (member) => member.id,
    async getPage(page, signal) {
      const params = { page, keyword: keyword || undefined };
      const path = `clubs/${clubId}/members`;
      return (await apiClientV2.get<ClubMember[] | null>(path, { params, signal })).data || [];
    },
  });
  return { ...list, members: list.rows };
}

/** Member lists, join requests and head counts. Resolves when what is on screen has come. */
export function invalidateMembers(clubId: number): Promise<unknown> {
  const { MEMBERS, SUMMARY } = QUERY_KEY.CLUB(clubId);
  invalidateMemberships();
  return Promise.all([
    queryClient.invalidateQueries({ queryKey: MEMBERS.ROOT }),
    queryClient.invalidateQueries({ queryKey: SUMMARY.MEMBERS }),
  ]);
}

interface NickNameChange {
  clubId: number;
  clubMemberId: number;
  clubNickName: string;
}

export function useUpdateClubMember() {
  const { mutate, isPending } = useMutation({
    mutationFn: ({ clubId, clubMemberId, clubNickName }: NickNameChange) =>
      apiClient.post("club/member/update", {
        club_idx: clubId,
        clubmb_idx: clubMemberId,
        club_nick_name: clubNickName,
      }),
    errorMessage: "변경하지 못했습니다.",
    onSuccess(_, { clubId, clubMemberId, clubNickName }) {
      const { ROOT, MEMBERS } = QUERY_KEY.CLUB(clubId);
      const rename = (rows: readonly ClubMember[]) =>
        rows.map((row) => (row.id === clubMemberId ? { ...row, clubNickName } : row));
      for (const [key] of queryClient.getQueriesData({ queryKey: MEMBERS.ROOT }))
        if (key.length === MEMBERS.lists("").length) changeRows(queryClient, key, rename);
      // The record's copy of the nickname goes into the leave notice.
      void queryClient.invalidateQueries({ queryKey: ROOT, exact: true });
      flash("변경되었습니다.");
    },
  });
  return { updateNickName: mutate, isPending };
}

/** The messages for a person's name and birth date; none when the person can be saved. */
export async function checkPerson(person: Person, subject: "이름" | "이름값"): Promise<string[]> {
  const name =
    nameError(person.name, subject) ??
    ((await hasForbiddenWord(person.name.trim())) ? FORBIDDEN_WORD : undefined);
  return [name, birthError(person.birth)].filter((message) => message !== undefined);
}

/** Enters people without an account as members of a club, all or none. */
export function useCreateMembers(club_idx: Id) {
  const dispatch = useAppDispatch();
  return useMutation({
    async mutationFn(people: readonly Person[]) {
      dispatch(loading());
      const new_member = people.map((person) => ({
        ...personFields(person),
        disabled_person: person.isDisabled,
        type: person.isPro,
        female: person.isFemale,
      }));
      const { data } = await apiClient.post<ApiBody<CreatedMember[] | null>>(
        "club/admin/member/newjoin",
        { club_idx, new_member },
      );
      return data ?? [];
    },
    onSuccess() {
      void invalidateMembers(Number(club_idx));
      flash("저장되었습니다.");
    },
    onSettled: () => dispatch(loaded()),
  });
}
