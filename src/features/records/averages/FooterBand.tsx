import type { ReactNode } from "react";
import { View } from "react-native";

import { classes } from "@/core/styles";

/** The darker strip along the lower edge of a card. */
export function FooterBand({ children }: { children: ReactNode }) {
  return (
    <View style={classes("position-absolute bottom-0 w-full h-90")}>
      <View style={classes("position-absolute w-full h-full bg-black opacity-0.2")} />
      <View style={classes("flex flex-row align-center px-28")}>{children}</View>
    </View>
  );
}
