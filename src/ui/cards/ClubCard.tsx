/*
 * Draws a club as a card that opens ClubsNavigation with the club's club_idx. ClubCard adds the
 * press behaviour and the outer spacing, while everything inside comes from ClubOutline, which
 * takes the content of its circle as a prop so that other cards can fill it differently. Here that
 * content is MemberCount, built from the same club. Nothing is kept in state: each render derives
 * all of it from the club.
 */
import type { ReactNode } from "react";
import { View, type StyleProp, type ViewStyle } from "react-native";

import { navigate } from "@/core/navigation/navigate";
import { palette } from "@/core/palette";
import { classes } from "@/core/styles";
import { KrCurrency } from "@/core/utils/format";
import { asset, dummy } from "@/core/utils/images";
import { scoreColor } from "@/core/utils/score";

import { Base } from "../Base";
import { SmallIcon } from "../icons/SmallIcon";
import { Picture } from "../media/Picture";
import { ScaleButton } from "../ScaleButton";
import type { CardClub } from "./club";

interface ClubCardProps {
  club: CardClub;
  style?: StyleProp<ViewStyle>;
}

/**
 * While pressed, the padding of 20 and the negative margin of 20 cancel out, so the background
 * grows sideways and the content keeps its place. Change both together.
 */
export function ClubCard({ club, style }: ClubCardProps) {
  return (
    <ScaleButton
      scale={0.96}
      pressedStyle={classes("bg-slate50 px-20 mx-n20 rounded-20")}
      style={[classes("py-25"), style]}
      onPress={() => navigate("ClubsNavigation", { club_idx: club.club_idx })}
    >
      <ClubOutline club={club} badge={<MemberCount club={club} />} />
    </ScaleButton>
  );
}

interface ClubOutlineProps {
  club: CardClub;
  /** Stands in a circle at the right; without it there is no circle. */
  badge: ReactNode;
  /** Between province and district. */
  regionGap?: string;
  /** At the end of the average's line. */
  corner?: ReactNode;
}

/** The inside of every card of a club. */
export function ClubOutline({ club, badge, regionGap = "", corner }: ClubOutlineProps) {
  // The average may arrive as text, as a number or not at all: null becomes 0 and undefined
  // becomes NaN, and both count as no average below.
  const average = Number(club.club_avr);
  // The count goes through Number because the text "0" would be truthy by itself. An average of
  // "182.46" over "12" games shows as 182.5, while the same average over "0" games is hidden.
  const visibleAverage = Boolean(average) && Boolean(Number(club.club_game_count));

  return (
    <>
      <View style={classes("flex-row align-center gap-17")}>
        <Picture
          source={club.symbol ? asset(club.symbol, { w: 480 }) : dummy("club")}
          style={classes("w-140 h-140 rounded-20")}
        />
        <View style={classes("flex")}>
          <Base size={30} isBold wordBreak numberOfLines={1}>
            {club.club_name}
          </Base>
          <Base style={classes("mt-6")}>
            {[club.sido, club.gugun].join(regionGap)} <Base color={palette.gray100}>|</Base>{" "}
            {club.center_name}
          </Base>
          <Base color={palette.gray200} style={classes("mt-3 lh-30")}>
            {club.category?.map(({ item_value }) => `#${item_value}`).join(" ")}
          </Base>
        </View>
        {badge ? (
          <View style={classes("w-100 h-100 rounded-50 border-2 border-gray100 flex-center gap-5")}>
            {badge}
          </View>
        ) : null}
      </View>
      {visibleAverage || corner ? (
        <View style={classes("flex-row align-center mt-16")}>
          {visibleAverage && (
            <View style={classes("flex-row align-center h-50 px-18 rounded-8 bg-light-sky")}>
              <Base isBold color={scoreColor(average)}>
                {average.toFixed(1)}
              </Base>
              <Base>avg / {KrCurrency(club.club_game_count)}G</Base>
            </View>
          )}
          <View style={classes("ml-auto")}>{corner}</View>
        </View>
      ) : null}
    </>
  );
}

/**
 * Returns a fragment, so the icon and the number become direct children of the circle in
 * ClubOutline, which centres them and sets the gap between them.
 */
export function MemberCount({ club }: { club: CardClub }) {
  return (
    <>
      <SmallIcon type="user" fill={palette.gray200} />
      <Base size={26} color={palette.red}>
        {club.member_count}
      </Base>
    </>
  );
}
