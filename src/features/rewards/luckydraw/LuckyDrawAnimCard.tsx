import { useIsFocused } from "@react-navigation/native";
import { useEffect, useState } from "react";
import { View } from "react-native";

import { classes } from "@/core/styles";

import { TurningCard } from "./Card";
import { BASE_CARD, showFrame } from "./cardShow";

/** Three cards that take turns at showing a picture. */
export function LuckyDrawAnimCard() {
  const isFocused = useIsFocused();
  // Before the first step all three lie still, so that the first fade has a start.
  const [step, setStep] = useState(-1);
  const frame = step < 0 ? undefined : showFrame(step);

  useEffect(() => {
    if (!isFocused) return;
    const timer = setTimeout(() => setStep(step + 1), step < 0 ? 0 : showFrame(step).duration);
    return () => clearTimeout(timer);
  }, [isFocused, step]);

  return (
    <View style={classes("w-full px-30 flex-row justify-between")}>
      {[0, 1, 2].map((slot) => (
        <TurningCard
          key={slot}
          card={frame?.slot === slot ? frame.card : BASE_CARD}
          isHidden={frame?.slot === slot && frame.isHidden}
        />
      ))}
    </View>
  );
}
