import { View } from "react-native";

import { palette } from "@/core/palette";
import { classes, vw } from "@/core/styles";
import { Base } from "@/ui/Base";
import { Drawing } from "@/ui/icons/Drawing";
import { Touch } from "@/ui/Touch";

import type { Filter } from "./filter";
import type { SortKey } from "./types";

const keys = [
  { key: "avr", label: "에버순" },
  { key: "game_count", label: "게임수순" },
] as const;

const triangles = { asc: [{ area: "M0 10L7 0L14 10Z" }], desc: [{ area: "M0 0L7 10L14 0Z" }] };

export function SortToggles({ filter, order }: { filter: Filter; order: (key: SortKey) => void }) {
  return (
    <View style={classes("flex-row gap-30 ml-auto")}>
      {keys.map(({ key, label }) => {
        const isActive = filter.sort === key;
        const direction = filter.directions[key];
        return (
          <Touch
            key={key}
            aria-label={`${label}, ${direction === "asc" ? "오름차순" : "내림차순"}`}
            aria-selected={isActive}
            style={classes("flex-row align-center gap-10 h-80")}
            onPress={() => order(key)}
          >
            <Base isBold={isActive} color={isActive ? palette.blue : palette.black}>
              {label}
            </Base>
            <Drawing
              shapes={triangles[direction]}
              grid={[14, 10]}
              width={vw(14)}
              height={vw(10)}
              color={isActive ? palette.blue : palette.gray600}
            />
          </Touch>
        );
      })}
    </View>
  );
}
