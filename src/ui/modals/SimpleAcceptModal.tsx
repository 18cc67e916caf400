/*
 * Shows a notice with an optional title band, content and one centred button in a white box inside
 * `SlideUpModal`. It keeps no state: pressing the button only runs `accept.onPress`, and the owner
 * has to lower `isVisible`.
 */
import type { ReactNode } from "react";
import { View } from "react-native";

import { classes } from "@/core/styles";

import { PillButton, type ModalButton } from "./PillButton";
import { BoxContent, SlideUpModal } from "./SlideUpModal";
import { TitleBand } from "./TitleBand";

interface SimpleAcceptModalProps {
  isVisible: boolean;
  title?: string;
  /** A "text-" class. */
  titleColor?: string;
  /**
   * `width` is left out because the button is fixed at `w-300`; without `bgColor` it is gray.
   */
  accept: Omit<ModalButton, "width">;
  /** Without it, closing does what the button does. */
  close?: () => void;
  children?: ReactNode;
}

/** A notice with one button, shown exactly while `isVisible`. */
export function SimpleAcceptModal({
  isVisible,
  title,
  titleColor,
  accept,
  close,
  children,
}: SimpleAcceptModalProps) {
  // An empty title draws no band, but the content keeps its own margin of 28 above and below.
  return (
    <SlideUpModal isVisible={isVisible} onClose={close ?? accept.onPress}>
      <View style={classes("bg-white rounded-40 px-40 mx-32")}>
        <BoxContent>
          {title ? <TitleBand title={title} titleColor={titleColor} /> : null}
          <View style={classes("my-28")}>{children}</View>
          <View style={classes("flex-row justify-center my-40")}>
            <PillButton
              text={accept.text}
              look={`w-300 ${accept.bgColor ?? "bg-gray"}`}
              onPress={accept.onPress}
            />
          </View>
        </BoxContent>
      </View>
    </SlideUpModal>
  );
}
