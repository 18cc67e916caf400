/*
 * Shows the outcome of one try, with texts and buttons that follow from the verdict alone. The
 * caller holds the visibility and acts on the buttons. The confirm button means a retry for some
 * verdicts and a plain acknowledgement for others, so its handler has to look at the verdict too.
 */
import { classes } from "@/core/styles";
import { Base } from "@/ui/Base";
import { NewConfirmModal } from "@/ui/modals/NewConfirmModal";

import type { Verdict } from "./rules";

/**
 * As a `Record` over `Verdict`, it does not compile when a new verdict lacks its texts. `canRetry`
 * brings the second button and the offer of an advertisement; `lastTry` goes without, as the day's
 * tries are used up.
 */
const results: Record<Verdict, { title: string; text: string; canRetry?: true }> = {
  freeHit: { title: "도전 성공!", text: "축하드려요.\n선물은 광고 시청 후 지급돼요." },
  hit: { title: "도전 성공!", text: "축하드려요.\n지금 바로 선물을 받으세요." },
  lastTry: { title: "5회 도전 완료", text: "1일 5회 도전을 완료했어요.\n다음날 다시 도전하세요!" },
  miss: {
    title: "도전 실패",
    text: "아쉬워요ㅜㅜ\n동영상 광고보고 다시 도전해보세요!",
    canRetry: true,
  },
  timeOut: {
    title: "시간 초과",
    text: "조금 더 빠르게!\n동영상 광고보고 다시 도전해보세요.",
    canRetry: true,
  },
};

interface ResultDialogProps {
  isVisible: boolean;
  verdict: Verdict;
  isAdLoading: boolean;
  /**
   * For `miss` and `timeOut` it asks for an advertisement and another try; for the other verdicts
   * it only acknowledges the result.
   */
  onConfirm: () => void;
  onLater: () => void;
}

/** Tells how a try ended; only its buttons close it. */
export function ResultDialog({
  isVisible,
  verdict,
  isAdLoading,
  onConfirm,
  onLater,
}: ResultDialogProps) {
  const { title, text, canRetry } = results[verdict];
  return (
    <NewConfirmModal
      isVisible={isVisible}
      title={title}
      singleButton={!canRetry}
      isLoading={isAdLoading}
      cancel={{ text: "다음에", onPress: onLater }}
      confirm={{ text: canRetry ? "광고보고 재도전" : "확인", onPress: onConfirm }}
      close={() => undefined}
    >
      <Base size={30} style={classes("text-center lh-42")}>
        {text}
      </Base>
    </NewConfirmModal>
  );
}
