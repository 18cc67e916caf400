/*
 * Asks for an e-mail address in a small form of its own, separate from the shared sign-up form,
 * and requests a code for it. The button and the keyboard's send key run the same validated
 * submit.
 */
import { useForm } from "react-hook-form";

import { navigate } from "@/core/navigation/navigate";

import { AuthField } from "../AuthField";
import { emailField } from "../rules";
import { useLateFocus } from "../useLateFocus";
import { useRequestCode } from "./queries";
import { stepPath } from "./routes";
import { panelFieldProps, StepPage } from "./StepPage";

export function Email() {
  const { control, handleSubmit } = useForm({ mode: "onChange", defaultValues: { email: "" } });
  const field = useLateFocus();
  const requestCode = useRequestCode("인증번호가 발송되었습니다.");

  const sendEmail = handleSubmit(({ email }) =>
    requestCode.mutate(email, {
      // The next step learns the address from this parameter alone and goes back without it. If
      // the request fails, the guest stays here.
      onSuccess: () => navigate(stepPath("VerificationCode"), { email }),
    }),
  );

  return (
    <StepPage
      step="Email"
      title="이메일 인증"
      button="인증번호 보내기"
      onNext={sendEmail}
      isBusy={requestCode.isPending}
    >
      <AuthField
        ref={field}
        {...emailField}
        control={control}
        {...panelFieldProps}
        returnKeyType="send"
        onSubmitEditing={() => sendEmail()}
      />
    </StepPage>
  );
}
