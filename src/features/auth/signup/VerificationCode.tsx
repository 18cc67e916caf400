import { useEffect, useState } from "react";
import { Keyboard, View } from "react-native";

import { failureOf, messageOf } from "@/core/api/client";
import { navigate } from "@/core/navigation/navigate";
import { palette } from "@/core/palette";
import { classes, vw } from "@/core/styles";
import { flash } from "@/core/utils/flash";
import { Base } from "@/ui/Base";
import { DefaultField } from "@/ui/fields/DefaultField";
import { SimpleAcceptModal } from "@/ui/modals/SimpleAcceptModal";

import { useLateFocus } from "../useLateFocus";
import { usePending } from "../usePending";
import { requestCode, verifyCode } from "./queries";
import type { StepProps } from "./routes";
import { StepPage } from "./StepPage";

const CODE_LENGTH = 6;
const MEMBER_ALREADY = "이미 가입된 이메일이 존재합니다.";

function stay() {}

export function VerificationCode({ navigation, route }: StepProps<"VerificationCode">) {
  const email = route.params?.email;
  const [code, setCode] = useState("");
  const [isRegistered, setRegistered] = useState(false);
  const field = useLateFocus();

  useEffect(() => {
    if (!email) navigation.goBack();
  }, [email, navigation]);

  const [resendEmail] = usePending(async () => {
    setCode("");
    try {
      await requestCode(email);
      flash("메일이 재전송 되었습니다.");
    } catch (error) {
      flash(messageOf(error));
    }
  });

  const [confirmCode, isConfirming] = usePending(async () => {
    if (code.length < CODE_LENGTH) return;
    try {
      await verifyCode(email, code);
    } catch (error) {
      Keyboard.dismiss();
      const { code: reason, message } = failureOf(error);
      if (reason === 409 && message === MEMBER_ALREADY) setRegistered(true);
      else flash(message);
      return;
    }
    if (navigation.isFocused()) navigation.replace("AccountForm", { email });
  });

  return (
    <StepPage
      step="VerificationCode"
      title="이메일 인증 요청"
      button="인증 완료하기"
      onNext={confirmCode}
      isBusy={isConfirming}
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
        close={stay}
        accept={{
          text: "로그인하러 가기",
          bgColor: "bg-red",
          onPress() {
            setRegistered(false);
            navigate(["AuthNavigation", "Login"]);
          },
        }}
      >
        <Base size={32} isBold wordBreak style={classes("text-center mt-30")}>
          {MEMBER_ALREADY}
        </Base>
      </SimpleAcceptModal>
    </StepPage>
  );
}
