/*
 * Shows a modal with a short text and a sample score sheet, which scroll together on a low screen
 * and close through the handle that the owner of `ref` holds as well.
 */
import type { RefObject } from "react";
import { Pressable, ScrollView, View } from "react-native";

import { palette } from "@/core/palette";
import { classes } from "@/core/styles";
import { Base } from "@/ui/Base";
import { Picture } from "@/ui/media/Picture";
import { Modal } from "@/ui/modals/Modal";
import type { SwitchingModalHandle } from "@/ui/modals/types";

const example: number = require("@/assets/center/lps-record.png");

/** Which lanes record games by themselves, with an example. A tap closes it: it leaves little backdrop. */
export function LpsExplanation({ ref }: { ref: RefObject<SwitchingModalHandle | null> }) {
  // The `Pressable` lies inside the `ScrollView`, so a drag scrolls and only a tap closes.
  // `accessible={false}` keeps it from merging its contents into one element, which would stop a
  // screen reader from reaching the text and the picture separately.
  return (
    <Modal ref={ref} label="자동기록 설명" bodyStyles={classes("w-660 bg-transparent")}>
      <ScrollView>
        <Pressable accessible={false} onPress={() => ref.current?.setVisible(false)}>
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
      </ScrollView>
    </Modal>
  );
}
