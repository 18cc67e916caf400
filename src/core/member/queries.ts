import { queryOptions } from "@tanstack/react-query";

import { type ApiBody, apiClient } from "@/core/api/client";

import type { MemberInfo, MemberInfoAnswer, MemberInfoRequest } from "./types";

/** Reaches the profiles and the records of all members. */
export const MEMBER_KEY = ["my"] as const;
/** Reaches the profiles of all members. */
export const MEMBER_INFO_KEY = [...MEMBER_KEY, "info"] as const;

export async function fetchMemberInfo(body?: MemberInfoRequest): Promise<MemberInfo> {
  const { data } = await apiClient.post<ApiBody<MemberInfoAnswer>, MemberInfoRequest>(
    "my/info",
    body,
  );
  return {
    member: data.member,
    my_club: data.my_club ?? [],
    follow: { following_list: data.follow?.following_list ?? [] },
  };
}

/** A member's profile, clubs and followed members. */
export const memberInfoQuery = (memberId: number) =>
  queryOptions({
    queryKey: [...MEMBER_INFO_KEY, memberId],
    queryFn: () => fetchMemberInfo({ ot_mb_idx: memberId }),
  });

/** The signed-in member's entry of the same cache, requested without a body. */
export const ownInfoQuery = (ownId: number) =>
  queryOptions({ ...memberInfoQuery(ownId), queryFn: () => fetchMemberInfo() });
