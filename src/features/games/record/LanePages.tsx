/*
 * Lays out the seats of a game in a carousel with one page per lane, below the switches for
 * marking games. The marking mode and the page in view live here, while the typed scores belong to
 * the caller and pass through to the seat rows. A page turn goes up through `onTurn` and returns
 * as `first`, which the carousel reads only when it is mounted.
 */
import { type Dispatch, type SetStateAction, useState } from "react";
import { View } from "react-native";

import { palette } from "@/core/palette";
import { classes, vw } from "@/core/styles";
import { keyOf } from "@/features/meetups/shared/lineup/bowlers";
import type { SeatedMember } from "@/features/meetups/types";
import { Base } from "@/ui/Base";
import { Carousel } from "@/ui/Carousel";
import type { ScoreMark } from "@/ui/fields/ScoreField";

import { groupByLane } from "../lanes/plan";
import { LabelledSwitch } from "./LabelledSwitch";
import type { Scores } from "./scores";
import { SeatRow } from "./SeatRow";
import type { Sheet } from "./sheet";

const modes = [
  { mark: "allCover", label: "올커버 입력" },
  { mark: "perfect", label: "퍼펙트 입력" },
] as const;

interface LanePagesProps {
  /** With at least one seat. */
  sheet: Sheet;
  scores: Scores;
  setScores: Dispatch<SetStateAction<Scores>>;
  /** The viewer could not save what they type. */
  isReadOnly: boolean;
  /**
   * Locks the cells for as long as a save runs, without the notice that `isReadOnly` brings.
   */
  isSaving: boolean;
}

/** The cells of a game, one page a lane. */
export function LanePages({ sheet, scores, setScores, isReadOnly, isSaving }: LanePagesProps) {
  // A single value, so at most one mark can be on: switching on the second replaces the first, and
  // switching the active one off leaves undefined, the typing mode.
  const [mode, setMode] = useState<ScoreMark>();
  // May point past the last lane after a change of the plan: index 4 with three lanes left is
  // shown as page 2, printed as "3 / 3".
  const [index, setIndex] = useState(0);
  const lanes = Object.values(groupByLane(sheet.detail.aJoin));
  // A change of the plan may have taken the lane in view away.
  const shown = Math.min(index, lanes.length - 1);

  // The key on the carousel remounts it when the number of lanes changes. Without that it would
  // keep the `firstItem` it was first mounted with.
  return (
    <View style={classes("f-1 px-30 pt-14 pb-40 bg-slate50")}>
      {isReadOnly ? (
        <Base color={palette.red}>완료된 정모의 점수는 모임을 만든 회원만 수정할 수 있습니다.</Base>
      ) : (
        <View style={classes("flex-row justify-flex-end gap-32")}>
          {modes.map(({ mark, label }) => (
            <LabelledSwitch
              key={mark}
              label={label}
              value={mode === mark}
              onChange={(isOn) => setMode(isOn ? mark : undefined)}
            />
          ))}
        </View>
      )}
      <LaneCarousel
        key={lanes.length}
        {...{ lanes, sheet, scores, setScores, mode }}
        isReadOnly={isReadOnly || isSaving}
        first={shown}
        onTurn={setIndex}
      />
      <Base size={28} isBold style={classes("mt-24 text-center")}>
        {`${shown + 1} / `}
        <Base size={28} isBold color={palette.gray200}>
          {lanes.length}
        </Base>
      </Base>
    </View>
  );
}

/**
 * `isSaving` is left out because it has already been folded into `isReadOnly` by the time the
 * props arrive.
 */
interface LaneCarouselProps extends Omit<LanePagesProps, "isSaving"> {
  lanes: SeatedMember[][];
  mode: ScoreMark | undefined;
  first: number;
  onTurn: (index: number) => void;
}

function LaneCarousel({ lanes, first, onTurn, ...entry }: LaneCarouselProps) {
  // Phones jump to a `firstItem` that changes, in the middle of a swipe.
  const [firstItem] = useState(first);
  return (
    <Carousel
      data={lanes}
      width={vw(660)}
      firstItem={firstItem}
      pagination={false}
      onBeforeSnapToItem={onTurn}
      renderItem={({ item }) => (
        <View>
          {item.map((seat) => (
            <SeatRow key={keyOf(seat)} seat={seat} {...entry} />
          ))}
        </View>
      )}
    />
  );
}
