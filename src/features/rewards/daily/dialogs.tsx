import { classes } from "@/core/styles";
import { Base } from "@/ui/Base";
import { NewConfirmModal } from "@/ui/modals/NewConfirmModal";

const ignore = () => undefined;

/** What an event tells when an advertisement did not run to its end. */
export const adNotices = {
  loadFailed: {
    title: "앗! 광고를 불러오지 못했어요.",
    text: "같은 현상이 계속 발생하면\nWi-Fi 연결 상태를 확인해 주세요.",
  },
  retryStopped: {
    title: "재도전 실패",
    text: "끝까지 광고 시청을 하지 않아\n재도전할 수 없어요 😥",
  },
};

interface NoticeDialogProps {
  isVisible: boolean;
  title: string;
  text: string;
  /** The backdrop, a swipe down and the back button do what "확인" does; otherwise nothing. */
  isDismissible?: boolean;
  onConfirm: () => void;
}

export function NoticeDialog({
  isVisible,
  title,
  text,
  isDismissible,
  onConfirm,
}: NoticeDialogProps) {
  return (
    <NewConfirmModal
      singleButton
      isVisible={isVisible}
      title={title}
      confirm={{ text: "확인", onPress: onConfirm }}
      close={isDismissible ? onConfirm : ignore}
    >
      <Base size={28} style={classes("text-center lh-40")}>
        {text}
      </Base>
    </NewConfirmModal>
  );
}

interface CancelDialogProps {
  isVisible: boolean;
  title: string;
  text?: string;
  textSize?: number;
  stayText: string;
  onLeave: () => void;
  onStay: () => void;
}

/** Asks before a turn is given up; only its buttons close it. */
export function CancelDialog({
  isVisible,
  title,
  text = "취소하면 핀을 받을 수 없어요.\n그래도 나갈까요?",
  textSize = 28,
  stayText,
  onLeave,
  onStay,
}: CancelDialogProps) {
  return (
    <NewConfirmModal
      isVisible={isVisible}
      title={title}
      cancel={{ text: "나가기", onPress: onLeave }}
      confirm={{ text: stayText, onPress: onStay }}
      close={ignore}
    >
      <Base size={textSize} style={classes(`text-center lh-${textSize + 12}`)}>
        {text}
      </Base>
    </NewConfirmModal>
  );
}
