/*
 * Draws the club's league average as a bar that grows from the middle of the row, with a balloon
 * attached to it. ClubAverage turns the average into a percentage and hands it to Progress, which
 * animates the width. The balloon is a child of the bar, and the one with a score hangs from its
 * right end, so it travels along as the bar grows.
 */
import { View } from "react-native";

import { palette } from "@/core/palette";
import { classes, vw } from "@/core/styles";
import { KrCurrency } from "@/core/utils/format";
import { isHigh } from "@/core/utils/score";
import { Base } from "@/ui/Base";
import { Drawing } from "@/ui/icons/Drawing";

import type { Club } from "../types";
import { Progress } from "./Progress";

/**
 * The width maps averages of 0 to 300 onto 50 to 80 percent: 200 gives 50 + (200 / 300) * 30 = 70.
 * Progress keeps the first value it gets, so the key on the average remounts it when the average
 * changes; without the key the bar would stay at its old length.
 */
export function ClubAverage({ club }: { club: Club }) {
  // Without league records both numbers are 0: the bar rests at 50 percent and the balloon invites
  // to create a meeting.
  const { average, count } = club.records?.league ?? { average: 0, count: 0 };
  const high = isHigh(average);
  const color = high ? palette.red : palette.blue;
  const balloon = "absolute bottom-26 h-65 rounded-33 border-2 flex-center bg-white";

  return (
    <View style={classes("h-110 justify-center bg-white")}>
      <Base size={26} isBold style={classes("ml-30")}>
        우리클럽에버
      </Base>
      <Progress
        key={average}
        value={50 + (average / 300) * 30}
        defaultValue={50}
        colors={high ? [palette.blue, palette.red] : [palette.green, palette.blue]}
        style={classes("absolute bottom-0 bg-slate50")}
        colorStyle={classes("rounded-top-left-0 rounded-bottom-left-0")}
      >
        {count > 0 ? (
          <View style={[classes(`${balloon} w-240 right-n111`), { borderColor: color }]}>
            <Base size={36} isBold color={color} numberOfLines={1}>
              {average}
              <Base isBold color={color}>{` / ${KrCurrency(count)}G`}</Base>
            </Base>
            <Arrow color={color} left={112.5} />
          </View>
        ) : (
          <View style={classes(`${balloon} w-463.5 left-p-65 border-blue`)}>
            <Base numberOfLines={1}>기록이 없습니다. 모임을 만들어보세요!</Base>
            <Arrow color={palette.blue} left={106} />
          </View>
        )}
      </Progress>
    </View>
  );
}

/** Points from the balloon down at the bar. */
function Arrow({ color, left }: { color: string; left: number }) {
  return (
    <Drawing
      shapes={[{ area: "M0 0H11L5.5 13Z" }]}
      grid={[11, 13]}
      width={vw(11)}
      height={vw(13)}
      color={color}
      style={classes(`absolute bottom-n14 left-${left}`)}
    />
  );
}
