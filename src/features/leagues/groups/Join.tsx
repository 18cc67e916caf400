/*
 * Shows one group at a time: tabs to choose it, a card with the member's own entry, and the list
 * of entrants. `useGroups` supplies the group, whose id feeds two separate queries, so the
 * entrants can appear even if the own entry fails. That entry also decides whether the buttons for
 * the final float over the list. A new tab or order also calls `invalidateGroups`.
 */
import type { StackScreenProps } from "@react-navigation/stack";
import { useQuery } from "@tanstack/react-query";
import { useState } from "react";
import { View } from "react-native";

import { failureOf } from "@/core/api/client";
import { useUser } from "@/core/session/useAuth";
import { classes } from "@/core/styles";
import { parseId } from "@/core/wire";
import { Base } from "@/ui/Base";
import { FloatingFooterFlatList } from "@/ui/lists/FloatingFooterFlatList";

import { LeagueFinalButton } from "../final/LeagueFinalButton";
import type { LeagueStackRoutes } from "../routes";
import { useLeagueId } from "../useLeagueId";
import { entryList } from "./entryPieces";
import { GroupCard } from "./GroupCard";
import { GroupTabBar } from "./GroupTabBar";
import { MemberCard } from "./MemberCard";
import { NoEntrants } from "./NoEntrants";
import { entrantsQuery, invalidateGroups, myEntryQuery } from "./queries";
import { Sort } from "./Sort";
import type { LeagueMemberSort } from "./types";
import { useGroups } from "./useGroups";

/** Who bowls in each group of a competition. */
export default function Join({ route }: StackScreenProps<LeagueStackRoutes, "Join">) {
  const leagueId = useLeagueId(route.params.leagueId) ?? 0;
  const user = useUser();
  const [sort, setSort] = useState<LeagueMemberSort>("name");
  const { query, groups, group, select } = useGroups(leagueId, parseId(route.params.groupId));
  // Asked only for a signed-in member. A disabled query is not `isLoading`, so a visitor sees the
  // note about no application and not a card that stays busy.
  const {
    data: my,
    isLoading,
    isLoadingError,
    error,
    refetch,
  } = useQuery({
    ...myEntryQuery(leagueId, group?.id),
    enabled: !!user,
  });
  // A 404 is taken as having no entry in this group, so the card says that; other failures offer a
  // retry. `isLoadingError` covers just the first load, so a failed refetch keeps the entry
  // already shown.
  const hasEntryFailed = isLoadingError && failureOf(error).statusCode !== 404;
  // Nothing is sorted here: the rows keep the order in which the query returns them for this
  // `sort`.
  const entrants = useQuery(entrantsQuery(leagueId, group?.id, sort));
  const rows = entrants.data ?? [];

  // Has to follow the hooks, which must run in the same order on every render. Without a group it
  // is the groups' query that explains why, be it loading, failed or empty.
  if (!group) return <NoEntrants query={query} />;
  return (
    <FloatingFooterFlatList
      {...entryList(rows, (item, place) => <MemberCard item={item} {...place} onlyShowHandi />)}
      ListHeaderComponent={
        <View>
          <GroupTabBar
            groups={groups}
            selectedGroup={group}
            setSelectedGroup={(next) => {
              select(next);
              invalidateGroups(leagueId);
            }}
          />
          <GroupCard
            leagueId={leagueId}
            leagueTitle={route.params.title}
            group={group}
            my={my}
            isLoading={isLoading}
            onRetry={hasEntryFailed ? () => void refetch() : undefined}
          />
          <View style={classes("mt-30 mb-20 flex-row align-center justify-between")}>
            <Base size={28} isBold style={classes("ml-10")}>
              총 {group.members?.current ?? 0}명
            </Base>
            <Sort
              sort={sort}
              onChangeSort={(next) => {
                setSort(next);
                invalidateGroups(leagueId);
              }}
            />
          </View>
        </View>
      }
      ListEmptyComponent={<NoEntrants query={entrants} />}
      FloatingComponentStyle={classes("bottom-100")}
      FloatingComponent={
        my && (
          <LeagueFinalButton leagueId={leagueId} groupMemberId={my.id} groupMemberName={my.name} />
        )
      }
    />
  );
}
