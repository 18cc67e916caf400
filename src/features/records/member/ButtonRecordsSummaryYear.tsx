import { useQuery } from "@tanstack/react-query";
import { LinearGradient } from "expo-linear-gradient";

import { now } from "@/core/clock";
import { navigate } from "@/core/navigation/navigate";
import { palette } from "@/core/palette";
import { classes, vw } from "@/core/styles";
import { Base } from "@/ui/Base";
import { Drawing } from "@/ui/icons/Drawing";
import { holes, pin, ring } from "@/ui/icons/shapes";
import { ScaleButton } from "@/ui/ScaleButton";

import { summaryPeriodQuery } from "../queries";

/** Opens the diary of the year that is over. */
export function ButtonRecordsSummaryYear() {
  const { data } = useQuery(summaryPeriodQuery());
  // The button does not wait for the query. Without data, also after a failure, a clock in 2026
  // gives 2025; a different prevYear replaces it once it arrives. The year is only a label, as the
  // press passes none on.
  const year = data?.prevYear ?? now().getFullYear() - 1;
  return (
    <ScaleButton
      scale={0.98}
      style={classes("h-80 rounded-40 overflow-hidden flex-center mb-24")}
      onPress={() => navigate("MyRecordSummary")}
    >
      <LinearGradient
        colors={[palette.blue, palette["light-blue"], palette.green]}
        start={{ x: 0, y: 0 }}
        end={{ x: 1, y: 0 }}
        style={classes("position-absolute w-full h-full")}
      />
      <Base size={30} isBold color={palette.white}>
        {year}년 나의 기록은?
      </Base>
      <Drawing
        shapes={bowled}
        grid={[37, 56]}
        width={vw(37.45)}
        height={vw(56)}
        color={palette.white}
        style={classes("position-absolute right-36 top-12")}
      />
    </ScaleButton>
  );
}

/**
 * Coordinates count in the 37 by 56 grid of the drawing. The ring and its holes share the centre
 * 11, 43 and the size 10, so they must be moved together.
 */
const bowled = [
  { area: pin(23, 2, 52) },
  { area: ring(11, 43, 10) + holes(11, 43, 10, 1.4), color: palette.yellow },
];
