/*
 * Draws the rows of one ranking view with their places, pictures and figures. The query for the
 * given type decides between placeholders, a retry notice and the rows, and the same type then
 * picks which fields of a row are shown. Places come from the order in which the rows arrive;
 * nothing is sorted here.
 */
import { useQuery } from "@tanstack/react-query";
import { ActivityIndicator, View } from "react-native";

import light from "@/assets/animations/light.json";
import { palette } from "@/core/palette";
import { classes } from "@/core/styles";
import { picture } from "@/core/utils/images";
import { scoreColor } from "@/core/utils/score";
import { Animation } from "@/ui/Animation";
import { Base } from "@/ui/Base";
import { Triangle } from "@/ui/icons/Triangle";
import { FailedSection } from "@/ui/lists/FailedSection";
import { Picture } from "@/ui/media/Picture";

import { formatTenths } from "../show/texts";
import type { GameIds } from "../types";
import { ranksQuery } from "./queries";
import type { GameRankRow, GameRankType } from "./types";

/** One page of the podium. */
export function ClubGameRankingItems({ type, ...ids }: GameIds & { type: GameRankType }) {
  // `isLoadingError` is true only if there is no earlier data, so a failed refetch leaves the rows
  // on screen instead of adding the notice to them.
  const { data: rows, isPending, isLoadingError, refetch } = useQuery(ranksQuery(ids, type));

  // Three placeholders of 100 with two gaps of 10 make up the 320 of the list, so three loaded
  // rows take the same height. The place is the index plus one, which means that equal scores
  // still get different places.
  return (
    <View role="list" style={classes("nh-320 px-30 gap-10")}>
      {isPending &&
        [1, 2, 3].map((place) => (
          <View key={place} style={classes("h-100 rounded-20 flex-center bg-white opacity-0.8")}>
            <ActivityIndicator color={palette.blue} />
          </View>
        ))}
      {isLoadingError && (
        <View style={classes("rounded-20 bg-white")}>
          <FailedSection onRetry={() => void refetch()}>랭킹을 불러오지 못했습니다.</FailedSection>
        </View>
      )}
      {rows?.map((row, index) => (
        <View
          key={index}
          role="listitem"
          style={classes("h-100 flex-row align-center gap-14 pl-14 pr-30 rounded-20 bg-white")}
        >
          <View style={classes("w-70 h-70 flex-center")}>
            {index === 0 && (
              <Animation source={light} speed={0.6} style={classes("absolute w-70 h-70")} />
            )}
            <Base size={40} isBold>
              {index + 1}
            </Base>
          </View>
          <Picture source={picture(row)} style={classes("w-80 h-80 rounded-40")} />
          <Base size={26} isBold numberOfLines={1} style={classes("flex")}>
            {row.clubNickName}
          </Base>
          <Figures row={row} type={type} />
        </View>
      ))}
    </View>
  );
}

/**
 * The two early returns leave "ocha" as the only type for the code after them. A new rank type
 * would be drawn as an improvement unless it gets a branch of its own.
 */
function Figures({ row, type }: { row: GameRankRow; type: GameRankType }) {
  if (type === "one") return <Score value={row.bestScore} />;
  if (type === "sum") {
    return (
      <>
        <Base size={50} isBold>
          {row.sum}
        </Base>
        <View style={classes("nw-140 align-flex-end")}>
          <Score value={row.average} />
        </View>
      </>
    );
  }

  // A missing or null improvement is shown as 0, and 0 counts as upward: the red triangle points
  // up from 0 on, and the blue one points down below it.
  const ocha = row.ocha ?? 0;
  return (
    <>
      <Base size={50} isBold>
        {formatTenths(ocha)}
      </Base>
      <Triangle points={ocha >= 0 ? "up" : "down"} color={ocha >= 0 ? palette.red : palette.blue} />
    </>
  );
}

/**
 * The value may be undefined, since a row need not carry every figure; the text is then left
 * empty.
 */
function Score({ value }: { value: number | undefined }) {
  return (
    <Base size={50} isBold color={scoreColor(value)}>
      {value}
    </Base>
  );
}
