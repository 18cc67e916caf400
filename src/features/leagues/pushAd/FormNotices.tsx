/*
 * Shows the explanations behind a form's info icons as three modals. They share one `open` value,
 * which each compares with its own name, so two can't be visible at once. The parent owns that
 * value: it sets it to bring up a modal, and the shared confirm button calls `close` to clear it.
 * The preview takes title and copy from the form as it stands, so it shows what has been typed so
 * far.
 */
import { Platform, View } from "react-native";

import { palette } from "@/core/palette";
import { classes } from "@/core/styles";
import { Base } from "@/ui/Base";
import { TitledConfirmModal } from "@/ui/modals/TitledConfirmModal";

import type { PushForm } from "./form";
import { NoticeText } from "./notices";
import { AndroidPushPreview, IosPushPreview } from "./previews";

export type Notice = "date" | "range" | "preview";

/**
 * Picked once, when the module loads, since the platform can't change while the app runs. Every
 * platform but Android gets the iOS look.
 */
const PushPreview = Platform.OS === "android" ? AndroidPushPreview : IosPushPreview;

interface FormNoticesProps {
  /**
   * Undefined while no modal is shown.
   */
  open?: Notice;
  form: PushForm;
  close: () => void;
}

/** What the info icons of the application explain. */
export function FormNotices({ open, form, close }: FormNoticesProps) {
  const confirm = { text: "확인", style: "w-180", onPress: close };
  return (
    <>
      <TitledConfirmModal
        isVisible={open === "date"}
        title="푸시 발송일 및 시간선택"
        content={() => (
          <NoticeText>
            {"광고의 발송일은 광고 집행을 위한\n참고사항으로 실제 발송되는 일정은\n"}
            <Base size={28} isBold color={palette.green}>
              광고 운영팀
            </Base>
            에서 유선으로 안내드립니다.
          </NoticeText>
        )}
        confirm={confirm}
      />
      <TitledConfirmModal
        isVisible={open === "range"}
        title="광고의 노출 범위와 수신자에는 차이가 있을 수 있어요!"
        content={() => (
          <NoticeText>
            {"이용자의 푸시 수신 거부 및 네트워크의\n상황에 따라 광고를 받지 못할 수도 있습니다."}
          </NoticeText>
        )}
        confirm={confirm}
      />
      <TitledConfirmModal
        isVisible={open === "preview"}
        title="📬 푸시알림 미리보기"
        content={() => (
          <View style={classes("gap-24")}>
            <Base size={22} color={palette.red}>
              * 이해를 돕기위한 미리보기로 실제와 다를 수 있습니다.
            </Base>
            <PushPreview title={form.title} copy={form.copy} />
          </View>
        )}
        confirm={confirm}
      />
    </>
  );
}
