/*
 * Reads a club's members, renames one of them and enters people without an account. The reads
 * build on `fetchMembers`, which gets one page for a keyword: the endless list, the search for one
 * known member and the search for namesakes. After a rename the cached lists are edited in place,
 * while new members make them stale. For a creation, two readings of the namesakes can be compared
 * to recognise people who were entered already.
 */
import { apiClient, apiClientV2, type ApiBody } from "@/core/api/client";
import { lookAfter, lookFor } from "@/core/createMutation";
import { useMutation } from "@/core/mutation";
import { QUERY_KEY, queryClient } from "@/core/query";
import { loaded, loading } from "@/core/store/slices/load";
import { useAppDispatch } from "@/core/store/store";
import { flash } from "@/core/utils/flash";
import type { Id } from "@/core/wire";
import { changeRows } from "@/ui/lists/paging";
import { useInfiniteList } from "@/ui/lists/useInfiniteList";

import { fetchClub, hasForbiddenWord, invalidateMemberships, reuseMember } from "../queries";
import { LEVEL } from "../shared/levels";
import { FORBIDDEN_WORD } from "../shared/nickName";
import { birthError, nameError, type Person, personFields } from "../shared/person";
import type { ClubMember, CreatedMember } from "../types";
import type { NewPeople, NickNameUpdate } from "./types";

async function fetchMembers(
  clubId: number,
  { page, keyword }: { page: number; keyword: string },
  signal?: AbortSignal,
): Promise<ClubMember[]> {
  const path = `clubs/${clubId}/members`;
  // An empty keyword is passed as undefined, so that no search by name is asked for.
  const params = { page, keyword: keyword || undefined };
  return (await apiClientV2.get<ClubMember[] | null>(path, { params, signal })).data || [];
}

/** A member as stored by now, whatever others have renamed them to; nothing for whoever has left. */
export async function findMember(
  known: Pick<ClubMember, "clubId" | "id" | "clubNickName" | "memberName">,
): Promise<ClubMember | undefined> {
  // The known names go first, as they narrow the search. The empty keyword comes last and walks
  // the whole list, which still finds a member whose names have both changed.
  for (const keyword of [known.clubNickName, known.memberName, ""]) {
    const passed = new Set<number>();
    // The loop has no upper page; it ends on a find or on a page that brings nothing new. Pages
    // with the ids 1 and 2, then 3, then 3 again end at the third. An empty page ends it too, as
    // `every` is true of no rows.
    for (let page = 1; ; page++) {
      const rows = await fetchMembers(known.clubId, { page, keyword });
      const member = rows.find(({ id }) => id === known.id);
      if (member) return member;
      // A server may repeat its last page.
      if (rows.every(({ id }) => passed.has(id))) break;
      for (const { id } of rows) passed.add(id);
    }
  }
  return undefined;
}

/**
 * Without a `clubId` the query is off, and the 0 merely fills the key and the path.
 */
export function useClubMembers({ clubId, keyword }: { clubId?: number; keyword: string }) {
  const list = useInfiniteList<ClubMember>({
    queryKey: QUERY_KEY.CLUB(clubId ?? 0).MEMBERS.lists(keyword),
    enabled: Boolean(clubId),
    idOf: (member) => member.id,
    getPage: (page, signal) => fetchMembers(clubId ?? 0, { page, keyword }, signal),
  });
  return { ...list, members: list.rows };
}

/** Member lists, join requests and head counts. Resolves when what is on screen has come. */
export function invalidateMembers(clubId: number): Promise<unknown> {
  // `invalidateMemberships` is started but not waited for; the promise covers the two queries
  // after it.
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
  const { mutate, isPending } = useMutation<unknown, NickNameChange>({
    look: lookAfter(
      async ({ clubId, clubNickName }) =>
        (await fetchClub(clubId)).my?.clubNickName === clubNickName || undefined,
    ),
    mutationFn: ({ clubId, clubMemberId, clubNickName }) =>
      apiClient.post<unknown, NickNameUpdate>("club/member/update", {
        club_idx: clubId,
        clubmb_idx: clubMemberId,
        club_nick_name: clubNickName,
      }),
    errorMessage: "변경하지 못했습니다.",
    onSuccess(_, { clubId, clubMemberId, clubNickName }) {
      const { ROOT, MEMBERS } = QUERY_KEY.CLUB(clubId);
      const rename = (rows: readonly ClubMember[]) =>
        rows.map((row) => (row.id === clubMemberId ? { ...row, clubNickName } : row));
      // Writes the new nickname into the cached lists, whatever keyword they were read for, so no
      // fetch is needed. Other queries share this root, and the length of the key picks out those
      // built like a list's, whose rows `rename` can work on.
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
  // A name that fails `nameError` is not looked up for forbidden words, as `??` stops there. The
  // birth date is judged apart, so two messages can come back, the name's first.
  const name =
    nameError(person.name, subject) ??
    ((await hasForbiddenWord(person.name.trim())) ? FORBIDDEN_WORD : undefined);
  return [name, birthError(person.birth)].filter((message) => message !== undefined);
}

/** The members without an account who have one of these people's names. */
async function fetchNamesakes(club_idx: Id, people: readonly Person[]): Promise<ClubMember[]> {
  // Two people named alike need one request, so repeated names are dropped.
  const names = [...new Set(people.map(({ name }) => name.trim()))];
  const found = await Promise.all(
    names.map(async (keyword) => {
      const rows = await fetchMembers(Number(club_idx), { page: 1, keyword });
      return rows.filter((row) => row.levelCode === LEVEL.unregistered);
    }),
  );
  // Rows that the keyword found but whose nickname is a different one drop out, as `findCreated`
  // goes by the nickname too.
  return found.flat().filter(({ clubNickName }) => names.includes(clubNickName));
}

/** Whoever has come since, if that is everybody: they are created all or none. */
function findCreated(before: ClubMember[], now: ClubMember[], people: readonly Person[]) {
  const come = new Set(now.filter(({ id }) => !before.some((known) => known.id === id)));
  // Each person takes one row out of those that are new. A row with the same birth date is
  // preferred, then one that has none; a row with another birth date is not taken. With two people
  // named alike and one new row, the second finds nothing, and 1 being less than 2 gives undefined
  // below.
  const added = people.flatMap(({ name, birth }) => {
    const namesakes = [...come].filter((row) => row.clubNickName === name.trim());
    // Only managers are told birth dates.
    const row =
      namesakes.find((row) => (row.birth || "") === birth) ?? namesakes.find((row) => !row.birth);
    // Two people may be named alike.
    return row && come.delete(row) ? [row] : [];
  });
  if (added.length < people.length) return undefined;
  // The result keeps the order of `people`, which matters because `useCreateMembers` pairs earlier
  // members with people by index.
  return added.map(({ id, clubNickName, memberName }) => ({
    clubmb_idx: String(id),
    club_nick_name: clubNickName,
    member_name: memberName,
  }));
}

async function createMembers(club_idx: Id, people: readonly Person[]): Promise<CreatedMember[]> {
  const new_member = people.map((person) => ({
    ...personFields(person),
    disabled_person: person.isDisabled,
    type: person.isPro,
    female: person.isFemale,
  }));
  const { data } = await apiClient.post<ApiBody<CreatedMember[] | null>, NewPeople>(
    "club/admin/member/newjoin",
    { club_idx, new_member },
  );
  // An answer without data gives an empty list, so callers can spread it.
  return data ?? [];
}

/** Enters people without an account as members of a club, all or none. */
export function useCreateMembers(club_idx: Id) {
  const dispatch = useAppDispatch();
  return useMutation<CreatedMember[], readonly Person[]>({
    look: lookFor((people) => fetchNamesakes(club_idx, people), findCreated),
    // From the press on, also while the names are read.
    optimistic: () => void dispatch(loading()),
    // Members from an earlier try are reused and just the remaining people are created. With 2
    // earlier members and 3 people, the first two are paired by index and the third is posted.
    // With 3 earlier and 2 people, the third is passed on with no person, its result is cut off,
    // and nothing is posted.
    async mutationFn(people, earlier = []) {
      const reused = await Promise.all(
        earlier.map((member, index) => reuseMember(club_idx, member, people[index])),
      );
      const others = people.slice(earlier.length);
      return [
        ...reused.slice(0, people.length),
        ...(others.length > 0 ? await createMembers(club_idx, others) : []),
      ];
    },
    // Returns the promise of the refresh, so the mutation can wait for the lists on screen.
    reload: () => invalidateMembers(Number(club_idx)),
    onSuccess: () => flash("저장되었습니다."),
    // Takes back the loading state set at the press, after a failure as well as a success.
    onSettled: () => dispatch(loaded()),
  });
}
