/*
 * Runs the sign-up step that sets the password for an e-mail address settled before. The address
 * comes with the route and is shown read-only, while the password pair writes to the form shared
 * by the steps. A valid form leads on to UserForm.
 */
import { useEffect } from "react";
import { useFormContext } from "react-hook-form";
import { Keyboard, View } from "react-native";

import { navigate } from "@/core/navigation/navigate";
import { palette } from "@/core/palette";
import { classes } from "@/core/styles";
import { Material } from "@/ui/fields/Material";

import { PasswordPair } from "../PasswordPair";
import type { SignUpForm } from "../types";
import { stepPath, type StepProps } from "./routes";
import { panelFieldProps, StepPage } from "./StepPage";

export function AccountForm({ route }: StepProps<"AccountForm">) {
  const { email } = route.params;
  const { handleSubmit, setValue } = useFormContext<SignUpForm>();

  // The read-only field is not bound to the form, so the address has to be written there for the
  // later steps to find it.
  useEffect(() => setValue("email", email), [email, setValue]);

  // The handler ignores the values it gets, because they stay in the shared form; nothing is sent
  // from here.
  const onNext = handleSubmit(() => {
    Keyboard.dismiss();
    navigate(stepPath("UserForm"));
  });

  return (
    <StepPage step="AccountForm" title="계정정보" button="다음" onNext={onNext}>
      <View style={classes("gap-40")}>
        <Material
          label="이메일"
          value={email}
          editable={false}
          {...panelFieldProps}
          clearButton={false}
          alwaysShowLabel
          color={palette.gray200}
        />
        <PasswordPair {...panelFieldProps} alwaysShowLabel />
      </View>
    </StepPage>
  );
}
