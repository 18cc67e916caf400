import { useState } from "react";
import { useForm } from "react-hook-form";
import { View } from "react-native";

import { messageOf } from "@/core/api/client";
import { classes } from "@/core/styles";
import { flash } from "@/core/utils/flash";

import { AuthField } from "../AuthField";
import { CertificationModal } from "../shared/CertificationModal";
import { FormButton } from "../FormButton";
import { fetchIdentity, findAccount } from "../queries";
import type { IdentityRecord } from "../types";
import { emailField } from "../rules";
import { useLateFocus } from "../useLateFocus";
import { usePending } from "../usePending";

interface PassCertificationProps {
  /** Gets who was certified, for the account of this e-mail. */
  callback: (record: IdentityRecord & { email: string }) => Promise<void>;
}

/** Names the account, and proves who its owner is. */
export function PassCertification({ callback }: PassCertificationProps) {
  const [isCertifying, setCertifying] = useState(false);
  const { control, formState, getValues, handleSubmit, setError } = useForm({
    mode: "onChange",
    defaultValues: { email: "" },
  });
  const field = useLateFocus();

  const [search, isSearching] = usePending(async ({ email }: { email: string }) => {
    try {
      await findAccount(email);
      setCertifying(true);
    } catch (error) {
      setError("email", { message: messageOf(error) });
    }
  });

  const [getCertificationData, isFetching] = usePending(async (impUid: string) => {
    try {
      const record = await fetchIdentity(impUid, "password");
      if (record) await callback({ ...record, email: getValues("email") });
      else flash("인증 정보가 없습니다.");
    } catch (error) {
      flash(messageOf(error) ?? "오류가 발생했습니다.");
    }
  });

  const submit = () => {
    if (!isFetching) void handleSubmit(search)();
  };

  return (
    <View style={classes("gap-60")}>
      <View>
        <AuthField
          ref={field}
          {...emailField}
          control={control}
          height={100}
          onSubmitEditing={submit}
        />
      </View>
      <FormButton
        isLarge
        isValid={formState.isValid}
        isBusy={isSearching || isFetching}
        onPress={submit}
      >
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
