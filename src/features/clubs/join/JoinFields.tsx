/*
 * Renders the nickname, message and consent inputs shared by both join forms. It keeps no values
 * of its own: each edit goes to onChange as an object holding just the changed field, and the
 * owner merges it and passes the new values back. The two input refs serve the focus handling,
 * from the nickname to the message and from the outside through `focus`.
 */
import { type Ref, useImperativeHandle, useRef } from "react";
import { Pressable, TextInput, View } from "react-native";

import { palette } from "@/core/palette";
import { classes } from "@/core/styles";
import { Base } from "@/ui/Base";
import { fieldText } from "@/ui/fields/defaultFieldProps";
import { InvalidFeedback } from "@/ui/fields/InvalidFeedback";
import { Circle } from "@/ui/icons/Circle";

import { NICK_NAME_LENGTH } from "../shared/nickName";
import { type JoinErrors, type JoinValues, MEMO_LENGTH } from "./joinForm";

interface JoinFieldsProps {
  values: JoinValues;
  /**
   * A field without an entry has no error, so an owner can pass an empty object to hide them all.
   */
  errors: JoinErrors;
  /**
   * The owner must merge the change into its values. Replacing them would lose the other two
   * fields.
   */
  onChange: (change: Partial<JoinValues>) => void;
  /**
   * Lets an owner set the focus at a moment of its choosing, as the form in AcceptModal does after
   * it is shown; autoFocus does so on mount.
   */
  ref?: Ref<{ focus: () => void }>;
  autoFocus?: boolean;
  consentColor: string;
}

/** Nickname, message and consent: the fields of both join forms. */
export function JoinFields(props: JoinFieldsProps) {
  const { ref, values, errors, onChange, autoFocus, consentColor } = props;
  const nickName = useRef<TextInput>(null);
  const memo = useRef<TextInput>(null);
  // No dependency list is given, so the handle is rebuilt on each render. That is harmless, since
  // `focus` reads the refs only when it is called.
  useImperativeHandle(ref, () => ({
    focus() {
      // The message may be under way before the form has come to rest.
      if (!memo.current?.isFocused()) nickName.current?.focus();
    },
  }));
  const box = [classes("border-2 rounded-12 px-24"), { borderColor: palette.gray }];

  // Return in the nickname field moves on to the message; submitBehavior "submit" keeps the first
  // field from blurring by itself, so the keyboard does not drop in between. The message falls
  // back to "" because an undefined value would make the input uncontrolled.
  return (
    <View>
      <TextInput
        ref={nickName}
        aria-label="클럽 닉네임"
        placeholder="클럽 닉네임"
        placeholderTextColor={palette.gray600}
        value={values.club_nick_name}
        onChangeText={(club_nick_name) => onChange({ club_nick_name })}
        // One more than is allowed: the form must see that one was typed.
        maxLength={NICK_NAME_LENGTH + 1}
        autoFocus={autoFocus}
        autoComplete="name"
        autoCapitalize="none"
        allowFontScaling={false}
        returnKeyType="next"
        submitBehavior="submit"
        onSubmitEditing={() => memo.current?.focus()}
        style={[fieldText(30, true), box, classes("h-80 text-center")]}
      />
      <InvalidFeedback style={classes("mt-10")}>{errors.club_nick_name}</InvalidFeedback>
      <TextInput
        ref={memo}
        aria-label="가입 메세지"
        placeholder="클럽에 가입 신청해요!"
        placeholderTextColor={palette.gray600}
        value={values.memo ?? ""}
        onChangeText={(text) => onChange({ memo: text })}
        maxLength={MEMO_LENGTH}
        multiline
        textAlignVertical="top"
        allowFontScaling={false}
        style={[fieldText(26, true), box, classes("h-140 mt-20 pt-16 pb-16")]}
      />
      <InvalidFeedback style={classes("mt-10")}>{errors.memo}</InvalidFeedback>
      <Pressable
        role="checkbox"
        aria-checked={values.terms}
        onPress={() => onChange({ terms: !values.terms })}
        style={classes("flex-row align-center gap-16 mt-28")}
      >
        <Circle value={values.terms} color={consentColor} />
        <Base size={24} wordBreak style={classes("lh-34")}>
          {"클럽운영진에 출생년도 및 성별\n정보제공에 동의합니다."}
        </Base>
      </Pressable>
      <InvalidFeedback style={classes("mt-10")}>{errors.terms}</InvalidFeedback>
    </View>
  );
}
