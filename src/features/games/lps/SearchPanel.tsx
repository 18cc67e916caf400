/*
 * Draws the top of the lane search: a summary of the record, a field for the name and a sideways
 * row of lane buttons. It keeps no state of its own: the name and the chosen lane come in as
 * props, and typing or pressing goes out through onChangeName and onChooseLane. The display
 * changes once the parent passes new values back, and no search is started here.
 */
import dayjs from "dayjs";
import { ScrollView, View } from "react-native";

import { palette } from "@/core/palette";
import { classes } from "@/core/styles";
import type { Id } from "@/core/wire";
import { GameBadge } from "@/features/records/shared/GameBadge";
import { playedGames } from "@/features/records/shared/score";
import type { ScoreRecord } from "@/features/records/types";
import { Base } from "@/ui/Base";
import { DefaultField } from "@/ui/fields/DefaultField";
import { ScaleButton } from "@/ui/ScaleButton";

interface SearchPanelProps {
  record: ScoreRecord;
  bname: string;
  onChangeName: (bname: string) => void;
  lanes: number[];
  /**
   * Absent until a lane is chosen, and then no button is marked.
   */
  chosenLane?: Id;
  /** Whether a selected game comes from the lane. */
  isActiveLane: (lane: number) => boolean;
  onChooseLane: (lane: number) => void;
}

/** The record, and the name and lane under which its games are looked for. */
export function SearchPanel({
  record,
  bname,
  onChangeName,
  lanes,
  chosenLane,
  isActiveLane,
  onChooseLane,
}: SearchPanelProps) {
  return (
    <View style={classes("pt-16 pb-14 bg-white")}>
      <View style={classes("px-30")}>
        <RecordSummary record={record} />
        <Base size={28} isBold style={classes("mt-32")}>
          이름을 입력해주세요
        </Base>
        <DefaultField
          aria-label="이름"
          height={80}
          maxLength={8}
          autoCorrect={false}
          placeholder="* 레인 모니터에 입력된 이름"
          value={bname}
          onChangeText={onChangeName}
          style={classes("px-0")}
        />
        <Base size={28} isBold style={classes("mt-28")}>
          이용하신 레인을 선택해주세요!
        </Base>
      </View>
      <ScrollView
        horizontal
        showsHorizontalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={classes("px-30 py-18 gap-14")}
      >
        {lanes.map((lane) => {
          // The comparison is strict: undefined matches no lane, and a chosenLane of "7" as text
          // would not match the number 7, so the parent has to keep it a number.
          const isChosen = lane === chosenLane;
          // Being chosen and holding selected games are separate: the fill shows the first and the
          // corner dot the second, so lane 7 can keep its dot while lane 8 is the red one.
          return (
            <ScaleButton
              key={lane}
              role="radio"
              aria-checked={isChosen}
              aria-label={`${lane}레인`}
              onPress={() => onChooseLane(lane)}
              style={classes(
                `w-80 h-80 rounded-40 flex-center ${isChosen ? "bg-red" : "bg-gray400"}`,
              )}
            >
              <Base size={28} isBold color={isChosen ? palette.white : palette.black}>
                {lane}
              </Base>
              {isActiveLane(lane) && (
                <View
                  style={classes(
                    "absolute top-0 right-0 w-22 h-22 rounded-11 bg-red border-3 border-white",
                  )}
                />
              )}
            </ScaleButton>
          );
        })}
      </ScrollView>
    </View>
  );
}

function RecordSummary({ record }: { record: ScoreRecord }) {
  const games = playedGames(record);
  // The badge column widens by 100 a game up to four: one game gives 96, three give 296, and four
  // or seven both give 396, so a fifth badge wraps to a second row.
  return (
    <View style={classes("flex-row align-center gap-16")}>
      {/* Four badges in a row; what is left of the width keeps rounding from wrapping the last. */}
      <View style={classes(`w-${Math.min(games.length, 4) * 100 - 4} flex-row flex-wrap gap-10`)}>
        {games.map((game) => (
          <GameBadge key={game.number} game={game} />
        ))}
      </View>
      <View style={classes("flex gap-4")}>
        <Base color={palette.dark100} style={classes("text-right")}>
          {dayjs(record.game_date).format("YYYY.MM.DD(dd)")}
        </Base>
        <Base size={26} isBold numberOfLines={1} style={classes("text-right")}>
          {record.title}
        </Base>
        <Base color={palette.blue} numberOfLines={1} style={classes("text-right")}>
          {record.center_name}
        </Base>
      </View>
    </View>
  );
}
