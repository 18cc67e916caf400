/*
 * Provides the parts that a questionnaire is built from: a titled card, a row for one choice and a
 * text field. None of them holds state; ticks and text come in as props, and changes go out
 * through callbacks.
 */
import type { ReactNode } from "react";
import { Keyboard, View } from "react-native";

import { palette } from "@/core/palette";
import { classes, vw } from "@/core/styles";
import { Base } from "@/ui/Base";
import { DefaultField, type DefaultFieldProps } from "@/ui/fields/DefaultField";
import { SmallIcon } from "@/ui/icons/SmallIcon";
import { ScaleButton } from "@/ui/ScaleButton";

interface QuestionCardProps {
  title: string | undefined;
  /** In design units. */
  size: number;
  isRequired: boolean;
  isMultiple?: boolean;
  children: ReactNode;
}

/**
 * The mark after the title shows whether a reply is needed: a required "이름" reads "이름 (필수)", an
 * optional one "이름 (선택)". The group role and label let a screen reader tell which question the
 * choices belong to.
 */
export function QuestionCard({ title, size, isRequired, isMultiple, children }: QuestionCardProps) {
  return (
    <View role="group" aria-label={title} style={classes("p-30 gap-14 rounded-24 bg-white")}>
      <Base size={size} isBold style={classes("lh-44 mb-10")}>
        {title}
        {isMultiple && (
          <Base size={22} isBold color={palette.red}>
            (*복수선택 가능)
          </Base>
        )}
        {" ("}
        <Base size={size} isBold color={isRequired ? palette.red : palette.blue}>
          {isRequired ? "필수" : "선택"}
        </Base>
        )
      </Base>
      {children}
    </View>
  );
}

interface ChoiceRowProps {
  label: string;
  isTicked: boolean;
  isMultiple?: boolean;
  onPress: () => void;
}

/**
 * `isMultiple` only changes the role that is announced. Keeping a single tick among radio rows is
 * up to whoever handles `onPress`.
 */
export function ChoiceRow({ label, isTicked, isMultiple, onPress }: ChoiceRowProps) {
  const color = isTicked ? palette.white : palette.black;
  return (
    <ScaleButton
      role={isMultiple ? "checkbox" : "radio"}
      aria-checked={isTicked}
      scale={0.98}
      style={classes(
        `flex-row align-center nh-90 px-29 py-16 gap-16 rounded-16 ${isTicked ? "bg-green" : "bg-slate50"}`,
      )}
      onPress={() => {
        // A text field may still have the focus, and the keyboard would go on covering part of the
        // choices.
        Keyboard.dismiss();
        onPress();
      }}
    >
      <Base size={26} isBold={isTicked} color={color} style={classes("flex")}>
        {label}
      </Base>
      {isTicked && <SmallIcon type="check" size={vw(28)} fill={color} />}
    </ScaleButton>
  );
}

/**
 * The spread comes last, so a caller can override the height and font size; passing either as
 * `undefined` also removes the default.
 */
export function AnswerField(field: DefaultFieldProps) {
  return <DefaultField height={90} fontSize={26} {...field} />;
}
