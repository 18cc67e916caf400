/*
 * Runs a strip of congratulations to the latest winners along the top of the tab.
 * PrizeNotification turns each row of the query into one sentence, and Marquee measures the
 * finished row of sentences to know how far it must travel. With no winners, whether still
 * loading, failed or really none, the strip takes up no space.
 */
import { useQuery } from "@tanstack/react-query";
import { useState } from "react";
import { ScrollView, View } from "react-native";
import Animated from "react-native-reanimated";

import { palette } from "@/core/palette";
import { classes, vw } from "@/core/styles";
import { useFailureToast } from "@/core/useFailureToast";
import { Base } from "@/ui/Base";

import { Trophy } from "./drawings";
import { winnersQuery } from "./queries";
import type { MissionWinner } from "./types";

/**
 * The duration of a pass is this times the number of lines, so the pace stays about the same for a
 * long list: 4 winners take 60 seconds.
 */
const MS_A_WINNER = 15_000;

/**
 * A null or absent phone adds nothing to the name. Any type other than "draw" is worded as a vote.
 */
const announcement = ({ name, phone, missionTitle, missionType }: MissionWinner) =>
  `${name}${phone ?? ""} 님, ${missionTitle} ${missionType === "draw" ? "드로우" : "투표"} 당첨을 축하드립니다!`;

/** The strip in which the latest winners of missions pass by. */
export function PrizeNotification() {
  const query = useQuery(winnersQuery());
  useFailureToast(query);
  const winners = query.data ?? [];

  if (winners.length === 0) return null;
  return (
    <View style={classes("h-92 mt-24 flex-row bg-green")}>
      <View style={classes("wp-35 flex-row align-center pl-12")}>
        <View style={classes("mt-n36 mr-n8 z-index-1")}>
          <Trophy />
        </View>
        <View style={classes("h-54 px-16 rounded-27 flex-center bg-green500")}>
          <Base size={26} isBold color={palette.white}>
            당첨자 발표
          </Base>
        </View>
      </View>
      <Marquee lines={winners.map(announcement)} />
    </View>
  );
}

/** Each line has 1.1 screen widths, or more if it needs them; a pass ends when the last has left. */
function Marquee({ lines }: { lines: string[] }) {
  // Stays 0 until the scroll view reports its content width; until then the minimum width in
  // `pass` decides the distance.
  const [length, setLength] = useState(0);
  const screen = vw(720);
  // The row starts 0.65 of a screen to the right and moves left by its whole width. With a screen
  // of 400 and 3 lines it goes from 260 to -1320, or to -1500 if the texts measure 1500. The
  // factor 1.1 belongs to `nw-792` on each line, as 1.1 × 720 is 792, so the two must change
  // together.
  const pass = {
    from: { transform: [{ translateX: 0.65 * screen }] },
    to: { transform: [{ translateX: -Math.max(length, 1.1 * screen * lines.length) }] },
  };

  return (
    // Only in a scroll view is a text free to be wider than the screen.
    <ScrollView
      horizontal
      scrollEnabled={false}
      showsHorizontalScrollIndicator={false}
      style={classes("flex")}
      onContentSizeChange={(width) => setLength(width)}
    >
      <Animated.View
        style={[
          classes("flex-row align-center"),
          {
            animationName: pass,
            animationDuration: MS_A_WINNER * lines.length,
            animationTimingFunction: "ease-in-out",
            animationIterationCount: "infinite",
          },
        ]}
      >
        {lines.map((line, index) => (
          <Base
            key={index}
            size={30}
            color={palette.white}
            numberOfLines={1}
            style={classes("nw-792 pr-80")}
          >
            {line}
          </Base>
        ))}
      </Animated.View>
    </ScrollView>
  );
}
