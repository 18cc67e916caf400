/*
 * Shows the fixed text about registering as a partner centre, with a small tooltip button beside
 * the line about linking scores. The button and the explanation at the bottom share one ref: a
 * press calls setVisible(true) on the handle, so no state is kept here and this text need not
 * render again when the explanation opens.
 */
import { useRef } from "react";
import { View } from "react-native";

import { palette } from "@/core/palette";
import { classes, vw } from "@/core/styles";
import { Base } from "@/ui/Base";
import { TooltipIcon } from "@/ui/icons/TooltipIcon";
import type { SwitchingModalHandle } from "@/ui/modals/types";
import { Touch } from "@/ui/Touch";

import { LpsExplanation } from "../shared/LpsExplanation";

/** What a partnership brings; it stands above both the list and the form. */
export function Introduction() {
  // Null until LpsExplanation has mounted and filled the handle, hence the optional call in
  // onPress.
  const information = useRef<SwitchingModalHandle>(null);

  return (
    <View>
      <Base role="heading" size={40} isBold style={classes("mt-20 mb-24")}>
        제휴 볼링장 신청하세요!
      </Base>
      <Base style={classes("lh-40")}>
        {"제휴 볼링장으로 등록하시면,\n"}
        {"토브린앱내 볼링장 상세페이지를 관리하실 수 있습니다.\n"}
        lps 포스 기종중 <Base color={palette.red}>[LPS score]</Base> 사용시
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
      <LpsExplanation ref={information} />
    </View>
  );
}
