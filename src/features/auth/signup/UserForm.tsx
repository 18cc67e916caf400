/*
 * Lets the guest confirm the data that the certification delivered, and picks up a referral code
 * on the way. When the step opens, an effect copies the certified values into the shared form and
 * then adds the stored code. The fields cannot be edited but still carry rules, so the button
 * checks that the certification gave all that is needed and otherwise asks for a new one.
 */
import { useEffect } from "react";
import { useController, useFormContext, type RegisterOptions } from "react-hook-form";
import { View } from "react-native";

import { navigate } from "@/core/navigation/navigate";
import { palette } from "@/core/palette";
import { classes } from "@/core/styles";
import { flash } from "@/core/utils/flash";
import { storage } from "@/platform/storage";
import { Material } from "@/ui/fields/Material";

import type { SignUpForm } from "../types";
import { certifiedFields } from "./form";
import { lookUpReferral } from "./queries";
import { stepPath } from "./routes";
import { panelFieldProps, StepPage } from "./StepPage";

/**
 * The form fields shown here that the guest cannot change.
 */
type CertifiedName = "member_name" | "gender" | "birth" | "phone";

/** The referral code of the link that brought the guest here. */
async function getRefCode(): Promise<string> {
  // The code is kept as JSON: a stored `"AB12"` with its quotes gives AB12, and a bare 1234
  // becomes a string. Nothing stored gives an empty code.
  const stored = await storage.get("ref_code");
  try {
    return stored ? String(JSON.parse(stored)) : "";
  } catch {
    // A stored text that is not JSON counts as no code instead of failing the step.
    return "";
  }
}

/** Shows what the certification says of the new member. */
export function UserForm() {
  const { getValues, handleSubmit, setValue, setValues } = useFormContext<SignUpForm>();
  // Registers `ref` without drawing a field, so that `setValue` below has a rule to trigger.
  useController<SignUpForm, "ref">({
    name: "ref",
    rules: {
      validate(code) {
        // Started but not awaited, and the rule passes whatever comes of it: a referral code must
        // not hold up the sign-up.
        lookUpReferral(code);
        return true;
      },
    },
  });

  useEffect(() => {
    setValues(certifiedFields(getValues("certificationData") ?? {}));
    // Only a real code is validated, and so looked up, at once; an empty one is just stored.
    void getRefCode().then((code) => setValue("ref", code, { shouldValidate: code !== "" }));
  }, [getValues, setValue, setValues]);

  // Nothing can be corrected on this step, so one message serves whichever rule fails.
  const onNext = handleSubmit(
    () => navigate(stepPath("ProfileForm")),
    () => flash("본인인증 정보가 올바르지 않습니다. 본인인증을 다시 해주세요."),
  );

  return (
    <StepPage step="UserForm" title="회원 정보 확인" button="다음" onNext={onNext}>
      <View style={classes("gap-20")}>
        <CertifiedField
          name="member_name"
          label="이름"
          rules={{ required: "이름을 입력해주세요." }}
        />
        <CertifiedField
          name="gender"
          label="성별"
          rules={{ required: "성별을 선택해주세요." }}
          format={genderName}
        />
        <CertifiedField
          name="birth"
          label="생년월일"
          rules={{ required: "생년월일을 입력해주세요." }}
        />
        <CertifiedField
          name="phone"
          label="휴대폰번호"
          rules={{ required: true, pattern: /^\d{10,11}$/ }}
        />
      </View>
    </StepPage>
  );
}

/**
 * Only `male` gives 남자; anything else, undefined included, gives 여자. The text therefore does not
 * tell whether a gender is set; the `required` rule does.
 */
export const genderName = (gender?: string) => (gender === "male" ? "남자" : "여자");

interface CertifiedFieldProps {
  name: CertifiedName;
  label: string;
  /**
   * Leaves out the options that `useController` does not accept.
   */
  rules: Omit<
    RegisterOptions<SignUpForm, CertifiedName>,
    "valueAsNumber" | "valueAsDate" | "setValueAs" | "disabled"
  >;
  /**
   * Changes only what is displayed: the form keeps `male` while the field reads 남자.
   */
  format?: (value?: string) => string;
}

function CertifiedField({ name, label, rules, format }: CertifiedFieldProps) {
  // Called mainly to register the rules; of `field` only the value is used, as the input is not
  // editable.
  const { field } = useController<SignUpForm, CertifiedName>({ name, rules });
  return (
    <Material
      label={label}
      value={format ? format(field.value) : (field.value ?? "")}
      {...panelFieldProps}
      editable={false}
      clearButton={false}
      alwaysShowLabel
      color={palette.gray200}
      height={100}
      fontSize={24}
      labelSize={24}
    />
  );
}
