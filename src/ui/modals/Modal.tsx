import { useEffect, useImperativeHandle, useRef, useState, type ReactNode, type Ref } from "react";
import { View, type StyleProp, type ViewStyle } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";

import { classes, vw } from "@/core/styles";

import { ModalLayer } from "./ModalLayer";
import { SheetBox } from "./SheetBox";
import type { ModalHandle, SwitchingModalHandle } from "./types";

export interface ModalProps {
  ref?: Ref<SwitchingModalHandle>;
  /** Only whether it is visible at first: from then on `setVisible` decides. */
  isVisible?: boolean;
  fromBottom?: boolean;
  /** Of the entrance and of the exit, in ms. */
  animationTiming?: number;
  avoidKeyboard?: boolean;
  header?: ReactNode;
  footer?: ReactNode;
  /** Of the column that holds header, body and footer. */
  contentStyles?: StyleProp<ViewStyle>;
  bodyStyles?: StyleProp<ViewStyle>;
  onModalShow?: () => void;
  onModalHide?: () => void;
  /** With it, a tap on the backdrop calls it and the dialog stays open. */
  onBackdropPress?: () => void;
  /** With it, the back button calls it and the dialog stays open. */
  onBackPress?: () => void;
  /** What a screen reader calls the dialog; by default its own text. */
  label?: string;
  children?: ReactNode;
}

/** The base dialog: a white box or a bottom sheet that its owner opens through the reference. */
export function Modal({
  ref,
  isVisible: isVisibleAtFirst = false,
  fromBottom = false,
  animationTiming = 300,
  avoidKeyboard = false,
  header,
  footer,
  contentStyles,
  bodyStyles,
  onModalShow,
  onModalHide,
  onBackdropPress,
  onBackPress,
  label,
  children,
}: ModalProps) {
  const [isVisible, setIsVisible] = useState(isVisibleAtFirst);
  const isGone = useRef(true);
  const next = useRef<ModalHandle | null>(null);
  const afterShow = useRef(() => {});

  useEffect(() => {
    if (isVisible) isGone.current = false;
  }, [isVisible]);

  const { top, bottom: inset } = useSafeAreaInsets();
  // Tall content ends before the status bar and the home bar.
  const margin = Math.max(top, inset) + vw(30);
  const hide = () => setIsVisible(false);

  useImperativeHandle(ref, () => ({
    setVisible(visible) {
      if (visible) next.current = null;
      setIsVisible(visible);
    },
    setOnModalShow(callback) {
      afterShow.current = callback;
    },
    switch(other) {
      setIsVisible(false);
      if (isGone.current) other?.setVisible(true);
      else next.current = other ?? null;
    },
  }));

  return (
    <ModalLayer
      isVisible={isVisible}
      entrance={fromBottom ? "slide" : "rise"}
      duration={animationTiming}
      avoidKeyboard={avoidKeyboard}
      style={classes(fromBottom ? "justify-flex-end" : "justify-center")}
      onBack={onBackPress ?? hide}
      onBackdropPress={onBackdropPress ?? hide}
      onShow={() => {
        onModalShow?.();
        afterShow.current();
      }}
      onHide={() => {
        isGone.current = true;
        onModalHide?.();
        const other = next.current;
        next.current = null;
        other?.setVisible(true);
      }}
      label={label}
    >
      <View
        // As a style a browser doesn't know it, and a tap beside the box would not reach the backdrop.
        pointerEvents="box-none"
        style={[
          classes("align-center flex-shrink"),
          fromBottom ? { marginTop: margin } : { marginVertical: margin },
          contentStyles,
        ]}
      >
        {header}
        {fromBottom ? (
          <SheetBox style={[classes("w-720 flex-shrink"), bodyStyles]}>{children}</SheetBox>
        ) : (
          <View
            style={[classes("bg-white overflow-hidden flex-shrink w-530 rounded-8"), bodyStyles]}
          >
            {children}
          </View>
        )}
        {footer}
      </View>
    </ModalLayer>
  );
}
