import { useRef } from "react";
import { ScrollView, View } from "react-native";

import { palette } from "@/core/palette";
import { classes, vw } from "@/core/styles";
import { Base } from "@/ui/Base";
import { TooltipIcon } from "@/ui/icons/TooltipIcon";
import { Picture } from "@/ui/media/Picture";
import { Modal } from "@/ui/modals/Modal";
import type { SwitchingModalHandle } from "@/ui/modals/types";
import { Touch } from "@/ui/Touch";

const lpsRecord: number = require("@/assets/center/lps-record.png");

/** What a partnership brings; it stands above both the list and the form. */
export function Introduction() {
  const information = useRef<SwitchingModalHandle>(null);
  const model = <Base color={palette.red}>[LPS score]</Base>;

  return (
    <View>
      <Base role="heading" size={40} isBold style={classes("mt-20 mb-24")}>
        제휴 볼링장 신청하세요!
      </Base>
      <Base style={classes("lh-40")}>
        {"제휴 볼링장으로 등록하시면,\n"}
        {"토브린앱내 볼링장 상세페이지를 관리하실 수 있습니다.\n"}
        lps 포스 기종중 {model} 사용시
      </Base>
      <View style={classes("flex-row align-center gap-8")}>
        <Base style={classes("lh-40")}>토브린앱과 기록 연동이 가능합니다.</Base>
        <Touch
          aria-label="기록 연동 안내"
          hitSlop={vw(24)}
          onPress={() => information.current?.setVisible(true)}
        >
          <TooltipIcon name="default" width={vw(34)} height={vw(34)} color={palette.gray200} />
        </Touch>
      </View>
      <Base role="heading" size={30} isBold style={classes("mt-60")}>
        신청하기
      </Base>

      <Modal ref={information} bodyStyles={classes("w-660 rounded-20")}>
        <ScrollView contentContainerStyle={classes("p-30 gap-24")}>
          <Base style={classes("lh-38")}>
            {"lps와 토브린이 제휴를 통해 공동 개발되었으며,\n"}
            lps 포스 기종중 현재 {model}
            {"만 기록연동이\n"}
            {"가능합니다. 아래와 같이 프레임별 스코어와 상세통계가\n"}
            함께 노출됩니다.
          </Base>
          <Picture source={lpsRecord} style={classes("w-600 h-757")} />
        </ScrollView>
      </Modal>
    </View>
  );
}
