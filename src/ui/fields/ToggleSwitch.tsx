/*
 * Draws a bordered pill with a knob whose place and colours follow `active`. A press gives a light
 * haptic and calls `onToggle`; nothing moves until the owner passes the new `active`, and then the
 * knob slides and changes colour by transition.
 */
import Animated from "react-native-reanimated";

import { palette } from "@/core/palette";
import { classes, vw } from "@/core/styles";
import { haptics } from "@/platform/haptics";

import { Touch } from "../Touch";

interface ToggleSwitchProps {
  active: boolean;
  onToggle: () => void;
  disabled?: boolean;
  /** In points, as all its sizes. */
  width?: number;
  /**
   * Also rounds the ends and sets the knob's travel, which is `width - height`, so the pill must
   * be wider than it is high.
   */
  height?: number;
  circleSize?: number;
  activeBackgroundColor?: string;
  inactiveBackgroundColor?: string;
  activeBorderColor?: string;
  inactiveBorderColor?: string;
  activeColor?: string;
  inactiveColor?: string;
  /** What it switches, for a screen reader. */
  "aria-label"?: string;
}

/** A pill whose knob slides over; its owner flips `active`. */
export function ToggleSwitch({
  active,
  onToggle,
  disabled = false,
  width = vw(100),
  height = vw(50),
  circleSize,
  activeBackgroundColor = "transparent",
  inactiveBackgroundColor = "transparent",
  activeBorderColor = palette.blue,
  inactiveBorderColor = palette.gray200,
  activeColor = palette.blue,
  inactiveColor = palette.gray200,
  "aria-label": label,
}: ToggleSwitchProps) {
  // A `circleSize` of 0 counts as missing. By default the knob is `vw(35)` in a height of
  // `vw(50)`; the padding is half the difference less `vw(2)` for the border, so `vw(5.5)`. A
  // height below 44 points is made up by `hitSlop`: 30 gets 7 on each side.
  const knob = circleSize || height - vw(15);

  return (
    <Touch
      role="switch"
      aria-checked={active}
      aria-label={label}
      disabled={disabled}
      hitSlop={Math.max(0, (44 - height) / 2)}
      style={[
        classes("border-2 justify-center"),
        {
          width,
          height,
          borderRadius: height / 2,
          paddingHorizontal: (height - knob) / 2 - vw(2),
          borderColor: active ? activeBorderColor : inactiveBorderColor,
          backgroundColor: active ? activeBackgroundColor : inactiveBackgroundColor,
        },
      ]}
      onPress={() => {
        // Felt even when the app's vibrations are off: it belongs to the switch.
        haptics.impact("light");
        onToggle();
      }}
    >
      <Animated.View
        style={{
          width: knob,
          height: knob,
          borderRadius: knob / 2,
          backgroundColor: active ? activeColor : inactiveColor,
          transform: [{ translateX: active ? width - height : 0 }],
          transitionProperty: ["transform", "backgroundColor"],
          transitionDuration: [250, 400],
        }}
      />
    </Touch>
  );
}
