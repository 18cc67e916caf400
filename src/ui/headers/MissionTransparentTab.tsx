/*
 * Draws the plain header items in black on a slate50 bar, which keeps its place in the layout and
 * goes without the scrim.
 */
import { StatusBar } from "expo-status-bar";

import { palette } from "@/core/palette";
import { classes } from "@/core/styles";

import { HeaderBar } from "./HeaderBar";
import { PlainHeaderItems, type PlainHeaderProps } from "./TransparentTab";

export function MissionTransparentTab(props: PlainHeaderProps) {
  return (
    <HeaderBar style={classes("bg-slate50")}>
      <StatusBar style="dark" />
      <PlainHeaderItems {...props} color={palette.black} />
    </HeaderBar>
  );
}
