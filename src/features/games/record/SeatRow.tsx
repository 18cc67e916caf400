/*
 * Draws one seat of a lane: its position, the bowler, and a score field per game. What a field
 * shows is the stored result with the member's edit on top, and a change is written back as an
 * edit under the key of that seat and game. The sheet itself is never altered here, so a reloaded
 * sheet can slip in under the same edits.
 */
import type { Dispatch, SetStateAction } from "react";
import { View } from "react-native";

import { palette } from "@/core/palette";
import { classes } from "@/core/styles";
import { picture } from "@/core/utils/images";
import { RecordParser } from "@/features/meetups/shared/RecordParser";
import { type Edit, editResult, resultOf } from "@/features/meetups/shared/scoreEdits";
import type { SeatedMember } from "@/features/meetups/types";
import { Base } from "@/ui/Base";
import { ScoreField, type ScoreMark } from "@/ui/fields/ScoreField";
import { Picture } from "@/ui/media/Picture";

import { bowlerKinds } from "./kinds";
import {
  cellKey,
  gamesOf,
  type Result,
  type Scores,
  shownMark,
  storedResult,
  toggledMark,
} from "./scores";
import type { Sheet } from "./sheet";

interface SeatProps {
  sheet: Sheet;
  seat: SeatedMember;
  /** While it is set, a tap marks a game and nothing is typed. */
  mode: ScoreMark | undefined;
  setScores: Dispatch<SetStateAction<Scores>>;
  isReadOnly: boolean;
}

/**
 * Takes `scores` out of the props so that each cell receives only its own edit, or undefined where
 * nothing was changed.
 */
export function SeatRow({ scores, ...props }: SeatProps & { scores: Scores }) {
  const { sheet, seat } = props;
  return (
    <View style={classes("py-22 flex-row align-center border-bottom-2 border-slate100")}>
      <Base size={22} isBold style={classes("w-58")}>
        {`${seat.lane_number}-${seat.lane_seat}`}
      </Base>
      <Bowler seat={seat} />
      <View style={classes("flex flex-row flex-wrap gap-8 pl-4")}>
        {gamesOf(sheet.detail).map((game) => (
          <Cell key={game} {...props} game={game} edit={scores[cellKey(seat, game)]} />
        ))}
      </View>
    </View>
  );
}

interface CellProps extends SeatProps {
  game: number;
  edit: Edit<Result> | undefined;
}

function Cell({ sheet, seat, game, edit, mode, setScores, isReadOnly }: CellProps) {
  // The base for both the display and the edit, so the two agree on what counts as stored.
  const stored = storedResult(sheet.rows, seat, game);
  const result = resultOf(stored, edit);
  // The updater form builds on the latest scores, so changes made in quick succession, in this
  // cell or another, don't overwrite each other.
  const enter = (change: Partial<Result>) =>
    setScores((scores) => editResult(scores, cellKey(seat, game), stored, change));
  // Zero and empty are the same here: a result of 0 is shown as an empty field, and an entered 0
  // is stored as null. Typing 187 gives the change `{ score: 187 }`. A tap on a mark is worked out
  // from the result as shown, edits included.
  return (
    <ScoreField
      label={`${seat.club_nick_name} G${game}`}
      hint={`G${game}`}
      value={String(result.score || "")}
      mark={shownMark(result, mode)}
      editedMark={mode}
      returnKeyType="done"
      editable={!isReadOnly}
      style={classes("w-110")}
      onChange={(score) => enter({ score: score || null })}
      onToggleMark={(mark) => enter(toggledMark(result, mark))}
    />
  );
}

function Bowler({ seat }: { seat: SeatedMember }) {
  // An empty string means there is no handicap to show, and the badge is left out.
  const handicap = RecordParser.handi(seat);
  // The badge and the dots are positioned absolutely, so they lie over the picture and don't
  // change the height of the row. The dots carry their meaning only by colour, hence the label on
  // each.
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
