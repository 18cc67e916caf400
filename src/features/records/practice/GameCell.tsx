/*
 * Connects one score field to three parallel arrays of the form: the score, the all-cover flag and
 * the perfect flag at the same index. The two flags are folded into a single `mark` for the field,
 * and a toggle is unfolded into both flags again.
 */
import { useController, type UseFormReturn, useWatch } from "react-hook-form";

import { highestScore } from "@/core/utils/score";
import { ScoreField, type ScoreFieldProps, type ScoreMark } from "@/ui/fields/ScoreField";

import type { PracticeFields } from "./form";

interface GameCellProps extends Pick<
  ScoreFieldProps,
  "ref" | "editedMark" | "onFocus" | "onNext" | "onPrevious"
> {
  form: UseFormReturn<PracticeFields>;
  /** Counted from 0. */
  index: number;
}

/** Binds a score field to one game of the form. A game has one mark at most. */
export function GameCell({ form: { control, setValue }, index, ...fieldProps }: GameCellProps) {
  // The "" is for display only. An untouched slot stays undefined in the form, which is how
  // `typedPractice` finds the last game touched.
  const {
    field: { value = "", onChange },
  } = useController({
    control,
    name: `record.score.${index}`,
    rules: { validate: (text) => Number(text ?? 0) <= highestScore || "300" },
  });
  const [allCover, perfect] = useWatch({
    control,
    name: [`record.allCover.${index}`, `record.perfect.${index}`],
  });
  // Should both flags be "T", all-cover wins.
  const mark = allCover === "T" ? "allCover" : perfect === "T" ? "perfect" : undefined;
  const name = `G${index + 1}`;

  function toggleMark(toggled: ScoreMark) {
    const other = toggled === "allCover" ? "perfect" : "allCover";
    // With "perfect" set, toggling "allCover" gives T and F, and toggling "perfect" again gives F
    // and F.
    setValue(`record.${toggled}.${index}`, mark === toggled ? "F" : "T");
    setValue(`record.${other}.${index}`, "F");
  }

  return (
    <ScoreField
      {...fieldProps}
      label={name}
      hint={name}
      value={value}
      onChange={(digits) => onChange(digits)}
      mark={mark}
      onToggleMark={toggleMark}
    />
  );
}
