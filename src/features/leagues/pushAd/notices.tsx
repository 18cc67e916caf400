/*
 * Tells the user how a push request stands: accepted, refused because the centre is no partner, or
 * refused because the user doesn't run the centre. `RequestComplete` remembers by itself that it
 * was closed, whereas the two refusals keep no state and depend on the parent to change `visible`
 * when `close` is called. `NoticeText` gives them a common text style and can be nested to colour
 * a part of a sentence.
 */
import { useState, type ReactNode } from "react";
import { View } from "react-native";

import { config } from "@/core/config";
import { navigate } from "@/core/navigation/navigate";
import { palette } from "@/core/palette";
import { classes } from "@/core/styles";
import { Base } from "@/ui/Base";
import { TitledConfirmModal } from "@/ui/modals/TitledConfirmModal";

import type { PushAdRequest } from "../types";

/**
 * Serves as the confirm button where closing is all there is to do, and as the cancel button where
 * confirming leads elsewhere.
 */
const closing = (onPress: () => void) => ({ text: "닫기", style: "w-180 bg-black", onPress });

/** The text of a notice, or a coloured part of it. */
export function NoticeText({ color, children }: { color?: string; children: ReactNode }) {
  return (
    <Base size={28} color={color} style={classes("lh-44")}>
      {children}
    </Base>
  );
}

/** Once closed, it stays closed for as long as it is mounted. */
export function RequestComplete({ visible }: { visible: boolean }) {
  // Kept apart from `visible`, which may remain true after the user has closed the notice. A new
  // mount starts with false, and so can show it again.
  const [isClosed, setClosed] = useState(false);
  return (
    <TitledConfirmModal
      isVisible={visible && !isClosed}
      title="📣 광고가 신청되었습니다."
      content={() => (
        <View style={classes("gap-16")}>
          <NoticeText>
            <Base size={30} isBold color={palette.green}>
              광고운영팀
            </Base>
            {"의 승인이 완료된 후,\n자동으로 발송됩니다."}
          </NoticeText>
          <Base color={palette.stone700} style={classes("lh-36")}>
            {`(승인완료 : 신청일로부터 5영업일 이내)\n기타 문의 : ${config.adTeamPhone}(광고운영팀)`}
          </Base>
        </View>
      )}
      confirm={closing(() => setClosed(true))}
    />
  );
}

interface RejectionProps {
  visible: boolean;
  /**
   * Only the name is used, to say which centre the refusal is about.
   */
  center: PushAdRequest["center"];
  close: () => void;
}

/**
 * The one notice here with two buttons: besides closing, it offers the way to the partnership
 * application.
 */
export function RequestRejectAuth({ visible, center, close }: RejectionProps) {
  function applyForPartnership() {
    // The modal belongs to the screen that is being left, so the parent is told to hide it before
    // the next screen opens.
    close();
    navigate("CentersAppliesIndex");
  }

  return (
    <TitledConfirmModal
      isVisible={visible}
      title="😥 제휴볼링장 신청을 해주세요."
      content={() => (
        <NoticeText>
          {`${center.name}의\n푸시 서비스는 `}
          <NoticeText color={palette.blue}>토브린의 제휴볼링장만 신청</NoticeText>할 수 있습니다.
        </NoticeText>
      )}
      cancel={closing(close)}
      confirm={{ text: "제휴볼링장 신청하기", style: "w-310", onPress: applyForPartnership }}
    />
  );
}

/**
 * Offers no step inside the app, only the phone number to ask at, so its single button closes it.
 */
export function RequestRejectManager({ visible, center, close }: RejectionProps) {
  return (
    <TitledConfirmModal
      isVisible={visible}
      title="✋ 볼링장 관계자신가요?"
      content={() => (
        <NoticeText>
          <NoticeText color={palette.blue}>{center.name}</NoticeText>
          {"의\n푸시 서비스는 볼링장의 운영자만 신청할 수 있습니다"}
          <NoticeText color={palette.stone700}>(문의 : {config.adTeamPhone})</NoticeText>.
        </NoticeText>
      )}
      confirm={closing(close)}
    />
  );
}
