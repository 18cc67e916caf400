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
  invalidAfterSubmit?: boolean;
  /** The return key was pressed in the second field. */
  onSubmitEditing?: () => void;
}

/** A new password and its confirmation, as fields of the surrounding form. */
export function PasswordPair({
  ref,
  hint = passwordRules.pattern.message,
  onSubmitEditing,
  ...appearance
}: PasswordPairProps) {
  const { control, getValues } = useFormContext<{ passwd: string; passwd_confirmation: string }>();
  const confirmation = useRef<FieldHandle>(null);
  const field = {
    ...appearance,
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
          onSubmitEditing={onSubmitEditing}
        />
      </View>
    </>
  );
}
