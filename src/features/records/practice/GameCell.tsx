import { useImperativeHandle, useRef, useState, type Ref } from "react";
import { useController, type UseFormReturn, useWatch } from "react-hook-form";
import { TextInput, View } from "react-native";

import { palette } from "@/core/palette";
import { classes, vw } from "@/core/styles";
import { Base } from "@/ui/Base";
import { fieldText } from "@/ui/fields/defaultFieldProps";
import { CheckIcon } from "@/ui/icons/CheckIcon";
import { ScaleButton } from "@/ui/ScaleButton";

import { isHigh } from "../score";
import { highestScore, isWholeScore, type PracticeFields } from "./form";

/** A game has one of them at most. */
export type Mark = "allCover" | "perfect";

export interface GameCellHandle {
  focus(): void;
}

interface GameCellProps {
  ref?: Ref<GameCellHandle>;
  form: UseFormReturn<PracticeFields>;
  /** Counted from 0. */
  index: number;
  /** The mark that a tap sets; without one, the score is typed. */
  marking: Mark | undefined;
  onFocus: () => void;
  onNext: () => void;
  onPrevious: () => void;
}

const letters = {
  allCover: { letter: "A", name: "올커버", look: "bg-blue" },
  perfect: { letter: "P", name: "퍼펙트", look: "bg-green" },
};

const colorOf = (score: string) =>
  Number(score) > highestScore ? palette.gray600 : isHigh(score) ? palette.red : palette.black;

/** One game of the evening. */
export function GameCell({ ref, form, index, marking, ...typing }: GameCellProps) {
  const { control, setValue } = form;
  const score = useController({
    control,
    name: `record.score.${index}`,
    rules: { validate: (text) => Number(text ?? 0) <= highestScore || "300" },
  });
  const [allCover, perfect] = useWatch({
    control,
    name: [`record.allCover.${index}`, `record.perfect.${index}`],
  });
  const mark = allCover === "T" ? "allCover" : perfect === "T" ? "perfect" : undefined;
  const text = score.field.value ?? "";
  const name = `G${index + 1}`;

  function toggle(chosen: Mark) {
    const other = chosen === "allCover" ? "perfect" : "allCover";
    setValue(`record.${chosen}.${index}`, mark === chosen ? "F" : "T");
    setValue(`record.${other}.${index}`, "F");
  }

  const label = text === "" && (
    <Base size={20} color={palette.gray200} style={classes("position-absolute top-8 left-12")}>
      {name}
    </Base>
  );

  if (marking) {
    const isMarked = mark === marking;
    return (
      <ScaleButton
        role="checkbox"
        aria-checked={isMarked}
        aria-label={`${name} ${letters[marking].name}`}
        onPress={() => toggle(marking)}
        style={[box, classes(`flex-center ${isMarked ? "border-blue" : "border-gray"}`)]}
      >
        {label}
        <Base size={32} isBold color={colorOf(text)}>
          {text}
        </Base>
        <View style={classes("position-absolute top-4 right-4")}>
          <CheckIcon
            name="check-circle"
            width={vw(34)}
            height={vw(34)}
            isChecked={isMarked}
            inactiveColor={palette.gray600}
          />
        </View>
      </ScaleButton>
    );
  }

  return (
    <View>
      <ScoreField {...typing} ref={ref} name={name} text={text} onChange={score.field.onChange} />
      <View style={[classes("position-absolute"), { pointerEvents: "none" }]}>{label}</View>
      {mark && (
        <View
          aria-label={letters[mark].name}
          style={[
            classes(
              `position-absolute top-n8 right-n8 w-36 h-36 rounded-18 flex-center ${letters[mark].look}`,
            ),
            { pointerEvents: "none" },
          ]}
        >
          <Base size={20} isBold color={palette.white}>
            {letters[mark].letter}
          </Base>
        </View>
      )}
    </View>
  );
}

const box = classes("w-140 h-100 rounded-16 border-2 bg-white");

interface ScoreFieldProps extends Pick<GameCellProps, "onFocus" | "onNext" | "onPrevious"> {
  ref?: Ref<GameCellHandle>;
  name: string;
  text: string;
  onChange: (text: string) => void;
}

/** Moves on by itself when the score is whole, and back when there is nothing left to delete. */
function ScoreField({ ref, name, text, onChange, onFocus, onNext, onPrevious }: ScoreFieldProps) {
  const [isFocused, setFocused] = useState(false);
  const field = useRef<TextInput>(null);
  useImperativeHandle(ref, () => ({ focus: () => field.current?.focus() }));

  function type(typed: string) {
    const digits = typed.replace(/\D/g, "");
    onChange(digits);
    if (digits.length > text.length && isWholeScore(digits)) onNext();
  }

  return (
    <TextInput
      ref={field}
      aria-label={name}
      allowFontScaling={false}
      autoComplete="off"
      keyboardType="number-pad"
      returnKeyType="next"
      submitBehavior="submit"
      // A browser selects a moment later: in an empty field, that would catch the first digit.
      selectTextOnFocus={text !== ""}
      maxLength={3}
      value={text}
      onChangeText={type}
      onSubmitEditing={onNext}
      onKeyPress={(event) => {
        if (event.nativeEvent.key !== "Backspace" || text !== "") return;
        // A browser would go on to delete in the field that has the focus by then.
        event.preventDefault();
        onPrevious();
      }}
      onFocus={() => {
        setFocused(true);
        onFocus();
      }}
      onBlur={() => setFocused(false)}
      style={[
        fieldText(32, true),
        box,
        classes(`text-center ${isFocused ? "border-blue" : "border-white"}`),
        { color: colorOf(text) },
      ]}
    />
  );
}
