/*
 * Changes which lanes a plan uses, through a dialog with a lane grid. Ticks go to a draft list,
 * which is filled from the plan on opening and reaches the parent through onChange only on accept.
 * Lanes with bowlers cannot be unticked, and this is what keeps setLanesInUse from dropping
 * somebody who is seated.
 */
import { useRef, useState } from "react";
import { View } from "react-native";

import { haptics } from "@/core/haptics";
import { palette } from "@/core/palette";
import { classes } from "@/core/styles";
import { flash } from "@/core/utils/flash";
import { Base } from "@/ui/Base";
import { AcceptModal } from "@/ui/modals/AcceptModal";
import type { SwitchingModalHandle } from "@/ui/modals/types";
import { ScaleButton } from "@/ui/ScaleButton";

import { LaneGrid } from "./LaneGrid";
import { laneNumbers, setLanesInUse, toggleLane } from "./plan";
import type { LanePlan } from "./types";

interface EditLanesProps {
  plan: LanePlan;
  onChange: (plan: LanePlan) => void;
}

/** The button and the dialog that add lanes to a plan and take empty ones out. */
export function EditLanes({ plan, onChange }: EditLanesProps) {
  const editLaneModal = useRef<SwitchingModalHandle>(null);
  const [tempLanes, setTempLanes] = useState<number[]>([]);
  // Read from the plan, not from the draft. With lane 2 holding a bowler and lane 3 empty it is
  // [2], so 3 can be unticked and 2 cannot.
  const occupied = laneNumbers(plan).filter((lane) => plan.lanes[lane]?.length);

  function editLanes() {
    void haptics.impact("light");
    // Filled again at each opening, so ticks from a dialog closed without accepting do not come
    // back.
    setTempLanes(laneNumbers(plan));
    editLaneModal.current?.setVisible(true);
  }

  function toggle(lane: number) {
    if (occupied.includes(lane)) flash("해당 레인에 선수가 등록되어 있습니다. 확인해주세요.");
    else setTempLanes((present) => toggleLane(present, lane));
  }

  function updateLanes() {
    // Lanes that stay keep their seats; newly ticked ones start empty.
    onChange(setLanesInUse(plan, tempLanes));
    editLaneModal.current?.setVisible(false);
  }

  return (
    <>
      <ScaleButton
        style={classes("ml-auto h-68 px-30 rounded-34 flex-center bg-red")}
        onPress={editLanes}
      >
        <Base isBold color={palette.white}>
          레인변경
        </Base>
      </ScaleButton>
      <AcceptModal
        ref={editLaneModal}
        label="레인변경"
        theme={palette.red}
        bodyStyles={classes("w-660 rounded-20")}
        accept={updateLanes}
      >
        <View style={classes("p-30")}>
          <LaneGrid selected={tempLanes} occupied={occupied} onPress={toggle} />
        </View>
      </AcceptModal>
    </>
  );
}
