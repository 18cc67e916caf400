import { useState } from "react";

import { palette } from "@/core/palette";
import { classes } from "@/core/styles";
import { Base } from "@/ui/Base";
import { FormPage } from "@/ui/fields/FormPage";
import { CloseModal } from "@/ui/modals/CloseModal";

import { toLogin } from "../toLogin";
import type { IdentityRecord, PasswordKey } from "../types";
import { NewPassword } from "./NewPassword";
import { PassCertification } from "./PassCertification";
import { isNoMatch, useRequestPasswordKey, useSendResetMail } from "./queries";

/** The certified owner of an account sets a new password; for anybody else a reset mail is sent. */
export default function PasswordReset() {
  const [email, setEmail] = useState("");
  const [passwordKey, setPasswordKey] = useState<PasswordKey>();
  const [isVisible, setIsVisible] = useState(false);
  const requestKey = useRequestPasswordKey();
  const sendMail = useSendResetMail();

  function getPasswordKey(record: IdentityRecord & { email: string }) {
    setEmail(record.email);
    requestKey.mutate(record, {
      onSuccess: (key) => setPasswordKey(key),
      onError(error) {
        if (isNoMatch(error))
          sendMail.mutate(record.email, { onSuccess: () => setIsVisible(true) });
      },
    });
  }

  return (
    <>
      <FormPage contentContainerStyle={[classes("justify-center px-60 py-40"), { flexGrow: 1 }]}>
        <Base role="heading" size={34} isBold style={classes("text-center mb-60")}>
          비밀번호 찾기
        </Base>
        {passwordKey ? (
          <NewPassword email={email} passwordKey={passwordKey} />
        ) : (
          <PassCertification
            callback={getPasswordKey}
            isBusy={requestKey.isPending || sendMail.isPending}
          />
        )}
      </FormPage>
      <CloseModal
        isVisible={isVisible}
        title="비밀번호 재설정"
        close={{
          text: "로그인하러 가기",
          background: palette.blue,
          onPress: () => {
            setIsVisible(false);
            toLogin();
          },
        }}
      >
        <Base size={30}>비밀번호 재설정 메일이</Base>
        <Base size={30}>발송되었습니다.</Base>
      </CloseModal>
    </>
  );
}
