import dayjs from "dayjs";
import type { ReactNode } from "react";
import { View } from "react-native";

import { now } from "@/core/clock";
import { palette } from "@/core/palette";
import { classes, vw } from "@/core/styles";
import { Base } from "@/ui/Base";
import { Drawing } from "@/ui/icons/Drawing";
import { ring } from "@/ui/icons/shapes";

import type { AverageBlock } from "../records";
import { AverageCoutUp } from "./AverageCoutUp";
import { Doughnut } from "./Doughnut";
import { LidBadge } from "./LidBadge";

interface SummaryCardProps {
  title: string;
  /** The first day of what it sums up; absent before the first game. */
  since?: string | null;
  average: number;
  /** How it writes the number of games. */
  games: string;
  best: Pick<AverageBlock, "bestScore" | "perfect" | "perfectDate">;
  pills: readonly { caption: string; count: number | undefined }[];
  /** Between the badge and the pills, in design units: without a perfect game, and with one. */
  gaps: readonly [number, number];
  background: ReactNode;
  children: ReactNode;
}

/** What the three average cards have in common: all but their ground and their last lines. */
export function SummaryCard(card: SummaryCardProps) {
  return (
    <View style={classes("h-430 overflow-hidden")}>
      {card.background}
      <Gauge average={card.average} games={card.games} />
      <View style={classes("position-absolute top-18 left-28")}>
        <Base size={36} isBold color={palette.white} style={classes("ls-0")}>
          {card.title}
        </Base>
        {card.since && <Period since={card.since} />}
      </View>
      <Honors {...card} />
      {card.children}
    </View>
  );
}

function Gauge({ average, games }: { average: number; games: string }) {
  return (
    <View style={classes("position-absolute top-88 left-210 w-240 h-240 flex-center")}>
      <View
        style={classes(
          "position-absolute w-240 h-240 rounded-120 border-20 border-gray100 opacity-0.2",
        )}
      />
      <View style={classes("position-absolute")}>
        <Doughnut percent={(average / 300) * 100} />
      </View>
      <AverageCoutUp average={average} />
      <Base size={24} color={palette.white}>
        {games} Games
      </Base>
    </View>
  );
}

function Period({ since }: { since: string }) {
  const [from, to] = [dayjs(since), dayjs(now())].map((day) => day.format("YY’M.DD"));
  return (
    <View style={classes("flex-row align-center gap-6 mt-6")}>
      <Drawing
        shapes={calendar}
        grid={[21, 21]}
        width={vw(21)}
        height={vw(21)}
        color={palette.white}
      />
      <Base size={24} color={palette.white}>
        {from} ~ {to}
      </Base>
    </View>
  );
}

function Honors({ best, pills, gaps }: Pick<SummaryCardProps, "best" | "pills" | "gaps">) {
  const isPerfect = best.perfect > 0;
  return (
    <View style={classes("position-absolute right-0 top-48 w-138 align-center")}>
      <View style={classes("h-99")}>
        {best.bestScore !== null && (
          <LidBadge
            size="lg"
            label={String(Math.round(best.bestScore))}
            perfectCount={best.perfect}
            hasFlag={!isPerfect}
          >
            {!isPerfect && (
              <Base
                size={20}
                isBold
                color={palette.white}
                style={[classes("position-absolute ls-0"), { bottom: "100%" }]}
              >
                Best
              </Base>
            )}
          </LidBadge>
        )}
      </View>
      {isPerfect && (
        <Base size={20} color={palette.white} style={classes("text-center")}>
          {dayjs(best.perfectDate).format("YY’ MM. DD")}
        </Base>
      )}
      <View style={classes(`gap-12 mt-${gaps[isPerfect ? 1 : 0]}`)}>
        {pills.map(({ caption, count }) => (
          <View key={caption} style={classes("w-97 h-42 justify-center")}>
            <View
              style={classes("position-absolute w-full h-full rounded-21 bg-white opacity-0.2")}
            />
            <Base size={32} isBold color={palette.white} style={classes("text-center")}>
              {count || "-"}
            </Base>
            <Base
              size={20}
              color={palette.white}
              numberOfLines={1}
              style={[classes("position-absolute mr-8"), { right: "100%" }]}
            >
              {caption}
            </Base>
          </View>
        ))}
      </View>
    </View>
  );
}

const calendar = [
  { line: "M2.5 4.5H18.5V18.5H2.5ZM2.5 9.5H18.5M6.5 2V5M14.5 2V5" },
  { area: ring(10.5, 14, 1.7) },
];
