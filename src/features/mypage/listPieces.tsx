import type { ReactNode } from "react";
import { View } from "react-native";

import { palette } from "@/core/palette";
import { classes } from "@/core/styles";
import { EmptyIcon } from "@/ui/icons/EmptyIcon";

/** The picture of a letter above the words that say why nothing has arrived. */
export function EmptyTray({ children }: { children: ReactNode }) {
  return (
    <View style={classes("align-center gap-20 py-120 px-30")}>
      <View style={classes("w-180 h-180 mb-20 rounded-90 flex-center bg-slate50")}>
        <EmptyIcon type="print" fill={palette.gray200} />
      </View>
      {children}
    </View>
  );
}

export function RowLine() {
  return <View style={classes("h-2 mx-30 bg-gray100")} />;
}
