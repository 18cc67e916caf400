import NativeSlider from "@react-native-community/slider";
import { useState } from "react";
import { Platform, View } from "react-native";

import { palette } from "@/core/palette";
import { classes } from "@/core/styles";

import { Base } from "../Base";

interface SliderProps {
  /** What it sets, for a screen reader. */
  label: string;
  /** Where the thumb rests; while it is held it follows the finger. */
  value: number;
  min: number;
  max: number;
  /** Follows the numbers at both ends. */
  unit?: string;
  disabled?: boolean;
  /** The side of the thumb on which the track is blue. */
  filled?: "left" | "right";
  onMove: (value: number) => void;
  onRelease: (value: number) => void;
}

/**
 * In a browser the slider measures its place once, while its screen is still sliding in, and again
 * only after a scroll event.
 */
const remeasure =
  Platform.OS === "web" ? () => document.dispatchEvent(new Event("scroll")) : undefined;

/** Picks a whole number between the two that stand at its ends. */
export function Slider(props: SliderProps) {
  const { label, value, min, max, unit = "", disabled = false, filled = "left" } = props;
  // The package takes a value of 0 for none, so it is given positions that count from 1.
  const offset = min - 1;
  const active = disabled ? palette.gray900 : palette.blue;
  const rest = disabled ? palette.gray600 : palette.gray300;
  const end = (number: number) => (
    <Base size={22} color={palette.gray700} style={classes("w-56 text-center")}>
      {`${number}${unit}`}
    </Base>
  );

  return (
    <View style={classes("flex-row align-center gap-8")} onPointerDown={remeasure}>
      {end(min)}
      <NativeSlider
        aria-label={label}
        aria-valuemin={min}
        aria-valuemax={max}
        aria-valuenow={value}
        style={classes("flex h-72")}
        minimumValue={1}
        maximumValue={max - offset}
        step={1}
        value={value - offset}
        disabled={disabled}
        thumbTintColor={active}
        minimumTrackTintColor={filled === "left" ? active : rest}
        maximumTrackTintColor={filled === "left" ? rest : active}
        onValueChange={(position) => props.onMove(Math.round(position) + offset)}
        onSlidingComplete={(position) => props.onRelease(Math.round(position) + offset)}
      />
      {end(max)}
    </View>
  );
}

/** For a value that is saved on release: `shown` follows the finger, and `slider` goes to `Slider`. */
export function useSliderValue(value: number, save: (value: number) => void) {
  const [held, setHeld] = useState<number>();
  function onRelease(released: number) {
    save(released);
    setHeld(undefined);
  }
  return { shown: held ?? value, slider: { value, onMove: setHeld, onRelease } };
}
