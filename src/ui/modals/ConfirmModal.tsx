/*
 * Puts a question into a `TitledBox` inside `SlideUpModal`, and declares the question and button
 * types that `NewConfirmModal` shares. The title, content and buttons go to the box; what remains
 * in `modal`, such as visibility and placement, goes on to the layer. No state is kept, so a press
 * only runs the owner's callback.
 */
import type { ReactNode } from "react";
import type { StyleProp, ViewStyle } from "react-native";

import { PillButton, type ModalButton } from "./PillButton";
import { SlideUpModal } from "./SlideUpModal";
import { TitledBox } from "./TitledBox";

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

/**
 * Each variant demands `cancel` or `close`, so the layer has a way to close even with the buttons
 * hidden.
 */
type ConfirmModalProps = QuestionProps &
  (
    | { hideButton?: false; confirm: ConfirmButton; cancel: CancelButton; close?: () => void }
    | { hideButton: true; confirm?: ConfirmButton; cancel: CancelButton; close?: () => void }
    | { hideButton: true; confirm?: ConfirmButton; cancel?: CancelButton; close: () => void }
  );

/** A question with a cancel and a confirm button, shown exactly while `isVisible`. */
export function ConfirmModal({
  title,
  titleColor,
  children,
  confirm,
  cancel,
  close,
  hideButton = false,
  ...modal
}: ConfirmModalProps) {
  // Without widths or colours the classes become `w-180 bg-gray` and `w-300 bg-red`.
  const buttons = (
    <>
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
    </>
  );

  // If both are given, closing the layer runs `close`, while the cancel button still runs
  // `cancel.onPress`.
  return (
    <SlideUpModal {...modal} onClose={close ?? cancel?.onPress}>
      <TitledBox title={title} titleColor={titleColor} radius={50} buttons={!hideButton && buttons}>
        {children}
      </TitledBox>
    </SlideUpModal>
  );
}
