import dayjs from "dayjs";
import { LinearGradient } from "expo-linear-gradient";
import { ScrollView, View } from "react-native";

import { palette } from "@/core/palette";
import { classes, vw } from "@/core/styles";
import { isHigh } from "@/core/utils/score";
import { Base } from "@/ui/Base";
import { Logo } from "@/ui/icons/drawings";

import type { LpsRecordGame, ScoreRecord } from "../types";
import { hasLaneGames, playedGames } from "../score";
import { Comparison } from "./Comparison";
import { FrameSheet } from "./FrameSheet";
import { GameBadge } from "./GameBadge";
import { parseLpsData } from "./laneGames";
import { LaneStatistics } from "./LaneStatistics";

interface RecordSheetProps {
  game: ScoreRecord;
  /** At its full height, without scrolling: for a picture. */
  isWhole?: boolean;
}

/** The details of a record: its scores, or the frames and statistics of its lane games. */
export function RecordSheet({ game, isWhole = false }: RecordSheetProps) {
  const lps = hasLaneGames(game) ? parseLpsData(game.lpsData) : undefined;
  const { aver, sum, game_count } = lps?.consolidated ?? { ...game, aver: game.avr };
  const memo = game.memo.replace(/<br\s*\/?>/gi, "\n").trim();

  const body = (
    <View style={classes("gap-16")}>
      {lps ? (
        <>
          <View style={classes("p-30 bg-white")}>
            <LaneStatistics figures={lps.consolidated} />
          </View>
          <View style={classes("px-30 py-36 gap-40 bg-white")}>
            {lps.records.map((lane) => (
              <View key={lane.sidx} style={classes("gap-16")}>
                <LaneTitle lane={lane} />
                <FrameSheet frames={lane.frames} finalScore={lane.finalScore} />
              </View>
            ))}
            {memo !== "" && <Memo text={memo} />}
          </View>
        </>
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
      <Band game={game} />
      <View style={classes("align-center pt-30 pb-26 px-30")}>
        <View style={classes("align-self-flex-end")}>
          <Comparison game={game} />
        </View>
        <View style={classes("flex-row align-flex-end gap-10 px-10")}>
          <View style={classes("position-absolute left-0 right-0 bottom-6 h-22 bg-green300")} />
          <Base size={60} isBold color={isHigh(aver) ? palette.red : palette.black}>
            {aver}
          </Base>
          <Base size={30} isBold style={classes("mb-9")}>
            / {sum} /
          </Base>
          <Base size={30} isBold color={palette.blue} style={classes("mb-9")}>
            {game_count ?? 0}G
          </Base>
        </View>
      </View>
      {isWhole ? body : <ScrollView style={classes(lps ? "xh-641" : "xh-420")}>{body}</ScrollView>}
    </View>
  );
}

/** Games that stand side by side: 1 to 6, 7 to 12 and so on. */
function chunkGames(game: ScoreRecord) {
  const played = playedGames(game);
  return [1, 7, 13, 19]
    .map((first) => played.filter(({ number }) => number >= first && number < first + 6))
    .filter((row) => row.length > 0);
}

const dateOf = (text: string) => dayjs(text).format("YYYY. MM. DD(dd)");

function Band({ game }: { game: ScoreRecord }) {
  const isPractice = game.is_practice === "T";
  const place = [isPractice ? "" : game.club_name, game.center_name].filter(Boolean).join(" | ");
  return (
    <LinearGradient
      colors={isPractice ? [palette.green, palette.green] : [palette.blue, palette.green]}
      start={{ x: 0, y: 0 }}
      end={{ x: 1, y: 0 }}
      style={classes("flex-row align-center justify-space-between gap-20 px-30 py-26")}
    >
      <View style={classes("flex gap-6")}>
        <Base size={36} isBold color={palette.white}>
          {game.game_date && `${dateOf(game.game_date)} `}
          {isPractice ? "연습게임" : "정모게임"}
        </Base>
        {place !== "" && (
          <Base size={26} color={palette.white} numberOfLines={1}>
            {place}
          </Base>
        )}
      </View>
      <Logo width={vw(100)} color={palette.white} />
    </LinearGradient>
  );
}

function LaneTitle({ lane: { indate, intime, lane, mode } }: { lane: LpsRecordGame }) {
  const isOpen = mode.trim() === "OPEN";
  return (
    <View style={classes("flex-row align-center gap-12")}>
      <Base size={26} isBold>
        {dateOf(indate)} {intime}
      </Base>
      <Base size={24} color={palette.blue}>
        {Number(lane)}레인
      </Base>
      <Base size={24} color={isOpen ? palette.blue : palette.green}>
        {isOpen ? "오픈" : "리그"}
      </Base>
    </View>
  );
}

function Memo({ text }: { text: string }) {
  return (
    <Base size={28} isBold style={classes("lh-36")}>
      {text}
    </Base>
  );
}
