/*
 * Plays the animation at 1.25 times its speed, with a progress role and a label for screen
 * readers.
 */
import { View } from "react-native";

import bowled from "@/assets/animations/bowled.json";
import { classes } from "@/core/styles";
import { Animation } from "@/ui/Animation";

export function LoadingAnimation() {
  return (
    <View role="progressbar" aria-label="불러오는 중" style={classes("align-center")}>
      <Animation source={bowled} speed={1.25} style={classes("w-400 h-208")} />
    </View>
  );
}
