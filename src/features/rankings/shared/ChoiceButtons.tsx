/*
 * Draws choices as a radio group without state of its own: the parent holds the value and gets
 * every press through onChange.
 */
import { View } from "react-native";

import { palette } from "@/core/palette";
import { classes } from "@/core/styles";
import { Base } from "@/ui/Base";
import { ScaleButton } from "@/ui/ScaleButton";

interface ChoiceButtonsProps<Value> {
  /**
   * Labels serve as React keys, so they must differ within one row.
   */
  choices: readonly { label: string; value: Value }[];
  value: Value;
  /** Also called for the button that is chosen already. */
  onChange: (value: Value) => void;
}

/** A short row of square buttons, one of them chosen. */
export function ChoiceButtons<Value>({ choices, value, onChange }: ChoiceButtonsProps<Value>) {
  return (
    <View role="radiogroup" style={classes("flex-row gap-14")}>
      {choices.map((choice) => {
        // Strict equality, so an object as value would have to be the very instance that stands in
        // choices. If nothing matches, no button is marked.
        const isChosen = choice.value === value;
        return (
          <ScaleButton
            key={choice.label}
            role="radio"
            aria-checked={isChosen}
            style={classes(`w-100 h-70 rounded-8 flex-center bg-${isChosen ? "blue" : "gray400"}`)}
            onPress={() => onChange(choice.value)}
          >
            <Base color={isChosen ? palette.white : palette.black}>{choice.label}</Base>
          </ScaleButton>
        );
      })}
    </View>
  );
}
