/*
 * Offers a row of period tabs above a panel with the member's average. The chosen tab is kept as
 * an index into periods, and Average gets the period it points at along with the records. New
 * records fade the whole in; a change of tab does not, since it leaves the effect's dependencies
 * as they are.
 */
import { useEffect, useState } from "react";
import { Pressable, View } from "react-native";
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from "react-native-reanimated";

import { classes, vw } from "@/core/styles";
import { Base } from "@/ui/Base";

import type { MyRecordChart } from "../types";
import { Average } from "./Average";
import { type Period, periods } from "./periods";

/** How a member's average moved over a period of one's choice. */
export function Chart({ records }: { records: MyRecordChart | undefined }) {
  const [selected, select] = useState(1);
  const opacity = useSharedValue(0);
  // Set to 0 first, so that each new records object starts the fade afresh; the shared value keeps
  // its identity and never triggers it.
  useEffect(() => {
    opacity.set(0);
    opacity.set(withTiming(1, { duration: 300 }));
  }, [records, opacity]);
  const appearing = useAnimatedStyle(() => ({ opacity: opacity.get() }));
  // Undefined if periods has no such index; the panel then stays empty, as it does without
  // records.
  const period = periods[selected];

  return (
    <Animated.View style={appearing}>
      <View role="tablist" style={classes("flex-row justify-flex-end align-flex-end gap-28 h-70")}>
        {periods.map((one, index) => (
          <PeriodTab
            key={one.value}
            period={one}
            isSelected={index === selected}
            onPress={() => select(index)}
          />
        ))}
      </View>
      <View style={classes("mt-20 pt-10 pb-10 pl-16 rounded-20 bg-slate50 nh-670")}>
        {records && period && <Average date={period} records={records} />}
      </View>
    </Animated.View>
  );
}

interface PeriodTabProps {
  period: Period;
  isSelected: boolean;
  onPress: () => void;
}

function PeriodTab({ period, isSelected, onPress }: PeriodTabProps) {
  // Number and unit are nested texts of two sizes; the label joins them so that they are read as
  // one.
  return (
    <Pressable
      role="tab"
      aria-selected={isSelected}
      aria-label={`${period.labelValue}${period.labelUnit}`}
      hitSlop={vw(16)}
      onPress={onPress}
      style={classes("flex-row align-flex-end")}
    >
      {isSelected && (
        <View style={classes("position-absolute bottom-0 w-full h-10 bg-blue opacity-0.2")} />
      )}
      <Base size={isSelected ? 40 : 30} isBold={isSelected}>
        {period.labelValue}
        <Base size={isSelected ? 34 : 24} isBold={isSelected}>
          {period.labelUnit}
        </Base>
      </Base>
    </Pressable>
  );
}
