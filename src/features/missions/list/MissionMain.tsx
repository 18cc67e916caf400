/*
 * Shows the mission list with its filter tabs, paging, pull to refresh and sharing. The missions
 * live in the store, while the filter and page last asked for are local state; load changes that
 * state and requests the page together. Gaining or losing focus repeats the last request.
 */
import { useIsFocused } from "@react-navigation/native";
import { FlashList } from "@shopify/flash-list";
import { useEffect, useEffectEvent, useRef, useState } from "react";
import { View } from "react-native";

import type { RootScreenProps } from "@/core/navigation/rootRoute";
import { missionsAsync } from "@/core/store/slices/missions";
import { useAppDispatch, useAppSelector } from "@/core/store/store";
import { classes } from "@/core/styles";
import { MissionTransparentTab } from "@/ui/headers/MissionTransparentTab";
import { ListNotice } from "@/ui/lists/ListNotice";
import { RefreshControl } from "@/ui/lists/RefreshControl";
import type { ShareHandle } from "@/ui/share/ShareModal";

import { MissionCard } from "../shared/MissionCard";
import { MissionListSkeleton } from "../shared/MissionListSkeleton";
import { MissionShare } from "../shared/MissionShare";
import { FilterTabs, type MissionFilter } from "./FilterTabs";
import { NewMissionModal } from "./NewMissionModal";

const SPINNER_TIME = 1000;

export default function MissionMain({ navigation }: RootScreenProps<"MissionMain">) {
  const dispatch = useAppDispatch();
  const { missions, status } = useAppSelector((state) => state.missions);
  const [asked, setAsked] = useState<{ type: MissionFilter; page: number }>({ type: "", page: 1 });
  const { type, page } = asked;
  const shareSheet = useRef<ShareHandle>(null);

  // Takes the new request as an argument because the state set here is readable only on the next
  // render. Dispatching the old state would fetch the previous filter or page.
  function load(next: typeof asked) {
    setAsked(next);
    dispatch(missionsAsync.request(next));
  }

  const isFocused = useIsFocused();
  // An effect event reads the current filter and page without making them dependencies. Otherwise
  // each load would also trigger the focus effect and send its request twice.
  const reload = useEffectEvent(() => {
    // A screen that is closing leaves the shared list to the mission tab.
    const isOpen = navigation.getState().routes.some(({ name }) => name === "MissionMain");
    if (isOpen) dispatch(missionsAsync.request(asked));
  });
  // Runs on mount and again whenever focus is gained or lost.
  useEffect(() => reload(), [isFocused]);

  // Pressing the selected tab does nothing on page 1, but from page 3 it goes back to page 1.
  function chooseFilter(chosen: MissionFilter) {
    if (chosen !== type || page !== 1) load({ type: chosen, page: 1 });
  }

  // With page 2 asked for, reaching the end asks for page 3, or for page 2 again if it failed. An
  // empty list has nothing to continue.
  function loadMore() {
    // A page that failed is asked for again, or its missions would never be listed.
    if (missions.length > 0) load({ type, page: status === "failed" ? page : page + 1 });
  }

  const startOver = async () => load({ type, page: 1 });

  // Used only while the list is empty. Any status other than loading or loaded ends in the failure
  // notice with its retry.
  function renderEmpty() {
    if (status === "loading") return <MissionListSkeleton />;
    if (status === "loaded") return <ListNotice kind="empty">미션이 없습니다.</ListNotice>;
    return (
      <ListNotice kind="failed" onRetry={startOver}>
        미션을 불러오지 못했습니다.
      </ListNotice>
    );
  }

  return (
    <View style={classes("flex bg-slate50")}>
      <MissionTransparentTab
        navigation={navigation}
        share={() => shareSheet.current?.setVisible(true)}
      />
      <FilterTabs selected={type} onSelect={chooseFilter} />
      <FlashList
        data={missions}
        keyExtractor={({ id }) => String(id)}
        renderItem={({ item, index }) => (
          <MissionCard
            mission={item}
            isFirst={index === 0}
            isLast={index === missions.length - 1}
          />
        )}
        showsVerticalScrollIndicator={false}
        maintainVisibleContentPosition={{ disabled: true }}
        onEndReached={loadMore}
        refreshControl={<RefreshControl onRefresh={startOver} minRefreshTime={SPINNER_TIME} />}
        ListEmptyComponent={renderEmpty()}
      />
      <NewMissionModal />
      {missions[0] && <MissionShare ref={shareSheet} mission={missions[0]} description="" />}
    </View>
  );
}
