/*
 * Lays out a record's details below a band with its date and place, either in a scrolling area for
 * the modal or at full length for a picture. Whether lane data could be read decides the rest:
 * with it the totals and the body come from that data, without it from the record's own scores.
 */
import { ScrollView, View } from "react-native";

import { classes } from "@/core/styles";
import { Base } from "@/ui/Base";

import { GameBadge } from "../shared/GameBadge";
import { parseLpsData } from "../shared/laneGames";
import { Band, LaneGames, TotalsLine } from "../shared/recordCard";
import { hasLaneGames, playedGames } from "../shared/score";
import type { ScoreRecord } from "../types";
import { Comparison } from "./Comparison";

interface RecordSheetProps {
  game: ScoreRecord;
  /** At its full height, without scrolling: for a picture. */
  isWhole?: boolean;
}

/** The details of a record: its scores, or the frames and statistics of its lane games. */
export function RecordSheet({ game, isWhole = false }: RecordSheetProps) {
  // Undefined for a record without lane games, and the later branches test this value instead of
  // asking again.
  const lps = hasLaneGames(game) ? parseLpsData(game.lpsData) : undefined;
  // The record calls its average avr, the lane data aver; the fallback renames it so that both
  // have the same shape.
  const { aver, sum, game_count } = lps?.consolidated ?? { ...game, aver: game.avr };
  // The memo may hold HTML line breaks, which Text would print literally: "a<br/>b" becomes two
  // lines. A memo of nothing but breaks and spaces ends up empty and is not drawn.
  const memo = game.memo.replace(/<br\s*\/?>/gi, "\n").trim();

  const isPractice = game.is_practice === "T";
  // Empty parts are dropped before joining, so no separator is left hanging when the club or the
  // centre is missing.
  const place = [isPractice ? "" : game.club_name, game.center_name].filter(Boolean).join(" | ");

  const body = (
    <View style={classes("gap-16")}>
      {lps ? (
        <LaneGames figures={lps.consolidated} games={lps.records}>
          {memo !== "" && <Memo text={memo} />}
        </LaneGames>
      ) : (
        <View style={classes("px-45 py-36 gap-30 bg-white")}>
          <View style={classes("gap-10")}>
            {chunkGames(game).map((row, index) => (
              <View key={index} style={classes("flex-row gap-10")}>
                {row.map((played) => (
                  <GameBadge key={played.number} game={played} />
                ))}
              </View>
            ))}
          </View>
          {memo !== "" && <Memo text={memo} />}
        </View>
      )}
    </View>
  );

  return (
    <View style={classes("bg-slate50")}>
      <Band date={game.game_date} isPractice={isPractice} place={place} />
      <View style={classes("align-center pt-30 pb-26 px-30")}>
        <View style={classes("align-self-flex-end")}>
          <Comparison game={game} />
        </View>
        <TotalsLine average={aver} sum={sum} gameCount={game_count ?? 0} />
      </View>
      {isWhole ? body : <ScrollView style={classes(lps ? "xh-641" : "xh-420")}>{body}</ScrollView>}
    </View>
  );
}

/** Games that stand side by side: 1 to 6, 7 to 12 and so on. */
function chunkGames(game: ScoreRecord) {
  // Rows go by game number, not by position in the list: games 1, 2 and 8 give the rows 1, 2 and 8
  // alone. Rows without games vanish, and numbers above 24 fall outside the last row.
  const played = playedGames(game);
  return [1, 7, 13, 19]
    .map((first) => played.filter(({ number }) => number >= first && number < first + 6))
    .filter((row) => row.length > 0);
}

function Memo({ text }: { text: string }) {
  return (
    <Base size={28} isBold style={classes("lh-36")}>
      {text}
    </Base>
  );
}
