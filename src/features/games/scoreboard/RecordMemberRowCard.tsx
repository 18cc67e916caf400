/*
 * Renders a single game cell of the scoreboard, picking the fields of that game from the flat
 * record by a name built from its number. Equal scores with and without handicap show once;
 * different ones are split by a diagonal. Lane sum rows take a shorter way, with one bold figure
 * and no marks.
 */
import { View } from "react-native";

import { classes } from "@/core/styles";
import { scoreColor } from "@/core/utils/score";
import { Base } from "@/ui/Base";
import { MarkBadge } from "@/ui/fields/ScoreField";

import type { GameRecordRow } from "./types";

interface RecordMemberRowCardProps {
  record: GameRecordRow;
  /** Counted from 0. */
  gameNumber: number;
}

/**
 * The diagonal is 160 long in a cell 105 wide, so the hidden overflow is what cuts it off at the
 * edges.
 */
const cell = "w-105 h-full flex-center overflow-hidden border-right-2 border-gray100";

/** One game of a row: as bowled and, behind a diagonal, with handicap where that differs. */
export function RecordMemberRowCard({ record, gameNumber }: RecordMemberRowCardProps) {
  // Index 0 reads game1PureScore, game1HandicapScore and so on. The const assertion keeps the
  // literal type, without which the record could not be indexed by these names.
  const game = `game${gameNumber + 1}` as const;
  // Missing becomes null here and in the next line, so a game with neither score compares equal
  // and shows a single dash. A bowled 180 with 195 after handicap shows both.
  const bowled = record[`${game}PureScore`] ?? null;
  const withHandicap = record[`${game}HandicapScore`] ?? null;
  // Perfect wins when a game has both marks, as there is room for one badge.
  const isPerfect = record[`${game}IsPerfect`];

  if (record.isLaneSumRow) {
    return (
      <View role="cell" style={classes(cell)}>
        <Base size={26} isBold>
          {withHandicap ?? "-"}
        </Base>
      </View>
    );
  }
  return (
    <View role="cell" style={classes(cell)}>
      {bowled === withHandicap ? (
        <Score score={bowled} />
      ) : (
        <>
          <View style={[classes("absolute w-160 h-2 bg-gray100"), diagonal]} />
          <Score score={bowled} place="absolute top-14 left-10" />
          <Score score={withHandicap} place="absolute bottom-14 right-10" />
        </>
      )}
      {(isPerfect || record[`${game}IsAllcover`]) && (
        <MarkBadge
          mark={isPerfect ? "perfect" : "allCover"}
          style={classes("top-4 right-4 w-30 h-30")}
        />
      )}
    </View>
  );
}

const diagonal = { transform: [{ rotate: "-45deg" }] };

/**
 * Null shows as a dash, but a score of 0 is shown as 0. Without a place the score is centred by
 * the cell.
 */
function Score({ score, place }: { score: number | null; place?: string }) {
  return (
    <Base size={26} color={scoreColor(score)} style={classes(place)}>
      {score ?? "-"}
    </Base>
  );
}
