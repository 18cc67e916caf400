import { useState, type ReactNode } from "react";
import {
  Platform,
  Pressable,
  type GestureResponderEvent,
  type PressableProps,
  type StyleProp,
  type ViewStyle,
} from "react-native";
import Animated from "react-native-reanimated";

import { ownTaps } from "./ownTaps";
import { Reach } from "./Reach";

export interface ScaleButtonProps extends Omit<PressableProps, "style" | "children"> {
  style?: StyleProp<ViewStyle>;
  /** Added while pressed. */
  pressedStyle?: StyleProp<ViewStyle>;
  /** The size while pressed: below 1 the button gives way, above 1 it comes closer. */
  scale?: number;
  children?: ReactNode;
}

/** A browser moves the view by itself; on a phone the animation library does. */
const Surface = Platform.OS === "web" ? Pressable : Animated.createAnimatedComponent(Pressable);

/** Android has its own habit: what is pressed dims, and keeps its size and look. */
const dims = Platform.OS === "android";

/** The pressable of most buttons, cards and icons. */
export function ScaleButton({
  style,
  pressedStyle,
  scale = 0.95,
  children,
  onPressIn,
  onPressOut,
  hitSlop,
  ...press
}: ScaleButtonProps) {
  const [pressed, setPressed] = useState<boolean>();
  const motion = {
    ...(dims ? { opacity: pressed ? 0.4 : 1 } : { transform: [{ scale: pressed ? scale : 1 }] }),
    transitionProperty: dims ? "opacity" : "transform",
    transitionDuration: pressed ? "200ms" : "100ms",
  };

  return (
    <Surface
      role="button"
      // The delay keeps the button still when the touch starts a scroll.
      unstable_pressDelay={50}
      hitSlop={hitSlop}
      {...press}
      onPress={ownTaps(press.onPress)}
      onPressIn={(event: GestureResponderEvent) => {
        setPressed(true);
        onPressIn?.(event);
      }}
      onPressOut={(event: GestureResponderEvent) => {
        setPressed(false);
        onPressOut?.(event);
      }}
      style={[motion, style, pressed && !dims && pressedStyle]}
    >
      {/* A browser drops a click whose button has shrunk away from under the pointer, or lost the view
          that it ended on: once pressed, the button keeps this. */}
      {(hitSlop || pressed !== undefined) && (
        <Reach slop={hitSlop} lost={pressed ? Math.max(1 / scale - 1, 0) : 0} />
      )}
      {children}
    </Surface>
  );
}
