/*
 * Shows a tinted box about automatic score recording, with a round question-mark button that opens
 * a longer explanation. The button and the explanation are joined by a ref, not by state.
 */
import { useRef } from "react";
import { View } from "react-native";

import { palette } from "@/core/palette";
import { classes } from "@/core/styles";
import { Base } from "@/ui/Base";
import type { SwitchingModalHandle } from "@/ui/modals/types";
import { Touch } from "@/ui/Touch";

import { LpsExplanation } from "../shared/LpsExplanation";

/** Says that the centre's lanes record games by themselves, and explains that on request. */
export function LpsBox() {
  // The press calls setVisible on this handle, so opening the explanation changes no state here.
  // The ref is null until the explanation is mounted, hence the optional call.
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
      <LpsExplanation ref={explanation} />
    </View>
  );
}
