import { useState } from "react";
import { ScrollView } from "react-native";

import { failureOf, messageOf } from "@/core/api/client";
import { navigate } from "@/core/navigation/navigate";
import { palette } from "@/core/palette";
import { classes } from "@/core/styles";
import { flash } from "@/core/utils/flash";
import { AboveKeyboard } from "@/ui/AboveKeyboard";
import { Base } from "@/ui/Base";
import { CloseModal } from "@/ui/modals/CloseModal";

import { requestPasswordKey, sendResetMail } from "../queries";
import type { IdentityRecord } from "../types";
import { NewPassword } from "./NewPassword";
import { PassCertification } from "./PassCertification";

const toLogin = () => navigate(["AuthNavigation", "Login"]);

/** A new password for a member who is certified as the owner of the account, or reads its mails. */
export default function PasswordReset() {
  const [email, setEmail] = useState("");
  const [passwordKey, setPasswordKey] = useState("");
  const [isVisible, setIsVisible] = useState(false);

  async function getPasswordKey(record: IdentityRecord & { email: string }) {
    setEmail(record.email);
    try {
      setPasswordKey(await requestPasswordKey(record));
    } catch (error) {
      if (failureOf(error).code !== "NO_MATCH") return flash(messageOf(error));
      await mailReset(record.email);
    }
  }

  async function mailReset(address: string) {
    try {
      await sendResetMail(address);
      setIsVisible(true);
    } catch (error) {
      flash(messageOf(error) ?? "오류가 발생했습니다.");
    }
  }

  return (
    <AboveKeyboard>
      <ScrollView
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={[classes("justify-center px-60 py-40"), { flexGrow: 1 }]}
      >
        <Base role="heading" size={34} isBold style={classes("text-center mb-60")}>
          비밀번호 찾기
        </Base>
        {passwordKey === "" ? (
          <PassCertification callback={getPasswordKey} />
        ) : (
          <NewPassword email={email} passwordKey={passwordKey} />
        )}
      </ScrollView>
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
    </AboveKeyboard>
  );
}
