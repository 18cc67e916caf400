/*
 * Draws the two round faces of the stopwatch: one that starts it, and one that shows the running
 * time and stops it. Neither keeps state; the time and the handlers come from the parent, which
 * shows one or the other.
 */
import { TouchableOpacity, View } from "react-native";

import { palette } from "@/core/palette";
import { classes } from "@/core/styles";
import { Base } from "@/ui/Base";

import { Artwork } from "./Artwork";
import { startFace, stopFace } from "./pictures";
import { formatTime } from "./rules";

/**
 * The radius of 290 is half the side of 580, which makes the square a circle.
 */
const circle = "w-580 h-580 rounded-290 flex-center shadow3";

export function StartButton({ onPress }: { onPress: () => void }) {
  return (
    <>
      <TouchableOpacity
        role="button"
        activeOpacity={0.5}
        style={classes(`${circle} bg-blue`)}
        onPress={onPress}
      >
        <Artwork picture={startFace} style={classes("absolute")} />
        <Base size={100} isBold color={palette.white}>
          START
        </Base>
      </TouchableOpacity>
      <Base size={30} color="#797979" style={classes("mt-60")}>
        버튼을 누르면 바로 시작해요
      </Base>
    </>
  );
}

interface StopButtonProps {
  /** In milliseconds. */
  time: number;
  onTouch: () => void;
  /**
   * Wired to both `onPressOut` and `onPress`, so an ordinary tap can call it twice; the handler
   * must tolerate the second call.
   */
  onRelease: () => void;
}

/**
 * Each character has a cell of fixed width, so the digits do not shift as they change. "07.77"
 * takes 4 * 65 + 40 = 300 of the 350 units.
 */
export function StopButton({ time, onTouch, onRelease }: StopButtonProps) {
  return (
    <TouchableOpacity
      role="button"
      activeOpacity={0.5}
      // Browsers would report the touch five hundredths late.
      delayPressIn={0}
      style={classes(`${circle} bg-blue400`)}
      onPressIn={onTouch}
      onPressOut={onRelease}
      // A screen reader presses without touching.
      onPress={onRelease}
    >
      <Artwork picture={stopFace} style={classes("absolute")} />
      <View role="timer" style={classes("w-350 h-150 flex-row justify-center")}>
        {[...formatTime(time)].map((character, place) => (
          <Base
            key={place}
            size={110}
            isBold
            style={classes(`${character === "." ? "w-40" : "w-65"} h-150 lh-150 ls-0 text-center`)}
          >
            {character}
          </Base>
        ))}
      </View>
      <Base size={100} isBold color={palette.blue400} style={classes("lh-120")}>
        STOP
      </Base>
    </TouchableOpacity>
  );
}
