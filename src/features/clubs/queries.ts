import { queryOptions, skipToken, useQuery } from "@tanstack/react-query";

import { type ApiBody, apiClient, apiClientV2, wasAnswered } from "@/core/api/client";
import { MEMBER_INFO_KEY } from "@/core/member/queries";
import { QUERY_KEY, queryClient } from "@/core/query";
import { type Id, toFlag } from "@/core/wire";

import { LEVEL } from "./shared/levels";
import { emptyPerson, type Person, personFields } from "./shared/person";
import type {
  Club,
  ClubAnswer,
  ClubHandicapSetting,
  ClubId,
  ClubInfo,
  ClubMemberSummary,
  CreatedMember,
  GameScheduleItem,
  HandicapPolicy,
  NameCheck,
  PersonUpdate,
} from "./types";

/** Reads the record past the cache, for a save that must not put back what others have changed. */
export async function fetchClub(id: number): Promise<Club> {
  const { data: club } = await apiClientV2.get<ClubAnswer>(`clubs/${id}`);
  return {
    ...club,
    address: club.address ?? "",
    centerId: club.centerId ?? 0,
    centerName: club.centerName ?? "",
    symbol: club.symbol ?? "",
    intro: club.intro ?? "",
    categories: club.categories ?? [],
    age: { average: club.age?.average ?? 0 },
    chatRoom: club.chatRoom ?? undefined,
    my: club.my ?? undefined,
  };
}

export const clubQuery = (id: number | undefined) =>
  queryOptions({
    queryKey: QUERY_KEY.CLUB(id ?? 0).ROOT,
    queryFn: id ? () => fetchClub(id) : skipToken,
  });

/** A club's record; without an id nothing is requested. */
export function useClub(id: number | undefined) {
  const { data, isPending, isError, error, refetch } = useQuery(clubQuery(id));
  return { club: data, data, isPending, isError, error, refetch };
}

/** Fetches everything of a club again. Resolves when what is on screen has come. */
export const invalidateClub = (id: number): Promise<void> =>
  queryClient.invalidateQueries({ queryKey: QUERY_KEY.CLUB(id).ROOT });

/** Call after founding, joining, leaving or closing a club: members' pages list their clubs. */
export function invalidateMemberships(): void {
  void queryClient.invalidateQueries({ queryKey: MEMBER_INFO_KEY });
}

/** The club on the `api` host, with the caller's own membership. */
export const fetchClubInfo = async (club_idx: Id) =>
  (await apiClient.post<ApiBody<ClubInfo>, ClubId>("club/info", { club_idx })).data;

export const clubInfoQuery = (id: number) =>
  queryOptions({
    queryKey: [...QUERY_KEY.CLUB(id).ROOT, "info"],
    queryFn: () => fetchClubInfo(String(id)),
  });

export const memberSummaryQuery = (id: number) =>
  queryOptions({
    queryKey: QUERY_KEY.CLUB(id).SUMMARY.MEMBERS,
    queryFn: async () =>
      (await apiClientV2.get<ClubMemberSummary>(`clubs/${id}/summary/members`)).data,
  });

const getClubHandicap = async (id: number) =>
  (await apiClientV2.get<HandicapPolicy>(`clubs/${id}/handicaps`)).data;

export const handicapPolicyQuery = (id: number) =>
  queryOptions({
    queryKey: QUERY_KEY.CLUB(id).HANDICAPS,
    queryFn: () => getClubHandicap(id),
  });

export async function fetchHandicapSetting(id: number): Promise<ClubHandicapSetting> {
  const { data } = await apiClient.post<ApiBody<ClubHandicapSetting | null>, ClubId>(
    "club/admin/handicap/setting",
    { club_idx: String(id) },
  );
  return data ?? {};
}

export const handicapSettingQuery = (id: number) =>
  queryOptions({
    queryKey: QUERY_KEY.CLUB(id).ADMIN.HANDICAP.SETTING,
    queryFn: () => fetchHandicapSetting(id),
  });

export const recentGamesQuery = (id: number) =>
  queryOptions({
    queryKey: QUERY_KEY.CLUB(id).GAMES.RECENT,
    queryFn: async () =>
      (await apiClientV2.get<GameScheduleItem[] | null>(`clubs/${id}/games/recent`)).data || [],
  });

/** Whether a name holds a forbidden word: the server refuses it then. Fails when no answer came. */
export const hasForbiddenWord = (str: string): Promise<boolean> =>
  apiClient.post<unknown, NameCheck>("member/forbidden", { str }).then(
    () => false,
    (error: unknown) => {
      if (!wasAnswered(error)) throw error;
      return true;
    },
  );

/** Gives somebody who was created a moment ago the details of another card, or takes them out again. */
export async function reuseMember(
  club_idx: Id,
  member: CreatedMember,
  person: Person | undefined,
): Promise<CreatedMember> {
  const details = person ?? { ...emptyPerson, name: member.club_nick_name };
  const name = details.name.trim();
  await apiClient.post<unknown, PersonUpdate>("club/admin/member/update", {
    club_idx,
    clubmb_idx: member.clubmb_idx,
    ...personFields(details),
    level_code: String(person ? LEVEL.unregistered : LEVEL.out),
    isOut: toFlag(!person),
  });
  return { ...member, club_nick_name: name, member_name: name };
}
