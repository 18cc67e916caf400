/*
 * Draws two kinds of ranking rows in one shared frame: single entries by rank, and the members
 * with the most entries. Entries are handed in by the list, while the leaders are fetched here.
 * Both kinds pass a tap on to the caller, which decides what opens.
 */
import { useQuery } from "@tanstack/react-query";
import { View } from "react-native";

import { palette } from "@/core/palette";
import { classes } from "@/core/styles";
import { KrCurrency } from "@/core/utils/format";
import { Base } from "@/ui/Base";
import { Touch } from "@/ui/Touch";

import type { SoloEntry } from "../types";
import { AverageAndTotal, Entrant, Place } from "./entryParts";
import { maximumRegisterQuery } from "./queries";
import { SoloGift } from "./SoloGift";
import type { SoloMaximumRegistrant } from "./types";

/**
 * Shared by both kinds of rows, which also repeat the same width classes for place, figure and
 * prize so that their columns line up.
 */
const ROW = "flex-row align-center gap-14 mx-28 mb-12 px-18 h-128 rounded-32 bg-white";

/**
 * A missing rank skips the formatting and reaches Place as it is, which then writes a dash. The
 * crown is decided by the plain number, not by the formatted text.
 */
export function SoloRankingCard({ solo, onPress }: { solo: SoloEntry; onPress: () => void }) {
  return (
    <Touch testID="ranked-entry" style={classes(ROW)} onPress={onPress}>
      <Place rank={solo.rank && KrCurrency(solo.rank)} sequence={solo.sequence} />
      <Entrant path={solo.picture} isFirst={solo.rank === 1} />
      <Name>{solo.name}</Name>
      <AverageAndTotal entry={solo} />
      <View style={classes("w-150 align-center")}>
        <Prize solo={solo} />
      </View>
    </Touch>
  );
}

/**
 * Shows one prize at most, in the same order as the entry sheet: pins, then the gift's name, then
 * the box for its grade while the name is unknown.
 */
function Prize({ solo: { giftPin, gift, isGift, grade } }: { solo: SoloEntry }) {
  if (giftPin && giftPin > 0) return <Base size={22}>핀 {KrCurrency(giftPin)}개</Base>;
  if (gift) return <GiftName>{gift}</GiftName>;
  return isGift ? <SoloGift grade={grade} /> : null;
}

interface SoloMaximumRegisterProps {
  missionId: number;
  onOpen: (row: SoloMaximumRegistrant) => void;
}

/** The members with the most entries. */
export function SoloMaximumRegister({ missionId, onOpen }: SoloMaximumRegisterProps) {
  // While the rows load, or when loading fails the first time, the empty default draws nothing, so
  // the page has no gap or spinner here.
  const { data: rows = [] } = useQuery(maximumRegisterQuery(missionId));
  return rows.map((row) => (
    <SoloMaximumRegisterCard key={row.id} row={row} onPress={() => onOpen(row)} />
  ));
}

/**
 * The first place and the crown are fixed for each row, whatever its position, so the query has to
 * return leaders only. Several rows then mean a tie.
 */
function SoloMaximumRegisterCard(props: { row: SoloMaximumRegistrant; onPress: () => void }) {
  const { row, onPress } = props;
  return (
    <Touch style={classes(ROW)} onPress={onPress}>
      <View style={classes("nw-76 align-center")}>
        <Base size={22} color={palette.green}>
          다조
        </Base>
        <Base size={28} isBold color={palette.green}>
          1위
        </Base>
      </View>
      <Entrant path={row.picture} isFirst />
      <Name>{row.name}</Name>
      <Base size={30} isBold style={classes("nw-96 text-center")}>
        {row.regists}조
      </Base>
      <View style={classes("w-150")}>
        <GiftName>{row.gift ?? ""}</GiftName>
      </View>
    </Touch>
  );
}

const Name = ({ children }: { children: string }) => (
  <Base size={28} numberOfLines={1} style={classes("flex")}>
    {children}
  </Base>
);

/**
 * Accepts text only, so a row without a gift passes an empty string and its column keeps its
 * width.
 */
const GiftName = ({ children }: { children: string }) => (
  <Base size={22} color={palette.blue} numberOfLines={2} wordBreak style={classes("text-center")}>
    {children}
  </Base>
);
