/*
 * Shows an icon in a circle above a title and a hint, centred, for lists that have nothing to
 * show.
 */
import { View } from "react-native";

import { palette, type PaletteColor } from "@/core/palette";
import { classes } from "@/core/styles";
import { Base } from "@/ui/Base";
import { EmptyIcon } from "@/ui/icons/EmptyIcon";

interface EmptyTabProps {
  title: string;
  hint: string;
  /**
   * A palette name and not a colour value, because it completes a class name: "slate100" becomes
   * `bg-slate100`.
   */
  circle: PaletteColor;
  /**
   * The logo is drawn when this is left out.
   */
  icon?: "logo" | "print";
}

/** Stands in for the rows of a club's tab. */
export function EmptyTab({ title, hint, circle, icon = "logo" }: EmptyTabProps) {
  return (
    <View style={classes("align-center py-160")}>
      <View style={classes(`w-180 h-180 rounded-90 flex-center bg-${circle}`)}>
        <EmptyIcon type={icon} fill={palette.gray200} />
      </View>
      <Base size={30} isBold color={palette.gray200} style={classes("mt-36")}>
        {title}
      </Base>
      <Base color={palette.gray200} style={classes("mt-12 lh-36 text-center")}>
        {hint}
      </Base>
    </View>
  );
}
