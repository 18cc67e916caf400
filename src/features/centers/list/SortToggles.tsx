/*
 * Draws the sort buttons from the filter it is given and keeps no state of its own: a tap only
 * reports its key through order.
 */
import { View } from "react-native";

import { classes } from "@/core/styles";
import { SortToggle } from "@/ui/fields/SortToggle";

import type { Filter } from "./filter";
import type { SortKey } from "./types";

/**
 * "as const" keeps the keys as literal types, which lets them index filter.directions and be
 * passed to order as a SortKey.
 */
const keys = [
  { key: "avr", label: "에버순" },
  { key: "game_count", label: "게임수순" },
] as const;

export function SortToggles({ filter, order }: { filter: Filter; order: (key: SortKey) => void }) {
  return (
    <View style={classes("flex-row gap-30 ml-auto")}>
      {keys.map(({ key, label }) => (
        <SortToggle
          key={key}
          label={label}
          isActive={filter.sort === key}
          direction={filter.directions[key]}
          onPress={() => order(key)}
        />
      ))}
    </View>
  );
}
