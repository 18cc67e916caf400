/*
 * A text input for the handicap of a team or a bowler that ignores text its pattern refuses and
 * passes accepted text on unparsed.
 */
import { useState } from "react";
import { TextInput, type TextInputProps } from "react-native";

import { palette } from "@/core/palette";
import { classes } from "@/core/styles";
import { fieldText } from "@/ui/fields/defaultFieldProps";

import { numberOf } from "../shared/RecordParser";
import type { Figure } from "../types";
import { HANDICAP } from "./lineup";

interface HandicapFieldProps extends Pick<TextInputProps, "keyboardType" | "aria-label"> {
  kind: keyof typeof HANDICAP;
  defaultValue: Figure | undefined;
  onChange: (text: string) => void;
}

/** Holds its own text: the drag list draws its rows a frame late, which would move the caret. */
export function HandicapField({ kind, defaultValue, onChange, ...input }: HandicapFieldProps) {
  const [text, setText] = useState(String(defaultValue ?? ""));
  // A lone minus is no number yet but must stay visible. For a team, .5 and 7 are shown as typed,
  // while 0 fails the test and leaves the box empty, so that the placeholder shows.
  const isShownAsTyped = text === "-" || (kind === "team" && Number(text) !== 0);

  function change(typed: string) {
    // Returning early leaves the controlled value as it was: a bowler's 12 stays when 123 is
    // typed.
    if (!HANDICAP[kind].test(typed)) return;
    setText(typed);
    onChange(typed);
  }

  return (
    <TextInput
      {...input}
      allowFontScaling={false}
      autoCorrect={false}
      autoComplete="off"
      placeholder={kind === "team" ? "팀핸디" : "핸디"}
      placeholderTextColor={palette.gray900}
      value={isShownAsTyped ? text : String(numberOf(text) || "")}
      onChangeText={change}
      style={[
        fieldText(26, true),
        classes("w-150 h-68 rounded-12 bg-slate50 text-center"),
        { color: kind === "team" ? palette.blue : palette.green500 },
      ]}
    />
  );
}
