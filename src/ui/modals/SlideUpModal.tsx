import type { ReactNode } from "react";
import type { StyleProp, ViewStyle } from "react-native";
import Animated, { FadeIn } from "react-native-reanimated";

import { ModalLayer, type ModalLayerProps } from "./ModalLayer";
import { SwipeDown } from "./SwipeDown";

export interface SlideUpModalProps {
  isVisible: boolean;
  /** Asked to close by the backdrop, the back button or a swipe down; its owner hides it. */
  onClose?: () => void;
  dim?: ModalLayerProps["dim"];
  dimFades?: ModalLayerProps["dimFades"];
  avoidKeyboard?: boolean;
  label?: string;
  /** Of the full-screen column that places the box: centred by default. */
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** What the modal kit's boxes and sheets share: they slide up, and close downward. */
export function SlideUpModal({ onClose = () => {}, children, ...layer }: SlideUpModalProps) {
  return (
    <ModalLayer
      dim={0.4}
      dimFades="in"
      {...layer}
      entrance="slide"
      onBack={onClose}
      onBackdropPress={onClose}
    >
      <SwipeDown onSwipe={onClose}>{children}</SwipeDown>
    </ModalLayer>
  );
}

/** The inside of a box: the box comes first, and its content when it has all but arrived. */
export function BoxContent({
  style,
  children,
}: {
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}) {
  return (
    <Animated.View entering={FadeIn.delay(180).duration(120)} style={style}>
      {children}
    </Animated.View>
  );
}
