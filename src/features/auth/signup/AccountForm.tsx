import { useEffect, useRef } from "react";
import { useFormContext } from "react-hook-form";
import { Keyboard, View } from "react-native";

import { palette } from "@/core/palette";
import { classes } from "@/core/styles";
import type { FieldHandle } from "@/ui/fields/defaultFieldProps";
import { Material } from "@/ui/fields/Material";

import { AuthField } from "../AuthField";
import { passwordRules } from "../rules";
import type { SignUpForm } from "./form";
import type { StepProps } from "./routes";
import { onPanel, StepPage } from "./StepPage";

const password = {
  secureTextEntry: true,
  autoCompleteType: "new-password",
  alwaysShowLabel: true,
  ...onPanel,
} as const;

export function AccountForm({ navigation, route }: StepProps<"AccountForm">) {
  const { email } = route.params;
  const { control, getValues, handleSubmit, setValue } = useFormContext<SignUpForm>();
  const confirmation = useRef<FieldHandle>(null);

  useEffect(() => setValue("email", email), [email, setValue]);

  const onNext = handleSubmit(() => {
    Keyboard.dismiss();
    navigation.navigate("UserForm");
  });

  return (
    <StepPage step="AccountForm" title="계정정보" button="다음" onNext={onNext}>
      <View style={classes("gap-40")}>
        <Material
          label="이메일"
          value={email}
          editable={false}
          {...onPanel}
          clearButton={false}
          alwaysShowLabel
          color={palette.gray200}
        />
        <View>
          <AuthField
            {...password}
            control={control}
            name="passwd"
            rules={passwordRules}
            label="비밀번호(영문+숫자 8자 이상)"
            returnKeyType="next"
            submitBehavior="submit"
            onSubmitEditing={() => confirmation.current?.focus()}
          />
        </View>
        <View>
          <AuthField
            {...password}
            ref={confirmation}
            control={control}
            name="passwd_confirmation"
            rules={{
              required: true,
              validate: (typed) =>
                typed === getValues("passwd") || "비밀번호와 비밀번호 확인 값이 서로 다릅니다.",
            }}
            label="비밀번호 재입력"
          />
        </View>
      </View>
    </StepPage>
  );
}
