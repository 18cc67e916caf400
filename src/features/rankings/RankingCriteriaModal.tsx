/*
 * Shows the criteria of the rankings as fixed text in a modal. The caller opens it through the
 * ref, and Rule lays out each pair of title and text.
 */
import type { Ref } from "react";
import { View } from "react-native";

import { palette } from "@/core/palette";
import { classes, vw } from "@/core/styles";
import { Base } from "@/ui/Base";
import { Logo } from "@/ui/icons/drawings";
import { Modal } from "@/ui/modals/Modal";
import type { SwitchingModalHandle } from "@/ui/modals/types";

/**
 * The ref is an ordinary prop and goes straight on to Modal, so the handle that the caller holds
 * is the one Modal provides.
 */
export function RankingCriteriaModal({ ref }: { ref: Ref<SwitchingModalHandle> }) {
  // The limits in these texts are literals, while the guide in RankingCard prints its counts
  // against `minimums`. A changed limit has to be entered in both places.
  return (
    <Modal ref={ref} label="랭킹산정기준" bodyStyles={classes("rounded-20 pt-82 px-30 pb-36")}>
      <View style={classes("absolute top-20 right-20 h-51 justify-center")}>
        <Logo width={vw(110)} />
      </View>
      <View style={classes("align-center")}>
        <View style={classes("absolute bottom-0 w-320 h-25 rounded-12.5 bg-pink100")} />
        <Base role="heading" size={48} isBold>
          랭킹산정기준
        </Base>
      </View>
      <Rule style="mt-58" title="친구/개인랭킹" text="최근 3개월 클럽정모 9게임 이상 기록" />
      <Rule style="mt-39" title="클럽랭킹" text="최근 3개월 클럽정모 3회 이상 기록" />
      <Base size={26} isBold color={palette.blue} style={classes("mt-39")}>
        공통
      </Base>
      <Rule
        style="mt-19"
        title="클럽원 5명 이상 등록된 클럽의 정모 기록"
        text="(미가입 회원 제외)"
      />
      <Rule
        size={22}
        title="토브린핸디 적용"
        text={"여성 : +12점 / 프로 : -5점 / 장애 : +7점\n시니어 : 만60세부터 최대 5점"}
      />
      <Base size={22} isBold color={palette.red} style={classes("mt-55 mr-6 text-right")}>
        매일 00시에 갱신됩니다.
      </Base>
    </Modal>
  );
}

interface RuleProps {
  title: string;
  text: string;
  /** Of the text. */
  size?: number;
  /**
   * Class names for the gap above. The handicap rule has none and so follows directly on the one
   * before.
   */
  style?: string;
}

/**
 * `size` changes the text alone; the title stays at 26 and both keep a line height of 38.
 */
function Rule({ title, text, size = 26, style }: RuleProps) {
  return (
    <View style={classes(style)}>
      <Base size={26} isBold style={classes("lh-38")}>
        {title}
      </Base>
      <Base size={size} style={classes("lh-38")}>
        {text}
      </Base>
    </View>
  );
}
