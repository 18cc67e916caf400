/*
 * Frames a message in a sliding box with two fixed places for buttons, confirm on one side and
 * advertisement on the other. The caller describes each button as data; width and colour have
 * defaults here, and anything the caller sets replaces them.
 */
import type { ReactNode } from "react";
import type { StyleProp, ViewStyle } from "react-native";

import { PillButton, type ModalButton } from "@/ui/modals/PillButton";
import { SlideUpModal } from "@/ui/modals/SlideUpModal";
import { TitledBox } from "@/ui/modals/TitledBox";

interface FrameButton extends ModalButton {
  /** Replaces `bgColor`. */
  bgColorHex?: string;
  /** A "text-" class. */
  color?: string;
  disabled?: boolean;
  loading?: boolean;
}

interface DrawMissionAdModalProps {
  isVisible: boolean;
  title?: string;
  /** A "text-" class. */
  titleColor?: string;
  confirm: FrameButton;
  admob: FrameButton;
  /** Without it only the buttons close the box. */
  close?: () => void;
  style?: StyleProp<ViewStyle>;
  avoidKeyboard?: boolean;
  /**
   * Takes away both buttons. Without `close` as well, the box itself offers no way out, so the
   * parent must then lower `isVisible`.
   */
  hideButton?: boolean;
  children: ReactNode;
}

/** A box with a button that confirms and one that starts an advertisement. */
export function DrawMissionAdModal(props: DrawMissionAdModalProps) {
  // What is left in `modal` is `isVisible`, `style` and `avoidKeyboard`, which pass to the sliding
  // modal untouched.
  const { title, titleColor, confirm, admob, close, hideButton, children, ...modal } = props;
  // The defaults stand before the spread, so the caller wins: `bgColor: "bg-black"` turns the red
  // confirm button black, while its width stays 180.
  const buttons = (
    <>
      <Button width={180} bgColor="bg-red" {...confirm} />
      <Button width={300} bgColor="bg-gray" {...admob} />
    </>
  );

  return (
    <SlideUpModal {...modal} onClose={close}>
      <TitledBox title={title} titleColor={titleColor} radius={40} buttons={!hideButton && buttons}>
        {children}
      </TitledBox>
    </SlideUpModal>
  );
}

/**
 * Width and colour become classes, such as "w-180 bg-red". A hex colour goes into the inline style
 * instead. The 0.6 opacity is only the look of a button that is off; `disabled` and `loading`
 * themselves reach `PillButton` through the spread.
 */
function Button({ width, bgColor, bgColorHex, ...button }: FrameButton) {
  return (
    <PillButton
      {...button}
      look={`w-${width} ${bgColor}`}
      style={[
        bgColorHex !== undefined && { backgroundColor: bgColorHex },
        (button.disabled || button.loading) && { opacity: 0.6 },
      ]}
    />
  );
}
