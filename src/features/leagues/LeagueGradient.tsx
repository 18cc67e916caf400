import { LinearGradient } from "expo-linear-gradient";
import type { ViewProps } from "react-native";

import { palette } from "@/core/palette";

/** The diagonal from blue to green behind a competition's title. */
export function LeagueGradient(props: ViewProps) {
  return (
    <LinearGradient
      colors={[palette.blue, "#00B892", "#81EC40"]}
      start={{ x: 0, y: 0 }}
      end={{ x: 1, y: 1 }}
      {...props}
    />
  );
}
