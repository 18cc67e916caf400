/*
 * Compares a member's yearly average with those of everybody, of women and of men. Two queries
 * feed it: one for the group averages, one for the member. The groups become markers and the
 * member's average a growing bar, both on the same scale of 1.8 units a point, so a marker and the
 * end of the bar can be compared by eye. Below the least number of games a sentence takes the
 * place of the bar.
 */
import { useQuery } from "@tanstack/react-query";
import { ActivityIndicator, View } from "react-native";
import Svg, { Path } from "react-native-svg";

import { palette } from "@/core/palette";
import { classes, vw } from "@/core/styles";
import { isHigh } from "@/core/utils/score";
import { Base } from "@/ui/Base";
import { holes, ring } from "@/ui/icons/shapes";

import { Card } from "./Card";
import { Night } from "./Night";
import { diaryCardQuery } from "./queries";
import type { SummaryUser, SummaryYear } from "./types";
import { StatsBar } from "./StatsBar";

/** With fewer games than these, a year has no average. */
const FEWEST_GAMES = 9;

/** Where an average stands on the bar, in design units from the edge of its box. */
const avrBarPosition = (average: number) => average * 1.8 + 15;

interface YearlyAvrProps {
  year: number;
  summaryUser: Pick<SummaryUser, "nickName">;
  memberId?: number;
}

/** The member's average of the year, beside everybody's. */
export function YearlyAvr({ year, summaryUser, memberId }: YearlyAvrProps) {
  // Asked without a member, since these averages belong to the groups.
  const { data: averages } = useQuery(diaryCardQuery("total"));
  const { data: own } = useQuery(diaryCardQuery("years", memberId));
  // The empty object lets this run before the data is there; a group that is missing simply gets
  // no marker. With women at 170 and men at 185, the lines stand at 321 and 348, and the texts go
  // left of the first and right of the second. Equal averages keep the women's text on the left.
  const { total, female, male } = averages ?? {};
  // The lower of the two has its text on the left, so that they never run into each other.
  const isFemaleLower = !female || !male || female.average <= male.average;

  // The bar's box comes after the markers, so it is painted over their lines, and the two notices
  // have a navy ground to cover them. Both queries must have data before a choice is made. Exactly
  // 9 games are enough for the bar; the sentence has its 9 written out, so it must change together
  // with `FEWEST_GAMES`.
  return (
    <Card background={<Night />} style={classes("h-660")}>
      <Base size={44} isBold color={palette.white} style={classes("mt-44 ml-40")}>
        {year}.1.1~12.31
      </Base>
      <View
        style={classes("position-absolute top-356 left-40 w-580 h-160 rounded-24 bg-navy px-20")}
      >
        {total && (
          <Marker caption="토브린 회원평균" average={total.average} color="tree" isAbove isLeft />
        )}
        {female && (
          <Marker
            caption="여성평균"
            average={female.average}
            color="pink80"
            isLeft={isFemaleLower}
          />
        )}
        {male && (
          <Marker caption="남성평균" average={male.average} color="sky80" isLeft={!isFemaleLower} />
        )}
        <View style={classes("h-120 my-20 justify-center")}>
          {!averages || !own ? (
            <Waiting />
          ) : own.count.total >= FEWEST_GAMES && own.average ? (
            <Average {...own} />
          ) : (
            <Base
              size={28}
              color={palette.white}
              style={classes("align-self-center text-center lh-42 px-16 bg-navy")}
            >
              {summaryUser.nickName}님은 연간게임수가{" "}
              <Base size={28} isBold color={palette["light-red"]}>
                9게임 미만
              </Base>
              으로
              {"\n"}기록을 집계할 수 없습니다😥.
            </Base>
          )}
        </View>
      </View>
    </Card>
  );
}

/**
 * Stands where the bar will be, on the colour of the box, so that the marker lines do not run
 * through its words.
 */
function Waiting() {
  return (
    <View style={classes("align-self-center align-center gap-8 px-16 bg-navy")}>
      <Base size={26} color={palette.white}>
        기록을 조회중입니다.
      </Base>
      <View style={classes("flex-row align-center gap-12")}>
        <Base size={26} color={palette.white}>
          잠시만 기다려주세요.
        </Base>
        <ActivityIndicator size="small" color={palette.white} />
      </View>
    </View>
  );
}

/** On the bar of a lower average, the ball would lie under the figures. */
const ROOM_FOR_BALL = 145;

/**
 * The figures are laid over the bar instead of inside it, because the bar clips its content and a
 * low average would cut them off. At 145 the bar is 261 units long, so the ball, 88 wide and 10
 * from the end, begins at 163.
 */
function Average({ average, count }: SummaryYear) {
  // A fragment, so that the figures are placed against the box of 120 around both.
  return (
    <>
      <StatsBar
        statNum={average}
        maxNum={300}
        bgColor={isHigh(average) ? palette.red : palette.blue}
        height={vw(120)}
        rounded={vw(12)}
      >
        <Lane hasBall={average >= ROOM_FOR_BALL} />
      </StatsBar>
      <View style={classes("position-absolute left-24")}>
        <Base size={60} isBold color={palette.white}>
          {average.toFixed(1)}
        </Base>
        <Base size={24} color={palette.white} style={classes("mt-n4")}>
          Avg / {count.total}Game
        </Base>
      </View>
    </>
  );
}

/**
 * Nine lines, at 12 to 108, divide the height of 120 into ten boards.
 */
const boards = Array.from({ length: 9 }, (_, index) => `M0 ${12 * index + 12}H540`).join("");
/**
 * Centred on 60, the middle of the lane, and 18 apart.
 */
const arrows = [24, 42, 60, 78, 96].map((y, index) => {
  // The middle arrow is furthest along, at 250, and those beside it fall back by 22 each: 206,
  // 228, 250, 228, 206.
  const x = 250 - Math.abs(index - 2) * 22;
  return `M${x} ${y - 6}L${x + 16} ${y}L${x} ${y + 6}Z`;
});

/** The boards and arrows of a lane, with the ball that has come so far. */
function Lane({ hasBall }: { hasBall: boolean }) {
  // The lane keeps its full width of 540 while the bar grows, so more of it is uncovered and
  // nothing is stretched. The ball is placed from the right and therefore travels with the bar's
  // end. `evenodd` leaves its holes open instead of filling them.
  return (
    <>
      <Svg aria-hidden width={vw(540)} height={vw(120)} viewBox="0 0 540 120">
        <Path d={boards} stroke={palette.white} strokeOpacity={0.14} strokeWidth={1.5} />
        <Path d={arrows.join("")} fill={palette.white} fillOpacity={0.25} />
      </Svg>
      {hasBall && (
        <Svg
          aria-hidden
          width={vw(88)}
          height={vw(88)}
          viewBox="0 0 88 88"
          style={classes("position-absolute right-10 top-16")}
        >
          <Path
            d={ring(44, 44, 44) + holes(44, 44, 44)}
            fill={palette.white}
            fillOpacity={0.3}
            fillRule="evenodd"
          />
        </Svg>
      )}
    </>
  );
}

/**
 * The colour serves both as part of a class name and as a key of the palette, so a new one must
 * exist in both.
 */
interface MarkerProps {
  caption: string;
  average: number;
  color: "tree" | "pink80" | "sky80";
  /** Rises out of the box instead of hanging below it. */
  isAbove?: boolean;
  /**
   * Which side of the line the text stands on.
   */
  isLeft: boolean;
}

/** A line where a group's average falls on the bar. */
function Marker({ caption, average, color, isAbove = false, isLeft }: MarkerProps) {
  // An average of 200 gives 375. The bar starts 20 inside the box and the line is 5 wide, so its
  // right edge, at 380, is where a bar of 200 ends.
  const left = avrBarPosition(average);
  // Keeps a gap of 10 on either side. For a line at 375, `right` is 580 - 375 + 10 = 215, so the
  // text ends at 365; on the other side it begins at 390. Anchoring the left text by its right
  // edge means its width need not be known.
  const side = isLeft ? { right: vw(580 - left + 10) } : { left: vw(left + 15) };
  // Lines are 150 long and meet at 80, the middle of the box: one kind reaches 70 above it, the
  // other 70 below. The texts sit at those outer ends, clear of the bar.
  return (
    <>
      <View
        style={[
          classes(
            `position-absolute w-5 h-150 rounded-3 bg-${color} ${isAbove ? "top-n70" : "top-80"}`,
          ),
          { left: vw(left) },
        ]}
      />
      <View
        style={[
          classes(`position-absolute ${isAbove ? "top-n74" : "top-168"}`),
          classes(isLeft ? "align-flex-end" : "align-flex-start"),
          side,
        ]}
      >
        <Base size={22} color={palette[color]}>
          {caption}
        </Base>
        <Base size={30} isBold color={palette[color]}>
          {average.toFixed(1)}
        </Base>
      </View>
    </>
  );
}
