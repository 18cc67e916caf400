/*
 * Draws a box's bold title over a bottom rule; TitledBox puts it where a blank spacer stands when
 * there is no title.
 */
import { View } from "react-native";

import { classes } from "@/core/styles";

import { Base } from "../Base";

/** The ruled-off title of a box. */
export function TitleBand({ title, titleColor = "" }: { title: string; titleColor?: string }) {
  return (
    <View style={classes("py-36 border-bottom-1 border-gray100")}>
      <Base size={30} isBold wordBreak style={classes(titleColor)}>
        {title}
      </Base>
    </View>
  );
}
