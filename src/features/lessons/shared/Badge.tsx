/*
 * Frames short text at a fixed height and lets the width follow it, so the content has to fit on
 * one line.
 */
import type { ReactNode } from "react";
import { View } from "react-native";

import { palette } from "@/core/palette";
import { classes } from "@/core/styles";
import { Base } from "@/ui/Base";

/** A word in a blue frame. */
export function Badge({ children }: { children: ReactNode }) {
  return (
    <View style={classes("h-38 px-12 rounded-10 flex-center border-2 border-blue")}>
      <Base size={20} isBold color={palette.blue}>
        {children}
      </Base>
    </View>
  );
}
