/*
 * Draws the scrolling half of the scoreboard as a table: a heading row, then one row per record
 * with its games followed by its summaries. A single horizontal ScrollView holds headings and
 * rows, so they move together. The records arrive in display order from Records, which passes the
 * same array to the fixed cells, and the rows of both halves meet by position.
 */
import { ScrollView, View } from "react-native";

import { palette } from "@/core/palette";
import { classes } from "@/core/styles";
import { Base } from "@/ui/Base";

import { RecordMemberRowCard } from "./RecordMemberRowCard";
import { HEADER_HEIGHT, rowHeight, rowKey, summaryHeaders, summaryOf } from "./rows";
import type { GameRecordRow } from "./types";

interface RecordMemberHorizontalProps {
  /**
   * Must be the same list in the same order as for the RecordMemberCard column, or scores would
   * stand beside the wrong names.
   */
  records: GameRecordRow[];
  /** How many games the evening has. */
  gameNumber?: number | null;
}

/**
 * Shared by the heading row and the record rows, so that both have the same 2 wide bottom border.
 */
const line = "flex-row align-center border-bottom-2 border-gray100";

/** The games and summaries of all rows, which scroll sideways beside the names. */
export function RecordMemberHorizontal({ records, gameNumber }: RecordMemberHorizontalProps) {
  // The indexes count from 0 and the headings from 1: three games give 0, 1, 2 and the titles G1,
  // G2, G3. Null or missing gives no game columns, and the summaries remain.
  const games = Array.from({ length: gameNumber ?? 0 }, (_, index) => index);
  return (
    <ScrollView
      testID="scoreboard-scores"
      horizontal
      bounces={false}
      overScrollMode="never"
      showsHorizontalScrollIndicator={false}
      style={classes("flex")}
    >
      <View role="table">
        <View role="row" style={classes(`${line} h-${HEADER_HEIGHT}`)}>
          {games.map((index) => (
            <Heading key={index} width={105} text={`G${index + 1}`} />
          ))}
          {summaryHeaders.map((text) => (
            <Heading key={text} width={100} text={text} />
          ))}
        </View>
        {records.map((record, index) => (
          <Row key={rowKey(record, index)} record={record} games={games} />
        ))}
      </View>
    </ScrollView>
  );
}

/**
 * The width must equal that of the cells below: 105 as in RecordMemberRowCard for games, 100 as in
 * Row for summaries.
 */
function Heading({ width, text }: { width: number; text: string }) {
  return (
    <Base
      role="columnheader"
      isBold
      color={palette.stone700}
      style={classes(`w-${width} text-center`)}
    >
      {text}
    </Base>
  );
}

/**
 * Summaries are matched to their headings by position alone, so summaryOf has to return its
 * entries in the order of summaryHeaders.
 */
function Row({ record, games }: { record: GameRecordRow; games: number[] }) {
  const shade = record.isLaneSumRow ? "bg-gray800" : "";
  return (
    <View role="row" style={classes(`${line} h-${rowHeight(record)} ${shade}`)}>
      {games.map((index) => (
        <RecordMemberRowCard key={index} record={record} gameNumber={index} />
      ))}
      {summaryOf(record).map(({ text, isRed }, index) => (
        <Base
          key={index}
          role="cell"
          size={26}
          isBold
          color={isRed ? palette.red : palette.black}
          style={classes("w-100 text-center")}
        >
          {text}
        </Base>
      ))}
    </View>
  );
}
