/*
 * Shows the roulette picture behind a fixed pointer and a START button, and turns it in two
 * movements that share one angle. A press starts a fast spin of three turns; when `prizeAngle`
 * arrives, a slowing turn takes over from wherever the wheel is then. The parent does the real
 * draw in `playWheel`, so the wheel itself decides nothing about the prize.
 */
import { useEffect } from "react";
import { View } from "react-native";
import Animated, {
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from "react-native-reanimated";

import { palette } from "@/core/palette";
import { classes, vw } from "@/core/styles";
import { asset } from "@/core/utils/images";
import { Base } from "@/ui/Base";
import { Drawing } from "@/ui/icons/Drawing";
import { ring } from "@/ui/icons/shapes";
import { Picture } from "@/ui/media/Picture";
import { ScaleButton } from "@/ui/ScaleButton";

import { fill, gold } from "../daily/motifs";
import { restingAngle } from "./restingAngle";

/**
 * The white shape is a slightly larger copy of the red one and shows as its rim.
 */
const pointer = [
  fill("M40 80L17 39A26 26 0 1 1 63 39Z", palette.white),
  fill("M40 70L21.5 36.5A21 21 0 1 1 58.5 36.5Z", palette.red),
  fill(ring(40, 26, 8), gold),
];

interface WheelProps {
  imageUrl: string;
  canPlay: boolean;
  playWheel: () => void;
  /** Where the prize just won lies on the picture, if the server said so; otherwise the wheel ends as it began. */
  prizeAngle?: number;
}

export function Wheel({ imageUrl, canPlay, playWheel, prizeAngle }: WheelProps) {
  const angle = useSharedValue(0);
  const turned = useAnimatedStyle(() => ({ transform: [{ rotate: `${angle.get()}deg` }] }));

  useEffect(() => {
    // With no prize angle the spin from `press` runs to its end at 1080 degrees, and the picture
    // is upright again.
    if (prizeAngle === undefined) return;
    // For a prize at 90 degrees, a wheel caught at 400 goes on to 990, and one that already
    // finished at 1080 goes on to 1710. Both are a quarter turn short of a full one, which brings
    // the prize to the top.
    const rest = restingAngle(angle.get(), prizeAngle);
    angle.set(withTiming(rest, { duration: 750, easing: Easing.out(Easing.cubic) }));
  }, [angle, prizeAngle]);

  function press() {
    // Called even when `canPlay` is false, so the parent hears of each press; the wheel just stays
    // still then.
    playWheel();
    if (!canPlay) return;
    // Starting from 0 makes 1080 three whole turns. A wheel left at 1080 by the last spin would
    // otherwise have nowhere to go.
    angle.set(0);
    angle.set(withTiming(1080, { duration: 1000 }));
  }

  return (
    <View style={classes("w-650 h-650 flex-center")}>
      <Animated.View testID="wheel" style={[classes("absolute"), turned]}>
        <Picture
          source={asset(imageUrl)}
          fit="contain"
          color="transparent"
          style={classes("w-650 h-650")}
        />
      </Animated.View>
      <View style={classes("absolute top-n10")}>
        <Drawing
          shapes={pointer}
          grid={[80, 80]}
          width={vw(80)}
          height={vw(80)}
          color={palette.red}
        />
      </View>
      <ScaleButton
        style={classes(
          "w-150 h-150 rounded-150 flex-center bg-dark-blue border-8 border-white shadow3",
        )}
        onPress={press}
      >
        <Base size={32} isBold color={gold}>
          START
        </Base>
      </ScaleButton>
    </View>
  );
}
