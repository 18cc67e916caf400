/*
 * Queries for a league's groups and entrants, and the mutation that changes an entry. Both build
 * their keys with keysOf, which is how the mutation reaches the cached lists: it writes a change
 * into the setting lists at once, lays the server's answer over it, then has the lists reloaded.
 * Queries that need a group stay idle until its id is known.
 */
import { queryOptions, skipToken, type QueryKey } from "@tanstack/react-query";

import { apiClientV2, failureOf, wasAnswered } from "@/core/api/client";
import { patchQueries } from "@/core/createMutation";
import { useMutation } from "@/core/mutation";
import { QUERY_KEY, queryClient } from "@/core/query";

import type { LeagueGroupItem } from "../types";
import type { EntryChange, LeagueGroupMember, LeagueMemberSort } from "./types";

/**
 * The 0 lets a key be built before a group is chosen; nothing is fetched under it, as the queries
 * use skipToken then.
 */
const keysOf = (leagueId: number, groupId = 0) => QUERY_KEY.LEAGUES(leagueId).GROUPS.lists(groupId);
const invalidate = (queryKey: QueryKey) => void queryClient.invalidateQueries({ queryKey });

/**
 * Keys match by their beginning, so queries keyed below GROUPS.all are marked stale along with the
 * list of groups.
 */
export const invalidateGroups = (leagueId: number) =>
  invalidate(QUERY_KEY.LEAGUES(leagueId).GROUPS.all);

export const groupsQuery = (leagueId: number) =>
  queryOptions({
    queryKey: QUERY_KEY.LEAGUES(leagueId).GROUPS.all,
    // A null body becomes an empty list, so that a league without groups differs from one that has
    // not loaded.
    queryFn: async () =>
      (await apiClientV2.get<LeagueGroupItem[] | null>(`leagues/${leagueId}/groups`)).data || [],
  });

/**
 * Gives null for a member without an entry, also when the answer has no id. It cannot be
 * undefined, which TanStack Query does not accept as data.
 */
export const myEntryQuery = (leagueId: number, groupId?: number) =>
  queryOptions({
    queryKey: keysOf(leagueId, groupId).MY,
    queryFn: groupId
      ? async () => {
          const path = `leagues/${leagueId}/groups/${groupId}/my`;
          const { data } = await apiClientV2.get<LeagueGroupMember | null>(path);
          return data?.id ? data : null;
        }
      : skipToken,
  });

/**
 * The lists below read one endpoint and differ in key and params. Whatever changes the params has
 * to be in the key too, or different lists would share one cached result.
 */
const entriesQuery = (
  queryKey: QueryKey,
  leagueId: number,
  groupId: number | undefined,
  params: Record<string, string | number | undefined>,
) =>
  queryOptions({
    queryKey,
    queryFn: groupId
      ? async () => {
          const path = `leagues/${leagueId}/groups/${groupId}/members`;
          return (await apiClientV2.get<LeagueGroupMember[] | null>(path, { params })).data || [];
        }
      : skipToken,
  });

export const entrantsQuery = (
  leagueId: number,
  groupId: number | undefined,
  sort: LeagueMemberSort,
) => entriesQuery(keysOf(leagueId, groupId).MEMBERS(sort), leagueId, groupId, { sort });

export const managedEntrantsQuery = (leagueId: number, groupId?: number) =>
  entriesQuery(keysOf(leagueId, groupId).MEMBERS_ALL, leagueId, groupId, { "group-id": groupId });

export const settingsQuery = (
  leagueId: number,
  groupId: number | undefined,
  filter: { keyword: string; sort: LeagueMemberSort },
) => entriesQuery(keysOf(leagueId, groupId).SETTING(filter), leagueId, groupId, filter);

interface EntryWrite {
  entry: LeagueGroupMember;
  change: EntryChange;
}

/** Changes of one entry go out in the order of the taps, so that the last tap is what holds. */
export function useChangeEntry(leagueId: number) {
  // Works on the cache alone and sends nothing. Other entries keep their object identity.
  const show = ({ id, groupId }: LeagueGroupMember, values: Partial<LeagueGroupMember>) =>
    patchQueries<LeagueGroupMember[]>(keysOf(leagueId, groupId).SETTING_ALL, (entries) =>
      entries.map((entry) => (entry.id === id ? { ...entry, ...values } : entry)),
    );

  function reload({ groupId }: LeagueGroupMember) {
    invalidate(keysOf(leagueId, groupId).SETTING_ALL);
    invalidate(keysOf(leagueId, groupId).MEMBERS_ALL);
  }

  return useMutation({
    mutationFn: async ({ entry, change }: EntryWrite) => {
      const path = `leagues/${leagueId}/groups/${entry.groupId}/members/${entry.id}`;
      return (await apiClientV2.patch<Partial<LeagueGroupMember> | null, EntryChange>(path, change))
        .data;
    },
    keyOf: ({ entry }) => entry.id,
    queue: true,
    optimistic: ({ entry, change }) => show(entry, change),
    onSuccess(answer, { entry, change }) {
      // The answer is spread last, so the server's values win over what was sent; a null answer
      // adds nothing and leaves the change as it is.
      show(entry, { ...change, ...answer });
      reload(entry);
    },
    // Two refusals reveal the real state, which is written straight into the row. Without any
    // answer it is unknown whether the change was stored, so the lists are loaded again.
    onError(error, { entry }) {
      const { code } = failureOf(error);
      if (code === "ALREADY_CONFIRM") show(entry, { final: "confirm" });
      else if (code === "OVER_LIMIT") show(entry, { final: null });
      else if (!wasAnswered(error)) reload(entry);
    },
  });
}
