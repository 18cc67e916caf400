/*
 * Draws the chips that choose the leaderboard's order, one for each entry of `columns`, and leaves
 * the chosen order to the parent.
 */
import { View } from "react-native";

import { palette } from "@/core/palette";
import { classes, vw } from "@/core/styles";
import { haptics } from "@/platform/haptics";
import { Base } from "@/ui/Base";
import { Touch } from "@/ui/Touch";

import { columns } from "./rules";
import type { ClubRecordOrder } from "./types";

interface SortChipsProps {
  orderBy: ClubRecordOrder;
  onChange: (orderBy: ClubRecordOrder) => void;
}

/** The head of the leaderboard: each chip stands above its column. */
export function SortChips({ orderBy, onChange }: SortChipsProps) {
  // The left padding of 221 is what the card spends before its first figure: 20 + 56 + 145. A chip
  // of 97 with margins of 4 fills the card's cell of 105. Change these numbers in both places.
  return (
    <View
      role="radiogroup"
      style={classes("h-96 pl-221 mb-2 flex-row align-center rounded-top bg-white")}
    >
      {columns.map(({ key, label }) => (
        <Touch
          key={key}
          role="radio"
          aria-checked={key === orderBy}
          hitSlop={{ top: vw(20), bottom: vw(20) }}
          style={classes(
            `w-97 h-52 mx-4 rounded-26 flex-center ${key === orderBy ? "bg-red" : "bg-gray400"}`,
          )}
          onPress={() => {
            // Felt even when the app's vibrations are off.
            haptics.impact("light");
            // Runs for the chosen chip too: the order stays and the leaderboard scrolls to its
            // top.
            onChange(key);
          }}
        >
          <Base size={22} isBold color={key === orderBy ? palette.white : palette.gray200}>
            {label}
          </Base>
        </Touch>
      ))}
    </View>
  );
}
