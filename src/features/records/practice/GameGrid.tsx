/*
 * Lays out a fixed number of game cells under two switches, one for each kind of mark. Which mark
 * is being edited is the only state, and every cell receives it, so all cells change between
 * typing and marking together. The scores and flags live in the form, where each `GameCell` reads
 * and writes its own index. The grid also holds the inputs, so that a cell can pass the focus to
 * its neighbour.
 */
import { useRef, useState } from "react";
import type { UseFormReturn } from "react-hook-form";
import { type TextInput, View } from "react-native";

import { palette } from "@/core/palette";
import { classes } from "@/core/styles";
import { Base } from "@/ui/Base";
import type { ScoreMark } from "@/ui/fields/ScoreField";
import { Switch } from "@/ui/switches/Switch";

import { mostGames } from "../shared/score";
import type { PracticeFields } from "./form";
import { GameCell } from "./GameCell";

interface GameGridProps {
  form: UseFormReturn<PracticeFields>;
  /** A score is about to be typed. */
  onFocus: () => void;
}

const marks: { mark: ScoreMark; name: string }[] = [
  { mark: "allCover", name: "올커버" },
  { mark: "perfect", name: "퍼펙트" },
];

/** The score fields of a practice. A switch turns them into buttons that toggle a mark. */
export function GameGrid({ form, onFocus }: GameGridProps) {
  // Undefined means scores are typed. One value serves both switches, so turning one on turns the
  // other off.
  const [editedMark, setEditedMark] = useState<ScoreMark>();
  // Inputs by game index. Before the first cell and after the last the lookup gives undefined, and
  // the optional call then leaves the focus where it is.
  const cells = useRef<(TextInput | null)[]>([]);

  return (
    <View>
      <View style={classes("flex-row align-center justify-flex-end gap-24 h-80 mb-12")}>
        {marks.map(({ mark, name }) => (
          <View key={mark} style={classes("flex-row align-center gap-12")}>
            <Base size={26} onPress={() => setEditedMark(editedMark === mark ? undefined : mark)}>
              {name}
            </Base>
            <Switch
              reverse
              size="sm"
              aria-label={name}
              theme={mark === "perfect" ? palette.green : palette.blue}
              value={editedMark === mark}
              onChange={(isOn) => setEditedMark(isOn ? mark : undefined)}
            />
          </View>
        ))}
      </View>
      <View style={classes("flex-row flex-wrap justify-space-between gap-24")}>
        {Array.from({ length: mostGames }, (_, index) => (
          <GameCell
            key={index}
            ref={(cell) => {
              // React passes null when a cell goes away, which empties its slot.
              cells.current[index] = cell;
            }}
            form={form}
            index={index}
            editedMark={editedMark}
            onFocus={onFocus}
            onNext={() => cells.current[index + 1]?.focus()}
            onPrevious={() => cells.current[index - 1]?.focus()}
          />
        ))}
      </View>
    </View>
  );
}
