/*
 * Lists the months of a diary, each with its season, a bar for the average, the average itself and
 * the number of games. One query brings the rows, and the highest average among them decides which
 * month is marked as best. The rows keep the order in which the query gives them.
 */
import { useQuery } from "@tanstack/react-query";
import { View } from "react-native";

import { palette } from "@/core/palette";
import { classes, vw } from "@/core/styles";
import { KrCurrency } from "@/core/utils/format";
import { isHigh, scoreColor } from "@/core/utils/score";
import { Base } from "@/ui/Base";
import { Drawing } from "@/ui/icons/Drawing";

import { Card } from "./Card";
import { diaryCardQuery } from "./queries";
import type { SummaryMonthRow } from "./types";
import { Season } from "./Season";
import { StatsBar } from "./StatsBar";

/** How the member bowled from month to month. */
export function MonthlyEver({ year, memberId }: { year: number; memberId?: number }) {
  // The empty default also holds while loading, so `isSuccess` is needed to tell a year without
  // records from one that has not arrived yet.
  const { data: rows = [], isSuccess } = useQuery(diaryCardQuery("month", memberId));
  // Without rows this is -Infinity, which does no harm as there is no row to compare. Months with
  // exactly the same average are all marked. The comparison uses the unrounded numbers: of 180.04
  // and 180.01 just the first wins, though both read 180.0.
  const best = Math.max(...rows.map(({ average }) => average));
  return (
    <Card style={classes("bg-white py-44 px-16")}>
      <Base size={36} isBold style={classes("ml-24 mb-24")}>
        {year} 월간에버 / 게임수
      </Base>
      {rows.map((row) => (
        <Month key={row.month} {...row} isBest={row.average === best} />
      ))}
      {isSuccess && rows.length === 0 && (
        <Base size={28} color={palette.stone700} style={classes("ml-24")}>
          기록이 없는 해입니다.
        </Base>
      )}
    </Card>
  );
}

/**
 * The track is 300 units wide and the bar's maximum is 300, so a point of average is a unit of
 * length: 150 fills half of it. The best month gets a background, bold text and the crown.
 */
function Month({ month, average, count, isBest }: SummaryMonthRow & { isBest: boolean }) {
  const color = isHigh(average) ? palette.red : palette.blue;
  return (
    <View
      style={classes(`flex-row align-center h-60 px-16 rounded-30 ${isBest ? "bg-sky600" : ""}`)}
    >
      <Season month={month} />
      <Base size={26} isBold={isBest} style={classes("w-64 ml-8")}>
        {month}월
      </Base>
      <View style={classes("w-300 rounded-10 bg-light-sky")}>
        <StatsBar statNum={average} maxNum={300} bgColor={color} height={10} rounded={5} />
      </View>
      <Base size={28} isBold color={scoreColor(average)} style={classes("ml-14")}>
        {average.toFixed(1)}
      </Base>
      {isBest && (
        <Drawing
          shapes={crown}
          grid={[24, 20]}
          width={vw(30)}
          height={vw(25)}
          color="#f7b500"
          style={classes("ml-8")}
        />
      )}
      <Base size={26} color={palette.stone700} style={classes("ml-auto")}>
        {KrCurrency(count)}G
      </Base>
    </View>
  );
}

/**
 * Drawn on the 24 by 20 grid that `Month` passes along. It may stand below its user, since it is
 * read when a row renders, after the module has loaded.
 */
const crown = [{ area: "M2 4L7.500 9L12 1L16.500 9L22 4L20 18H4Z" }];
