/*
 * Stacks a bold name above the children it is given, to set off one set of samples on a page.
 */
import type { ReactNode } from "react";
import { View } from "react-native";

import { palette } from "@/core/palette";
import { classes } from "@/core/styles";

import { Base } from "../Base";

export function Group({ name, children }: { name: string; children: ReactNode }) {
  return (
    <View style={classes("gap-24")}>
      <Base isBold color={palette.stone700}>
        {name}
      </Base>
      {children}
    </View>
  );
}
