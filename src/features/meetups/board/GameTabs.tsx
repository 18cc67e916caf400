/*
 * Shows a scrolling row of tabs for a meetup's games, with room for extra content beside it. The
 * caller owns the choice: a press only reports the tab, and the highlight moves once `active`
 * comes back changed.
 */
import type { ReactNode } from "react";
import { Pressable, ScrollView, View } from "react-native";

import { palette } from "@/core/palette";
import { classes } from "@/core/styles";
import { Base } from "@/ui/Base";

interface GameTabsProps<Tab> {
  /**
   * Each value is also the React key, so it may occur only once. 3 reads G3, and "all" reads 전체.
   */
  tabs: Tab[];
  active: Tab;
  /**
   * Called for the active tab too when it is pressed again.
   */
  onChange: (tab: Tab) => void;
  /** Stays at the right end. */
  children?: ReactNode;
}

/** A meetup's games by their numbers. */
export function GameTabs<Tab extends number | "all">(props: GameTabsProps<Tab>) {
  const { tabs, active, onChange, children } = props;
  // The children sit outside the `ScrollView` and so stay put while the tabs scroll. With
  // `handled`, a press on a tab counts at once even while the keyboard is open, instead of only
  // closing it.
  return (
    <View style={classes("flex-row align-center bg-white")}>
      <ScrollView
        horizontal
        role="tablist"
        keyboardShouldPersistTaps="handled"
        showsHorizontalScrollIndicator={false}
        contentContainerStyle={classes("px-30 py-20 gap-12")}
      >
        {tabs.map((tab) => (
          <Pressable
            key={tab}
            role="tab"
            aria-selected={tab === active}
            style={classes(
              `nw-104 h-72 px-20 rounded-36 flex-center ${tab === active ? "bg-navy" : "bg-slate50"}`,
            )}
            onPress={() => onChange(tab)}
          >
            <Base
              size={26}
              isBold={tab === active}
              color={tab === active ? palette.white : palette.stone700}
            >
              {tab === "all" ? "전체" : `G${tab}`}
            </Base>
          </Pressable>
        ))}
      </ScrollView>
      {children}
    </View>
  );
}
