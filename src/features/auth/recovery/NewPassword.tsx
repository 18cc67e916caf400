import { FormProvider, useForm } from "react-hook-form";
import { View } from "react-native";

import { classes } from "@/core/styles";
import { Base } from "@/ui/Base";

import { FormButton } from "../FormButton";
import { PasswordPair } from "../PasswordPair";
import { toLogin } from "../toLogin";
import type { PasswordKey } from "../types";
import { useLateFocus } from "../useLateFocus";
import { useChangePassword } from "./queries";

export function NewPassword({ email, passwordKey }: { email: string; passwordKey: PasswordKey }) {
  const form = useForm({
    mode: "onChange",
    defaultValues: { passwd: "", passwd_confirmation: "" },
  });
  const passwordField = useLateFocus();
  const changePassword = useChangePassword();

  const submit = form.handleSubmit(({ passwd }) =>
    changePassword.mutate({ email, passwordKey, password: passwd }, { onSuccess: toLogin }),
  );

  return (
    <View style={classes("gap-30")}>
      <Base size={30} isBold wordBreak style={classes("text-center mb-20")}>
        {email}
      </Base>
      <FormProvider {...form}>
        <PasswordPair
          ref={passwordField}
          hint="영문+숫자 8자 이상"
          invalidAfterSubmit
          height={100}
          fontSize={24}
          labelSize={24}
          onSubmitEditing={() => submit()}
        />
      </FormProvider>
      <View style={classes("mt-30")}>
        <FormButton
          isLarge
          isValid={form.formState.isValid}
          isBusy={changePassword.isPending}
          onPress={() => submit()}
        >
          변경
        </FormButton>
      </View>
    </View>
  );
}
