/*
 * Lays the groups out as tabs in a horizontal scroll view and centres the selected one as far as
 * the scroll range allows. The tabs report their widths on layout, the render derives the scroll
 * position from them, and an effect scrolls there when it changes.
 */
import { useEffect, useRef, useState } from "react";
import { Pressable, ScrollView, useWindowDimensions, View } from "react-native";

import { palette } from "@/core/palette";
import { classes, vw } from "@/core/styles";
import { Base } from "@/ui/Base";

import type { LeagueGroupItem } from "../types";

interface GroupTabBarProps {
  groups: LeagueGroupItem[];
  selectedGroup: LeagueGroupItem;
  setSelectedGroup: (group: LeagueGroupItem) => void;
}

/** A tab for each group; the selected one moves to the middle of the window. */
export function GroupTabBar({ groups, selectedGroup, setSelectedGroup }: GroupTabBarProps) {
  const bar = useRef<ScrollView>(null);
  const window = useWindowDimensions();
  // Widths by group id. They are merged through an updater function, because several tabs can
  // report before the next render and a captured map would lose some of them.
  const [widths, setWidths] = useState<Record<number, number>>({});

  // `NaN` marks a tab not measured yet. It survives the sum and `Math.max`, so `x` stays `NaN`
  // until the selected tab and those before it are known.
  const widthOf = ({ id }: LeagueGroupItem) => widths[id] ?? NaN;
  const position = groups.findIndex(({ id }) => id === selectedGroup.id);
  const left = groups.slice(0, position).reduce((sum, group) => sum + widthOf(group), vw(30));
  // If `vw(30)` is 15 and tabs of 80 and 100 come first, `left` is 195; a selected tab of 90 in a
  // window of 360 gives 195 - 135 = 60. The first tab would give a negative position, which
  // becomes 0.
  const x = Math.max(0, left + (widthOf(selectedGroup) - window.width) / 2);

  // Depends on `x` alone, so a render that leaves it unchanged does not pull back a bar the member
  // has scrolled by hand.
  useEffect(() => {
    if (!Number.isNaN(x)) bar.current?.scrollTo({ x, animated: true });
  }, [x]);

  return (
    <View style={classes("mx-n30")}>
      <View style={classes("absolute left-0 right-0 bottom-0 h-2 bg-slate150")} />
      <ScrollView
        ref={bar}
        role="tablist"
        horizontal
        showsHorizontalScrollIndicator={false}
        contentContainerStyle={classes("px-30")}
      >
        {groups.map((group) => {
          const isSelected = group.id === selectedGroup.id;
          const color = group.isFinal ? palette.red : palette.black;
          return (
            <Pressable
              key={group.id}
              role="tab"
              aria-selected={isSelected}
              style={[
                classes("h-90 px-30 flex-center border-bottom-5"),
                { borderColor: isSelected ? color : palette.transparent },
              ]}
              onLayout={({ nativeEvent: { layout } }) =>
                setWidths((known) => ({ ...known, [group.id]: layout.width }))
              }
              onPress={() => setSelectedGroup(group)}
            >
              <Base size={30} isBold={isSelected} color={color}>
                {group.title}
              </Base>
            </Pressable>
          );
        })}
      </ScrollView>
    </View>
  );
}
