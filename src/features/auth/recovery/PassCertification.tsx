import { useState } from "react";
import { useForm } from "react-hook-form";
import { View } from "react-native";

import { messageOf } from "@/core/api/client";
import { classes } from "@/core/styles";

import { AuthField } from "../AuthField";
import { CertificationModal } from "../shared/CertificationModal";
import { FormButton } from "../FormButton";
import type { IdentityRecord } from "../types";
import { emailField } from "../rules";
import { useLateFocus } from "../useLateFocus";
import { useCheckAccount, usePasswordIdentity } from "./queries";

interface PassCertificationProps {
  /** Gets the certified identity with the e-mail of the account. */
  callback: (record: IdentityRecord & { email: string }) => void;
  /** What `callback` started is under way. */
  isBusy: boolean;
}

/** Asks for the account's e-mail, then runs the identity certification. */
export function PassCertification({ callback, isBusy }: PassCertificationProps) {
  const [isCertifying, setCertifying] = useState(false);
  const { control, formState, getValues, handleSubmit, setError } = useForm({
    mode: "onChange",
    defaultValues: { email: "" },
  });
  const field = useLateFocus();
  const checkAccount = useCheckAccount();
  const identity = usePasswordIdentity();
  const isPending = checkAccount.isPending || identity.isPending || isBusy;

  const submit = handleSubmit(({ email }) => {
    if (isPending) return;
    checkAccount.mutate(email, {
      onSuccess: () => setCertifying(true),
      onError: (error) => setError("email", { message: messageOf(error) }),
    });
  });

  function getCertificationData(impUid: string) {
    identity.mutate(impUid, {
      onSuccess: (record) => record && callback({ ...record, email: getValues("email") }),
    });
  }

  return (
    <View style={classes("gap-60")}>
      <View>
        <AuthField
          ref={field}
          {...emailField}
          control={control}
          height={100}
          onSubmitEditing={() => submit()}
        />
      </View>
      <FormButton isLarge isValid={formState.isValid} isBusy={isPending} onPress={() => submit()}>
        다음
      </FormButton>
      <CertificationModal
        isVisible={isCertifying}
        getCertificationData={getCertificationData}
        cancel={() => setCertifying(false)}
      />
    </View>
  );
}
