/*
 * Draws the input row for one game: a tick, two mark buttons and the score field. The score and
 * marks belong to the parent and arrive in record; changes go back through onChangeScore and
 * setRecords. Focus is the one piece of state kept here, and it drives the background and a slight
 * enlargement. While editable is false, the mark buttons are disabled and the field is told the
 * same.
 */
import { type Ref, useState } from "react";
import type { TextInput } from "react-native";
import Animated from "react-native-reanimated";

import { haptics } from "@/core/haptics";
import { palette } from "@/core/palette";
import { classes, vw } from "@/core/styles";
import { isHigh } from "@/core/utils/score";
import { Base } from "@/ui/Base";
import { ScoreField } from "@/ui/fields/ScoreField";
import { AnimatedCheckBox } from "@/ui/loading/AnimatedCheckBox";
import { ScaleButton } from "@/ui/ScaleButton";

import { changeCell } from "./cells";
import type { ScoreCell } from "./types";

interface RecordInputCardProps {
  ref?: Ref<TextInput>;
  /**
   * Counts from 0 and addresses the row for focus, while gameNumber inside record addresses the
   * cell.
   */
  index: number;
  record: ScoreCell;
  editable: boolean;
  onChangeScore: (gameNumber: number, text: string) => void;
  setRecords: (change: (cells: ScoreCell[]) => ScoreCell[]) => void;
  onFocusInput: (index: number) => void;
}

/**
 * Each mark value doubles as a field name of ScoreCell, and "as const" keeps the names literal so
 * that record[one.mark] type-checks.
 */
const marks = [
  { mark: "perfect", label: "퍼펙트", color: "green", impact: "heavy" },
  { mark: "allcover", label: "올커버", color: "blue", impact: "medium" },
] as const;

/** One game: its score and its two marks, which are independent of each other. */
export function RecordInputCard({
  ref,
  index,
  record,
  editable,
  onChangeScore,
  setRecords,
  onFocusInput,
}: RecordInputCardProps) {
  const [isFocused, setFocused] = useState(false);
  // A score of 0 counts as entered: it ticks the box and shows "0". A null score leaves the box
  // clear and the field blank.
  const { gameNumber, score } = record;
  const name = `게임 ${gameNumber}`;

  function toggle({ mark, impact }: (typeof marks)[number]) {
    void haptics.impact(impact);
    // The flip reads the cell handed in by setRecords, not the record of this render, so a second
    // tap before a redraw turns the mark off again.
    setRecords((cells) => changeCell(cells, gameNumber, (cell) => ({ [mark]: !cell[mark] })));
  }

  return (
    <Animated.View
      style={[
        classes(
          `flex-row align-center gap-12 h-100 pl-28 pr-12 rounded-20 ${isFocused ? "bg-slate100" : "bg-gray400"}`,
        ),
        {
          transform: [{ scale: isFocused ? 1.02 : 1 }],
          transitionProperty: "transform",
          transitionDuration: "300ms",
        },
      ]}
    >
      <Base size={28} isBold>
        {name}
      </Base>
      <AnimatedCheckBox
        checked={typeof score === "number"}
        color={isHigh(score) ? palette.red : palette.blue}
      />
      {marks.map((one, place) => {
        const isOn = record[one.mark];
        return (
          <ScaleButton
            key={one.mark}
            role="checkbox"
            aria-checked={isOn}
            aria-label={`${name} ${one.label}`}
            disabled={!editable}
            hitSlop={{ top: vw(16), bottom: vw(16) }}
            onPress={() => toggle(one)}
            style={classes(
              `w-120 h-60 rounded-30 flex-center bg-${isOn ? one.color : "white"} ${place === 0 ? "ml-auto" : ""}`,
            )}
          >
            <Base isBold color={isOn ? palette.white : palette.gray200}>
              {one.label}
            </Base>
          </ScaleButton>
        );
      })}
      <ScoreField
        ref={ref}
        label={name}
        value={String(score ?? "")}
        editable={editable}
        returnKeyType="done"
        onChange={(_, text) => onChangeScore(gameNumber, text)}
        onPrevious={index > 0 ? () => onFocusInput(index - 1) : undefined}
        onFocus={() => {
          setFocused(true);
          // The parent's handler also scrolls the list, so a field tapped directly is moved into
          // place like one reached through onPrevious.
          onFocusInput(index);
        }}
        onBlur={() => setFocused(false)}
        style={classes("h-78")}
      />
    </Animated.View>
  );
}
