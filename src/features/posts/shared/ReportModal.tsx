/*
 * Collects a reason and a text, checks them and sends them with the ids of what is reported. The
 * accept button runs `handleSubmit`, which calls `send` only when the rules of both fields hold,
 * and `onAccepted` follows a successful request. Nothing here closes the sheet or clears the text
 * when the request fails, so the member can try again.
 */
import { useImperativeHandle, useRef, type Ref } from "react";
import { Controller, useForm } from "react-hook-form";
import { View } from "react-native";

import { palette } from "@/core/palette";
import { classes, vw } from "@/core/styles";
import type { Id } from "@/core/wire";
import { Base } from "@/ui/Base";
import { DefaultField } from "@/ui/fields/DefaultField";
import { InvalidFeedback } from "@/ui/fields/InvalidFeedback";
import { Picker } from "@/ui/fields/Picker";
import { Logo } from "@/ui/icons/drawings";
import { AcceptModal } from "@/ui/modals/AcceptModal";
import type { ModalHandle, SwitchingModalHandle } from "@/ui/modals/types";

import { useReport } from "../queries";
import type { PostIds, ReportReason } from "../types";
import { showReportAccepted } from "./ReportAcceptedModal";

/**
 * Each string is both the label in the picker and the value sent as `gubun`, so rewording one
 * changes the request too.
 */
const reasons: ReportReason[] = [
  "불법정보 및 홍보성",
  "음란성, 선정성",
  "욕설 및 혐오성",
  "개인정보노출",
  "중복 내용(도배)",
  "기타",
];

/**
 * Used for the field's own limit and for the rule below. The message there spells out the number
 * and has to be changed with it.
 */
const LONGEST = 300;

const contentsRules = {
  // Text of spaces alone is refused, since it trims to "". The trimming is only for this check: "
  // a " passes and is sent with its spaces.
  validate: (text: string) => text.trim() !== "" || "내용을 입력해주세요.",
  maxLength: { value: LONGEST, message: "내용은 300자 이내로 입력해주세요." },
};

interface ReportForm {
  /**
   * Empty until a reason is picked, which the `required` rule refuses.
   */
  gubun: ReportReason | "";
  contents: string;
}

interface ReportModalProps extends PostIds {
  ref?: Ref<ModalHandle>;
  /** With it, this comment of the post is reported. */
  comment_idx?: Id;
  onModalShow?: () => void;
  onModalHide?: () => void;
  /** The server has accepted the report. */
  onModalAccept?: () => void;
}

/** The sheet in which a member reports a post or a comment. */
export function ReportModal({
  ref,
  board_idx,
  post_idx,
  comment_idx,
  onModalShow,
  onModalHide,
  onModalAccept,
}: ReportModalProps) {
  const sheet = useRef<SwitchingModalHandle>(null);
  const report = useReport();
  // No `mode` is set, so errors first appear on submit. `formState.isValid` only picks the
  // button's colour, and pressing the grey button is what brings the messages up.
  const { control, formState, handleSubmit, reset } = useForm<ReportForm>({
    defaultValues: { gubun: "", contents: "" },
  });

  // The owner gets these two methods and not the sheet's full handle. Both look up `sheet.current`
  // when called, so they don't hold on to an old handle.
  useImperativeHandle(ref, () => ({
    setVisible: (visible) => sheet.current?.setVisible(visible),
    setOnModalShow: (callback) => sheet.current?.setOnModalShow(callback),
  }));

  // The sheet is hidden before the notice is shown, so the two don't compete for the screen. The
  // owner's callback comes last, because it may remove this component.
  function onAccepted() {
    sheet.current?.setVisible(false);
    showReportAccepted();
    onModalAccept?.();
  }

  function send({ gubun, contents }: ReportForm) {
    // The rule has already refused an empty reason; this check narrows the type to `ReportReason`
    // for the request.
    if (!gubun) return;
    // For a report on the post itself, `comment_idx` is undefined.
    report.mutate({ gubun, contents, board_idx, post_idx, comment_idx }, { onSuccess: onAccepted });
  }

  return (
    <AcceptModal
      ref={sheet}
      label="신고"
      avoidKeyboard
      bodyStyles={classes("w-600 rounded-20")}
      acceptText="신고하기"
      theme={formState.isValid ? palette.red : palette.gray200}
      accept={() => void handleSubmit(send)()}
      onModalShow={onModalShow}
      onModalHide={() => {
        onModalHide?.();
        // Returns both fields to their empty defaults and drops the errors, so the next opening
        // starts afresh.
        reset();
      }}
    >
      <View style={classes("h-112 flex-center bg-blue")}>
        <Logo width={vw(150)} color={palette.white} />
      </View>
      <View style={classes("px-40 py-40")}>
        <Controller
          control={control}
          name="gubun"
          rules={{ required: "신고 사유를 선택 해주세요." }}
          render={({ field, fieldState: { error } }) => (
            <>
              <Picker
                placeholder="신고사유"
                items={reasons.map((reason) => ({ label: reason, value: reason }))}
                value={field.value}
                onChange={field.onChange}
                invalid={Boolean(error)}
                fontSize={26}
                style={{
                  input: classes("h-70 pl-20 pr-60 border-2 rounded-8"),
                  iconContainer: classes("right-20"),
                }}
              />
              {error && <InvalidFeedback style={classes("mt-10")}>{error.message}</InvalidFeedback>}
            </>
          )}
        />
        <Controller
          control={control}
          name="contents"
          rules={contentsRules}
          render={({ field, fieldState: { error } }) => (
            <>
              <DefaultField
                aria-label="신고 내용"
                multiline
                height={140}
                fontSize={26}
                maxLength={LONGEST}
                focusBorderColor={palette.gray100}
                style={classes("mt-20 px-20 py-14 border-2 border-gray100 rounded-8")}
                value={field.value}
                onChangeText={field.onChange}
              />
              {error && <InvalidFeedback style={classes("mt-10")}>{error.message}</InvalidFeedback>}
            </>
          )}
        />
        <Base size={26} color={palette.stone700} style={classes("mt-30 lh-38 text-center")}>
          {"※ 신고 접수건은 확인 후\n24시간 내에 처리 될 예정입니다."}
        </Base>
      </View>
    </AcceptModal>
  );
}
