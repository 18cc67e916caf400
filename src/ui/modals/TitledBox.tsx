import type { ReactNode } from "react";
import { View } from "react-native";

import { classes } from "@/core/styles";

import { BoxContent } from "./SlideUpModal";
import { TitleBand } from "./TitleBand";

interface TitledBoxProps {
  title?: string;
  /** A "text-" class. */
  titleColor?: string;
  /** Of the corners, in design units. */
  radius: number;
  buttons: ReactNode;
  children: ReactNode;
}

/** The white box of a question: title, body and a row of pills. */
export function TitledBox({ title, titleColor, radius, buttons, children }: TitledBoxProps) {
  return (
    <View style={classes(`bg-white rounded-${radius} px-40 mx-32`)}>
      <BoxContent>
        {title ? (
          <TitleBand title={title} titleColor={titleColor} />
        ) : (
          <View style={classes("h-30")} />
        )}
        <View style={classes("my-28")}>{children}</View>
        {buttons ? <View style={classes("flex-row justify-between my-40")}>{buttons}</View> : null}
      </BoxContent>
    </View>
  );
}
