/*
 * Tells whoever types scores what those scores should include, with the answer in red, and lists
 * the given kinds of handicap below. It decides nothing itself: the caller picks both the
 * inclusion and the kinds.
 */
import { View } from "react-native";

import { palette } from "@/core/palette";
import { classes } from "@/core/styles";
import type { HandicapInclusion } from "@/features/clubs/types";
import { Base } from "@/ui/Base";

import { inclusionLabels } from "./handicapKinds";

interface InclusionLineProps {
  /**
   * Null or undefined leaves the red part blank, and the rest of the sentence still shows.
   */
  inclusion: HandicapInclusion | null | undefined;
  /**
   * Labels serve as React keys, so they must differ within the list. Points that are missing or 0
   * show no number, just the dot and its label.
   */
  kinds: { label: string; color: string; points?: number }[];
}

/** What the typed scores are to hold, over the kinds of handicap that matter to the reader. */
export function InclusionLine({ inclusion, kinds }: InclusionLineProps) {
  return (
    <View style={classes("gap-12")}>
      <Base size={30}>
        <Base size={30} isBold color={palette.red}>
          {inclusion ? inclusionLabels[inclusion] : ""}
        </Base>
        {" 점수를 입력합니다."}
      </Base>
      {kinds.length > 0 && (
        <View style={classes("flex-row gap-24")}>
          {kinds.map(({ label, color, points }) => (
            <View key={label} style={classes("flex-row align-center gap-8")}>
              <View style={classes(`w-16 h-16 rounded-8 bg-${color}`)} />
              <Base color={palette.dark100}>{label}</Base>
              {points ? <Base isBold>{points}</Base> : null}
            </View>
          ))}
        </View>
      )}
    </View>
  );
}
