/*
 * Shows one lane of a plan as a card: its bowlers in a list that can be dragged into another
 * order, their total, and a button to add more. A lane without bowlers offers its own removal in
 * place of the list. Reordering and taking off go through setPlan and the plan module, which
 * numbers the seats again from 1, while adding bowlers and deleting the lane are left to the
 * parent's callbacks. No state is kept here, so the card follows its seats prop.
 */
import type { Dispatch, SetStateAction } from "react";
import { Pressable, View } from "react-native";

import { haptics } from "@/core/haptics";
import { palette } from "@/core/palette";
import { classes } from "@/core/styles";
import { picture } from "@/core/utils/images";
import { averageOf, isGuest } from "@/features/meetups/shared/lineup/bowlers";
import { DragList } from "@/features/meetups/shared/lineup/DragList";
import { Base } from "@/ui/Base";
import { Picture } from "@/ui/media/Picture";
import { ScaleButton } from "@/ui/ScaleButton";

import { laneTotal, removeBowler, setLane } from "./plan";
import type { LanePlan, LaneSeat } from "./types";

interface LaneBlockProps {
  lane: number;
  seats: LaneSeat[];
  /**
   * A state setter and not a plain callback, because the changes made here are functions of the
   * current plan. Building on a plan captured at render could undo a change made in between.
   */
  setPlan: Dispatch<SetStateAction<LanePlan>>;
  onAdd: (lane: number) => void;
  /**
   * Offered only while the lane has no seats, so it is not called from here for a lane with
   * bowlers.
   */
  onRemove: (lane: number) => void;
}

export function LaneBlock({ lane, seats, setPlan, onAdd, onRemove }: LaneBlockProps) {
  function remove(seat: LaneSeat) {
    void haptics.impact("light");
    // The bowler goes to the end of the waiting list and the seats behind close up. Taking b off
    // 2-1 a, 2-2 b, 2-3 c leaves 2-1 a, 2-2 c.
    setPlan((plan) => removeBowler(plan, lane, seat));
  }

  return (
    <View role="group" aria-label={`${lane}레인`} style={classes("pt-16 rounded-20 bg-white")}>
      {seats.length === 0 ? (
        <Pressable role="button" style={classes("py-34 px-24")} onPress={() => onRemove(lane)}>
          <Base color={palette.red} style={classes("text-center text-underline")}>
            {`${lane}레인에 선수가 없습니다. 레인을 삭제하시겠습니까?`}
          </Base>
        </Pressable>
      ) : (
        <DragList
          bowlers={seats}
          liftDelay={50}
          renderBowler={(seat) => <Seat seat={seat} />}
          onLift={() => void haptics.impact("light")}
          onReorder={(reordered) => setPlan((plan) => setLane(plan, lane, reordered))}
          onRemove={remove}
        />
      )}
      <View style={classes("mt-8 h-104 px-24 flex-row align-center border-top-2 border-slate100")}>
        {seats.length > 0 && (
          <Base size={26} isBold color={palette.red} style={classes("ml-156 w-120 text-center")}>
            {laneTotal(seats)}
          </Base>
        )}
        <ScaleButton
          style={classes("ml-auto h-68 px-26 rounded-34 flex-center bg-blue")}
          onPress={() => onAdd(lane)}
        >
          <Base isBold color={palette.white}>
            {`${lane}레인 선수 추가`}
          </Base>
        </ScaleButton>
      </View>
    </View>
  );
}

/**
 * One row of the list. Its label, such as 12-1, is read from the seat and not from the row's
 * position, so it changes once setLane has numbered the lane again.
 */
function Seat({ seat }: { seat: LaneSeat }) {
  return (
    <>
      <Base size={26} isBold color={palette.blue} style={classes("w-80 text-center")}>
        {`${seat.lane_number}-${seat.lane_seat}`}
      </Base>
      <Base size={26} color={palette.red} style={classes("w-120 text-center")}>
        {averageOf(seat)}
      </Base>
      <Picture
        source={picture(seat)}
        fallback={picture()}
        style={classes("w-62 h-62 rounded-31")}
      />
      <Base
        size={26}
        isBold
        numberOfLines={1}
        color={isGuest(seat) ? palette.green : undefined}
        style={classes("flex")}
      >
        {seat.club_nick_name + (isGuest(seat) ? " (게스트)" : "")}
      </Base>
    </>
  );
}
