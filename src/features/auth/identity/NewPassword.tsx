import { useNavigation } from "@react-navigation/native";
import { useRef } from "react";
import { useForm } from "react-hook-form";
import { View } from "react-native";

import { messageOf } from "@/core/api/client";
import { navigate } from "@/core/navigation/navigate";
import { classes } from "@/core/styles";
import { flash } from "@/core/utils/flash";
import { Base } from "@/ui/Base";
import type { FieldHandle } from "@/ui/fields/defaultFieldProps";

import { AuthField } from "../AuthField";
import { FormButton } from "../FormButton";
import { changePassword } from "../queries";
import { passwordRules } from "../rules";
import { useLateFocus } from "../useLateFocus";
import { usePending } from "../usePending";

const field = {
  isPatient: true,
  secureTextEntry: true,
  autoCompleteType: "new-password",
  height: 100,
  fontSize: 24,
  labelSize: 24,
} as const;

export function NewPassword({ email, passwordKey }: { email: string; passwordKey: string }) {
  const { control, formState, getValues, handleSubmit } = useForm({
    mode: "onChange",
    defaultValues: { passwd: "", passwd_confirmation: "" },
  });
  const navigation = useNavigation();
  const password = useLateFocus();
  const confirmation = useRef<FieldHandle>(null);

  const [change, isChanging] = usePending(async ({ passwd }: { passwd: string }) => {
    try {
      await changePassword({ email, passwordKey, password: passwd });
      flash("비밀번호가 변경되었습니다.");
      if (navigation.isFocused()) navigate(["AuthNavigation", "Login"]);
    } catch (error) {
      flash(messageOf(error) ?? "오류가 발생했습니다.");
    }
  });
  const submit = () => void handleSubmit(change)();

  return (
    <View style={classes("gap-30")}>
      <Base size={30} isBold wordBreak style={classes("text-center mb-20")}>
        {email}
      </Base>
      <View>
        <AuthField
          {...field}
          ref={password}
          control={control}
          name="passwd"
          rules={{
            ...passwordRules,
            pattern: { ...passwordRules.pattern, message: "영문+숫자 8자 이상" },
            deps: "passwd_confirmation",
          }}
          label="비밀번호(영문+숫자 8자 이상)"
          returnKeyType="next"
          submitBehavior="submit"
          onSubmitEditing={() => confirmation.current?.focus()}
        />
      </View>
      <View>
        <AuthField
          {...field}
          ref={confirmation}
          control={control}
          name="passwd_confirmation"
          rules={{
            required: true,
            validate: (typed) =>
              typed === getValues("passwd") || "비밀번호와 비밀번호 확인 값이 서로 다릅니다.",
          }}
          label="비밀번호 재입력"
          onSubmitEditing={submit}
        />
      </View>
      <View style={classes("mt-30")}>
        <FormButton isLarge isValid={formState.isValid} isBusy={isChanging} onPress={submit}>
          변경
        </FormButton>
      </View>
    </View>
  );
}
