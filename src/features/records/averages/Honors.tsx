/*
 * Stacks the best score's badge, the date of a perfect game and a column of counts along the right
 * edge of a card. Whether there is a perfect game steers the whole column: the badge's look, the
 * date and the gap above the pills.
 */
import dayjs from "dayjs";
import { View } from "react-native";

import { palette } from "@/core/palette";
import { classes } from "@/core/styles";
import { Base } from "@/ui/Base";

import type { AverageBlock } from "../types";
import { LidBadge } from "./LidBadge";

export interface HonorsProps {
  best: Pick<AverageBlock, "bestScore" | "perfect" | "perfectDate">;
  /**
   * The caption is also the key, so it must be unique within a card. A count of 0 or undefined is
   * shown as a dash.
   */
  pills: readonly { caption: string; count: number | undefined }[];
  /** Between the badge and the pills, in design units: without a perfect game, and with one. */
  gaps: readonly [number, number];
}

/** The best game on its badge, and how often the member did well. */
export function Honors({ best, pills, gaps }: HonorsProps) {
  // With a perfect game the badge loses its ribbon and the word above it, and may get a date
  // below.
  const isPerfect = best.perfect > 0;
  // The badge's place keeps its height of 99 even without a score, so the pills do not move up.
  // The date takes room of its own, hence the smaller second gap: with 48 and 19, a perfect game
  // uses 19. That gap applies even if the date is missing. A score of 215.4 is rounded to 215.
  return (
    <View style={classes("position-absolute right-0 top-48 w-138 align-center")}>
      <View style={classes("h-99")}>
        {typeof best.bestScore === "number" && (
          <LidBadge
            size="lg"
            label={String(Math.round(best.bestScore))}
            perfectCount={best.perfect}
            hasFlag={!isPerfect}
          >
            {!isPerfect && (
              <Base
                size={20}
                isBold
                color={palette.white}
                style={[classes("position-absolute ls-0"), { bottom: "100%" }]}
              >
                Best
              </Base>
            )}
          </LidBadge>
        )}
      </View>
      {isPerfect && best.perfectDate && (
        <Base size={20} color={palette.white} style={classes("text-center")}>
          {dayjs(best.perfectDate).format("YY’ MM. DD")}
        </Base>
      )}
      <View style={classes(`gap-12 mt-${gaps[isPerfect ? 1 : 0]}`)}>
        {pills.map(({ caption, count }) => (
          <View key={caption} style={classes("w-97 h-42 justify-center")}>
            <View
              style={classes("position-absolute w-full h-full rounded-21 bg-white opacity-0.2")}
            />
            <Base size={32} isBold color={palette.white} style={classes("text-center")}>
              {count || "-"}
            </Base>
            <Base
              size={20}
              color={palette.white}
              numberOfLines={1}
              style={[classes("position-absolute mr-8"), { right: "100%" }]}
            >
              {caption}
            </Base>
          </View>
        ))}
      </View>
    </View>
  );
}
