/*
 * Takes the nickname and hosts the photo upload. The nickname goes into the shared form under two
 * length rules and a check by `checkNickName`, and a submit that passes them opens the handicap
 * step. An upload or a running submit keeps the button busy, so the guest cannot go on by it
 * before they end.
 */
import { useState } from "react";
import { useFormContext, useFormState } from "react-hook-form";
import { Keyboard, View } from "react-native";

import { navigate } from "@/core/navigation/navigate";
import { classes } from "@/core/styles";

import { AuthField } from "../AuthField";
import type { SignUpForm } from "../types";
import { Avatar } from "./Avatar";
import { checkNickName } from "./queries";
import { stepPath, type StepProps } from "./routes";
import { panelFieldProps, StepPage } from "./StepPage";

const SHORTEST = 2;
const LONGEST = 6;
/**
 * Both limits share one message, so one letter and seven letters alike give `2~6글자`.
 */
const lengthRule = (value: number) => ({ value, message: `${SHORTEST}~${LONGEST}글자` });

/** The new member's photo and nickname. */
export function ProfileForm({ navigation }: StepProps<"ProfileForm">) {
  const { control, getValues, handleSubmit } = useFormContext<SignUpForm>();
  const { isSubmitting } = useFormState({ control });
  const [isUploading, setIsUploading] = useState(false);

  const onNext = handleSubmit(() => {
    Keyboard.dismiss();
    // The nickname check takes time, and the guest may have left meanwhile. Without this test a
    // late success would open the next step over another screen.
    if (navigation.isFocused()) navigate(stepPath("HandiForm"));
  });

  return (
    <StepPage
      step="ProfileForm"
      title="프로필 설정"
      button="핸디 설정하기"
      onNext={onNext}
      isBusy={isUploading || isSubmitting}
    >
      <Avatar onUploadingChange={setIsUploading} />
      <View style={classes("h-40")} />
      <AuthField
        control={control}
        name="nick_name"
        rules={{
          required: "닉네임을 입력해주세요.",
          minLength: lengthRule(SHORTEST),
          maxLength: lengthRule(LONGEST),
          // React Hook Form gets here only after the length rules hold, so a single letter is not
          // looked up. As the form validates on change, this runs while typing as well as on
          // submit.
          validate: () => checkNickName(getValues("nick_name")),
        }}
        label="닉네임"
        alwaysShowLabel
        maxLength={LONGEST}
        {...panelFieldProps}
        height={100}
        fontSize={24}
        labelSize={24}
      />
    </StepPage>
  );
}
