/*
 * Draws the e-mail and password form and sends it through the sign-in mutation. Typing keeps the
 * form's validity current for the button, and a submit by keyboard or button takes the same path.
 * A token goes to the login callback of the owner, which completes the session, while a failure is
 * shown at the password field.
 */
import { useRef } from "react";
import { useForm } from "react-hook-form";
import { View } from "react-native";

import { messageOf } from "@/core/api/client";
import { config } from "@/core/config";
import { redirectWebUrl } from "@/core/navigation/links";
import { classes } from "@/core/styles";
import { Base } from "@/ui/Base";
import type { FieldHandle } from "@/ui/fields/defaultFieldProps";
import { ScaleButton } from "@/ui/ScaleButton";

import { AuthField } from "../AuthField";
import { FormButton } from "../FormButton";
import { useSignIn } from "../queries";
import { emailField } from "../rules";

/** Signs in by e-mail and hands the login token on. */
export function LoginForm({ login }: { login: (token: string) => void }) {
  // Validation runs at each change, so the button can follow isValid before the first submit.
  // Empty defaults keep both fields controlled from the start.
  const { control, formState, handleSubmit, setError } = useForm({
    mode: "onChange",
    defaultValues: { email: "", passwd: "" },
  });
  // Lets the e-mail field's "next" key move the focus to the password.
  const passwordField = useRef<FieldHandle>(null);
  const signIn = useSignIn();

  // The handler runs only when both fields pass their rules, so the keyboard's submit key cannot
  // send an incomplete form.
  const submit = handleSubmit((credentials) =>
    signIn.mutate(credentials, {
      onSuccess: (token) => login(token),
      // The server's refusal concerns the pair, not one field, and is shown under the password. It
      // is not a rule of the form, so the next valid change of that field clears it.
      onError: (error) => setError("passwd", { message: messageOf(error) }),
    }),
  );

  return (
    <View style={classes("w-full")}>
      <AuthField
        {...emailField}
        control={control}
        returnKeyType="next"
        onSubmitEditing={() => passwordField.current?.focus()}
      />
      <View style={classes("h-30")} />
      <AuthField
        ref={passwordField}
        control={control}
        name="passwd"
        rules={{ required: "비밀번호를 입력해주세요." }}
        label="비밀번호"
        secureTextEntry
        autoCompleteType="current-password"
        onSubmitEditing={() => submit()}
      />
      <View style={classes("mt-60 gap-20")}>
        <FormButton isValid={formState.isValid} isBusy={signIn.isPending} onPress={() => submit()}>
          로그인
        </FormButton>
        {config.phoneLoginUrl !== "" && (
          <ScaleButton
            onPress={() => redirectWebUrl(config.phoneLoginUrl)}
            style={classes(
              "flex-row flex-center gap-16 h-80 rounded-80 bg-white border-2 border-red",
            )}
          >
            <Base size={28}>휴대폰 간편 로그인</Base>
            <Base>광고</Base>
          </ScaleButton>
        )}
      </View>
    </View>
  );
}
