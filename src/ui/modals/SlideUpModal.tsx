import { createContext, use, useState, type ReactNode } from "react";
import type { StyleProp, ViewStyle } from "react-native";
import Animated from "react-native-reanimated";

import { ModalLayer } from "./ModalLayer";
import { SwipeDown } from "./SwipeDown";

export interface SlideUpModalProps {
  isVisible: boolean;
  /** Asked to close by the backdrop, the back button or a swipe down; its owner hides it. */
  onClose?: () => void;
  avoidKeyboard?: boolean;
  label?: string;
  /** Of the full-screen column that places the box: centred by default. */
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

const IsSettled = createContext(true);

/** What the modal kit's boxes and sheets share: they slide up, and close downward. */
export function SlideUpModal({
  isVisible,
  onClose = () => {},
  children,
  ...layer
}: SlideUpModalProps) {
  const [isSettled, setIsSettled] = useState(false);

  return (
    <ModalLayer
      {...layer}
      isVisible={isVisible}
      entrance="slide"
      dim={0.4}
      dimFades="in"
      onBack={onClose}
      onBackdropPress={onClose}
      onShow={() => setIsSettled(true)}
      onHide={() => setIsSettled(false)}
    >
      <IsSettled value={isVisible && isSettled}>
        <SwipeDown onSwipe={onClose}>{children}</SwipeDown>
      </IsSettled>
    </ModalLayer>
  );
}

/** The inside of a box: while the box moves, only the box itself is seen. */
export function SettledContent({
  style,
  children,
}: {
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}) {
  return (
    <Animated.View
      style={[
        { opacity: use(IsSettled) ? 1 : 0, transitionProperty: "opacity", transitionDuration: 100 },
        style,
      ]}
    >
      {children}
    </Animated.View>
  );
}
