import { useImperativeHandle, useRef, type ReactNode } from "react";
import {
  ActivityIndicator,
  Image,
  Platform,
  Pressable,
  ScrollView,
  View,
  type ImageSourcePropType,
  type ImageStyle,
  type StyleProp,
} from "react-native";

import { palette } from "@/core/palette";
import { classes, vw } from "@/core/styles";

import { Base } from "../Base";
import { Logo } from "../icons/drawings";
import { ownTaps } from "../ownTaps";
import { Modal, type ModalProps } from "./Modal";
import type { SwitchingModalHandle } from "./types";

export interface AcceptModalProps extends Omit<ModalProps, "fromBottom" | "header" | "footer"> {
  /** The accept button is shown. */
  acceptable?: boolean;
  /** The cancel button is shown. */
  cancelable?: boolean;
  /** With it, the accept button calls it and the dialog stays open. */
  accept?: () => void;
  /** With it, the cancel button calls it and the dialog stays open. */
  cancel?: () => void;
  acceptText?: string;
  cancelText?: string;
  /** Background of the accept button. */
  theme?: string;
  cancelTheme?: string;
  acceptTextColor?: string;
  cancelTextColor?: string;
  cancelBoldable?: boolean;
  /** The accept button is grey and does nothing. */
  disabled?: boolean;
  /** A spinner stands in place of the accept text. */
  isAccepting?: boolean;
  acceptIcon?: ImageSourcePropType;
  acceptIconStyles?: StyleProp<ImageStyle>;
  /** Text that stands under the logo in place of the children. */
  withLogoMessage?: ReactNode;
}

/** The app's usual question or notice: content, which scrolls when it is tall, above a row with a cancel and an accept button. */
export function AcceptModal({
  ref,
  acceptable = true,
  cancelable = true,
  accept,
  cancel,
  acceptText = "확인",
  cancelText = "취소",
  theme = palette.blue,
  cancelTheme = palette.gray100,
  acceptTextColor = palette.white,
  cancelTextColor = palette.dark,
  cancelBoldable = true,
  disabled = false,
  isAccepting = false,
  acceptIcon,
  acceptIconStyles,
  withLogoMessage,
  onModalShow,
  children,
  ...modal
}: AcceptModalProps) {
  const inner = useRef<SwitchingModalHandle>(null);
  const afterShow = useRef(() => {});

  useImperativeHandle(ref, () => ({
    setVisible: (visible) => inner.current?.setVisible(visible),
    switch: (other) => inner.current?.switch(other),
    setOnModalShow(callback) {
      afterShow.current = callback;
    },
  }));

  const hide = () => inner.current?.setVisible(false);

  return (
    <Modal
      {...modal}
      ref={inner}
      onModalShow={() => {
        onModalShow?.();
        afterShow.current();
      }}
    >
      <ScrollView alwaysBounceVertical={false} keyboardShouldPersistTaps="handled">
        {withLogoMessage ? <LogoMessage message={withLogoMessage} /> : children}
      </ScrollView>
      <View style={classes("flex-row")}>
        {cancelable && (
          <BarButton background={cancelTheme} onPress={cancel ?? hide}>
            <Base size={28} isBold={cancelBoldable} color={cancelTextColor}>
              {cancelText}
            </Base>
          </BarButton>
        )}
        {acceptable && (
          <BarButton
            background={disabled ? palette.gray200 : theme}
            isDisabled={disabled}
            onPress={accept ?? hide}
          >
            {acceptIcon !== undefined && (
              <Image source={acceptIcon} style={[classes("mr-7"), acceptIconStyles]} />
            )}
            {isAccepting ? (
              <ActivityIndicator aria-label={acceptText} color={acceptTextColor} />
            ) : (
              <Base size={28} isBold color={acceptTextColor}>
                {acceptText}
              </Base>
            )}
          </BarButton>
        )}
      </View>
    </Modal>
  );
}

function BarButton({
  background,
  isDisabled = false,
  onPress,
  children,
}: {
  background: string;
  isDisabled?: boolean;
  onPress: () => void;
  children: ReactNode;
}) {
  return (
    <Pressable
      role="button"
      // On a phone a disabled button still answers to the finger.
      disabled={isDisabled && Platform.OS === "web"}
      aria-disabled={isDisabled}
      style={[classes("flex h-110"), { backgroundColor: background }]}
      onPress={isDisabled ? undefined : ownTaps(onPress)}
    >
      {({ pressed }) => (
        <View style={[classes("flex flex-row flex-center"), pressed && classes("opacity-0.6")]}>
          {children}
        </View>
      )}
    </Pressable>
  );
}

function LogoMessage({ message }: { message: ReactNode }) {
  return (
    <View style={classes("align-center pt-56 pb-60 px-20 gap-21")}>
      <View style={classes("h-64 flex-center")}>
        <Logo width={vw(136)} />
      </View>
      <Base size={28} wordBreak style={classes("text-center lh-42")}>
        {typeof message === "string" ? message.replaceAll("\\n", "\n") : message}
      </Base>
    </View>
  );
}
