import { type Ref, useState } from "react";
import { type StyleProp, TextInput, View, type ViewStyle } from "react-native";

import { palette } from "@/core/palette";
import { classes, vw } from "@/core/styles";
import { highestScore, scoreColor } from "@/core/utils/score";

import { Base } from "../Base";
import { CheckIcon } from "../icons/CheckIcon";
import { ScaleButton } from "../ScaleButton";
import { fieldText } from "./defaultFieldProps";

export type ScoreMark = "allCover" | "perfect";

export interface ScoreFieldProps {
  ref?: Ref<TextInput>;
  /** The name for screen readers. */
  label: string;
  /** Shown in the corner while the field is empty. */
  hint?: string;
  /** Up to three digits. */
  value: string;
  /** `text` is the input as it came, with whatever is no digit. */
  onChange: (digits: string, text: string) => void;
  /** When false, the score and its mark can only be read. */
  editable?: boolean;
  /** The mark that the game has, shown as an "A" or "P" badge. */
  mark?: ScoreMark;
  /** Turns the field into a button that toggles this mark. */
  editedMark?: ScoreMark;
  onToggleMark?: (mark: ScoreMark) => void;
  onFocus?: () => void;
  onBlur?: () => void;
  /** "done" closes the keyboard. */
  returnKeyType?: "next" | "done";
  /** Called at the third digit and by the keyboard's next key. */
  onNext?: () => void;
  /** Called by backspace in the empty field. */
  onPrevious?: () => void;
  /** For another size than 140 by 100. */
  style?: StyleProp<ViewStyle>;
}

const DIGITS = 3;

const marks = {
  allCover: { letter: "A", name: "올커버", background: "bg-blue" },
  perfect: { letter: "P", name: "퍼펙트", background: "bg-green" },
};

const box = classes("w-full h-full rounded-16 border-2 bg-white");

function colorOf(score: string) {
  if (Number(score) > highestScore) return palette.gray600;
  return scoreColor(score);
}

/** The score of one game with its all-cover or perfect mark. */
export function ScoreField({ hint, style, editedMark, ...field }: ScoreFieldProps) {
  return (
    <View style={[classes("w-140 h-100"), style]}>
      {editedMark ? <MarkButton {...field} editedMark={editedMark} /> : <ScoreInput {...field} />}
      {hint !== undefined && field.value === "" && (
        <View style={[classes("position-absolute top-8 left-12"), { pointerEvents: "none" }]}>
          <Base size={20} color={palette.gray200}>
            {hint}
          </Base>
        </View>
      )}
      {!editedMark && field.mark && <MarkBadge mark={field.mark} />}
    </View>
  );
}

function ScoreInput({
  ref,
  label,
  value,
  editable,
  onChange,
  onFocus,
  onBlur,
  onNext,
  onPrevious,
  returnKeyType = "next",
}: ScoreFieldProps) {
  const [isFocused, setFocused] = useState(false);

  function changeText(text: string) {
    const digits = text.replace(/\D/g, "");
    onChange(digits, text);
    if (digits.length === DIGITS) onNext?.();
  }

  return (
    <TextInput
      ref={ref}
      aria-label={label}
      allowFontScaling={false}
      editable={editable}
      autoComplete="off"
      keyboardType="number-pad"
      returnKeyType={returnKeyType}
      returnKeyLabel={returnKeyType === "done" ? "완료" : undefined}
      submitBehavior={returnKeyType === "done" ? "blurAndSubmit" : "submit"}
      // Browsers select a moment after the focus, which would catch the first digit of an empty field.
      selectTextOnFocus={value !== ""}
      maxLength={DIGITS}
      value={value}
      onChangeText={changeText}
      onSubmitEditing={onNext}
      onKeyPress={(event) => {
        if (event.nativeEvent.key !== "Backspace" || value !== "") return;
        // Browsers would also delete in the field that gets the focus.
        event.preventDefault();
        onPrevious?.();
      }}
      onFocus={() => {
        setFocused(true);
        onFocus?.();
      }}
      onBlur={() => {
        setFocused(false);
        onBlur?.();
      }}
      style={[
        fieldText(32, true),
        box,
        classes(`text-center ${isFocused ? "border-blue" : "border-white"}`),
        { color: colorOf(value) },
      ]}
    />
  );
}

type MarkButtonProps = ScoreFieldProps & { editedMark: ScoreMark };

function MarkButton(props: MarkButtonProps) {
  const { label, value, editable, mark, editedMark, onToggleMark } = props;
  const isMarked = mark === editedMark;
  return (
    <ScaleButton
      role="checkbox"
      aria-checked={isMarked}
      aria-label={`${label} ${marks[editedMark].name}`}
      disabled={editable === false}
      onPress={() => onToggleMark?.(editedMark)}
      style={[box, classes(`flex-center ${isMarked ? "border-blue" : "border-gray"}`)]}
    >
      <Base size={32} isBold color={colorOf(value)}>
        {value}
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

export function MarkBadge({ mark, style }: { mark: ScoreMark; style?: StyleProp<ViewStyle> }) {
  const { letter, name, background } = marks[mark];
  return (
    <View
      aria-label={name}
      style={[
        classes(`position-absolute top-n8 right-n8 w-36 h-36 rounded-18 flex-center ${background}`),
        { pointerEvents: "none" },
        style,
      ]}
    >
      <Base size={20} isBold color={palette.white}>
        {letter}
      </Base>
    </View>
  );
}
