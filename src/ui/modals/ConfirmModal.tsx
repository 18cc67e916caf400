import type { ReactNode } from "react";
import { View, type StyleProp, type ViewStyle } from "react-native";

import { classes } from "@/core/styles";

import { PillButton, type ModalButton } from "./PillButton";
import { BoxContent, SlideUpModal } from "./SlideUpModal";
import { TitleBand } from "./TitleBand";

export interface ConfirmButton extends ModalButton {
  disabled?: boolean;
}

export interface CancelButton extends ModalButton {
  /** A "text-" class. */
  color?: string;
}

/** What both kinds of question take. */
export interface QuestionProps {
  isVisible: boolean;
  title?: string;
  /** A "text-" class. */
  titleColor?: string;
  /** Of the full-screen column that places the box. */
  style?: StyleProp<ViewStyle>;
  avoidKeyboard?: boolean;
  children?: ReactNode;
}

export type ConfirmModalProps = QuestionProps &
  (
    | { hideButton?: false; confirm: ConfirmButton; cancel: CancelButton; close?: () => void }
    | { hideButton: true; confirm?: ConfirmButton; cancel: CancelButton; close?: () => void }
    | { hideButton: true; confirm?: ConfirmButton; cancel?: CancelButton; close: () => void }
  );

/** A question with a cancel and a confirm button, shown exactly while `isVisible`. */
export function ConfirmModal({
  isVisible,
  title,
  titleColor,
  style,
  avoidKeyboard,
  children,
  confirm,
  cancel,
  close,
  hideButton = false,
}: ConfirmModalProps) {
  return (
    <SlideUpModal
      isVisible={isVisible}
      avoidKeyboard={avoidKeyboard}
      style={style}
      onClose={close ?? cancel?.onPress}
    >
      <View style={classes("bg-white rounded-50 px-40 mx-32")}>
        <BoxContent>
          {title ? (
            <TitleBand title={title} titleColor={titleColor} />
          ) : (
            <View style={classes("h-30")} />
          )}
          <View style={classes("my-28")}>{children}</View>
          {!hideButton && (
            <View style={classes("flex-row justify-space-between my-40")}>
              {cancel && (
                <PillButton
                  text={cancel.text}
                  look={`w-${cancel.width ?? 180} ${cancel.bgColor ?? "bg-gray"}`}
                  color={cancel.color}
                  onPress={cancel.onPress}
                />
              )}
              {confirm && (
                <PillButton
                  text={confirm.text}
                  look={`w-${confirm.width ?? 300} ${confirm.bgColor ?? "bg-red"}`}
                  disabled={confirm.disabled}
                  onPress={confirm.onPress}
                />
              )}
            </View>
          )}
        </BoxContent>
      </View>
    </SlideUpModal>
  );
}
