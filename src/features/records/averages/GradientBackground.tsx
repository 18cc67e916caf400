import { LinearGradient } from "expo-linear-gradient";

import { classes } from "@/core/styles";

/** The ground of a card: one colour flows into another from corner to corner. */
export function GradientBackground({ from, to }: { from: string; to: string }) {
  return (
    <LinearGradient
      colors={[from, to]}
      start={{ x: 0, y: 0 }}
      end={{ x: 1, y: 1 }}
      style={classes("position-absolute w-full h-full")}
    />
  );
}
