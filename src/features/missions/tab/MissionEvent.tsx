/*
 * Lists the missions of the store's first page whose end still lies ahead. The component only
 * dispatches the request; the slice hands back `missions` and `status`, and renderMissions picks
 * cards, a notice or a skeleton from them.
 */
import { useIsFocused } from "@react-navigation/native";
import { useEffect, useState } from "react";
import { View } from "react-native";

import { now } from "@/core/clock";
import { missionsAsync } from "@/core/store/slices/missions";
import { useAppDispatch, useAppSelector } from "@/core/store/store";
import { classes } from "@/core/styles";
import { CategoryTitle } from "@/ui/cards/CategoryTitle";
import { ListNotice } from "@/ui/lists/ListNotice";

import { MissionCard } from "../shared/MissionCard";
import { MissionListSkeleton } from "../shared/MissionListSkeleton";

const firstPage = () => missionsAsync.request({ page: 1, type: "" });

/** Those of the first page of missions that have not ended. */
export function MissionEvent() {
  const dispatch = useAppDispatch();
  const { missions, status } = useAppSelector((state) => state.missions);
  // The end is compared with the clock on each render, so a mission drops out at the next render
  // after it ends, not at that very moment. An end that cannot be parsed compares as false and
  // leaves its mission out too.
  const running = missions.filter(({ endedAt }) => new Date(endedAt) > now());
  // The list is emptied for every reload; what lies below it must not jump meanwhile.
  const [height, setHeight] = useState(0);

  const isFocused = useIsFocused();
  // `isFocused` is not read inside, but as a dependency it sends the request on mount and at each
  // change of focus, gain or loss. `void` is there because React accepts only a cleanup function
  // or undefined from an effect.
  useEffect(() => void dispatch(firstPage()), [dispatch, isFocused]);

  // Rows are tested before the status, so cards that are still in the store stay up even if a
  // reload fails.
  function renderMissions() {
    if (running.length > 0)
      return (
        <View
          style={classes("mx-n24 my-n20")}
          onLayout={({ nativeEvent }) => setHeight((known) => nativeEvent.layout.height || known)}
        >
          {running.map((mission) => (
            <MissionCard key={mission.id} mission={mission} mainlist />
          ))}
        </View>
      );
    if (status === "loaded")
      return <ListNotice kind="empty">진행중인 이벤트가 없습니다.</ListNotice>;
    if (status === "failed")
      return (
        <ListNotice kind="failed" onRetry={() => dispatch(firstPage())}>
          미션을 불러오지 못했습니다.
        </ListNotice>
      );
    // A height of 0 means that no list has been measured yet, and `|| undefined` lets the skeleton
    // size itself. After a list of 640 it is held to 640 and the rest is cut off.
    return (
      <View style={[classes("my-n20 py-20 overflow-hidden"), { height: height || undefined }]}>
        <MissionListSkeleton />
      </View>
    );
  }

  return (
    <View>
      <CategoryTitle title="⚡ 진행중인 이벤트" root="MissionMain" />
      {renderMissions()}
    </View>
  );
}
