/*
 * Shows one honour as a row: a trophy, the date, the names that are known and the scores. The kind
 * of series picks the trophy and the background, and a perfect game gets confetti as well.
 */
import dayjs from "dayjs";
import { View } from "react-native";

import { palette } from "@/core/palette";
import { classes } from "@/core/styles";
import { Base } from "@/ui/Base";

import { Confetti } from "./Confetti";
import { PerfectTrophy, SeriesTrophy } from "./trophies";
import type { SummaryHonorRow } from "./types";

/** A perfect game, or three games that make a high series. */
export function YearlyHonorCard({ honor }: { honor: SummaryHonorRow }) {
  const { series, gameDate, centerName, clubName, title, scores } = honor;
  // Every other value of `series` is shown as a high series.
  const isPerfect = series === "perfect";
  // The confetti comes first, so the trophy and the text are painted over it. Missing or empty
  // names are dropped and leave no blank line. Scores arrive as one string: "220,235,250" is shown
  // as "220 / 235 / 250", and without scores the line is left out.
  return (
    <View
      style={classes(
        `flex-row align-center h-300 gap-32 px-36 rounded-30 overflow-hidden ${isPerfect ? "bg-purple50" : "bg-sky50"}`,
      )}
    >
      {isPerfect && <Confetti />}
      {isPerfect ? <PerfectTrophy /> : <SeriesTrophy />}
      <View style={classes("flex gap-8")}>
        <Base size={30} isBold numberOfLines={1}>
          {dayjs(gameDate).format("YYYY년 M월 D일 (dd)")}
        </Base>
        {[centerName, clubName, title].filter(Boolean).map((line, index) => (
          <Base key={index} size={26} color={palette.stone700} numberOfLines={1}>
            {line}
          </Base>
        ))}
        {scores ? (
          <Base size={40} isBold color={palette.red} numberOfLines={1} style={classes("mt-4")}>
            {scores.replaceAll(",", " / ")}
          </Base>
        ) : null}
      </View>
    </View>
  );
}
