/*
 * Splits the day's results into a fixed list of places and names and a sheet of figures that
 * scrolls sideways. Both halves walk the same rows in the order given, so the caller sorts
 * beforehand, and a place is the index plus one, even for equal rows. The halves are separate
 * trees, so only equal heights keep a name level with its figures.
 */
import type { ReactNode } from "react";
import { ScrollView, View } from "react-native";

import { palette } from "@/core/palette";
import { classes } from "@/core/styles";
import { scoreColor } from "@/core/utils/score";
import { Base } from "@/ui/Base";

import { numberOf, RecordParser } from "../shared/RecordParser";
import type { Figure, MeetupGame, MeetupRecordRow } from "../types";
import { BowlerName } from "./BowlerName";
import { markOf } from "./marks";
import { ScoreCell } from "./ScoreCell";

interface OverallTableProps {
  /** In the order shown. */
  rows: MeetupRecordRow[];
  /** One column each. */
  games: MeetupGame[];
}

/**
 * Shared by both halves to keep their lines level; the pt-72 above the names matches the h-72
 * header row.
 */
const ROW = "h-104 flex-row align-center border-top-2 border-slate50";

/** Everybody's day: the names stay while the figures scroll sideways. */
export function OverallTable({ rows, games }: OverallTableProps) {
  // The order must follow the cells in Figures: three, one for each game, three more. Labels are
  // also keys, so they must differ.
  const headers = [
    ...["게임수", "총핀", "에버"],
    ...games.map((game) => `G${game.game_seq}`),
    ...["기준에버", "오차", "단게임"],
  ];
  return (
    <View style={classes("flex-row bg-white")}>
      <View
        role="list"
        aria-label="전체 순위"
        style={classes("w-296 pt-72 border-right-2 border-slate100")}
      >
        {rows.map((row, index) => (
          <View key={index} role="listitem" style={classes(`${ROW} pl-16 pr-4 gap-10`)}>
            <Base isBold color={palette.stone700} style={classes("w-36 text-center")}>
              {index + 1}
            </Base>
            <BowlerName bowler={row} />
          </View>
        ))}
      </View>
      <ScrollView horizontal showsHorizontalScrollIndicator={false}>
        <View role="table" style={classes("pr-10")}>
          <View role="row" style={classes("h-72 flex-row align-center")}>
            {headers.map((header) => (
              <Cell key={header} color={palette.stone700}>
                {header}
              </Cell>
            ))}
          </View>
          {rows.map((row, index) => (
            <Figures key={index} row={row} games={games} />
          ))}
        </View>
      </ScrollView>
    </View>
  );
}

/**
 * A zero counts as no value; anything else is shown as it came, text or number.
 */
const orDash = (value: Figure | undefined) => (numberOf(value) ? value : "-");

function Figures({ row, games }: { row: MeetupRecordRow; games: MeetupGame[] }) {
  const record = row.record ?? [];
  // A gap means something only against a standard; without one the cell is a plain dash.
  const gap = numberOf(row.standard) ? row.gap : null;
  return (
    <View role="row" style={classes(ROW)}>
      <Cell>{record.filter(({ score }) => numberOf(score)).length}</Cell>
      <Cell isBold>{row.sum ?? "-"}</Cell>
      <Cell color={scoreColor(row.average)}>{orDash(row.average)}</Cell>
      {games.map(({ game_seq }) => {
        // Compared as numbers, since either side may be text: "2" matches 2.
        const entry = record.find((game) => Number(game.game_seq) === Number(game_seq));
        const score = Math.max(0, numberOf(entry?.score));
        // Only a handicap above 0 adds a second figure: 180 with 20 gives 180 and 200, while 295
        // with 10 gives 295 and 300.
        const handicap = numberOf(entry?.handicap);
        return (
          <ScoreCell
            key={game_seq}
            score={RecordParser.clamp(score)}
            handiScore={handicap > 0 ? RecordParser.clamp(score + handicap) : undefined}
            mark={markOf(entry)}
          />
        );
      })}
      <Cell color={scoreColor(row.standard)}>{orDash(row.standard)}</Cell>
      <Cell color={numberOf(gap) < 0 ? palette.red : undefined}>{orDash(gap)}</Cell>
      <Cell color={scoreColor(row.high)}>{orDash(row.high)}</Cell>
    </View>
  );
}

/**
 * Spread first, so callers cannot change size or width; w-124 equals ScoreCell's width and keeps
 * columns aligned.
 */
function Cell(text: { color?: string; isBold?: boolean; children: ReactNode }) {
  return <Base {...text} size={26} numberOfLines={1} style={classes("w-124 text-center")} />;
}
