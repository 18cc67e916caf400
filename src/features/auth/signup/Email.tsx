import { useForm } from "react-hook-form";

import { messageOf } from "@/core/api/client";
import { flash } from "@/core/utils/flash";

import { AuthField } from "../AuthField";
import { emailField } from "../rules";
import { useLateFocus } from "../useLateFocus";
import { usePending } from "../usePending";
import { requestCode } from "./queries";
import type { StepProps } from "./routes";
import { onPanel, StepPage } from "./StepPage";

export function Email({ navigation }: StepProps<"Email">) {
  const { control, handleSubmit } = useForm({ mode: "onChange", defaultValues: { email: "" } });
  const field = useLateFocus();

  const [sendEmail, isSending] = usePending(
    handleSubmit(async ({ email }) => {
      try {
        await requestCode(email);
      } catch (error) {
        return flash(messageOf(error));
      }
      flash("인증번호가 발송되었습니다.");
      if (navigation.isFocused()) navigation.navigate("VerificationCode", { email });
    }),
  );

  return (
    <StepPage
      step="Email"
      title="이메일 인증"
      button="인증번호 보내기"
      onNext={() => sendEmail()}
      isBusy={isSending}
    >
      <AuthField
        ref={field}
        {...emailField}
        control={control}
        {...onPanel}
        returnKeyType="send"
        onSubmitEditing={() => sendEmail()}
      />
    </StepPage>
  );
}
