import type { ReactNode } from "react";
import { View } from "react-native";

import { haptics } from "@/core/haptics";
import { palette } from "@/core/palette";
import { classes } from "@/core/styles";
import { Base } from "@/ui/Base";
import { ScaleButton } from "@/ui/ScaleButton";

import { LpsAnimatedMark } from "../games/LpsAnimatedMark";
import type { Entry } from "./useEntry";

/** The two ways to enter games. */
export function EntryTabs({ entry }: { entry: Entry }) {
  const isLane = entry.mode === "lps";
  return (
    <View role="tablist" style={classes("flex-row gap-16 px-30 py-30")}>
      <Way
        name="간편기록"
        isChosen={!isLane}
        onPress={() => {
          void haptics.selection();
          entry.type();
        }}
      />
      <Way name="자동기록" isChosen={isLane} onPress={() => void entry.pickGames()}>
        <LpsAnimatedMark active={isLane} />
      </Way>
    </View>
  );
}

interface WayProps {
  name: string;
  isChosen: boolean;
  onPress: () => void;
  children?: ReactNode;
}

function Way({ name, isChosen, onPress, children }: WayProps) {
  return (
    <ScaleButton
      role="tab"
      aria-selected={isChosen}
      scale={0.98}
      onPress={onPress}
      style={classes(
        `flex h-90 flex-row flex-center gap-12 rounded-20 ${isChosen ? "bg-blue" : "bg-gray"}`,
      )}
    >
      {children}
      <Base size={28} isBold color={isChosen ? palette.white : palette.black}>
        {name}
      </Base>
    </ScaleButton>
  );
}
