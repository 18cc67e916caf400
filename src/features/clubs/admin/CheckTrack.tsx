import { Pressable, View } from "react-native";

import { classes, vw } from "@/core/styles";
import { CheckIcon } from "@/ui/icons/CheckIcon";

interface Stop {
  /** For a screen reader. */
  label: string;
  isChecked: boolean;
  color: string;
  /** Of the bar that leads to it from the stop before. */
  barColor: string;
  onPress: () => void;
}

interface CheckTrackProps {
  stops: Stop[];
  role: "checkbox" | "radio";
  disabled?: boolean;
}

/** Round checks, each in the middle of an equal column, joined by bars. */
export function CheckTrack({ stops, role, disabled }: CheckTrackProps) {
  const bar = (backgroundColor?: string) => (
    <View style={[classes("flex h-8"), { backgroundColor }]} />
  );
  return (
    <View style={classes("flex-row")}>
      {stops.map(({ label, isChecked, color, barColor, onPress }, index) => (
        <Pressable
          key={label}
          role={role}
          aria-label={label}
          aria-checked={isChecked}
          disabled={disabled}
          style={classes("flex h-84 flex-row align-center")}
          onPress={onPress}
        >
          {bar(index > 0 ? barColor : undefined)}
          <CheckIcon
            name="check-circle"
            width={vw(56)}
            height={vw(56)}
            isChecked
            activeColor={color}
          />
          {bar(stops[index + 1]?.barColor)}
        </Pressable>
      ))}
    </View>
  );
}
