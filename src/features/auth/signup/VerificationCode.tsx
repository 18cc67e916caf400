/*
 * Takes the code that was mailed to the guest and has it verified. The address arrives as a route
 * parameter, goes with each request and is passed on to the account step once the code is
 * accepted. The typed code is local state, and its length decides whether it can be sent. If the
 * address turns out to have an account, a modal leads to the sign-in instead.
 */
import { useEffect, useState } from "react";
import { Keyboard, View } from "react-native";

import { replace } from "@/core/navigation/navigate";
import { palette } from "@/core/palette";
import { classes, vw } from "@/core/styles";
import { Base } from "@/ui/Base";
import { DefaultField } from "@/ui/fields/DefaultField";
import { SimpleAcceptModal } from "@/ui/modals/SimpleAcceptModal";

import { toLogin } from "../toLogin";
import { useLateFocus } from "../useLateFocus";
import { EMAIL_TAKEN, isEmailTaken, useRequestCode, useVerifyCode } from "./queries";
import { stepPath, type StepProps } from "./routes";
import { StepPage } from "./StepPage";

/**
 * Serves as the cut-off for typing and as the minimum for sending, so a code that goes out has
 * exactly this many digits.
 */
const CODE_LENGTH = 6;

/**
 * Given to the modal as `close`, so that its button is the way on.
 */
function keepOpen() {}

export function VerificationCode({ navigation, route }: StepProps<"VerificationCode">) {
  // Missing if the step was opened without parameters; the effect below then goes back, since
  // there is no address to verify.
  const email = route.params?.email;
  // Holds digits only. The field strips other characters before it cuts to length, so a pasted `12
  // 34-567` becomes 123456 and not a shorter code.
  const [code, setCode] = useState("");
  const [isRegistered, setRegistered] = useState(false);
  const field = useLateFocus();
  const requestCode = useRequestCode("메일이 재전송 되었습니다.");
  const verifyCode = useVerifyCode();

  useEffect(() => {
    if (!email) navigation.goBack();
  }, [email, navigation]);

  function resendEmail() {
    // The typed digits belong to the earlier mail. Emptying the field also disables the button
    // until a new code is complete.
    setCode("");
    requestCode.mutate(email);
  }

  function confirmCode() {
    // Needed besides the disabled button, because the keyboard's submit key calls this function
    // directly.
    if (code.length < CODE_LENGTH) return;
    verifyCode.mutate(
      { email, authNumber: code },
      {
        // Replaces this step instead of adding one, so that going back from the account step does
        // not end at a code already accepted.
        onSuccess: () => replace(stepPath("AccountForm"), { email }),
        onError(error) {
          // Puts the keyboard away first, so that it does not cover the modal that may follow.
          Keyboard.dismiss();
          // Any other failure, such as a wrong code, stores false: the modal stays closed and the
          // guest can try again.
          setRegistered(isEmailTaken(error));
        },
      },
    );
  }

  return (
    <StepPage
      step="VerificationCode"
      title="이메일 인증 요청"
      button="인증 완료하기"
      onNext={confirmCode}
      isBusy={verifyCode.isPending}
      isDisabled={code.length < CODE_LENGTH}
    >
      <Base size={28} wordBreak style={classes("text-center lh-42")}>
        <Base size={28} isBold color={palette.blue}>
          {email}
        </Base>
        {"(으)로\n발송된 6자리 인증 코드를 입력해주세요."}
      </Base>
      <DefaultField
        ref={field}
        aria-label="인증 코드"
        value={code}
        onChangeText={(text) => setCode(text.replace(/\D/g, "").slice(0, CODE_LENGTH))}
        keyboardType="number-pad"
        autoCompleteType="one-time-code"
        onSubmitEditing={confirmCode}
        fontSize={40}
        bold
        textAlignCenter
        style={classes("my-40 bg-white rounded-20 border-bottom-0")}
        textfieldStyle={{ letterSpacing: vw(16) }}
      />
      <View style={classes("flex-row flex-center gap-12")}>
        <Base color={palette.gray200}>메일을 받지 못하셨나요?</Base>
        <Base
          role="button"
          color={palette.red}
          style={classes("py-16 text-underline")}
          onPress={resendEmail}
        >
          메일 재전송
        </Base>
      </View>
      <Base color={palette.gray200} style={classes("text-center")}>
        메일이 오지않는다면 스팸 메일함을 확인해주세요.
      </Base>

      <SimpleAcceptModal
        isVisible={isRegistered}
        close={keepOpen}
        accept={{
          text: "로그인하러 가기",
          bgColor: "bg-red",
          onPress() {
            // The modal follows this flag alone, so it is cleared before the sign-in opens.
            setRegistered(false);
            toLogin();
          },
        }}
      >
        <Base size={32} isBold wordBreak style={classes("text-center mt-30")}>
          {EMAIL_TAKEN}
        </Base>
      </SimpleAcceptModal>
    </StepPage>
  );
}
