/*
 * Lays out the yearly record page as one scrolling column and tells the cards how far down it has
 * been seen. Layout and scroll events both pass the lower edge of the visible part to `markSeen`,
 * which keeps the furthest point reached. That number goes down to the cards through
 * `SeenUntilContext`. The garland and the profile stand outside the context and do not depend on
 * it.
 */
import { useState } from "react";
import { ScrollView, View } from "react-native";

import { classes } from "@/core/styles";

import { SeenUntilContext } from "./Card";
import { Garland } from "./Garland";
import { MonthlyEver } from "./MonthlyEver";
import { Profile } from "./Profile";
import { Stats } from "./Stats";
import type { SummaryUser } from "./types";
import { YearlyAvr } from "./YearlyAvr";
import { YearlyHonors } from "./YearlyHonors";
import { YearlyRanks } from "./YearlyRanks";

interface DiaryProps {
  /** The year that it covers. */
  year: number;
  summaryUser: SummaryUser;
  /**
   * Undefined when the route names no member; handed on unchanged to the cards.
   */
  memberId?: number;
}

/** The scroll position is kept in steps of so many points, to render less often. */
const SCROLL_STEP = 40;

/** The cards of a year, one under the other. */
export function Diary({ year, summaryUser, memberId }: DiaryProps) {
  const [seenUntil, setSeenUntil] = useState(0);
  // Rounds down to a step and never goes back, so what was seen once stays seen after scrolling
  // up. With a view 700 high the layout event gives 680; scrolled by 25, the edge is at 725 and
  // the value becomes 720. Between two steps the state gets the number it already has, and React
  // has nothing to render.
  const markSeen = (bottom: number) =>
    setSeenUntil(Math.max(seenUntil, Math.floor(bottom / SCROLL_STEP) * SCROLL_STEP));

  // `onLayout` is needed beside `onScroll`: without it the value would stay 0 until the first
  // scroll, though the top of the page is already in view.
  return (
    <ScrollView
      showsVerticalScrollIndicator={false}
      scrollEventThrottle={60}
      onLayout={({ nativeEvent }) => markSeen(nativeEvent.layout.height)}
      onScroll={({ nativeEvent: { contentOffset, layoutMeasurement } }) =>
        markSeen(contentOffset.y + layoutMeasurement.height)
      }
      contentContainerStyle={classes("align-center pb-80 gap-30")}
    >
      <Garland />
      <View style={classes("w-660 mb-6")}>
        <Profile user={summaryUser} />
      </View>
      <SeenUntilContext value={seenUntil}>
        <YearlyAvr memberId={memberId} year={year} summaryUser={summaryUser} />
        <YearlyRanks memberId={memberId} />
        <MonthlyEver memberId={memberId} year={year} />
        <Stats memberId={memberId} />
        <YearlyHonors memberId={memberId} summaryUser={summaryUser} />
      </SeenUntilContext>
    </ScrollView>
  );
}
