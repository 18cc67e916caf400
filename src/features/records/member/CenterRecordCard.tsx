/*
 * Draws a centre as a small chart: a band at the back for the average of the centre, and before it
 * up to three bars for the member's averages by kind of game. Both get their heights from heightOf
 * in design units, which vw converts only in the styles. Beside each bar stand its average and its
 * number of games, kept within the bar's range.
 */
import { LinearGradient } from "expo-linear-gradient";
import { View, type StyleProp, type ViewStyle } from "react-native";

import { palette } from "@/core/palette";
import { classes, vw } from "@/core/styles";
import { KrCurrency } from "@/core/utils/format";
import { clamp } from "@/core/utils/numbers";
import { isHigh, scoreColor } from "@/core/utils/score";
import { Base } from "@/ui/Base";

import type { MyCenterRecord } from "../types";

interface CenterRecordCardProps {
  center: MyCenterRecord;
  style?: StyleProp<ViewStyle>;
}

/** The band and the bars share one scale and one ground line, so that they can be compared. */
const SCALE = { ground: 101, height: 200, pins: 300 };
/**
 * An average of 150 gives 150 / 300 * 200 = 100. Anything over 300 is cut to the full 200, and
 * text that is no number counts as 0, so no NaN reaches a style.
 */
const heightOf = (average: number | string) =>
  (Math.min(Number(average) || 0, SCALE.pins) / SCALE.pins) * SCALE.height;

/** A member's averages at a centre before the average of everybody there. */
export function CenterRecordCard({ center, style }: CenterRecordCardProps) {
  const average = center.center_avr;
  // A missing count becomes NaN, which is not above 0, so that kind gets no bar, just like a count
  // of 0. The order here is the order on the card.
  const bars = [
    { label: "정모", games: center.my_center_game_cnt, average: center.my_center_avr },
    {
      label: "벙개",
      games: center.my_center_meetup_game_cnt,
      average: center.my_center_meetup_avr,
    },
    {
      label: "연습게임",
      games: center.my_center_practics_game_cnt,
      average: center.my_center_practics_avr,
    },
  ].filter(({ games }) => Number(games) > 0);

  // The bars end at 79 + 200 = 279 of the card's 380, which leaves 101 below them, the same as
  // SCALE.ground. So a centre average of 150 puts the band's top at 101 + 100 = 201, level with a
  // bar of 150. Changing one of these numbers alone breaks the comparison.
  return (
    <View style={[classes("h-380 rounded-20 overflow-hidden bg-slate100"), style]}>
      <View
        style={[
          classes("position-absolute bottom-0 w-full bg-sky100 px-30"),
          { height: vw(SCALE.ground + heightOf(average)) },
        ]}
      >
        <View style={classes(`w-100 h-4 mb-12 ${isHigh(average) ? "bg-red" : "bg-blue"}`)} />
        <Base size={26} isBold>
          볼링장 에버
        </Base>
        <Base size={30} isBold color={scoreColor(average)}>
          {average.toFixed(1)}
        </Base>
        <Base size={22}>{KrCurrency(center.center_game_number)}게임</Base>
      </View>
      <Base size={32} isBold numberOfLines={1} style={classes("mt-22 px-30")}>
        {center.center_name}
      </Base>
      <View style={classes("position-absolute top-79 right-20 flex-row")}>
        {bars.map((bar) => (
          <Bar key={bar.label} {...bar} />
        ))}
      </View>
    </View>
  );
}

interface BarProps {
  label: string;
  games: number | string | undefined;
  average: number | string;
}

/** The height of the two lines beside the bar: they stay within it. */
const FIGURES = 66;

function Bar({ label, games, average }: BarProps) {
  const height = heightOf(average);
  // Centres the figures on the bar's top, then keeps them between 0 and 134. A height of 100 puts
  // them at 67; a height of 20 would give -13 and becomes 0; the full 200 would give 167 and
  // becomes 134.
  const figures = clamp(height - FIGURES / 2, 0, SCALE.height - FIGURES);
  // The short blue line is 4 high and sits at height - 4, so its upper edge meets the bar's top.
  // Under a height of 4 it rests on the ground.
  return (
    <View style={classes("w-140")}>
      <View style={classes("h-200 ml-7 w-20 rounded-10 bg-white overflow-hidden justify-flex-end")}>
        <LinearGradient colors={[palette.blue, palette.green]} style={{ height: vw(height) }} />
      </View>
      <View style={classes("position-absolute top-0 h-200 w-full")}>
        <View
          style={[
            classes("position-absolute w-34 h-4 bg-blue"),
            { bottom: vw(Math.max(height - 4, 0)) },
          ]}
        />
        <View style={[classes("position-absolute left-40 justify-center"), figuresAt(figures)]}>
          <Base size={36} isBold color={scoreColor(average)}>
            {average}
          </Base>
          <Base size={22} isBold>
            {KrCurrency(games)}게임
          </Base>
        </View>
      </View>
      <Base size={30} isBold style={classes("mt-8")}>
        {label}
      </Base>
    </View>
  );
}

/**
 * The box must be as high as FIGURES, since the limits of its position are worked out with it.
 */
const figuresAt = (bottom: number) => ({ bottom: vw(bottom), height: vw(FIGURES) });
