import { useNavigation } from "@react-navigation/native";
import { FormProvider, useForm } from "react-hook-form";
import { View } from "react-native";

import { messageOf } from "@/core/api/client";
import { navigate } from "@/core/navigation/navigate";
import { classes } from "@/core/styles";
import { flash } from "@/core/utils/flash";
import { Base } from "@/ui/Base";

import { FormButton } from "../FormButton";
import { PasswordPair } from "../PasswordPair";
import { changePassword } from "../queries";
import { useLateFocus } from "../useLateFocus";
import { usePending } from "../usePending";

export function NewPassword({ email, passwordKey }: { email: string; passwordKey: string }) {
  const form = useForm({
    mode: "onChange",
    defaultValues: { passwd: "", passwd_confirmation: "" },
  });
  const navigation = useNavigation();
  const password = useLateFocus();

  const [change, isChanging] = usePending(async ({ passwd }: { passwd: string }) => {
    try {
      await changePassword({ email, passwordKey, password: passwd });
      flash("비밀번호가 변경되었습니다.");
      if (navigation.isFocused()) navigate(["AuthNavigation", "Login"]);
    } catch (error) {
      flash(messageOf(error) ?? "오류가 발생했습니다.");
    }
  });
  const submit = () => void form.handleSubmit(change)();

  return (
    <View style={classes("gap-30")}>
      <Base size={30} isBold wordBreak style={classes("text-center mb-20")}>
        {email}
      </Base>
      <FormProvider {...form}>
        <PasswordPair
          ref={password}
          hint="영문+숫자 8자 이상"
          isPatient
          height={100}
          fontSize={24}
          labelSize={24}
          onEnd={submit}
        />
      </FormProvider>
      <View style={classes("mt-30")}>
        <FormButton isLarge isValid={form.formState.isValid} isBusy={isChanging} onPress={submit}>
          변경
        </FormButton>
      </View>
    </View>
  );
}
