/*
 * Draws one row of the leaderboard, with a pink pill behind the figure that the rows are sorted
 * by. The pill finds its place through the index of `orderBy` in `columns`, while the cells are
 * written out by hand in that same order, so the two must change together.
 */
import { View } from "react-native";
import Animated from "react-native-reanimated";

import { classes, vw } from "@/core/styles";
import { picture } from "@/core/utils/images";
import { scoreColor } from "@/core/utils/score";
import { Animation } from "@/ui/Animation";
import { Base } from "@/ui/Base";
import { Picture } from "@/ui/media/Picture";

import { columns, formatSum, isLargeSum } from "./rules";
import type { ClubRecordOrder, ClubRecordRow } from "./types";

interface ClubRecordCardProps {
  record: ClubRecordRow;
  /**
   * Counts from 0; the card shows it plus one, and 0 gets the animation.
   */
  index: number;
  orderBy: ClubRecordOrder;
  /**
   * When false, sums from 10,000 are written in full and set smaller, at 25 instead of 28.
   */
  shortSum?: boolean;
  isLastIndex: boolean;
}

export function ClubRecordCard({
  record,
  index,
  orderBy,
  shortSum = false,
  isLastIndex,
}: ClubRecordCardProps) {
  const column = columns.findIndex(({ key }) => key === orderBy);
  const cell = classes("w-105 text-center");

  // The figures begin at 221: 20 of padding, 56 for the place and 145 for the member. The pill
  // starts at 20 + 196 = 216 and is 115 wide, so it reaches 5 past a cell of 105 on either side.
  // For `gameCount`, column 2, the shift is 196 + 210 = 406. It stands first among the children so
  // that the figures are painted over it.
  return (
    <View
      testID="record"
      style={classes(
        `h-136 px-20 flex-row align-center bg-white ${isLastIndex && "rounded-bottom"}`,
      )}
    >
      <Animated.View
        style={{
          ...classes("absolute left-20 top-43 w-115 h-50 rounded-25 bg-light-pink opacity-0.8"),
          transform: [{ translateX: vw(196 + 105 * column) }],
          transitionProperty: "transform",
          transitionDuration: 300,
        }}
      />
      <Base size={30} isBold style={classes("w-56 text-center")}>
        {index + 1}
      </Base>
      <View style={classes("w-145 align-center gap-4")}>
        <View>
          <Picture
            source={picture(record)}
            fallback={picture()}
            style={classes("w-62 h-62 rounded-31")}
          />
          {index === 0 && (
            <Animation
              source={require("@/assets/animations/light.json")}
              speed={0.6}
              style={classes("absolute top-n30 left-n34 w-70 h-70")}
            />
          )}
        </View>
        <Base size={22} numberOfLines={1}>
          {record.clubNickName}
        </Base>
      </View>
      <Base size={28} isBold color={scoreColor(record.average)} style={cell}>
        {(record.average ?? 0).toFixed(1)}
      </Base>
      <Base size={!shortSum && isLargeSum(record.sum) ? 25 : 28} isBold style={cell}>
        {formatSum(record.sum, shortSum)}
      </Base>
      <Base size={28} style={cell}>
        {record.gameCount}
      </Base>
      <Base size={28} style={cell}>
        {record.moimCount}
      </Base>
    </View>
  );
}
