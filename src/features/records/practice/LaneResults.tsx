/*
 * Lists the found lane games in groups, one card to a group, and keeps the picked ones in the
 * form's `lpsData`. A press on a game passes the current picks, the game and its whole group to
 * `pick`, and the result replaces the picks.
 */
import { type UseFormReturn, useWatch } from "react-hook-form";
import { View } from "react-native";

import { classes, vw } from "@/core/styles";
import { Base } from "@/ui/Base";
import { SmallIcon } from "@/ui/icons/SmallIcon";
import { ScaleButton } from "@/ui/ScaleButton";

import { groupsOf, pick } from "../shared/foundGames";
import { FoundGamesCard } from "../shared/FoundGamesCard";
import type { PracticeFields } from "./form";
import type { GameEntry } from "./useGameEntry";

interface LaneResultsProps {
  form: UseFormReturn<PracticeFields>;
  entry: GameEntry;
}

/** Found games by the time they began: of each time, the member picks the own one. */
export function LaneResults({ form: { control, setValue }, entry }: LaneResultsProps) {
  // Watched rather than read once, so the cards redraw after a pick and the next pick starts from
  // the current list.
  const picked = useWatch({ control, name: "lpsData" });
  return (
    <View style={classes("gap-20")}>
      <ScaleButton
        scale={0.98}
        onPress={entry.searchAgain}
        style={classes("h-80 px-24 flex-row align-center gap-16 rounded-16 bg-gray")}
      >
        <SmallIcon type="arrow-left" size={vw(24)} />
        <Base size={26} isBold>
          다시검색하기
        </Base>
      </ScaleButton>
      {groupsOf(entry.found).map((group) => (
        <FoundGamesCard
          key={group[0]?.intime}
          games={group}
          picked={picked}
          onPick={(game) => setValue("lpsData", pick(picked, game, group))}
        />
      ))}
    </View>
  );
}
