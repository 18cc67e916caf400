/*
 * Draws the filter tabs of the mission list in three layers: grey pills, one blue pill that slides
 * to the selected tab, and transparent pressable labels on top. The component keeps no state; the
 * parent owns the selection and learns of a press through onSelect.
 */
import { Pressable, View } from "react-native";
import Animated from "react-native-reanimated";

import { palette } from "@/core/palette";
import { classes, vw } from "@/core/styles";
import { Base } from "@/ui/Base";

const filters = [
  { label: "전체", type: "" },
  { label: "진행중", type: "open" },
] as const;

export type MissionFilter = (typeof filters)[number]["type"];

interface FilterTabsProps {
  selected: MissionFilter;
  onSelect: (type: MissionFilter) => void;
}

/**
 * Shared by all three layers so that they line up. The sliding step of 158 is this width of 148
 * plus the gap of 10, so a change to either must change the step.
 */
const PILL = "w-148 h-70 rounded-35";

export function FilterTabs({ selected, onSelect }: FilterTabsProps) {
  const position = filters.findIndex(({ type }) => type === selected);

  return (
    <View role="tablist" style={classes("flex-row gap-10 mx-28 mt-10 mb-24")}>
      <View style={classes("absolute flex-row gap-10")}>
        {filters.map(({ type }) => (
          <View key={type} style={classes(`${PILL} bg-gray700`)} />
        ))}
      </View>
      <Animated.View
        style={{
          ...classes(`absolute ${PILL} bg-blue`),
          transform: [{ translateX: vw(158) * position }],
          transitionProperty: "transform",
          transitionDuration: 200,
        }}
      />
      {filters.map(({ label, type }) => (
        <Pressable
          key={type}
          role="tab"
          aria-selected={type === selected}
          style={classes(`${PILL} flex-center`)}
          onPress={() => onSelect(type)}
        >
          <Base size={30} isBold={type === selected} color={palette.white}>
            {label}
          </Base>
        </Pressable>
      ))}
    </View>
  );
}
