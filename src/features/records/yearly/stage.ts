import { createContext, useContext, useEffect } from "react";
import { Easing, type SharedValue, useSharedValue, withTiming } from "react-native-reanimated";

/**
 * Where a card's figures are: still below the edge of the screen, coming in, or simply there, as in a
 * picture of the card.
 */
export type Stage = "waiting" | "playing" | "still";

export const StageContext = createContext<Stage>("playing");
export const useStage = () => useContext(StageContext);

/** Runs to `target` once the card is seen, and on from where it is when the target moves. */
export function useRise(target: number, duration: number): SharedValue<number> {
  const stage = useStage();
  const value = useSharedValue(stage === "still" ? target : 0);
  useEffect(() => {
    if (stage === "playing")
      value.set(withTiming(target, { duration, easing: Easing.out(Easing.cubic) }));
  }, [stage, target, duration, value]);
  return value;
}
