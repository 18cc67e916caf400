import type { ReactNode } from "react";
import { View } from "react-native";

import { palette } from "@/core/palette";
import { classes } from "@/core/styles";
import { Base } from "@/ui/Base";

/** Stands in for the rows of an empty list: a drawing on a grey circle, and a line. */
export function EmptyNotice({ text, children }: { text: string; children: ReactNode }) {
  return (
    <View style={classes("align-center gap-30 py-120")}>
      <View style={classes("w-180 h-180 rounded-90 flex-center bg-slate100")}>{children}</View>
      <Base size={28} color={palette.gray200}>
        {text}
      </Base>
    </View>
  );
}
