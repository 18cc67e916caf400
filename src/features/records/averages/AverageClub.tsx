/*
 * Turns the club part of the summary into a card: the figures go to the common `SummaryCard`,
 * while the level's figure, the row of pins and the footer are laid over it as children. The
 * parent decides whether the handicap counts. The level drives the rest: its label picks the
 * figure, the number of pins and the sentence in the footer. The question mark there opens the
 * dialog that lists all levels.
 */
import { useRef } from "react";
import { View } from "react-native";

import { palette } from "@/core/palette";
import { classes, vw } from "@/core/styles";
import { KrCurrency } from "@/core/utils/format";
import { Base } from "@/ui/Base";
import { Drawing } from "@/ui/icons/Drawing";
import { pin } from "@/ui/icons/shapes";
import type { SwitchingModalHandle } from "@/ui/modals/types";
import { ScaleButton } from "@/ui/ScaleButton";

import type { ClubAverage } from "../types";
import { AnimatedTierIcon } from "./AnimatedTierIcon";
import { FooterBand } from "./FooterBand";
import { GradientBackground } from "./GradientBackground";
import { LevelsModal } from "./LevelsModal";
import { recently } from "./period";
import { QuestionMark } from "./QuestionMark";
import { RecordPrompt } from "./RecordPrompt";
import { SummaryCard } from "./SummaryCard";
import { pinsOf } from "./tiers";

interface AverageClubProps {
  /**
   * Missing when the summary holds no club part.
   */
  data: ClubAverage | null | undefined;
  withHandicap: boolean;
}

/** The member's club games of the last three months, and the level they have earned. */
export function AverageClub({ data, withHandicap }: AverageClubProps) {
  // The dialog is opened through its handle, so this card needs no state for it.
  const levels = useRef<SwitchingModalHandle>(null);
  // The carousel still keeps a slide for the card, which then stays empty.
  if (!data) return null;
  // Only these two figures change with the handicap. If it is switched on but the data has none,
  // the plain figures are used.
  const { average, up200 } = (withHandicap && data.handicap) || data;
  // Read from `data` itself, so the switch does not alter the level.
  const { tier } = data;

  // A best score of 0 is passed as null, because `Honors` draws its badge for any number, 0
  // included. Without a level the figure and pins fade to a tenth of their strength, and the
  // footer asks for a record instead of naming the level.
  return (
    <SummaryCard
      title="Club Average"
      since={recently()}
      average={average}
      games={KrCurrency(data.gameCount)}
      best={{ ...data, bestScore: data.bestScore || null }}
      pills={[
        { caption: "200-up", count: up200 },
        { caption: "All cover", count: data.allcover },
      ]}
      gaps={[48, 19]}
      background={<GradientBackground from={palette.blue} to={palette.red} />}
    >
      <View
        style={classes(
          `position-absolute bottom-90 left-20 flex-row align-flex-end gap-2 ${tier ? "" : "opacity-0.1"}`,
        )}
      >
        <AnimatedTierIcon tier={tier?.label} />
        {Array.from({ length: pinsOf(tier?.label) }, (_, index) => (
          <Drawing
            key={index}
            shapes={standingPin}
            grid={[20, 48]}
            width={vw(20)}
            height={vw(48)}
            color={palette.white}
          />
        ))}
      </View>
      <FooterBand>
        {tier ? (
          <Base isBold wordBreak numberOfLines={1} color={palette.white}>
            {data.nickName}님은{" "}
            <Base isBold color={palette.white} style={classes("text-underline")}>
              {tier.label}
            </Base>{" "}
            레벨입니다.
          </Base>
        ) : (
          <RecordPrompt />
        )}
        <ScaleButton
          aria-label="레벨기준"
          hitSlop={12}
          style={classes("ml-auto")}
          onPress={() => levels.current?.setVisible(true)}
        >
          <QuestionMark size={38} color={palette.white} />
        </ScaleButton>
      </FooterBand>
      <LevelsModal ref={levels} />
    </SummaryCard>
  );
}

/** The neck's band and the light on the belly are cut out. */
const standingPin = [
  {
    area: `${pin(10, 0, 48)}M6.8 14.2H13.2V16.2H6.8ZM6.4 18.2H13.6V20.2H6.4ZM5.2 28C3.8 31.5 3.8 35 5 39L6.6 38.5C5.6 35 5.6 32 6.7 28.6Z`,
  },
];
