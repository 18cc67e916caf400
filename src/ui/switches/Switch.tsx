import { Platform, View, type StyleProp, type ViewStyle } from "react-native";
import Animated from "react-native-reanimated";

import { palette } from "@/core/palette";
import { vw } from "@/core/styles";
import { haptics } from "@/platform/haptics";

import { Touch } from "../Touch";

/** In design units. */
const sizes = {
  sm: { width: 80, height: 42, knob: 34 },
  md: { width: 120, height: 64, knob: 52 },
};
const GAP = 5;

/** A browser moves the knob by itself; on a phone the animation library does. */
const Knob = Platform.OS === "web" ? View : Animated.View;

interface SwitchProps {
  value: boolean;
  onChange: (value: boolean) => void;
  size?: keyof typeof sizes;
  /** The colour while on. */
  theme?: string;
  /** A filled track with a white knob, in place of an outline. */
  reverse?: boolean;
  style?: StyleProp<ViewStyle>;
  "aria-label"?: string;
}

/** Shows `value`, and leaves it to its owner to change it. */
export function Switch({
  value,
  onChange,
  size = "md",
  theme = palette.blue,
  reverse = false,
  style,
  "aria-label": label,
}: SwitchProps) {
  const { width, height, knob } = sizes[size];
  const color = value ? theme : palette.gray200;
  const shift = value ? width - knob - GAP : GAP;
  const motion = {
    transform: [{ translateX: vw(shift) }],
    transitionProperty: ["transform", "backgroundColor"],
    transitionDuration: "200ms",
  };

  return (
    <Touch
      role="switch"
      aria-checked={value}
      aria-label={label}
      hitSlop={vw((88 - height) / 2)}
      onPress={() => {
        haptics.impact("light");
        onChange(!value);
      }}
      style={[
        {
          width: vw(width),
          height: vw(height),
          borderRadius: vw(height / 2),
          borderWidth: reverse ? 0 : vw(1),
          borderColor: color,
          backgroundColor: reverse ? color : "transparent",
          justifyContent: "center",
        },
        style,
      ]}
    >
      <Knob
        style={[
          {
            position: "absolute",
            left: reverse ? 0 : -vw(1),
            width: vw(knob),
            height: vw(knob),
            borderRadius: vw(knob / 2),
            backgroundColor: reverse ? palette.white : color,
          },
          motion,
        ]}
      />
    </Touch>
  );
}
