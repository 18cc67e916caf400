/*
 * Edits the nickname in place, with a query that checks the typed text and a mutation that saves
 * it. The text is compared with the name last sent, or else the stored one, and that single
 * comparison drives the check, the button and the error line. Pressing the button and submitting
 * from the keyboard take the same path.
 */
import { useQuery } from "@tanstack/react-query";
import { useState } from "react";
import { Keyboard, TextInput, View } from "react-native";

import { messageOf } from "@/core/api/client";
import { palette } from "@/core/palette";
import { classes } from "@/core/styles";
import { Base } from "@/ui/Base";
import { fieldText } from "@/ui/fields/defaultFieldProps";
import { InvalidFeedback } from "@/ui/fields/InvalidFeedback";
import { ScaleButton } from "@/ui/ScaleButton";

import { nickNameQuery, useChangeNickName } from "./queries";

/** In a browser a press takes the focus from the field, which would remove the button before its click. */
const keepsFocus = { onMouseDown: (event: Event) => event.preventDefault() };

/** The nickname: checked while it is typed, saved by its own button. */
export function NickNameEdit({ committed }: { committed: string }) {
  // The stored name is just the starting value; a later change of the prop does not overwrite what
  // is being typed.
  const [value, setValue] = useState(committed);
  const [isEditing, setEditing] = useState(false);
  const { mutate, pending } = useChangeNickName();
  // A name on its way counts as saved: after abc is changed to abcd and sent, the button goes and
  // a second submit does nothing. If the save fails and nothing is pending, abcd differs from abc
  // again and can be resent.
  const isChanged = value !== (pending.at(-1) ?? committed);
  const check = useQuery({ ...nickNameQuery(value), enabled: isChanged });

  function submit() {
    if (!isChanged) return;
    mutate(value, {
      // Editing ends on success alone, so after a failure the field keeps its text and focus.
      onSuccess() {
        setEditing(false);
        Keyboard.dismiss();
      },
    });
  }

  return (
    <View>
      <View
        style={classes(
          `h-108 px-38 flex-row align-center gap-20 bg-white rounded-40 border-2 ${isEditing ? "border-blue" : "border-white"}`,
        )}
      >
        <TextInput
          aria-label="닉네임"
          placeholder="닉네임"
          placeholderTextColor={palette.gray200}
          allowFontScaling={false}
          autoCapitalize="none"
          autoCorrect={false}
          returnKeyType="done"
          value={value}
          style={[fieldText(30), classes("flex h-full nw-0")]}
          onChangeText={(text) => {
            setValue(text);
            // A save ends editing even if the field keeps its focus, and then no new focus event
            // would come; typing on has to bring the button back.
            setEditing(true);
          }}
          onFocus={() => setEditing(true)}
          onBlur={() => setEditing(false)}
          onSubmitEditing={submit}
        />
        {isEditing && isChanged ? (
          <ScaleButton
            {...keepsFocus}
            hitSlop={8}
            style={classes("h-64 px-30 mr-n14 rounded-32 bg-blue flex-center")}
            onPress={submit}
          >
            <Base size={26} isBold color={palette.white}>
              확인
            </Base>
          </ScaleButton>
        ) : (
          <Base size={26} color={palette.gray200}>
            닉네임
          </Base>
        )}
      </View>
      {isChanged && check.isError && (
        <InvalidFeedback style={classes("px-40")}>{messageOf(check.error)}</InvalidFeedback>
      )}
    </View>
  );
}
