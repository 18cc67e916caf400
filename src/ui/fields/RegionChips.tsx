import { ScrollView, type StyleProp, type ViewStyle } from "react-native";

import { palette } from "@/core/palette";
import { classes } from "@/core/styles";
import { locations } from "@/core/utils/regions";

import { Base } from "../Base";
import { ScaleButton } from "../ScaleButton";

interface RegionChipsProps {
  /** Wider chips before the regions, such as "near me". */
  leading?: readonly { label: string; value: string }[];
  /** A region's name, or the value of a leading chip. */
  value: string;
  /** Also called for the chip that is chosen already. */
  onChange: (value: string) => void;
  style?: StyleProp<ViewStyle>;
}

/** The regions in a row that scrolls sideways, from edge to edge of the screen. */
export function RegionChips({ leading = [], value, onChange, style }: RegionChipsProps) {
  const chips = [...leading, ...locations().map((name) => ({ label: name, value: name }))];
  return (
    <ScrollView
      horizontal
      nestedScrollEnabled
      showsHorizontalScrollIndicator={false}
      style={[{ flexGrow: 0 }, style]}
      contentContainerStyle={classes("px-30 gap-14")}
    >
      {chips.map((chip, index) => {
        const isChosen = chip.value === value;
        return (
          <ScaleButton
            key={chip.value}
            role="radio"
            aria-checked={isChosen}
            style={[
              classes("h-70 rounded-8 flex-center"),
              classes(index < leading.length ? "px-24" : "w-100"),
              classes(isChosen ? "bg-blue" : "bg-gray400"),
            ]}
            onPress={() => onChange(chip.value)}
          >
            <Base size={22} color={isChosen ? palette.white : palette.black}>
              {chip.label}
            </Base>
          </ScaleButton>
        );
      })}
    </ScrollView>
  );
}
