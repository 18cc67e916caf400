/*
 * Collects the business number, photos of the registration and the consent to the terms for one
 * centre. The submit bar runs confirm, which validates the fields and opens a question; accepting
 * that runs onSubmit, which registers the application and closes the form on success. The photos
 * live in usePhotos rather than among the form's fields, so they are checked separately along the
 * way. A draft marked applied gets a notice in place of the fields and the bar.
 */
import { useEffect, useEffectEvent, useRef } from "react";
import { useController, useForm, type Control } from "react-hook-form";
import { View } from "react-native";

import { useDraft } from "@/core/navigation/drafts";
import { palette } from "@/core/palette";
import { classes, vw } from "@/core/styles";
import { Base } from "@/ui/Base";
import { DefaultField } from "@/ui/fields/DefaultField";
import { FormPage } from "@/ui/fields/FormPage";
import { InvalidFeedback } from "@/ui/fields/InvalidFeedback";
import { DefaultIcon } from "@/ui/icons/DefaultIcon";
import { SearchMark } from "@/ui/icons/drawings";
import { Pictures } from "@/ui/media/Pictures";
import { usePhotos } from "@/ui/media/usePhotos";
import { AcceptModal } from "@/ui/modals/AcceptModal";
import type { SwitchingModalHandle } from "@/ui/modals/types";
import { ScaleButton } from "@/ui/ScaleButton";

import type { Draft } from "./draft";
import { Introduction } from "./Introduction";
import { useRegisterApplication } from "./queries";
import { SubmitBar } from "./SubmitBar";

interface ApplyFormProps {
  /**
   * Seeds the form's fields on mounting only, so switching to another draft takes a new key on the
   * component.
   */
  draft: Draft;
  /** The terms screen has just been accepted. */
  isAccepted: boolean;
  /**
   * Has to bring isAccepted back to false, or accepting the terms a second time would not run the
   * effect again.
   */
  clearAccepted: () => void;
  pickCenter: () => void;
  close: () => void;
}

export function ApplyForm({ draft, isAccepted, clearAccepted, pickCenter, close }: ApplyFormProps) {
  const { control, formState, handleSubmit, getValues } = useForm({
    mode: "onChange",
    defaultValues: draft,
  });
  // For react-hook-form, false fails a required rule just as a missing value does, so the form is
  // valid only with the terms ticked.
  const terms = useController({
    control,
    name: "terms",
    rules: { required: "이용약관 및 스코어 제휴를 동의해주세요." },
  }).field;
  const photos = usePhotos(draft.file);
  const question = useRef<SwitchingModalHandle>(null);
  const register = useRegisterApplication();
  useDraft();

  // With mode "onChange" errors are there from the first keystroke, so the messages below wait for
  // isSubmitted.
  const { errors, isSubmitted, isValid } = formState;
  const hasPhoto = photos.files.length > 0;
  // One message below the boxes serves all three groups, so the first error found is enough.
  const numberError =
    errors.business_number_1 ?? errors.business_number_2 ?? errors.business_number_3;

  // As an effect event it uses the current callbacks, while the effect itself runs only when
  // isAccepted changes.
  const onAccepted = useEffectEvent(() => {
    terms.onChange(true);
    clearAccepted();
  });
  useEffect(() => {
    if (isAccepted) onAccepted();
  }, [isAccepted]);

  // handleSubmit calls back only if the fields are valid, but sets isSubmitted either way, which
  // brings up the messages. A missing photo is no field error, hence the extra check before the
  // question opens.
  function confirm() {
    void handleSubmit(() => hasPhoto && question.current?.setVisible(true))();
  }

  function onSubmit() {
    // Checked again although the bar was ready, as photos can change while the question is open.
    if (photos.isUploading) return;
    // The only photo's upload can fail while the question is open.
    if (!hasPhoto) return question.current?.setVisible(false);
    // file has to come after the spread, because the field values still hold the files the draft
    // began with. If the request fails, close is not called and the input stays.
    const changes = { draft: { ...getValues(), file: photos.files }, removed: photos.removed };
    register.mutate(changes, { onSuccess: close });
  }

  return (
    <FormPage
      contentContainerStyle={classes("px-30 pb-60 gap-24")}
      footer={
        !draft.applied && (
          <SubmitBar
            terms={terms.value}
            onChangeTerms={terms.onChange}
            isReady={isValid && hasPhoto && !photos.isUploading}
            submit={confirm}
          />
        )
      }
    >
      <Introduction />
      <ScaleButton
        scale={0.98}
        style={classes("flex-row align-center gap-20 p-28 rounded-20 border-2 border-gray100")}
        onPress={pickCenter}
      >
        <View style={classes("flex gap-8")}>
          <Base size={30} isBold>
            {draft.center_name}
          </Base>
          <Base color={palette.blue}>{draft.center_address}</Base>
        </View>
        <SearchMark size={vw(37)} />
      </ScaleButton>

      {draft.applied ? (
        <PartnerNotice />
      ) : (
        <>
          {draft.state === "F" && draft.comment !== "" && (
            <View style={classes("p-28 rounded-20 bg-yellow100")}>
              <Base style={classes("lh-36")}>{draft.comment}</Base>
            </View>
          )}
          <View style={classes("mt-20")}>
            <Base size={28} isBold>
              사업자등록번호
            </Base>
            <View style={classes("flex-row gap-20")}>
              <NumberGroup control={control} name="business_number_1" length={3} />
              <NumberGroup control={control} name="business_number_2" length={2} />
              <NumberGroup control={control} name="business_number_3" length={5} />
            </View>
            {isSubmitted && numberError && (
              <InvalidFeedback>유효하지 않은 사업자등록번호입니다.</InvalidFeedback>
            )}
          </View>
          <View style={classes("mt-20")}>
            <Base size={28} isBold style={classes("mb-24")}>
              사업자등록증 사본 <Base color={palette.gray200}>(사진)</Base>
            </Base>
            <Pictures {...photos.field} max={10} directory="center/auth" />
            {isSubmitted && !hasPhoto && (
              <InvalidFeedback>사업자등록증 사본을 첨부해주세요.</InvalidFeedback>
            )}
          </View>
        </>
      )}

      <AcceptModal ref={question} accept={onSubmit}>
        <Base size={28} style={classes("px-30 py-60 text-center lh-44")}>
          <Base size={28} isBold color={palette.blue}>
            {draft.center_name}
          </Base>
          {"\n제휴 볼링장으로\n신청하시겠습니까?"}
        </Base>
      </AcceptModal>
    </FormPage>
  );
}

interface NumberGroupProps {
  control: Control<Draft>;
  name: `business_number_${1 | 2 | 3}`;
  length: number;
}

/**
 * One box of the business number. The groups take 3, 2 and 5 characters, ten in all, and are kept
 * as text, so a leading zero survives.
 */
function NumberGroup({ control, name, length }: NumberGroupProps) {
  const hint = `${length}자리`;
  const { field } = useController({
    control,
    name,
    rules: {
      required: "사업자등록번호를 입력해주세요.",
      // A returned string is the error, true means valid. Typing "12" into the group of 3 gives
      // "3자리"; maxLength already stops longer input.
      validate: (group) => group.length === length || hint,
    },
  });
  return (
    <DefaultField
      placeholder={hint}
      textAlignCenter
      keyboardType="number-pad"
      maxLength={length}
      bold={field.value !== ""}
      style={classes("flex px-0")}
      value={field.value}
      onChangeText={field.onChange}
    />
  );
}

function PartnerNotice() {
  return (
    <View style={classes("align-center py-60 gap-24")}>
      <DefaultIcon type="fill-rounded-check" size={vw(130)} fill={palette.blue} />
      <Base size={30} isBold>
        등록된 제휴 볼링장입니다.
      </Base>
      <Base style={classes("text-center lh-40")}>
        {"운영자 추가 및 삭제는\n"}
        <Base color={palette.red}>{"볼링장 > 관리자 페이지"}</Base>
        {"에서 가능합니다.\n해당 볼링장에 문의하시기 바랍니다."}
      </Base>
    </View>
  );
}
