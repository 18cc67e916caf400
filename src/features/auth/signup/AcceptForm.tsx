/*
 * Runs the sign-up step that collects consents. Usually a valid form opens the certification,
 * whose id is exchanged for an identity record; the record is stored in the shared form and the
 * next step opens, or a dialog explains the refusal. For Apple the same button sends the sign-up
 * at once and ends with the completion notice.
 */
import { useRef, useState } from "react";
import { useFormContext } from "react-hook-form";

import { failureOf, wasAnswered } from "@/core/api/client";
import { navigate } from "@/core/navigation/navigate";
import { flash } from "@/core/utils/flash";
import type { SwitchingModalHandle } from "@/ui/modals/types";

import { CertificationModal } from "../shared/CertificationModal";
import type { IdentityRecord, SignUpForm } from "../types";
import { WaitingOverlay } from "../WaitingOverlay";
import { CompletionNotice } from "./CompletionNotice";
import { Consents } from "./Consents";
import { useSignUp, useSignUpIdentity } from "./queries";
import { AlreadyRegisteredDialog, BlockedDialog } from "./RefusalDialogs";
import { stepPath, type StepProps } from "./routes";
import { StepPage } from "./StepPage";

/** The consents, then the identity certification. For an Apple account this is the whole sign-up. */
export function AcceptForm({ navigation, route }: StepProps<"AcceptForm">) {
  const { getValues, handleSubmit, setValue } = useFormContext<SignUpForm>();
  // Read without subscribing: a change of sns_type alone does not render this step again.
  const isApple = getValues("sns_type") === "apple";
  const identity = useSignUpIdentity();
  const signUp = useSignUp();

  const [isCertifying, setCertifying] = useState(false);
  const [isComplete, setComplete] = useState(false);
  const [isRegistered, setRegistered] = useState(false);
  // The server's words for a refusal, shared by both dialogs, of which one opens at a time.
  const [refusal, setRefusal] = useState("");
  const blockedDialog = useRef<SwitchingModalHandle>(null);

  const openCertificationModal = handleSubmit(() => setCertifying(true));

  function getCertificationData(impUid: string) {
    // Drops the record of an earlier certification, so that a failed new attempt does not leave
    // the old person in the form.
    setValue("certificationData", null);
    identity.mutate(impUid, { onSuccess: onNext, onError: showRefusal });
  }

  // Without a record the user stays on this step and can certify again.
  function onNext(record?: IdentityRecord) {
    if (!record) return;
    setValue("certificationData", record);
    // The record is kept even when the user has moved on; only the jump to the next step is left
    // out.
    if (!navigation.isFocused()) return;
    // A social account already brings its e-mail and needs no password, so it takes another path
    // than a sign-up by e-mail.
    if (getValues("sns_type")) navigate(stepPath("SnsInfoForm"));
    else navigate(stepPath("Email"));
  }

  function showRefusal(error: unknown) {
    // Without an answer from the server there is no refusal to explain, so no dialog opens.
    if (!wasAnswered(error)) return;
    const { errorCode, message = "" } = failureOf(error);
    setRefusal(message);
    // Every answered failure other than a block is presented as an existing registration.
    if (errorCode === "USER_BLOCKED") blockedDialog.current?.setVisible(true);
    else setRegistered(true);
  }

  const onAppleSignUp = handleSubmit((form) => {
    if (!form.email) return flash("이메일 정보가 없습니다.");
    const name = form.name || form.email.replace(/@.*/, "").slice(0, 8);
    const body = { ...form, member_name: name, nick_name: name };
    signUp.mutate(body, { onSuccess: () => setComplete(true) });
  });

  return (
    <>
      <StepPage
        step={isApple ? undefined : "AcceptForm"}
        title="이용약관"
        button={isApple ? "가입완료" : "다음"}
        onNext={isApple ? onAppleSignUp : openCertificationModal}
        isBusy={identity.isPending}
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
      <AlreadyRegisteredDialog
        isVisible={isRegistered}
        message={refusal}
        close={() => setRegistered(false)}
      />
      <BlockedDialog ref={blockedDialog} message={refusal} />
      <WaitingOverlay isVisible={signUp.isPending} label="가입 중" />
      <CompletionNotice isVisible={isComplete} close={() => setComplete(false)} />
    </>
  );
}
