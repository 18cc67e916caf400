/*
 * Draws the title row of a ranking page: the period text worked out from the current clock, a
 * fixed note on the span of three months, and a link that opens the criteria. The modal is mounted
 * along with the row and stays hidden until the link is pressed.
 */
import { useRef } from "react";
import { View } from "react-native";

import { now } from "@/core/clock";
import { palette } from "@/core/palette";
import { classes, vw } from "@/core/styles";
import { Base } from "@/ui/Base";
import type { SwitchingModalHandle } from "@/ui/modals/types";
import { Touch } from "@/ui/Touch";

import { RankingCriteriaModal } from "./RankingCriteriaModal";
import { periodLabel } from "./rules";

/** The days that a ranking covers, and the link to its criteria. */
export function PeriodHeader() {
  "use no memo"; // The date is read anew at every render.
  // Null until the modal has mounted, hence the optional call on press. Visibility lives behind
  // this handle, so opening the modal sets no state here.
  const standardModal = useRef<SwitchingModalHandle>(null);
  return (
    <View style={classes("flex-row align-flex-end pt-48 pb-31 px-30")}>
      <Base size={42} isBold style={classes("lh-52")}>
        {periodLabel(now())}
      </Base>
      <Base size={22} isBold style={classes("ml-10 mb-4 lh-32")}>
        (최근3개월간)
      </Base>
      <Touch
        hitSlop={vw(24)}
        style={classes("ml-auto mb-4")}
        onPress={() => standardModal.current?.setVisible(true)}
      >
        <Base size={22} color={palette.blue} style={classes("lh-32")}>
          랭킹산정기준?
        </Base>
      </Touch>
      <RankingCriteriaModal ref={standardModal} />
    </View>
  );
}
