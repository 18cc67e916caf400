import { useRef, useState } from "react";
import { useForm } from "react-hook-form";
import { View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";

import { now } from "@/core/clock";
import { palette } from "@/core/palette";
import { classes } from "@/core/styles";
import { Base } from "@/ui/Base";
import { FormPage } from "@/ui/fields/FormPage";
import { InvalidFeedback } from "@/ui/fields/InvalidFeedback";
import type { PickerHandle } from "@/ui/fields/SelectField";
import { SubmitButton } from "@/ui/fields/SubmitButton";
import { AcceptModal } from "@/ui/modals/AcceptModal";
import type { SwitchingModalHandle } from "@/ui/modals/types";

import { AuthField } from "../AuthField";
import { toLogin } from "../toLogin";
import type { FindEmailForm, FoundAccount } from "../types";
import { AuthPicker } from "./AuthPicker";
import { useFindEmail } from "./queries";

const genders = [
  { label: "남자", value: "male" },
  { label: "여자", value: "female" },
] as const;

/** The numbers from one to another, as rows of a picker. */
const numberItems = (from: number, to: number) =>
  Array.from({ length: Math.abs(to - from) + 1 }, (_, index) => {
    const text = String(from < to ? from + index : from - index);
    return { label: text, value: text };
  });

const defaultValues: FindEmailForm = {
  member_name: "",
  gender: "",
  birth_year: "",
  birth_month: "",
  birth_day: "",
  phone: "",
};

/** Tells a member with which e-mail the account was made. */
export default function FindEmail() {
  const { bottom } = useSafeAreaInsets();
  const { control, formState, handleSubmit } = useForm({
    mode: "onChange",
    defaultValues,
  });
  const [found, setFound] = useState<FoundAccount>();
  const genderPicker = useRef<PickerHandle>(null);
  const resultModal = useRef<SwitchingModalHandle>(null);
  const failureModal = useRef<SwitchingModalHandle>(null);
  const findEmail = useFindEmail();

  function showResult(account?: FoundAccount) {
    setFound(account);
    (account ? resultModal : failureModal).current?.setVisible(true);
  }
  const submit = () => handleSubmit((form) => findEmail.mutate(form, { onSuccess: showResult }))();

  const { errors, isSubmitted, isValid } = formState;
  const isBirthMissing = errors.birth_year ?? errors.birth_month ?? errors.birth_day;

  return (
    <>
      <FormPage
        footer={
          <SubmitButton
            submit={submit}
            isValid={isValid}
            isSubmitting={findEmail.isPending}
            style={[classes("h-110"), { marginBottom: bottom }]}
          >
            <Base size={28} isBold={isValid} color={isValid ? palette.white : palette.blue}>
              확인
            </Base>
          </SubmitButton>
        }
        contentContainerStyle={classes("px-60 py-60 gap-30")}
      >
        <View style={classes("align-center gap-20 mb-30")}>
          <Base role="heading" size={34} isBold>
            이메일 찾기
          </Base>
          <Base size={28}>가입하신 회원정보을 입력하세요.</Base>
        </View>
        <View>
          <AuthField
            control={control}
            name="member_name"
            rules={{
              required: "이름을 입력해주세요.",
              maxLength: { value: 6, message: "이름이 6글자보다 많습니다." },
            }}
            invalidAfterSubmit
            label="이름"
            maxLength={30}
            autoCompleteType="username"
            returnKeyType="next"
            onSubmitEditing={() => genderPicker.current?.togglePicker()}
          />
        </View>
        <View>
          <AuthPicker
            ref={genderPicker}
            control={control}
            name="gender"
            required="성별을 선택해주세요."
            placeholder="성별"
            items={genders}
          />
          {isSubmitted && errors.gender && (
            <InvalidFeedback>{errors.gender.message}</InvalidFeedback>
          )}
        </View>
        <View>
          <View style={classes("flex-row justify-space-between")}>
            <AuthPicker
              control={control}
              name="birth_year"
              placeholder="년"
              items={numberItems(now().getFullYear(), 1930)}
              width={190}
            />
            <AuthPicker
              control={control}
              name="birth_month"
              placeholder="월"
              items={numberItems(1, 12)}
              width={140}
            />
            <AuthPicker
              control={control}
              name="birth_day"
              placeholder="일"
              items={numberItems(1, 31)}
              width={140}
            />
          </View>
          {isSubmitted && isBirthMissing && (
            <InvalidFeedback>생년월일을 선택해주세요.</InvalidFeedback>
          )}
        </View>
        <View>
          <AuthField
            control={control}
            name="phone"
            rules={{
              required: "휴대폰번호를 입력해주세요.",
              minLength: { value: 10, message: "휴대폰번호가 10글자보다 적습니다." },
            }}
            invalidAfterSubmit
            label="휴대폰번호(-제외)"
            clearButton={false}
            keyboardType="phone-pad"
            maxLength={11}
            autoCompleteType="tel"
            returnKeyType="send"
            onSubmitEditing={submit}
          />
        </View>
      </FormPage>

      <AcceptModal
        ref={resultModal}
        cancelable={false}
        onModalHide={toLogin}
        withLogoMessage={
          <>
            {found?.email}
            {found && found.join_type !== "일반" && (
              <Base size={28} color={palette.red}>
                {`\n${found.join_type} 간편가입회원 입니다.`}
              </Base>
            )}
          </>
        }
      />
      <AcceptModal
        ref={failureModal}
        cancelable={false}
        withLogoMessage="등록된 회원정보가 없습니다."
      />
    </>
  );
}
