/*
 * Closes the home tab with the help buttons, the share button and the business details. The
 * member's unread-answer query feeds a dot on the inquiry button, and is refetched around focus
 * changes only while that dot shows.
 */
import { useQuery } from "@tanstack/react-query";
import { View } from "react-native";

import { config } from "@/core/config";
import { navigate } from "@/core/navigation/navigate";
import { palette } from "@/core/palette";
import { useUser } from "@/core/session/useAuth";
import { classes } from "@/core/styles";
import { Base } from "@/ui/Base";
import { ScaleButton } from "@/ui/ScaleButton";
import { KaKaoShareButton } from "@/ui/share/KaKaoShareButton";

import { unreadAnswerQuery } from "../queries";
import { useRefetchOnFocusChange } from "../shared/useRefetchOnFocusChange";

/** Made-up data: an operator puts their own here. */
const business = {
  company: "(주)토브린",
  lines: [
    "대표자 : 홍길동",
    "사업자등록번호 : 000-00-00000",
    "통신판매신고번호 : 제0000-서울송파-0000호",
    "서울특별시 송파구 볼링로 300",
    `02-000-0000 (고객센터 : ${config.customerCenter.phone})`,
  ],
};

export function Footer() {
  const user = useUser();
  // For a guest the id is undefined and the query stays disabled, so there is no data and no dot.
  // The strict comparison with true below also matters for guests, because a manual refetch
  // ignores the disabled state.
  const { data: hasUnreadAnswer, refetch } = useQuery(unreadAnswerQuery(user?.member_idx));
  // Only a dot that shows can have been read away on another screen.
  useRefetchOnFocusChange(refetch, hasUnreadAnswer === true);

  // The business lines are joined into a single text, so one line height spaces them all.
  return (
    <View style={classes("px-30 pt-50 pb-180 bg-slate50")}>
      <View style={classes("flex-row justify-space-between mb-20")}>
        <HelpButton
          label="1:1문의"
          hasDot={hasUnreadAnswer}
          onPress={() => navigate("QaNavigation")}
        />
        <HelpButton label="자주묻는질문" onPress={() => navigate("FaqIndex")} />
        <HelpButton label="사용설명서" onPress={() => navigate("FaqIndex", { guide: true })} />
      </View>
      <KaKaoShareButton />
      <Base size={26} isBold color={palette.dark100} style={classes("mt-50 mb-12")}>
        {business.company}
      </Base>
      <Base size={24} color={palette.stone700} style={classes("lh-38")}>
        {business.lines.join("\n")}
      </Base>
    </View>
  );
}

interface HelpButtonProps {
  label: string;
  /**
   * Undefined while the answer is loading or for a guest, which counts as no dot.
   */
  hasDot?: boolean;
  onPress: () => void;
}

/**
 * The dot is positioned absolutely, so the label stays centred whether it shows or not. It carries
 * its own label because colour alone tells a screen reader nothing.
 */
function HelpButton({ label, hasDot = false, onPress }: HelpButtonProps) {
  return (
    <ScaleButton
      style={classes("w-210 h-90 rounded-20 flex-center bg-white border-2 border-slate100")}
      onPress={onPress}
    >
      <Base size={28} isBold>
        {label}
      </Base>
      {hasDot && (
        <View
          role="img"
          aria-label="새 답변"
          style={classes("absolute top-14 right-14 w-12 h-12 rounded-6 bg-red")}
        />
      )}
    </ScaleButton>
  );
}
