/*
 * Shows the oldest unclosed result from useNotices as a modal, one at a time. The shape of the
 * notice picks the club or the center variant, and each derives its texts, button and destination
 * from the outcome before handing the texts to a shared body. Both the button and the hiding of
 * the modal call close, which moves useNotices on to the next result.
 */
import type { ReactNode } from "react";
import { View } from "react-native";

import { navigate } from "@/core/navigation/navigate";
import { palette } from "@/core/palette";
import { classes, vw } from "@/core/styles";
import { Base } from "@/ui/Base";
import { Logo } from "@/ui/icons/drawings";
import { AcceptModal } from "@/ui/modals/AcceptModal";

import type { CenterResult, ClubResult } from "../types";
import { useNotices } from "./useNotices";

/** Tells the member what became of a club join request or a partner-center application. */
export function ResultNotices() {
  const { notice, close } = useNotices();
  if (!notice) return null;
  // Only club results carry club_idx, so its presence tells the two kinds apart. The key remounts
  // the modal for each result, so one that follows another starts fresh.
  return "club_idx" in notice ? (
    <ClubNotice key={notice.pm_idx} notice={notice} close={close} />
  ) : (
    <CenterNotice key={notice.pm_idx} notice={notice} close={close} />
  );
}

function ClubNotice({ notice, close }: { notice: ClubResult; close: () => void }) {
  const isAccepted = notice.result;

  // Pressing the button also hides the modal, so close may run twice. Both calls set the same
  // count from the same render, and no result is skipped.
  function toClub() {
    close();
    navigate("ClubsNavigation", { club_idx: notice.club_idx });
  }

  return (
    <AcceptModal
      isVisible
      cancelText="닫기"
      acceptText="클럽홈 이동하기"
      acceptable={isAccepted}
      accept={toClub}
      onModalHide={close}
    >
      <NoticeBody
        title={isAccepted ? "축하합니다!" : "아쉽네요!"}
        name={notice.club_name}
        outcome={isAccepted ? "클럽에\n가입되셨습니다." : "클럽에\n가입이 거절되었습니다."}
        advice={isAccepted ? "클럽원들에게\n가입인사를 남겨보세요!" : "즐거운 토브린 생활하세요~"}
      />
    </AcceptModal>
  );
}

function CenterNotice({ notice, close }: { notice: CenterResult; close: () => void }) {
  // Only "T" counts as completed; any other value is told as put on hold and leads to the
  // applications instead of the center's management.
  const isCompleted = notice.auth_result === "T";

  function toCenter() {
    const { center_idx } = notice;
    close();
    if (isCompleted) navigate("CentersNavigation", { center_idx });
    else navigate("CentersAppliesIndex", { center_idx });
  }

  return (
    <AcceptModal
      isVisible
      cancelable={false}
      acceptText={isCompleted ? "볼링장관리 바로가기" : "자세히보기"}
      theme={isCompleted ? palette.red : palette.black}
      accept={toCenter}
      onModalHide={close}
    >
      <NoticeBody
        title={isCompleted ? "축하합니다." : "죄송합니다."}
        name={notice.center_name}
        outcome={`\n제휴 볼링장 등록이\n${isCompleted ? "완료되었습니다." : "보류되었습니다."}`}
        advice={isCompleted ? "볼링장 정보를 관리해보세요." : "등록정보 보완후 재신청해주세요."}
      >
        {isCompleted && (
          <Base size={22} color={palette.stone700} style={classes("lh-34")}>
            {"LPS score 사용 볼링장의 자동기록 서비스는\n순차적으로 오픈될 예정입니다."}
          </Base>
        )}
      </NoticeBody>
    </AcceptModal>
  );
}

interface NoticeBodyProps {
  title: string;
  name: string;
  /** Follows the name directly. */
  outcome: string;
  advice: string;
  children?: ReactNode;
}

/**
 * The name and outcome form one text without a space between them. A club's outcome therefore
 * continues on the name's line, while a center's begins with a line break.
 */
function NoticeBody({ title, name, outcome, advice, children }: NoticeBodyProps) {
  return (
    <View style={classes("px-50 pt-56 pb-50 gap-24")}>
      <View style={classes("flex-row align-center justify-space-between")}>
        <Base size={44} isBold role="heading">
          {title}
        </Base>
        <Logo width={vw(110)} />
      </View>
      <Base size={32} style={classes("lh-48")}>
        <Base size={32} isBold color={palette.blue}>
          {name}
        </Base>
        {outcome}
      </Base>
      <Base size={28} color={palette.dark100} style={classes("lh-42")}>
        {advice}
      </Base>
      {children}
    </View>
  );
}
