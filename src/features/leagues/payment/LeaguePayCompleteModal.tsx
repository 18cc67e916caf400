/*
 * A slide-up box with a title, free content and two buttons, the narrow one to cancel and the wide
 * one to confirm. It holds no state: the caller decides when it is visible, and a button just
 * calls its handler, which has to see to the closing.
 */
import type { ReactNode } from "react";
import { View } from "react-native";

import { classes } from "@/core/styles";
import { Base } from "@/ui/Base";
import { PillButton, type ModalButton } from "@/ui/modals/PillButton";
import { BoxContent, SlideUpModal, type SlideUpModalProps } from "@/ui/modals/SlideUpModal";

interface Props extends Pick<SlideUpModalProps, "isVisible" | "style" | "avoidKeyboard"> {
  title: string;
  /** A "text-" class. */
  titleColor?: string;
  /**
   * bgColor is a class that replaces the red default, and disabled affects this button alone.
   */
  confirm: ModalButton & { disabled?: boolean };
  cancel: ModalButton;
  /** For the backdrop, the back button and a swipe down; by default like `cancel`. */
  close?: () => void;
  children: ReactNode;
}

/**
 * An empty function as close turns off the ways out other than the buttons, whereas leaving it out
 * makes a swipe down run the cancel handler.
 */
export function LeaguePayCompleteModal(props: Props) {
  const { title, titleColor, confirm, cancel, close, children, ...modal } = props;
  return (
    <SlideUpModal {...modal} label={title} onClose={close ?? cancel.onPress}>
      <View style={classes("mx-60 p-40 bg-white rounded-40")}>
        <BoxContent style={classes("gap-40")}>
          <View style={classes("pb-24 border-bottom-2 border-gray100")}>
            <Base size={40} isBold style={classes(titleColor)}>
              {title}
            </Base>
          </View>
          {children}
          <View style={classes("flex-row justify-between")}>
            <PillButton text={cancel.text} look="w-180 bg-black" onPress={cancel.onPress} />
            <PillButton
              text={confirm.text}
              look={`w-310 ${confirm.bgColor ?? "bg-red"}`}
              disabled={confirm.disabled}
              onPress={confirm.onPress}
            />
          </View>
        </BoxContent>
      </View>
    </SlideUpModal>
  );
}
