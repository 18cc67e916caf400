/*
 * Shows a mission with its list of items and keeps one vote sheet next to the scrolling content.
 * The list comes from a query that is fetched again on refresh, on retry and after a lost socket
 * connection. The item being voted for travels through the store: the sheet opens while the store
 * holds one, and closing it clears the choice and fetches the counts again.
 */
import { useQuery } from "@tanstack/react-query";
import { useEffect, useState } from "react";
import { ScrollView, View } from "react-native";

import { now } from "@/core/clock";
import { modalHide } from "@/core/store/slices/voteItem";
import { useAppDispatch, useAppSelector } from "@/core/store/store";
import { classes } from "@/core/styles";
import { FailedNotice } from "@/ui/lists/FailedNotice";

import { AsOfStamp } from "../shared/AsOfStamp";
import { MissionCarousel } from "../shared/MissionCarousel";
import { MissionContents as VoteContents } from "../shared/MissionContents";
import { useMissionSocket } from "../shared/useMissionSocket";
import type { MissionInfo } from "../types";
import { invalidateVotes, itemBallot, voteItemsQuery } from "./queries";
import { VoteItemCard } from "./VoteItemCard";
import { VoteSheet } from "./VoteSheet";

/** The page of a mission in which members vote for listed items. */
export function VoteShow({ mission }: { mission: MissionInfo }) {
  const dispatch = useAppDispatch();
  // The store outlives this page, so a choice left there by an earlier visit is dismissed on
  // mount.
  useEffect(() => {
    dispatch(modalHide());
  }, [dispatch]);

  return (
    <>
      <ScrollView showsVerticalScrollIndicator={false}>
        <MissionCarousel mission={mission} />
        <VoteContents mission={mission} />
        <VoteItems mission={mission} />
      </ScrollView>
      <VoteItemConfirmModal missionId={mission.id} />
    </>
  );
}

function VoteItems({ mission }: { mission: MissionInfo }) {
  // The function itself is passed, so React calls it once and the time stays fixed. It stands in
  // until an answer brings its own fetchedAt.
  const [shownAt] = useState(now);
  const { data, isError, error } = useQuery(voteItemsQuery(mission.id));
  const getVoteItems = () => invalidateVotes(mission.id);
  useMissionSocket(mission.id, { onReconnect: getVoteItems });

  const asOf = data?.fetchedAt ?? shownAt;
  // Judged by the time of the last answer, not by a running clock, so the buttons and the stamp
  // agree; a new fetch moves both.
  const isEnded = mission.progress === "close" || asOf > new Date(mission.endedAt);

  // An error is shown only while there is no data, so a failed refresh leaves the old list
  // standing. In each card's item the row is spread after the mission, which makes id the item's
  // and not the mission's.
  return (
    <View style={classes("mx-28 mt-10 pb-100")}>
      <AsOfStamp time={asOf} onRefresh={getVoteItems} />
      {isError && !data && <FailedNotice error={error} onRetry={getVoteItems} />}
      {data?.items.map((row, index) => (
        <VoteItemCard
          key={row.id}
          item={{ ...mission, ...row, index, totalVotes: data.totalVotes, isEnded }}
        />
      ))}
    </View>
  );
}

function VoteItemConfirmModal({ missionId }: { missionId: number }) {
  const dispatch = useAppDispatch();
  const voteItem = useAppSelector((state) => state.voteItem.voteItem);

  // Serves both a dismissal and the end of a try, so the counts are fetched again even when nobody
  // voted.
  function close() {
    dispatch(modalHide());
    invalidateVotes(missionId);
  }

  return (
    <VoteSheet
      record={voteItem}
      nameOf={(item) => item.name}
      idOf={(item) => item.id}
      ballot={itemBallot(missionId)}
      showsStanding={(item) => Number(item.totalVotes?.myTotal) > 0}
      onClose={close}
      onAttempt={close}
    />
  );
}
