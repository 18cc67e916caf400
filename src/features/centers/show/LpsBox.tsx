import { useRef } from "react";
import { Pressable, View } from "react-native";

import { palette } from "@/core/palette";
import { classes } from "@/core/styles";
import { Base } from "@/ui/Base";
import { Picture } from "@/ui/media/Picture";
import { Modal } from "@/ui/modals/Modal";
import type { SwitchingModalHandle } from "@/ui/modals/types";
import { Touch } from "@/ui/Touch";

const example: number = require("@/assets/center/lps-record.png");

/** Says that the centre's lanes record games by themselves, and explains that on request. */
export function LpsBox() {
  const explanation = useRef<SwitchingModalHandle>(null);

  return (
    <View style={classes("p-30 gap-10 rounded-20 bg-light-sky")}>
      <View style={classes("flex-row align-center gap-12")}>
        <Base size={28} isBold color={palette.blue}>
          자동기록 볼링장
        </Base>
        <Touch
          aria-label="자동기록 설명"
          hitSlop={14}
          onPress={() => explanation.current?.setVisible(true)}
          style={classes("w-36 h-36 rounded-18 flex-center bg-blue")}
        >
          <Base size={22} isBold color={palette.white}>
            ?
          </Base>
        </Touch>
      </View>
      <Base color={palette.dark100}>프레임별 모든 스코어를 자동으로 등록 할 수 있습니다.</Base>

      <Modal ref={explanation} label="자동기록 설명" bodyStyles={classes("w-660 bg-transparent")}>
        <Pressable accessible={false} onPress={() => explanation.current?.setVisible(false)}>
          <View style={classes("px-20 py-30 mb-16 rounded-20 bg-white")}>
            <Base size={26} style={classes("text-center lh-40")}>
              {"lps와 토브린이 제휴를 통해 공동 개발되었으며,\nlps 포스 기종중 현재 "}
              <Base size={26} color={palette.red}>
                [LPS score]
              </Base>
              {
                "만 기록연동이\n가능합니다. 아래와 같이 프레임별 스코어와 상세통계가\n함께 노출됩니다."
              }
            </Base>
          </View>
          <Picture
            source={example}
            label="자동으로 기록된 점수표"
            color="transparent"
            style={classes("w-660 h-833")}
          />
        </Pressable>
      </Modal>
    </View>
  );
}
