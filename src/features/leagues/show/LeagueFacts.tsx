/*
 * Draws the white card with a competition's fee, handicaps, lane pattern and prizes, and below
 * them the button that opens the full guide. The data arrives whole through the league prop, and
 * the only state is whether the guide is open. Section, Fact and Value give the rows their common
 * look: a Section holds Facts, and a Fact sets a label beside its values.
 */
import { useState, type ReactNode } from "react";
import { View } from "react-native";

import { palette } from "@/core/palette";
import { classes } from "@/core/styles";
import { KrCurrency } from "@/core/utils/format";
import { asset } from "@/core/utils/images";
import { Base } from "@/ui/Base";
import { Picture } from "@/ui/media/Picture";
import { ScaleButton } from "@/ui/ScaleButton";

import type { League } from "../types";
import { handicapLines } from "./rules";
import { ZoomImageModal } from "./ZoomImage";

/** Fee, handicaps, lane pattern and prizes, and the way to the full guide. */
export function LeagueFacts({ league }: { league: League }) {
  // The image serves as the guide here; LeagueHead shows the same one as its thumbnail.
  const { price, handicaps, lanePattern, prizes, image } = league;
  const [isGuideOpen, setGuideOpen] = useState(false);
  // Fee and handicaps are drawn in any case, so without scoring handicaps their label stands
  // alone, while a missing lane pattern or an empty prize list drops its whole section. A score of
  // -5 is blue and 5 is red; 0 does not get this far, as handicapLines leaves it out. Prizes are
  // keyed by index, so two of the same rank do not clash.
  return (
    <View style={classes("bg-white rounded-40 px-40")}>
      <Section>
        <Fact label="참가비">
          <Base size={32} isBold>
            {KrCurrency(price)}원
          </Base>
        </Fact>
      </Section>
      <Section>
        <Fact label="핸디캡">
          {handicapLines(handicaps).map(({ kind, label, score }) => (
            <Value key={kind}>
              {label}
              <Base size={28} isBold color={score < 0 ? palette.blue : palette.red}>
                {score}점
              </Base>
            </Value>
          ))}
        </Fact>
      </Section>
      {lanePattern ? (
        <Section>
          <Fact label="레인패턴">
            <Value>{lanePattern.name}</Value>
            {lanePattern.image ? (
              <Picture
                source={asset(lanePattern.image, { w: 480 })}
                style={classes("w-100 h-100 rounded-20")}
              />
            ) : null}
          </Fact>
        </Section>
      ) : null}
      {prizes?.length ? (
        <Section>
          {prizes.map(({ rank, title }, index) => (
            <Fact key={index} label={`${KrCurrency(rank)} 등`}>
              <Value>{title}</Value>
            </Fact>
          ))}
        </Section>
      ) : null}
      <ScaleButton style={classes("h-110 flex-center")} onPress={() => setGuideOpen(true)}>
        <Base size={28} isBold color={palette.blue}>
          상세요강보기
        </Base>
      </ScaleButton>
      <ZoomImageModal images={[image]} visible={isGuideOpen} onClose={() => setGuideOpen(false)} />
    </View>
  );
}

/**
 * The last section has its line too, which parts it from the guide button.
 */
function Section({ children }: { children: ReactNode }) {
  return <View style={classes("py-34 gap-16 border-bottom-2 border-gray100")}>{children}</View>;
}

/**
 * Several children, such as the handicaps, stack at the right while the label stays at the left.
 */
function Fact({ label, children }: { label: string; children: ReactNode }) {
  return (
    <View style={classes("flex-row gap-30")}>
      <Base size={28} color={palette.stone700}>
        {label}
      </Base>
      <View style={classes("flex align-flex-end gap-10")}>{children}</View>
    </View>
  );
}

/**
 * Takes elements as well as text, so that a handicap's points can have their own colour.
 */
function Value({ children }: { children: ReactNode }) {
  return (
    <Base size={28} style={classes("text-right")}>
      {children}
    </Base>
  );
}
