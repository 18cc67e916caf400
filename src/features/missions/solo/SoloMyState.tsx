/*
 * Requests the member's entries into the store's `solo` slice and shows them as pages of a
 * carousel. The request runs on focus, on refresh and on retry, and each run also sets the time in
 * the stamp. Loaded entries are shown even if a later request fails; with none, a failure comes
 * before the empty box, and until the answer is known nothing is drawn. A press on an entry goes
 * up to the parent through `onOpen`.
 */
import { useFocusEffect } from "@react-navigation/native";
import dayjs from "dayjs";
import { useCallback, useState } from "react";
import { View } from "react-native";

import { now } from "@/core/clock";
import { palette } from "@/core/palette";
import { myRecordsAsync } from "@/core/store/slices/solo";
import { useAppDispatch, useAppSelector } from "@/core/store/store";
import { classes, vw } from "@/core/styles";
import { scoreColor } from "@/core/utils/score";
import { Base } from "@/ui/Base";
import { Carousel } from "@/ui/Carousel";
import { FailedSection } from "@/ui/lists/FailedSection";
import { Touch } from "@/ui/Touch";

import { AsOfStamp } from "../shared/AsOfStamp";
import { EmptyBox } from "../shared/EmptyBox";
import { useMissionSocket } from "../shared/useMissionSocket";
import type { MissionInfo, SoloEntry } from "../types";
import { AverageAndTotal, Place } from "./entryParts";
import { shownValues } from "./rules";

interface SoloMyStateProps {
  mission: MissionInfo;
  /** Reloads the ranking. */
  recordRefresh: () => void;
  onOpen: (entry: SoloEntry) => void;
}

/** The member's own entries. */
export function SoloMyState({ mission, recordRefresh, onOpen }: SoloMyStateProps) {
  const dispatch = useAppDispatch();
  // `myRecords` is a list of lists: each inner array is one page of the carousel, and its entries
  // are stacked on that page.
  const { myRecords, isKnown, hasFailed } = useAppSelector((state) => state.solo);
  // The function itself is passed, so React reads the clock for the first render only. Later
  // values come from `getMyRecords` and tell when the entries were asked for, not when they
  // arrived.
  const [asOf, setAsOf] = useState(now);
  // Without listeners incoming messages change nothing here; the call still opens a socket and
  // watches the mission for as long as this is mounted.
  useMissionSocket(mission.id);

  // Must be memoised: `useFocusEffect` runs again whenever it gets a new function, and the
  // `setAsOf` in here causes a render, so a plain function would send requests without end. A new
  // `mission` object also makes a new function, and so a new request while the screen has focus.
  const getMyRecords = useCallback(() => {
    dispatch(myRecordsAsync.request({ missionId: mission.id }));
    setAsOf(now());
  }, [dispatch, mission]);
  // Also on coming back: another contest, opened on top of this one, fills the same slice.
  useFocusEffect(getMyRecords);

  return (
    <View style={classes("mt-24")}>
      <View style={classes("flex-row align-center justify-space-between mx-38")}>
        <Base role="heading" size={30} isBold>
          나의참가현황
        </Base>
        <AsOfStamp
          time={asOf}
          onRefresh={() => {
            // Refreshing covers the ranking too, so that it and the member's own entries are asked
            // for together. The retry after a failure loads only the entries.
            recordRefresh();
            getMyRecords();
          }}
        />
      </View>
      {myRecords.length === 0 ? (
        hasFailed ? (
          <FailedSection onRetry={getMyRecords}>참가기록을 불러오지 못했습니다.</FailedSection>
        ) : (
          isKnown && <EmptyBox text="참가기록이 없습니다." />
        )
      ) : (
        <Carousel
          data={myRecords}
          width={vw(660)}
          style={classes("align-self-center")}
          renderItem={({ item }) => <SoloMyRecordCarouselCard entries={item} onOpen={onOpen} />}
        />
      )}
    </View>
  );
}

/**
 * Draws one page of the carousel; `onOpen` gets the entry itself, so the parent needs no index
 * into the pages.
 */
function SoloMyRecordCarouselCard(
  page: { entries: SoloEntry[] } & Pick<SoloMyStateProps, "onOpen">,
) {
  return (
    <View style={classes("gap-12")}>
      {page.entries.map((entry) => (
        <SoloMyRecordCard key={entry.id} entry={entry} onPress={() => page.onOpen(entry)} />
      ))}
    </View>
  );
}

/**
 * The scores come from `shownValues` and not straight from the entry. Two games can have the same
 * score, so their place in the row serves as the key.
 */
function SoloMyRecordCard({ entry, onPress }: { entry: SoloEntry; onPress: () => void }) {
  return (
    <Touch
      testID="my-entry"
      style={classes("px-30 py-22 gap-10 rounded-32 bg-white")}
      onPress={onPress}
    >
      <Base size={22} color={palette.gray200}>
        {dayjs(entry.createdAt).format("YYYY. MM. DD HH:mm")}
      </Base>
      <View style={classes("flex-row align-center justify-space-between")}>
        <Place rank={entry.rank} sequence={entry.sequence} />
        <View style={classes("flex-row gap-16")}>
          {shownValues(entry).games.map((score, index) => (
            <View key={index} style={classes("w-90 h-90 rounded-45 flex-center bg-slate50")}>
              <Base size={28} isBold color={scoreColor(score)}>
                {score}
              </Base>
            </View>
          ))}
        </View>
        <AverageAndTotal entry={entry} />
      </View>
    </Touch>
  );
}
