/*
 * Draws a horizontal bar with a colour gradient and animates its width from a starting percentage
 * to a target. The width lives in a reanimated shared value, so the growth needs no React render
 * per frame. Children sit inside the moving bar and can be placed relative to its end.
 */
import { LinearGradient } from "expo-linear-gradient";
import { type ReactNode, useEffect, useState } from "react";
import { type StyleProp, View, type ViewStyle } from "react-native";
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from "react-native-reanimated";

import { classes, vw } from "@/core/styles";

interface ProgressProps {
  /** In percent of the width; only the first one counts. */
  value: number;
  /** Where the bar starts. */
  defaultValue?: number;
  /** In design units. */
  height?: number;
  colors: readonly [string, string, ...string[]];
  style?: StyleProp<ViewStyle>;
  barStyle?: StyleProp<ViewStyle>;
  colorStyle?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** A bar that grows to its value when it first shows. */
export function Progress({
  value,
  defaultValue = 0.1,
  height = 10,
  colors,
  style,
  barStyle,
  colorStyle,
  children,
}: ProgressProps) {
  // Holds the value of the first render for good. A caller that wants the bar to follow a new
  // value has to remount it with another key.
  const [target] = useState(value);
  const length = useSharedValue(defaultValue);
  const growing = useAnimatedStyle(() => ({ width: `${length.get()}%` }));

  useEffect(() => {
    // A target of 0 or less starts no animation, so the bar stays at defaultValue.
    if (target > 0) length.set(withTiming(target, { duration: 1000 }));
  }, [length, target]);

  return (
    <View style={[classes("w-full"), style]}>
      <Animated.View style={[{ height: vw(height) }, barStyle, growing]}>
        <LinearGradient
          colors={colors}
          start={{ x: 0, y: 0 }}
          end={{ x: 1, y: 0 }}
          style={[classes("flex rounded-5"), colorStyle]}
        />
        {children}
      </Animated.View>
    </View>
  );
}
