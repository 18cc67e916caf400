/*
 * Paints a faint mock card: a gradient, a ring and a disabled handicap row whose callbacks do
 * nothing.
 */
import { View } from "react-native";

import { palette } from "@/core/palette";
import { classes } from "@/core/styles";

import { GradientBackground } from "./GradientBackground";
import { HandicapRow } from "./HandicapRow";

/** Where the cards will stand. */
export function Placeholder() {
  // It carries no data, so it is kept from both screen readers and touches, the row included.
  return (
    <View aria-hidden style={[classes("mx-30 h-490 opacity-0.2"), { pointerEvents: "none" }]}>
      <View style={classes("h-430 rounded-20 overflow-hidden align-center pt-88")}>
        <GradientBackground from={palette.blue} to={palette.red} />
        <View style={classes("w-240 h-240 rounded-120 border-20 border-gray100 opacity-0.2")} />
      </View>
      <HandicapRow disabled withHandicap={false} onToggle={() => {}} onExplain={() => {}} />
    </View>
  );
}
