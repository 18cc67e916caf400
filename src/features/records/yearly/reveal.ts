import { createContext, useContext, useEffect } from "react";
import { Easing, type SharedValue, useSharedValue, withTiming } from "react-native-reanimated";

/** Whether the surrounding card has been scrolled into view. */
export const RevealedContext = createContext(true);

/** Animates from 0 to `target` once the card is in view, and follows later changes of `target`. */
export function useRise(target: number, duration: number): SharedValue<number> {
  const isRevealed = useContext(RevealedContext);
  const value = useSharedValue(0);
  useEffect(() => {
    if (isRevealed) value.set(withTiming(target, { duration, easing: Easing.out(Easing.cubic) }));
  }, [isRevealed, target, duration, value]);
  return value;
}
