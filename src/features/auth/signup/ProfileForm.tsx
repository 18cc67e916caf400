import { useState } from "react";
import { useFormContext } from "react-hook-form";
import { Keyboard, View } from "react-native";

import { classes } from "@/core/styles";

import { AuthField } from "../AuthField";
import { Avatar } from "./Avatar";
import type { SignUpForm } from "./form";
import { checkNickName } from "./queries";
import type { StepProps } from "./routes";
import { onPanel, StepPage } from "./StepPage";

const length = (value: number) => ({ value, message: "2~6글자" });

/** How the new member appears to the others. */
export function ProfileForm({ navigation }: StepProps<"ProfileForm">) {
  const { control, getValues, handleSubmit } = useFormContext<SignUpForm>();
  const [isUploading, setUploading] = useState(false);

  const onNext = handleSubmit(() => {
    Keyboard.dismiss();
    if (navigation.isFocused()) navigation.navigate("HandiForm");
  });

  return (
    <StepPage
      step="ProfileForm"
      title="프로필 설정"
      button="핸디 설정하기"
      onNext={onNext}
      isBusy={isUploading}
    >
      <Avatar isUploading={isUploading} setUploading={setUploading} />
      <View style={classes("h-40")} />
      <AuthField
        control={control}
        name="nick_name"
        rules={{
          required: "닉네임을 입력해주세요.",
          minLength: length(2),
          maxLength: length(6),
          validate: () => checkNickName(getValues("nick_name")),
        }}
        label="닉네임"
        alwaysShowLabel
        maxLength={6}
        {...onPanel}
        height={100}
        fontSize={24}
        labelSize={24}
      />
    </StepPage>
  );
}
