/*
 * Loads the club's recent games and shows a skeleton, the cards, an empty note or a retry. It also
 * tells its parent when the first request has settled, which the home tab waits for before it
 * becomes visible.
 */
import { useQuery } from "@tanstack/react-query";
import { useEffect } from "react";
import { View } from "react-native";

import { palette } from "@/core/palette";
import { classes, vw } from "@/core/styles";
import { Base } from "@/ui/Base";
import { FailedSection } from "@/ui/lists/FailedSection";
import { SkeletonBlock } from "@/ui/loading/SkeletonBlock";

import { GameCardv2 } from "../games/GameCardv2";
import { recentGamesQuery } from "../queries";
import type { Club } from "../types";

interface RecentGamesProps {
  club: Club;
  /** The request has settled, failed or not. */
  onLoaded?: () => void;
}

export function RecentGames({ club, onLoaded }: RecentGamesProps) {
  const { data: games, isFetched, isPending, refetch } = useQuery(recentGamesQuery(club.id));

  useEffect(() => {
    // isFetched turns true after a failure as well as a success. onLoaded is a dependency, so a
    // caller passing a new function on each render gets called again and must tolerate that.
    if (isFetched) onLoaded?.();
  }, [isFetched, onLoaded]);

  // Past this line, missing `games` can only mean a failed load, which is what the retry below
  // relies on. An empty list is a successful answer.
  if (isPending) return <SkeletonBlock height={vw(250)} />;
  return (
    <View style={classes("p-30 gap-20 bg-slate50")}>
      {games?.map((game) => (
        <GameCardv2 key={game.id} club={club} game={game} />
      ))}
      {games?.length === 0 && (
        <View style={classes("h-90 rounded-20 flex-center bg-white")}>
          <Base size={26} color={palette.gray200}>
            현재 등록된 모임 일정이 없습니다.
          </Base>
        </View>
      )}
      {!games && (
        <View style={classes("rounded-20 bg-white")}>
          <FailedSection onRetry={() => void refetch()}>
            모임 일정을 불러오지 못했습니다.
          </FailedSection>
        </View>
      )}
    </View>
  );
}
