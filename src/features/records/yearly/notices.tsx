/*
 * Two dialogs that explain why the yearly bowling summary cannot be read yet: one until the year
 * has ended, one for members with few December check-ins. Neither keeps state or talks to the
 * server. Visibility, name and period come in as props, and the buttons only call back, so the
 * caller decides what closing and paying lead to.
 */
import { palette } from "@/core/palette";
import { classes } from "@/core/styles";
import { Base } from "@/ui/Base";
import { ConfirmModal } from "@/ui/modals/ConfirmModal";
import { SimpleAcceptModal } from "@/ui/modals/SimpleAcceptModal";

import type { SummaryPeriod } from "../types";

interface NoticeProps {
  isVisible: boolean;
  /** Of the signed-in member. */
  name: string;
  /**
   * While it is undefined the dialog keeps its title and buttons and leaves out the text. With
   * `prevYear` 2024 and `year` 2025 the text says that the 2024 figures open on 1 January 2025.
   */
  period: SummaryPeriod | undefined;
  close: () => void;
}

/** The year is not over yet. */
export function NotYetPublished({ isVisible, name, period, close }: NoticeProps) {
  return (
    <SimpleAcceptModal
      isVisible={isVisible}
      title="🎳 기록이 집계중입니다."
      accept={{ text: "확인", bgColor: "bg-black", onPress: close }}
    >
      {period && (
        <Base size={30} isBold style={classes("text-center lh-48")}>
          {name}님의{"\n"}
          {period.prevYear} 볼링 기록 통계는{"\n"}
          {period.year}년 1월 1일에 공개됩니다.😎
        </Base>
      )}
    </SimpleAcceptModal>
  );
}

interface EarlyAccessProps extends NoticeProps {
  /** How often the member came by in December. */
  attendance: number;
  /**
   * Runs on the confirm button, whose label states the price of 10 pins. Nothing in the component
   * charges them or changes `isVisible`.
   */
  requestPaid: () => void;
}

/** With too few check-ins the diary opens a week later, or at once for pins. */
export function EarlyAccess({
  isVisible,
  name,
  period,
  attendance,
  close,
  requestPaid,
}: EarlyAccessProps) {
  return (
    <ConfirmModal
      isVisible={isVisible}
      title="😥 아쉬워요."
      cancel={{ text: "닫기", bgColor: "bg-gray100", color: "text-black", onPress: close }}
      confirm={{ text: "10pin 으로 바로보기", width: 340, onPress: requestPaid }}
    >
      {period && (
        <Base size={30} style={classes("text-center lh-48")}>
          {name}님의{"\n"}
          {period.prevYear} 볼링 기록 통계는{"\n"}
          <Base size={30} isBold>
            {period.year}년 1월 8일에 공개됩니다.
          </Base>
          {"\n"}
          <Base size={26} color={palette.stone700}>
            (12월 출석 참가횟수: {attendance}회)
          </Base>
        </Base>
      )}
    </ConfirmModal>
  );
}
