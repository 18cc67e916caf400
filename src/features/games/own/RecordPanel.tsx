/*
 * Draws the panel below the score inputs: a bar for the average, the game, lane and member, the
 * total and average, and the save button. The figures are computed from cells at each render, so
 * they follow the typing without state or effects. The record supplies the title, lane and
 * nickname, and the saving itself is left to onSave.
 */
import { View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";

import { palette } from "@/core/palette";
import { useUser } from "@/core/session/useAuth";
import { classes, vw } from "@/core/styles";
import { KrCurrency } from "@/core/utils/format";
import { picture } from "@/core/utils/images";
import { highestScore, isHigh } from "@/core/utils/score";
import { Base } from "@/ui/Base";
import { Picture } from "@/ui/media/Picture";
import { ScaleButton } from "@/ui/ScaleButton";

import { getAverage, getRecordedGameCount, getTotalScore } from "./cells";
import type { MyGameRecord, ScoreCell } from "./types";

interface RecordPanelProps {
  record: MyGameRecord;
  /**
   * Has to be the stored cells with the member's edits laid over them, or the figures would lag
   * behind what the inputs show.
   */
  cells: ScoreCell[];
  /**
   * Disables the button while a save runs, so a second press can't send the scores twice.
   */
  isSaving: boolean;
  onSave: () => void;
}

/** The running figures of what is typed, and the save button. */
export function RecordPanel({
  record: { game, lane, clubNickName },
  cells,
  isSaving,
  onSave,
}: RecordPanelProps) {
  const user = useUser();
  const { bottom } = useSafeAreaInsets();
  // Taken over entered games alone: 201, 200 and an empty cell give 200.5, not 133.7. An empty
  // list gives 0.
  const average = getAverage(cells);
  const color = isHigh(average) ? palette.red : palette.blue;
  // The bar's width is the average as a share of highestScore, so an average of 0 leaves no bar;
  // if highestScore is 300, an average of 150 fills half. The safe-area inset is added to the
  // bottom padding to keep the button clear of the screen's edge.
  return (
    <View
      style={[
        classes("rounded-top overflow-hidden bg-white shadow3"),
        { paddingBottom: bottom + vw(20) },
      ]}
    >
      <View
        style={[
          classes("h-6"),
          { width: `${(average / highestScore) * 100}%`, backgroundColor: color },
        ]}
      />
      <View style={classes("px-30 pt-22 gap-18")}>
        <View style={classes("flex-row align-center gap-14")}>
          <Pill text="정모" color="red" />
          <Base size={28} isBold numberOfLines={2} style={classes("flex")}>
            {game?.title}
          </Base>
          <Base color={palette.dark100}>총 {getRecordedGameCount(cells)} 게임</Base>
        </View>
        <View style={classes("flex-row align-center gap-24")}>
          <View style={classes("flex gap-12")}>
            {lane && (
              <View style={classes("flex-row align-center gap-14")}>
                <Pill text="레인" color="black" />
                <Base size={28} isBold>
                  {lane.laneNumber} - {lane.laneSubNumber}
                </Base>
              </View>
            )}
            <View style={classes("flex-row align-center gap-12")}>
              <Picture source={picture(user)} style={classes("w-44 h-44 rounded-22")} />
              <Base wordBreak numberOfLines={1}>
                {clubNickName} ({user?.member_name})
              </Base>
            </View>
          </View>
          <Figure label="총핀" value={KrCurrency(getTotalScore(cells))} />
          <Figure label="에버" value={String(average)} isRed={isHigh(average)} />
        </View>
        <ScaleButton
          scale={0.98}
          disabled={isSaving}
          aria-busy={isSaving}
          onPress={onSave}
          style={classes(`h-92 rounded-20 flex-center ${isSaving ? "bg-light-red" : "bg-red"}`)}
        >
          <Base size={32} isBold color={palette.white}>
            저장
          </Base>
        </ScaleButton>
      </View>
    </View>
  );
}

function Pill({ text, color }: { text: string; color: "red" | "black" }) {
  return (
    <View style={classes(`h-40 px-16 rounded-20 flex-center bg-${color}`)}>
      <Base size={22} isBold color={palette.white}>
        {text}
      </Base>
    </View>
  );
}

function Figure({
  label,
  value,
  isRed = false,
}: {
  label: string;
  value: string;
  /**
   * Left out for the total, which stays black; the average turns red by the same isHigh test as
   * the bar.
   */
  isRed?: boolean;
}) {
  return (
    <View style={classes("nw-110 align-flex-end")}>
      <Base size={22} color={palette.gray200}>
        {label}
      </Base>
      <Base size={46} isBold color={isRed ? palette.red : palette.black}>
        {value}
      </Base>
    </View>
  );
}
