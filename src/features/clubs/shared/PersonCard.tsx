/*
 * Draws the form for a person without an account: name, birth date, messages and three marks.
 * `PersonFields` is the form itself, and `PersonCard` puts it on a card that can be removed.
 * Nothing typed is kept here: each edit goes up through `onChange`, and the new value comes back
 * in `person`.
 */
import { useRef } from "react";
import { View } from "react-native";

import { palette } from "@/core/palette";
import { classes, vw } from "@/core/styles";
import { Base } from "@/ui/Base";
import { DefaultField } from "@/ui/fields/DefaultField";
import type { FieldHandle } from "@/ui/fields/defaultFieldProps";
import { InvalidFeedback } from "@/ui/fields/InvalidFeedback";
import { Circle } from "@/ui/icons/Circle";
import { SmallIcon } from "@/ui/icons/SmallIcon";
import { AnimatedCheckBox } from "@/ui/loading/AnimatedCheckBox";
import { Touch } from "@/ui/Touch";

import type { Person } from "./person";

/** The round tick of a mark: of two sizes, or one that draws itself. */
type Tick = "md" | "lg" | "animated";

interface PersonFieldsProps {
  person: Person;
  /**
   * Gets just the field that changed, such as `{ name }`, so the owner has to merge it into the
   * person and not replace the person with it.
   */
  onChange: (change: Partial<Person>) => void;
  /** Shown under the fields; empty ones are left out. */
  messages?: readonly (string | undefined)[];
  /** The return key of the birth date. */
  onSubmit?: () => void;
  /**
   * Handed on to the marks; when left out, `Mark` falls back to "md".
   */
  tick?: Tick;
  /** The fields stand centred one above the other, as in a dialog. */
  isStacked?: boolean;
}

/** One of several people without an account who are being entered. */
export function PersonCard({ onRemove, ...fields }: PersonFieldsProps & { onRemove?: () => void }) {
  // `onRemove` is taken out of the props before the rest go to the fields. Its presence alone
  // decides whether the remove button is drawn.
  return (
    <View style={classes("px-30 pt-20 pb-30 rounded-20 bg-white shadow1")}>
      <PersonFields {...fields} />
      {onRemove && (
        <Touch
          aria-label="삭제"
          hitSlop={vw(20)}
          onPress={onRemove}
          style={classes("absolute top-n12 right-n12 w-48 h-48 rounded-24 flex-center bg-black")}
        >
          <SmallIcon type="times" size={vw(20)} fill={palette.white} />
        </Touch>
      )}
    </View>
  );
}

/**
 * The messages pass through a `Set` because each text is also the React key of its line. Two equal
 * texts and an undefined therefore give one line.
 */
export function PersonFields({
  person,
  onChange,
  messages = [],
  onSubmit,
  tick,
  isStacked = false,
}: PersonFieldsProps) {
  // Lets the return key of the name field move the focus on to the birth date.
  const birthField = useRef<FieldHandle>(null);
  // Shared by both fields. Side by side they need `flex` to divide the row between them; stacked
  // they do without it.
  const look = { textAlignCenter: isStacked, style: classes(isStacked ? "" : "flex px-10") };
  return (
    <>
      <View style={classes(isStacked ? "" : "flex-row gap-20")}>
        <DefaultField
          {...look}
          placeholder="이름"
          bold={isStacked}
          maxLength={7}
          autoCorrect={false}
          returnKeyType="next"
          submitBehavior="submit"
          value={person.name}
          onChangeText={(name) => onChange({ name })}
          onSubmitEditing={() => birthField.current?.focus()}
        />
        <DefaultField
          {...look}
          ref={birthField}
          placeholder="생년월일 8자리"
          maxLength={8}
          keyboardType="number-pad"
          value={person.birth}
          onChangeText={(birth) => onChange({ birth })}
          onSubmitEditing={onSubmit}
        />
      </View>
      {[...new Set(messages)].filter(Boolean).map((message) => (
        <InvalidFeedback key={message} style={classes(isStacked ? "text-center" : "px-10")}>
          {message}
        </InvalidFeedback>
      ))}
      <View style={classes("flex-row justify-space-around mt-30")}>
        {marks.map(([name, label]) => (
          <Mark
            key={name}
            label={label}
            tick={tick}
            isOn={person[name]}
            onChange={(isOn) => onChange({ [name]: isOn })}
          />
        ))}
      </View>
    </>
  );
}

/**
 * `as const` keeps the names as literal keys of `Person`, so `person[name]` is known to be a
 * boolean. The same name builds the change: a press on the third mark while it is off calls
 * `onChange({ isPro: true })`.
 */
const marks = [
  ["isFemale", "여성"],
  ["isDisabled", "장애"],
  ["isPro", "프로"],
] as const;

interface MarkProps {
  label: string;
  isOn: boolean;
  onChange: (isOn: boolean) => void;
  tick?: Tick;
}

/**
 * Holds no state: a press reports the opposite of `isOn`, and the tick moves only once the owner
 * passes the new value back.
 */
export function Mark({ label, isOn, onChange, tick = "md" }: MarkProps) {
  return (
    <Touch
      role="checkbox"
      aria-checked={isOn}
      hitSlop={vw(14)}
      onPress={() => onChange(!isOn)}
      style={classes("flex-row align-center nh-60 gap-12")}
    >
      {tick === "animated" ? (
        <AnimatedCheckBox checked={isOn} />
      ) : (
        <Circle value={isOn} size={tick} />
      )}
      <Base size={28} color={isOn ? palette.blue : palette.gray200}>
        {label}
      </Base>
    </Touch>
  );
}
