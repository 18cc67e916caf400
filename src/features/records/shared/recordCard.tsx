/*
 * Draws the parts of a record's card: a band with date and place, a line of totals, and the lane
 * games. All of it is rendered from props, without state or requests. The lane games fit what
 * `parseLpsData` returns: `consolidated` has the figures for the statistics panel, and each of
 * `records` brings the frames and the final score for its sheet. The band and the title of each
 * game share one date format.
 */
import dayjs from "dayjs";
import { LinearGradient } from "expo-linear-gradient";
import type { ReactNode } from "react";
import { View } from "react-native";

import { palette } from "@/core/palette";
import { classes, vw } from "@/core/styles";
import { scoreColor } from "@/core/utils/score";
import { Base } from "@/ui/Base";
import { Logo } from "@/ui/icons/drawings";

import { FrameSheet } from "../games/FrameSheet";
import { LaneStatistics } from "../games/LaneStatistics";
import type { LpsGame } from "../types";
import type { Frame, LaneFigures } from "./laneGames";

/**
 * The day with its short weekday: in English, "2025-06-18" gives "2025. 06. 18(We)", and a time
 * after the day is dropped. `Band` skips the call for "", which dayjs would turn into "Invalid
 * Date".
 */
const dateOf = (text: string) => dayjs(text).format("YYYY. MM. DD(dd)");

interface BandProps {
  date: string;
  /**
   * "" leaves the line out, so the band shrinks to its title.
   */
  place: string;
  isPractice?: boolean;
}

/** The head of a record's card. */
export function Band({ date, place, isPractice = false }: BandProps) {
  return (
    <LinearGradient
      colors={isPractice ? [palette.green, palette.green] : [palette.blue, palette.green]}
      start={{ x: 0, y: 0 }}
      end={{ x: 1, y: 0 }}
      style={classes("flex-row align-center justify-space-between gap-20 px-30 py-26")}
    >
      <View style={classes("flex gap-6")}>
        <Base size={36} isBold color={palette.white}>
          {date && `${dateOf(date)} `}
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

interface TotalsLineProps {
  average: string;
  sum: number | string;
  gameCount: number | string;
}

export function TotalsLine({ average, sum, gameCount }: TotalsLineProps) {
  // The green bar comes first so that the texts are painted over it, and its absolute position
  // keeps it from taking room in the row. The smaller texts have a bottom margin because the row
  // aligns boxes at their lower edge, not at the baseline.
  return (
    <View style={classes("flex-row align-flex-end gap-10 px-10")}>
      <View style={classes("position-absolute left-0 right-0 bottom-6 h-22 bg-green300")} />
      <Base size={60} isBold color={scoreColor(average)}>
        {average}
      </Base>
      <Base size={30} isBold style={classes("mb-9")}>
        / {sum} /
      </Base>
      <Base size={30} isBold color={palette.blue} style={classes("mb-9")}>
        {gameCount}G
      </Base>
    </View>
  );
}

interface LaneGame extends Pick<LpsGame, "indate" | "intime" | "lane" | "mode"> {
  frames: Frame[];
  finalScore: string;
}

interface LaneGamesProps {
  figures: LaneFigures;
  games: LaneGame[];
  /** Stands under the last game. */
  children?: ReactNode;
}

/** Two panels: the statistics of a record's lane games, and each game frame by frame. */
export function LaneGames({ figures, games, children }: LaneGamesProps) {
  return (
    <View style={classes("gap-16")}>
      <View style={classes("p-30 bg-white")}>
        <LaneStatistics figures={figures} />
      </View>
      <View style={classes("px-30 py-36 gap-40 bg-white")}>
        {games.map((game, index) => (
          <View key={index} style={classes("gap-16")}>
            <LaneTitle game={game} />
            <FrameSheet frames={game.frames} finalScore={game.finalScore} />
          </View>
        ))}
        {children}
      </View>
    </View>
  );
}

function LaneTitle({ game: { indate, intime, lane, mode } }: { game: LaneGame }) {
  // Padding around the mode is ignored. Whatever else it says, even "", is shown as league play.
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
