/*
 * Draws the two tabs that choose how a practice is entered: scores typed by hand, or games taken
 * from the lane machines. No state is kept here. The selected tab follows `entry.mode`, so a press
 * shows only after the entry has changed its mode.
 */
import type { ReactNode } from "react";
import { View } from "react-native";

import { haptics } from "@/core/haptics";
import { palette } from "@/core/palette";
import { classes } from "@/core/styles";
import { Base } from "@/ui/Base";
import { ScaleButton } from "@/ui/ScaleButton";

import { LpsAnimatedMark } from "../shared/LpsAnimatedMark";
import type { GameEntry } from "./useGameEntry";

/** The two entry modes. */
export function EntryTabs({ entry }: { entry: GameEntry }) {
  // Every mode other than "lps" selects the manual tab, so exactly one of the two is selected at a
  // time.
  const isLane = entry.mode === "lps";
  return (
    <View role="tablist" style={classes("flex-row gap-16 px-30 py-30")}>
      <ModeTab
        name="간편기록"
        isSelected={!isLane}
        onPress={() => {
          // Not awaited: the switch on the next line happens without waiting for the haptic tick.
          void haptics.selection();
          entry.switchToManual();
        }}
      />
      <ModeTab name="자동기록" isSelected={isLane} onPress={entry.switchToLaneGames}>
        <LpsAnimatedMark active={isLane} />
      </ModeTab>
    </View>
  );
}

interface ModeTabProps {
  name: string;
  isSelected: boolean;
  onPress: () => void;
  children?: ReactNode;
}

function ModeTab({ name, isSelected, onPress, children }: ModeTabProps) {
  return (
    <ScaleButton
      role="tab"
      aria-selected={isSelected}
      scale={0.98}
      onPress={onPress}
      style={classes(
        `flex h-90 flex-row flex-center gap-12 rounded-20 ${isSelected ? "bg-blue" : "bg-gray"}`,
      )}
    >
      {children}
      <Base size={28} isBold color={isSelected ? palette.white : palette.black}>
        {name}
      </Base>
    </ScaleButton>
  );
}
