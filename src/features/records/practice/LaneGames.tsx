import type { UseFormReturn } from "react-hook-form";
import Animated, { FadeInLeft, FadeInRight } from "react-native-reanimated";

import type { PracticeFields } from "./form";
import { LaneResults } from "./LaneResults";
import { LaneSearch } from "./LaneSearch";
import type { GameEntry } from "./useGameEntry";

interface LaneGamesProps {
  form: UseFormReturn<PracticeFields>;
  entry: GameEntry;
}

/** The games of the centre's lane machines: looked for on one page, picked on the next. */
export function LaneGames({ form, entry }: LaneGamesProps) {
  return entry.page === "search" ? (
    <Animated.View key="search" entering={FadeInLeft.duration(250)}>
      <LaneSearch form={form} entry={entry} />
    </Animated.View>
  ) : (
    <Animated.View key="results" entering={FadeInRight.duration(250)}>
      <LaneResults form={form} entry={entry} />
    </Animated.View>
  );
}
