import { useRef, type Ref } from "react";
import { useFormContext } from "react-hook-form";
import { View } from "react-native";

import type { FieldHandle } from "@/ui/fields/defaultFieldProps";
import type { MaterialProps } from "@/ui/fields/Material";

import { AuthField } from "./AuthField";
import { passwordRules } from "./rules";

interface PasswordPairProps extends Pick<
  MaterialProps,
  "alwaysShowLabel" | "fontSize" | "height" | "labelSize" | "lineColor"
> {
  /** Gets the first field. */
  ref?: Ref<FieldHandle>;
  /** What to say of a password that is too simple. */
  hint?: string;
  isPatient?: boolean;
  /** The second field was left by the keyboard's button. */
  onEnd?: () => void;
}

/** A password that is chosen, typed twice, in the form around it. */
export function PasswordPair({
  ref,
  hint = passwordRules.pattern.message,
  onEnd,
  ...look
}: PasswordPairProps) {
  const { control, getValues } = useFormContext<{ passwd: string; passwd_confirmation: string }>();
  const confirmation = useRef<FieldHandle>(null);
  const field = {
    ...look,
    control,
    secureTextEntry: true,
    autoCompleteType: "new-password",
  } as const;

  return (
    <>
      <View>
        <AuthField
          {...field}
          ref={ref}
          name="passwd"
          rules={{ ...passwordRules, pattern: { ...passwordRules.pattern, message: hint } }}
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
          name="passwd_confirmation"
          rules={{
            required: true,
            validate: (typed) =>
              typed === getValues("passwd") || "비밀번호와 비밀번호 확인 값이 서로 다릅니다.",
          }}
          label="비밀번호 재입력"
          onSubmitEditing={onEnd}
        />
      </View>
    </>
  );
}
