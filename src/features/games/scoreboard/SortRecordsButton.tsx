/*
 * Offers the orders of the scoreboard as a row of radio buttons. It keeps no state: the parent
 * passes the chosen order in and gets the new one through setSort.
 */
import { View } from "react-native";

import { haptics } from "@/core/haptics";
import { palette } from "@/core/palette";
import { classes, vw } from "@/core/styles";
import { Base } from "@/ui/Base";
import { ScaleButton } from "@/ui/ScaleButton";

import type { RecordSort } from "./types";

/**
 * Pairs of the order's value and its label, in display order. The const assertion keeps the values
 * as literals, so setSort accepts them as a RecordSort.
 */
const orders = [
  ["sum", "총핀순"],
  ["ocha", "에버향상"],
  ["oneGame", "단게임"],
  ["lane", "레인별"],
] as const;

interface SortRecordsButtonProps {
  sort: RecordSort;
  setSort: (sort: RecordSort) => void;
}

export function SortRecordsButton({ sort, setSort }: SortRecordsButtonProps) {
  // The touch areas grow only upwards and downwards, as the buttons stand too close together to
  // widen them sideways without overlap.
  return (
    <View role="radiogroup" style={classes("flex-row gap-12")}>
      {orders.map(([order, label]) => {
        const isChosen = order === sort;
        return (
          <ScaleButton
            key={order}
            role="radio"
            aria-checked={isChosen}
            hitSlop={{ top: vw(14), bottom: vw(14) }}
            onPress={() => {
              // Tapping the chosen order sets the same value again, which changes nothing on the
              // board, though the vibration still comes.
              setSort(order);
              void haptics.impact("light");
            }}
            style={classes(
              `h-64 px-26 rounded-32 flex-center ${isChosen ? "bg-blue" : "bg-white"}`,
            )}
          >
            <Base isBold={isChosen} color={isChosen ? palette.white : palette.dark100}>
              {label}
            </Base>
          </ScaleButton>
        );
      })}
    </View>
  );
}
