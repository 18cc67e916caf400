/*
 * Draws the tab bar of a club, with a mark on "Games" while a game lies ahead. Pressing a tab
 * other than "Members" empties the member search.
 */
import type { MaterialTopTabBarProps } from "@react-navigation/material-top-tabs";
import { useQuery } from "@tanstack/react-query";
import dayjs from "dayjs";

import { now } from "@/core/clock";
import { setCurrentSearchMember } from "@/core/store/slices/searchClubMember";
import { store } from "@/core/store/store";
import { TopTabBar } from "@/ui/tabs/TopTabBar";

import { recentGamesQuery } from "../queries";
import type { Club, GameScheduleItem } from "../types";

/** Today's game is not upcoming any more. */
const hasUpcomingGame = (games: GameScheduleItem[]) =>
  games.some(({ gameDate }) => dayjs(gameDate).startOf("day").isAfter(now()));

function clearMemberSearch(tab: string) {
  // The keyword lives in the store, so it would otherwise outlast the change of tab.
  if (tab !== "Members") store.dispatch(setCurrentSearchMember(""));
}

export function ClubTabBar({ club, ...props }: MaterialTopTabBarProps & { club: Club }) {
  // `select` reduces the games to a yes or no. Until they are loaded the value is undefined and no
  // tab is marked.
  const { data: isMarked } = useQuery({ ...recentGamesQuery(club.id), select: hasUpcomingGame });
  return <TopTabBar {...props} marked={isMarked ? ["Games"] : []} onPress={clearMemberSearch} />;
}
