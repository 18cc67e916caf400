import type { Dispatch, SetStateAction } from "react";
import { View } from "react-native";

import { palette } from "@/core/palette";
import { classes } from "@/core/styles";
import { picture } from "@/core/utils/images";
import { keyOf } from "@/features/meetups/shared/lineup/bowlers";
import { RecordParser } from "@/features/meetups/shared/RecordParser";
import type { SeatedMember } from "@/features/meetups/types";
import { Base } from "@/ui/Base";
import { ScoreField, type ScoreMark } from "@/ui/fields/ScoreField";
import { Picture } from "@/ui/media/Picture";

import { bowlerKinds } from "./kinds";
import { type Cell, changeCell, type Result, type Scores, shownMark, toggledMark } from "./scores";

interface SeatRowProps {
  seat: SeatedMember;
  cells: Cell[] | undefined;
  /** While it is set, a tap marks a game and nothing is typed. */
  mode: ScoreMark | undefined;
  setScores: Dispatch<SetStateAction<Scores>>;
  isReadOnly: boolean;
}

export function SeatRow({ seat, cells, mode, setScores, isReadOnly }: SeatRowProps) {
  const enter = (game: number, change: Partial<Result>) =>
    setScores((scores) => changeCell(scores, keyOf(seat), game, change));

  return (
    <View style={classes("py-22 flex-row align-center border-bottom-2 border-slate100")}>
      <Base size={22} isBold style={classes("w-58")}>
        {`${seat.lane_number}-${seat.lane_seat}`}
      </Base>
      <Bowler seat={seat} />
      <View style={classes("flex flex-row flex-wrap gap-8 pl-4")}>
        {cells?.map((cell, game) => (
          <ScoreField
            key={game}
            label={`${seat.club_nick_name} G${game + 1}`}
            hint={`G${game + 1}`}
            value={String(cell.score || "")}
            mark={shownMark(cell, mode)}
            editedMark={mode}
            returnKeyType="done"
            editable={!isReadOnly}
            style={classes("w-110")}
            onChange={(score) => enter(game, { score: score || null })}
            onToggleMark={(mark) => enter(game, toggledMark(cell, mark))}
          />
        ))}
      </View>
    </View>
  );
}

function Bowler({ seat }: { seat: SeatedMember }) {
  const handicap = RecordParser.handi(seat);
  return (
    <View style={classes("w-126 align-center gap-6")}>
      <Picture
        source={picture(seat)}
        fallback={picture()}
        style={classes("w-62 h-62 rounded-31")}
      />
      <Base size={22} numberOfLines={1}>
        {seat.club_nick_name}
      </Base>
      {handicap !== "" && (
        <View
          style={classes("absolute top-n10 right-2 h-30 px-8 rounded-15 flex-center bg-dark100")}
        >
          <Base size={18} isBold color={palette.white}>
            {handicap}
          </Base>
        </View>
      )}
      <View style={classes("absolute top-2 left-14 gap-3")}>
        {bowlerKinds(seat).map(({ label, color }) => (
          <View key={label} aria-label={label} style={classes(`w-12 h-12 rounded-6 bg-${color}`)} />
        ))}
      </View>
    </View>
  );
}
