/*
 * Draws the progress of the sign-up as a row of bars, filled up to the number of the current step.
 */
import { View } from "react-native";
import Animated from "react-native-reanimated";

import { classes } from "@/core/styles";

import type { StepName } from "./routes";

/**
 * `AccountForm` and `SnsInfoForm` share 4 because a sign-up has one or the other. A social one has
 * no steps 2 and 3, so its line jumps ahead from 1.
 */
const stepNumbers: Record<StepName, number> = {
  AcceptForm: 1,
  Email: 2,
  VerificationCode: 3,
  AccountForm: 4,
  SnsInfoForm: 4,
  UserForm: 5,
  ProfileForm: 6,
  HandiForm: 7,
};
/**
 * Has to reach the highest number above; its length is also the maximum told to screen readers.
 */
const bars = [1, 2, 3, 4, 5, 6, 7];

/**
 * `both` holds the bar at 0% during the delay; without it the full bar would flash before it
 * starts to fill.
 */
const fill = {
  animationName: { from: { width: "0%" }, to: { width: "100%" } },
  animationDuration: "450ms",
  animationDelay: "150ms",
  animationTimingFunction: "ease-out",
  animationFillMode: "both",
} as const;

/** How far the sign-up has come; the newest bar fills as its step opens. */
export function ProcessLine({ step }: { step: StepName }) {
  // With 4, bars 1 to 3 are full at once and only the fourth is animated.
  const current = stepNumbers[step] ?? 0;
  return (
    <View
      role="progressbar"
      aria-label="가입 단계"
      aria-valuenow={current}
      aria-valuemin={0}
      aria-valuemax={bars.length}
      style={classes("flex-row gap-10 px-30 py-10")}
    >
      {bars.map((bar) => (
        <View key={bar} style={classes("flex h-10 rounded-10 overflow-hidden bg-gray100")}>
          {bar <= current && (
            <Animated.View
              style={[classes("w-full h-full rounded-10 bg-blue"), bar === current && fill]}
            />
          )}
        </View>
      ))}
    </View>
  );
}
