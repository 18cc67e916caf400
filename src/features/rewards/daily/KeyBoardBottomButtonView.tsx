/*
 * Lays out children above a bottom slot that holds either a custom component, a full-width button
 * or nothing. The safe area insets and the platform decide how far the keyboard pushes the body
 * and how tall the button is. On iOS the view pads itself by the keyboard; elsewhere it has no
 * avoiding behavior of its own.
 */
import type { ReactNode } from "react";
import { ActivityIndicator, KeyboardAvoidingView, Platform, Pressable } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";

import { palette } from "@/core/palette";
import { classes, vw } from "@/core/styles";
import { Base } from "@/ui/Base";

interface KeyBoardBottomButtonViewProps {
  children: ReactNode;
  buttonText?: ReactNode;
  isActive?: boolean;
  onPressNext?: () => void;
  /**
   * Applies to a string label and to the spinner while isActive is false; an active button uses
   * white.
   */
  inActiveColorText?: string;
  bg?: string;
  /**
   * Swaps the label for a spinner. Whether the button can be pressed depends on isActive alone.
   */
  loading?: boolean;
  /** Drawn in place of the button. */
  bottomComponent?: ReactNode;
  /**
   * Has no effect on bottomComponent, which wins unless it is null or undefined.
   */
  isHideButton?: boolean;
  /** There is no header above the view. */
  noOffset?: boolean;
}

/** A screen's body with one wide button along its bottom edge. */
export function KeyBoardBottomButtonView({
  children,
  buttonText = "다음",
  isActive = false,
  onPressNext,
  inActiveColorText = palette.white,
  bg = palette.slate50,
  loading = false,
  bottomComponent,
  isHideButton = false,
  noOffset = false,
}: KeyBoardBottomButtonViewProps) {
  const { top, bottom } = useSafeAreaInsets();
  const isIos = Platform.OS === "ios";
  const color = isActive ? palette.white : inActiveColorText;
  // Only a string gets the standard size and color. Any other node is rendered as it comes and
  // must bring its own style.
  const label =
    typeof buttonText === "string" ? (
      <Base size={30} color={color} style={classes("lh-40 ls-n0.05 text-center")}>
        {buttonText}
      </Base>
    ) : (
      buttonText
    );

  return (
    <KeyboardAvoidingView
      behavior={isIos ? "padding" : undefined}
      keyboardVerticalOffset={noOffset ? 0 : vw(100) + top}
      style={[classes("flex"), { backgroundColor: bg }]}
    >
      {children}
      {bottomComponent ??
        (!isHideButton && (
          <Pressable
            role="button"
            disabled={!isActive}
            style={[
              classes(`flex-center ${isActive ? "bg-blue" : "bg-gray"}`),
              { height: vw(isIos ? 120 : 110) + bottom, paddingBottom: bottom },
            ]}
            onPress={onPressNext}
          >
            {loading ? <ActivityIndicator color={color} /> : label}
          </Pressable>
        ))}
    </KeyboardAvoidingView>
  );
}
