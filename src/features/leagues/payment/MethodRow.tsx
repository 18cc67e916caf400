/*
 * One choice among the payment methods: a radio circle, then a drawn mark for two known methods or
 * the plain name for others. The parent owns the selection, so a press only reports up, and the
 * circle follows when isChosen comes back changed.
 */
import { Pressable, View } from "react-native";
import Animated from "react-native-reanimated";

import { palette } from "@/core/palette";
import { classes, vw } from "@/core/styles";
import { Base } from "@/ui/Base";
import { Drawing } from "@/ui/icons/Drawing";

import type { PaymentMethod } from "../types";

interface MethodRowProps {
  method: PaymentMethod;
  isChosen: boolean;
  onPress: () => void;
}

/**
 * The label is the method's name because a drawn face may hold just a word like "pay".
 */
export function MethodRow({ method, isChosen, onPress }: MethodRowProps) {
  return (
    <Pressable
      role="radio"
      aria-checked={isChosen}
      aria-label={method.name}
      style={({ pressed }) => [
        classes("h-84 flex-row align-center gap-20"),
        pressed && { opacity: 0.5 },
      ]}
      onPress={onPress}
    >
      <AnimatedCircle value={isChosen} />
      <Face {...method} />
    </Pressable>
  );
}

/**
 * The dot stays mounted and is scaled between 0 and 1, so that both choosing and unchoosing are
 * animated. Mounted only when chosen, it would vanish at once instead of shrinking.
 */
function AnimatedCircle({ value }: { value: boolean }) {
  return (
    <View style={classes("w-44 h-44 rounded-44 border-3 border-blue bg-white flex-center")}>
      <Animated.View
        style={[
          classes("w-30 h-30 rounded-30 bg-blue"),
          {
            transform: [{ scale: value ? 1 : 0 }],
            transitionProperty: "transform",
            transitionDuration: 150,
          },
        ]}
      />
    </View>
  );
}

/**
 * Path data for the 24 by 24 grid in Face. This one is filled as an area, while coin is drawn as a
 * line.
 */
const bubble =
  "M12 3C6 3 2 6.6 2 11c0 2.8 1.8 5.2 4.6 6.6L6 22l4.6-3H12c6 0 10-3.6 10-8s-4-8-10-8z";
const coin = "M12 3a9 9 0 1 0 0 18 9 9 0 0 0 0-18zM8 12h8m-3-3 3 3-3 3";

/**
 * The face is picked by method, not by name, and a method without a case here still gets a
 * readable row.
 */
function Face({ method, name }: PaymentMethod) {
  const mark = { grid: [24, 24] as const, width: vw(30), height: vw(30) };
  if (method === "kakaopay")
    return (
      <View style={classes("w-120 h-50 rounded-25 bg-kakao flex-row flex-center gap-4")}>
        <Drawing {...mark} shapes={[{ area: bubble }]} color={palette.black} />
        <Base size={26} isBold>
          pay
        </Base>
      </View>
    );
  if (method === "tosspay")
    return (
      <View style={classes("flex-row align-center gap-8")}>
        <Drawing {...mark} shapes={[{ line: coin }]} color={palette.blue400} />
        <Base size={30} isBold color={palette.blue400}>
          toss pay
        </Base>
      </View>
    );
  return (
    <Base size={28} isBold>
      {name}
    </Base>
  );
}
