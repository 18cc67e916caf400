/*
 * Shows the provider's badge and the e-mail address of a social account, with nothing to fill in.
 * Both come from the shared form, and the button submits that form's rules before it opens the
 * user data step. Without an address the guest is sent back.
 */
import { useEffect } from "react";
import { useFormContext } from "react-hook-form";
import { View } from "react-native";

import { navigate } from "@/core/navigation/navigate";
import { palette } from "@/core/palette";
import { classes } from "@/core/styles";
import { flash } from "@/core/utils/flash";
import { Base } from "@/ui/Base";

import { GoogleSvg, KakaoSvg, NaverSvg } from "@/ui/icons/socialMarks";
import type { SignUpForm } from "../types";
import { stepPath, type StepProps } from "./routes";
import { StepPage } from "./StepPage";

/**
 * Has a key for each provider so that the lookup below type-checks. Apple needs no badge, as the
 * wizard does not register this step for it.
 */
const badges = {
  google: { background: "bg-google", mark: <GoogleSvg size={120} /> },
  naver: { background: "bg-naver", mark: <NaverSvg size={100} /> },
  kakao: { background: "bg-kakao", mark: <KakaoSvg size={150} /> },
  apple: undefined,
};

/** Shows which social account the new member will sign in with. */
export function SnsInfoForm({ navigation }: StepProps<"SnsInfoForm">) {
  const { getValues, handleSubmit } = useFormContext<SignUpForm>();
  // Plain reads without a subscription: nothing on this step changes either value.
  const [provider, email] = getValues(["sns_type", "email"]);
  const badge = provider && badges[provider];

  // Runs as an effect because navigating and flashing are side effects that do not belong in a
  // render. An empty address counts like a missing one.
  useEffect(() => {
    if (email) return;
    flash("이메일 정보가 없습니다.");
    navigation.goBack();
  }, [email, navigation]);

  return (
    <StepPage
      step="SnsInfoForm"
      title="계정정보"
      button="다음"
      onNext={handleSubmit(() => navigate(stepPath("UserForm")))}
    >
      <View style={classes("align-center gap-40 py-20")}>
        <View style={classes(`w-240 h-240 rounded-240 flex-center ${badge?.background}`)}>
          {badge?.mark}
        </View>
        <View style={classes("w-500 px-20 py-30 rounded-20 bg-white")}>
          <Base size={30} isBold wordBreak color={palette.gray200} style={classes("text-center")}>
            {email}
          </Base>
        </View>
      </View>
    </StepPage>
  );
}
