/*
 * Draws a pressable gradient whose colours follow `isValid`, with a spinner in place of its
 * children while submitting. For a form of several steps, an overlay on the right shrinks as the
 * owner reports steps through the ref. The current step is the one piece of state, and it is also
 * handed to `ownTaps` along with `submit`.
 */
import { LinearGradient, type LinearGradientPoint } from "expo-linear-gradient";
import { useImperativeHandle, useState, type ReactNode, type Ref } from "react";
import { ActivityIndicator, TouchableOpacity, type StyleProp, type ViewStyle } from "react-native";
import Animated from "react-native-reanimated";

import { palette } from "@/core/palette";
import { classes } from "@/core/styles";

import { ownTaps } from "../ownTaps";

/**
 * A gradient needs at least two colours, so a single text is doubled into an even fill when drawn.
 */
type Colors = string | [string, string, ...string[]];

export interface SubmitButtonHandle {
  /** Moves the overlay to a step, from 1 to `steps`. */
  stepped(step: number): void;
}

export interface SubmitButtonProps {
  ref?: Ref<SubmitButtonHandle>;
  /** Called on every press: whether the form is valid is for the form to say. */
  submit?: () => void;
  /** Only the looks. */
  isValid?: boolean;
  validColors?: Colors;
  invalidColors?: Colors;
  gradientLocations?: { start: LinearGradientPoint; end: LinearGradientPoint };
  /**
   * Swaps the children for the spinner and announces the button as busy; `disabled` is a separate
   * prop.
   */
  isSubmitting?: boolean;
  indicator?: { color: string; size: "small" | "large" };
  /** Covers what is left of a form of several steps. */
  overlay?: { enable: boolean; steps: number; color: string };
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
  buttonStyle?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** The gradient button that ends a form. */
export function SubmitButton({
  ref,
  submit,
  isValid = false,
  validColors = [palette.blue, palette.green],
  invalidColors = [palette.white, palette.white],
  gradientLocations = { start: { x: 0, y: 1 }, end: { x: 1, y: 1 } },
  isSubmitting = false,
  indicator = { color: palette.white, size: "small" },
  overlay = { enable: false, steps: 0, color: palette.white },
  disabled = false,
  style,
  buttonStyle,
  children,
}: SubmitButtonProps) {
  // Counts from 1, as the overlay's width is `100 - (100 / steps) * step` percent: with 4 steps,
  // step 1 leaves 75% covered and step 4 leaves 0%. An enabled overlay therefore needs `steps` of
  // at least 1.
  const [step, setStep] = useState(1);
  useImperativeHandle(ref, () => ({ stepped: setStep }));

  const colors = isValid ? validColors : invalidColors;

  return (
    <TouchableOpacity
      role="button"
      aria-busy={isSubmitting}
      aria-label={isSubmitting ? "처리 중" : undefined}
      disabled={disabled}
      style={[!isValid && classes("border-2 border-blue"), style]}
      onPress={ownTaps(submit, step)}
    >
      <LinearGradient
        {...gradientLocations}
        colors={typeof colors === "string" ? [colors, colors] : colors}
        style={[classes("w-full h-full flex-center"), buttonStyle]}
      >
        {overlay.enable && (
          <Animated.View
            style={[
              classes("position-absolute top-0 right-0 bottom-0"),
              {
                backgroundColor: overlay.color,
                width: `${100 - (100 / overlay.steps) * step}%`,
                transitionProperty: "width",
                transitionDuration: 300,
              },
            ]}
          />
        )}
        {isSubmitting ? <ActivityIndicator {...indicator} /> : children}
      </LinearGradient>
    </TouchableOpacity>
  );
}
