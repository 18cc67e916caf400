/*
 * Turns the ticker's data into lines and slides them upward through a window one row high. Each
 * timeout advances the position state, the changed transform starts the CSS-style transition, and
 * the effect then sets the next timeout. The line index wraps around while the step keeps growing,
 * which is why the motion never runs backward.
 */
import { useEffect, useState } from "react";
import { View } from "react-native";
import Animated from "react-native-reanimated";

import { classes } from "@/core/styles";

import { GradientText } from "./GradientText";
import { tickerLines, type Ticker } from "./ticker";

/** In points. */
const ROW = 30;
const REST_MS = 2000;
const SLIDE_MS = 500;

/** Today's winners, one line at a time. */
export function VerticalBanner(ticker: Ticker) {
  const lines = tickerLines(ticker);
  // If new data makes the list shorter than index, the row falls back to the first line, and the
  // next step wraps to 0.
  const count = lines.length;
  // The stack only ever moves up, and holds just the row that shows and the one that is leaving.
  const [{ step, index, leaving }, setPosition] = useState({ step: 0, index: 0, leaving: 0 });

  useEffect(() => {
    if (count < 2) return;
    // From the second step on, the wait includes the slide, so a line rests 2000 ms after its 500
    // ms of movement. With three lines, step 2 and index 2 lead to step 3, index 0, leaving 2.
    const timer = setTimeout(
      () =>
        setPosition({ step: step + 1, index: index + 1 < count ? index + 1 : 0, leaving: index }),
      step === 0 ? REST_MS : SLIDE_MS + REST_MS,
    );
    return () => clearTimeout(timer);
  }, [count, step, index]);

  // A row sits at row * ROW and the stack is shifted by -step * ROW. At step 3 the current row is
  // at 90 - 90 = 0 and the leaving one at 60 - 90 = -30. Keys are step numbers, so the visible row
  // stays mounted while it leaves.
  return (
    <View style={[classes("w-full overflow-hidden"), { height: ROW }]}>
      <Animated.View
        style={{
          transform: [{ translateY: -step * ROW }],
          transitionProperty: "transform",
          transitionDuration: SLIDE_MS,
          transitionTimingFunction: "ease-in-out",
        }}
      >
        {(step === 0 ? [step] : [step - 1, step]).map((row) => (
          <View
            key={row}
            aria-hidden={row !== step}
            style={[classes("absolute w-full flex-center"), { top: row * ROW, height: ROW }]}
          >
            <GradientText text={lines[row === step ? index : leaving] ?? lines[0] ?? ""} />
          </View>
        ))}
      </Animated.View>
    </View>
  );
}
