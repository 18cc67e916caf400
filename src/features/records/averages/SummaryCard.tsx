/*
 * Lays out a card for which the caller supplies the background and the footer, while the gauge,
 * the title, the period and the honours are placed here. One props object feeds them: Honors gets
 * it whole, the others only the values they need. The background is rendered first, so that what
 * follows lies over it.
 */
import dayjs from "dayjs";
import type { ReactNode } from "react";
import { View } from "react-native";

import { now } from "@/core/clock";
import { palette } from "@/core/palette";
import { classes, vw } from "@/core/styles";
import { Base } from "@/ui/Base";
import { Drawing } from "@/ui/icons/Drawing";
import { ring } from "@/ui/icons/shapes";

import { AverageCoutUp } from "./AverageCoutUp";
import { Doughnut } from "./Doughnut";
import { Honors, type HonorsProps } from "./Honors";

interface SummaryCardProps extends HonorsProps {
  title: string;
  /** The first day of what it sums up; absent before the first game. */
  since?: string | null;
  /**
   * Null and undefined are both shown as an average of 0.
   */
  average: number | null | undefined;
  /** How it writes the number of games. */
  games: string;
  background: ReactNode;
  /**
   * Rendered last, so it lies over the gauge and the honours where they overlap.
   */
  children: ReactNode;
}

/** What the three average cards have in common: all but the background and the footer. */
export function SummaryCard(card: SummaryCardProps) {
  return (
    <View style={classes("h-430 overflow-hidden")}>
      {card.background}
      <Gauge average={card.average ?? 0} games={card.games} />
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
  // The pale ring is the track beneath the doughnut. A perfect 300 is 100 percent, so an average
  // of 210 fills 70.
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
  // M doesn't pad the month, so March is 3 and not 03, while DD pads the day to two digits.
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

const calendar = [
  { line: "M2.5 4.5H18.5V18.5H2.5ZM2.5 9.5H18.5M6.5 2V5M14.5 2V5" },
  { area: ring(10.5, 14, 1.7) },
];
