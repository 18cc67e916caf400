/*
 * Asks the member to confirm that a registration is to be cancelled, showing the lesson and its
 * price. It keeps no state and sends nothing; the owner decides when it is visible and does the
 * cancelling.
 */
import { View } from "react-native";

import { palette } from "@/core/palette";
import { classes } from "@/core/styles";
import { Base } from "@/ui/Base";

import { LessonButton } from "../shared/LessonButton";
import { LessonDialog } from "../shared/LessonDialog";
import type { LessonRegistration } from "../types";
import { PackageLine } from "./PackageLine";

interface CancelRegistModalProps {
  regist?: LessonRegistration;
  visible: boolean;
  /**
   * The dialog does not close itself after this; the owner has to.
   */
  onAccept: () => void;
  /**
   * Cancels the question, not the registration, which stays as it is.
   */
  onCancel: () => void;
}

export function CancelRegistModal({ regist, visible, onAccept, onCancel }: CancelRegistModalProps) {
  if (!regist) return null;
  return (
    <LessonDialog
      title="신청 취소"
      titleColor={palette.red}
      lesson={{ ...regist, center: regist.centerName }}
      visible={visible}
      onCancel={onCancel}
    >
      <View style={classes("align-center")}>
        <PackageLine regist={regist} />
      </View>
      <Base size={28} style={classes("text-center lh-42")}>
        {"취소하시려면\n신청취소 버튼을 눌러주세요"}
      </Base>
      <View style={classes("flex-row gap-16")}>
        <LessonButton fills look="red" text="닫기" onPress={onCancel} />
        <LessonButton fills look="framed" text="신청취소" onPress={onAccept} />
      </View>
    </LessonDialog>
  );
}
