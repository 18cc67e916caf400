import { View } from "react-native";

import { classes } from "@/core/styles";

/** Stands in for cards of so many units' height while they are on their way. */
export function BlankCards({ height }: { height: number }) {
  return (
    <View role="progressbar" aria-label="불러오는 중" style={classes("gap-20 px-30")}>
      {[0.9, 0.6, 0.3].map((opacity) => (
        <View key={opacity} style={classes(`h-${height} rounded-20 bg-white opacity-${opacity}`)} />
      ))}
    </View>
  );
}
