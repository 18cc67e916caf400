import { NavigationContext } from "@react-navigation/native";
import { use, useEffect, useEffectEvent, useRef, useState, type ReactNode } from "react";
import {
  Platform,
  Pressable,
  StyleSheet,
  useWindowDimensions,
  type StyleProp,
  type ViewStyle,
} from "react-native";
import Animated, {
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from "react-native-reanimated";

import { dialogOpened } from "@/core/navigation/openDialogs";
import { useIsInFront } from "@/core/navigation/useInFront";
import { palette } from "@/core/palette";

import { ownTaps } from "../ownTaps";
import { ModalOverlay } from "./ModalHost";
import { ModalWindow } from "./ModalWindow";

export interface ModalLayerProps {
  isVisible: boolean;
  /** The phone's back button, or Escape in a browser. */
  onBack: () => void;
  onBackdropPress: () => void;
  /** The entrance has ended. */
  onShow?: () => void;
  /** The exit has ended and nothing of the layer is left. */
  onHide?: () => void;
  /** "rise": fades in on its place. "slide": comes from below the screen. */
  entrance?: "rise" | "slide";
  /** Of the entrance and of the exit, in ms. */
  duration?: number;
  /** Opacity of the backdrop. */
  dim?: number;
  /** When the backdrop fades; else it is there, or gone, at once. */
  dimFades?: "in and out" | "in" | "never";
  avoidKeyboard?: boolean;
  label?: string;
  /** Of the full-screen column that places the content: centred by default. */
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/**
 * Every dialog and sheet of the app is drawn in one of these: backdrop, entrance, exit and their ends. One
 * whose screen is covered waits until that screen is in front again.
 */
export function ModalLayer({ isVisible, onHide, ...layer }: ModalLayerProps) {
  const [isDrawn, setIsDrawn] = useState(false);
  const isInFront = useIsInFront();
  if (isVisible && isDrawn !== isInFront) setIsDrawn(isInFront);

  const state = useRef<"open" | "leaving" | "closed">("closed");
  const reportHidden = useEffectEvent(() => {
    state.current = "closed";
    onHide?.();
  });
  useEffect(() => {
    if (isVisible) state.current = "open";
    else if (isDrawn) state.current = "leaving";
    // Closed while its screen was covered.
    else if (state.current === "open") reportHidden();
  }, [isDrawn, isVisible]);
  // Unmounted during the exit: `onHide` must still be called.
  useEffect(
    () => () => {
      if (state.current === "leaving") reportHidden();
    },
    [],
  );

  if (!isDrawn) return null;
  return (
    <DrawnLayer
      {...layer}
      isVisible={isVisible}
      onHide={() => {
        setIsDrawn(false);
        state.current = "closed";
        onHide?.();
      }}
    />
  );
}

function DrawnLayer({
  isVisible,
  onBack,
  onBackdropPress,
  onShow,
  onHide,
  entrance = "rise",
  duration = 300,
  dim = 0.5,
  dimFades = "in and out",
  avoidKeyboard = false,
  label,
  style,
  children,
}: ModalLayerProps) {
  const { height } = useWindowDimensions();
  const progress = useSharedValue(0);
  const distance = entrance === "slide" ? height : height * 0.03;

  const reportAnimationEnd = useEffectEvent(() => (isVisible ? onShow?.() : onHide?.()));
  const startAnimation = useEffectEvent(() => {
    progress.set(
      withTiming(isVisible ? 1 : 0, {
        duration,
        easing: isVisible ? Easing.out(Easing.cubic) : Easing.in(Easing.quad),
      }),
    );
    // A timer, as frames (and with them the animation's own end) stop while the app is not on screen.
    return setTimeout(() => reportAnimationEnd(), duration);
  });
  useEffect(() => {
    const timer = startAnimation();
    return () => clearTimeout(timer);
  }, [isVisible]);

  const isOfScreen = use(NavigationContext) !== undefined;
  const goBack = useEffectEvent(onBack);
  useEffect(() => {
    if (isVisible) return dialogOpened(() => goBack(), isOfScreen);
  }, [isVisible, isOfScreen]);

  const fades = dimFades === "in and out" || (dimFades === "in" && isVisible);
  const backdropStyle = useAnimatedStyle(() => ({
    opacity: dim * (fades ? progress.get() : Number(isVisible)),
  }));
  const contentStyle = useAnimatedStyle(() => ({
    opacity: entrance === "slide" ? 1 : progress.get(),
    transform: [{ translateY: (1 - progress.get()) * distance }],
  }));

  return (
    <ModalWindow isActive={isVisible} onBack={onBack} avoidKeyboard={avoidKeyboard} label={label}>
      <Animated.View style={[StyleSheet.absoluteFill, styles.backdrop, backdropStyle]}>
        <Pressable
          testID="backdrop"
          aria-hidden
          accessible={false}
          focusable={false}
          style={styles.fill}
          onPress={ownTaps(onBackdropPress)}
        />
      </Animated.View>
      <Animated.View
        pointerEvents="box-none"
        style={[styles.fill, styles.place, style, contentStyle]}
      >
        {children}
      </Animated.View>
      <ModalOverlay />
    </ModalWindow>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  backdrop: {
    backgroundColor: palette.black,
    // A compositor layer of its own. Painted together with the content, Chromium can leave it darker
    // behind the content's rounded corners.
    ...(Platform.OS === "web" && { willChange: "opacity" }),
  },
  place: { justifyContent: "center" },
});
