import { useRef, useState } from "react";
import { useFormContext } from "react-hook-form";

import { failureOf, messageOf, wasAnswered } from "@/core/api/client";
import { flash } from "@/core/utils/flash";
import type { SwitchingModalHandle } from "@/ui/modals/types";

import { CertificationModal } from "../shared/CertificationModal";
import { fetchIdentity } from "../queries";
import { Consents } from "./Consents";
import { certified, type SignUpForm } from "./form";
import { MemberAlready, MemberBlocked } from "./RefusedPerson";
import type { StepProps } from "./routes";
import { useSignUp } from "./SignUp";
import { StepPage } from "./StepPage";

/** The consents, then who the new member is. For an Apple account this is the whole sign-up. */
export function AcceptForm({ navigation, route }: StepProps<"AcceptForm">) {
  const { getValues, handleSubmit, setValue, setValues } = useFormContext<SignUpForm>();
  const signUp = useSignUp();
  const isApple = getValues("sns_type") === "apple";

  const [isCertifying, setCertifying] = useState(false);
  const [isFetching, setFetching] = useState(false);
  const [refusal, setRefusal] = useState("");
  const [isRegistered, setRegistered] = useState(false);
  const blocked = useRef<SwitchingModalHandle>(null);

  async function getCertificationData(impUid: string) {
    setFetching(true);
    try {
      const record = await fetchIdentity(impUid, "signup");
      if (!record) throw new Error("The answer holds no identity.");
      setValues(certified(record));
      const isHere = navigation.isFocused();
      if (isHere) navigation.navigate(getValues("sns_type") ? "SnsInfoForm" : "Email");
    } catch (error) {
      setValue("certificationData", null);
      if (wasAnswered(error)) refuse(error);
      else flash(messageOf(error));
    }
    setFetching(false);
  }

  function refuse(error: unknown) {
    const { errorCode, message = "" } = failureOf(error);
    setRefusal(message);
    if (errorCode === "USER_BLOCKED") blocked.current?.setVisible(true);
    else setRegistered(true);
  }

  const openCertificationModal = handleSubmit(() => setCertifying(true));

  const onAppleSignUp = handleSubmit(async (form) => {
    if (!form.email) return flash("이메일 정보가 없습니다.");
    const name = form.name || form.email.replace(/@.*/, "").slice(0, 8);
    try {
      await signUp({ ...form, member_name: name, nick_name: name });
    } catch (error) {
      flash(messageOf(error));
    }
  });

  return (
    <>
      <StepPage
        step={isApple ? undefined : "AcceptForm"}
        title="이용약관"
        button={isApple ? "가입완료" : "다음"}
        onNext={isApple ? onAppleSignUp : openCertificationModal}
        isBusy={isFetching}
      >
        <Consents
          accepted={route.params?.accept}
          onTicked={() => navigation.setParams({ accept: undefined })}
        />
      </StepPage>
      <CertificationModal
        isVisible={isCertifying}
        getCertificationData={getCertificationData}
        cancel={() => setCertifying(false)}
      />
      <MemberAlready
        isVisible={isRegistered}
        message={refusal}
        close={() => setRegistered(false)}
      />
      <MemberBlocked ref={blocked} message={refusal} />
    </>
  );
}
