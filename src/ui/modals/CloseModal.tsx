/*
 * Draws a white box with an optional title, free content and one centred button inside
 * `SlideUpModal`. It holds no state: the button and the layer's `onClose` both run
 * `close.onPress`, and nothing here lowers `isVisible`, so the owner has to do that in the
 * callback.
 */
import type { ReactNode } from "react";
import { View } from "react-native";

import { palette } from "@/core/palette";
import { classes } from "@/core/styles";

import { Base } from "../Base";
import { ScaleButton } from "../ScaleButton";
import { BoxContent, SlideUpModal } from "./SlideUpModal";

interface CloseModalProps {
  isVisible: boolean;
  /**
   * An empty string counts as no title.
   */
  title?: string;
  /** The one button; closing in any other way calls it too. */
  close: { text: string; onPress: () => void; textColor?: string; background?: string };
  children?: ReactNode;
}

/**
 * `background` and `textColor` are colour values, not utility classes; left out, they give a black
 * button with white text.
 */
export function CloseModal({ isVisible, title, close, children }: CloseModalProps) {
  return (
    <SlideUpModal isVisible={isVisible} onClose={close.onPress}>
      <View style={classes("bg-white rounded-40 p-40 mx-70")}>
        <BoxContent style={classes("gap-40")}>
          <View style={classes("gap-20")}>
            {title ? (
              <Base size={40} isBold>
                {title}
              </Base>
            ) : null}
            {children}
          </View>
          <View style={classes("flex-row justify-center")}>
            <ScaleButton
              style={[
                classes("w-260 h-90 rounded-90 flex-center"),
                { backgroundColor: close.background ?? palette.black },
              ]}
              onPress={close.onPress}
            >
              <Base size={28} isBold color={close.textColor ?? palette.white}>
                {close.text}
              </Base>
            </ScaleButton>
          </View>
        </BoxContent>
      </View>
    </SlideUpModal>
  );
}
