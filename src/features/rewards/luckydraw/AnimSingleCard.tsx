/*
 * Shows one card that fades out and comes back as a random one for as long as the screen has
 * focus. The state holds the present look and how long it lasts; each timer stores the next look,
 * which reruns the effect and sets the next timer.
 */
import { useIsFocused } from "@react-navigation/native";
import { useEffect, useState } from "react";
import { View } from "react-native";

import { palette } from "@/core/palette";
import { classes } from "@/core/styles";
import { Base } from "@/ui/Base";

import { TurningCard } from "./Card";
import { FADE_MS, randomCard } from "./cardShow";

const SHUFFLE_MS = 900;

/** One card that keeps turning into another. */
export function AnimSingleCard() {
  const isFocused = useIsFocused();
  const [shown, setShown] = useState({ card: 1, isHidden: false, duration: SHUFFLE_MS });

  useEffect(() => {
    if (!isFocused) return;
    // The card changes while it is hidden, so the swap is not seen. Hidden and visible time add up
    // to 900 ms; the first card alone stays for the full 900.
    const next = shown.isHidden
      ? { card: randomCard(), isHidden: false, duration: SHUFFLE_MS - FADE_MS }
      : { card: shown.card, isHidden: true, duration: FADE_MS };
    const timer = setTimeout(() => setShown(next), shown.duration);
    return () => clearTimeout(timer);
  }, [isFocused, shown]);

  return (
    <View style={classes("align-center gap-50")}>
      <Base size={40} isBold color={palette.blue}>
        두구두구
      </Base>
      <TurningCard card={shown.card} isHidden={shown.isHidden} width={296} />
    </View>
  );
}
