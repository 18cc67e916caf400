/*
 * Draws lanes 1 to 50 as round checkboxes under a count of the selected ones. It holds no state:
 * the caller passes the lanes in and decides in onPress what a tap means, so an occupied lane
 * reports its press like the others.
 */
import { Pressable, View } from "react-native";

import { palette } from "@/core/palette";
import { classes } from "@/core/styles";
import { Base } from "@/ui/Base";

/**
 * Index 0 gives lane 1 and index 49 gives lane 50. A selected number beyond 50 would be counted in
 * the heading but have no box.
 */
const ALL_LANES = Array.from({ length: 50 }, (_, index) => index + 1);

interface LaneGridProps {
  selected: number[];
  /** Selected lanes that have bowlers. */
  occupied?: number[];
  onPress: (lane: number) => void;
}

/** The lanes of a house, seven a row, under the count of those in use. */
export function LaneGrid({ selected, occupied, onPress }: LaneGridProps) {
  return (
    <View style={classes("gap-26")}>
      <Base size={34} isBold>
        {"사용레인 "}
        <Base size={34} isBold color={palette.red}>
          {`${selected.length}개`}
        </Base>
      </Base>
      <View style={classes("flex-row flex-wrap")}>
        {ALL_LANES.map((lane) => {
          const isSelected = selected.includes(lane);
          // Shows only on a selected lane; an unselected one is white whether occupied or not.
          const color = occupied?.includes(lane) ? "light-red" : "red";
          const look = isSelected ? `bg-${color} border-${color}` : "bg-white border-gray";
          return (
            <Pressable
              key={lane}
              role="checkbox"
              aria-checked={isSelected}
              aria-label={`${lane}레인`}
              style={classes("wp-14.28 h-88 flex-center")}
              onPress={() => onPress(lane)}
            >
              <View style={classes(`w-68 h-68 rounded-34 flex-center border-2 ${look}`)}>
                <Base size={26} isBold color={isSelected ? palette.white : palette.dark100}>
                  {lane}
                </Base>
              </View>
            </Pressable>
          );
        })}
      </View>
    </View>
  );
}
