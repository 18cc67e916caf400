import type { ReactNode } from "react";
import { View, type StyleProp, type ViewStyle } from "react-native";

import { classes } from "@/core/styles";
import { PillButton, type ModalButton } from "@/ui/modals/PillButton";
import { BoxContent, SlideUpModal } from "@/ui/modals/SlideUpModal";
import { TitleBand } from "@/ui/modals/TitleBand";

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
  hideButton?: boolean;
  children: ReactNode;
}

/** A box with a button that confirms and one that starts an advertisement. */
export function DrawMissionAdModal(props: DrawMissionAdModalProps) {
  const { title, titleColor, confirm, admob, close, hideButton, children, ...modal } = props;
  return (
    <SlideUpModal {...modal} onClose={close}>
      <View style={classes("bg-white rounded-40 px-40 mx-32")}>
        <BoxContent>
          {title ? (
            <TitleBand title={title} titleColor={titleColor} />
          ) : (
            <View style={classes("h-30")} />
          )}
          <View style={classes("my-28")}>{children}</View>
          {!hideButton && (
            <View style={classes("flex-row justify-between my-40")}>
              <Button width={180} bgColor="bg-red" {...confirm} />
              <Button width={300} bgColor="bg-gray" {...admob} />
            </View>
          )}
        </BoxContent>
      </View>
    </SlideUpModal>
  );
}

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
