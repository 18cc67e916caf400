/*
 * Draws one round as a picture card, with a flag that carries the round's number over its upper
 * left part. The round's `progress` decides what lies on the picture: "yet" and "close" put a dark
 * layer with a text over it, and anything else leaves the picture bare. It keeps no state, so a
 * change in the round shows with the next render.
 */
import dayjs from "dayjs";
import { View } from "react-native";

import { palette } from "@/core/palette";
import { classes, vw } from "@/core/styles";
import { asset } from "@/core/utils/images";
import { Base } from "@/ui/Base";
import { Drawing } from "@/ui/icons/Drawing";
import { Picture } from "@/ui/media/Picture";

import type { DrawRound } from "./types";

/**
 * Drawn on the grid of 162 by 196 that is passed along with it. The dark fold starts at x 140
 * while the red cloth reaches 142, so the two overlap and leave no gap between them.
 */
const flag = [
  { area: "M140 0Q158 0 162 30H140Z", color: "#8f0032" },
  { area: "M20 0H142Q140 8 140 20V196L70 166L0 196V20Q0 0 20 0Z", color: palette.red },
  { line: "M14 174L70 150L126 174", color: palette.yellow },
];

/** The page of one round; it is as wide as the window before it is scaled down. */
export function RoundCard({ round, number }: { round: DrawRound; number: number }) {
  const { progress, startedAt, images } = round;
  // `images` may be null or empty; `cover` is then undefined and the picture gets no source, while
  // the card keeps its size.
  const cover = images?.[0]?.uri;

  // A transform does not alter layout: the card shows at 512 by about 691 units but still takes up
  // 640 by 864. The flag is inside the scaled view and shrinks along with it.
  return (
    <View
      testID="round"
      style={[classes("w-640 h-864 align-self-center"), { transform: [{ scale: 0.8 }] }]}
    >
      <View style={classes("flex rounded-50 overflow-hidden bg-white")}>
        <Picture
          source={cover && asset(cover)}
          fit="contain"
          color="white"
          style={classes("w-640 h-864")}
        />
        {(progress === "yet" || progress === "close") && (
          <View
            style={[
              classes("absolute top-0 left-0 right-0 bottom-0 flex-center gap-20"),
              { backgroundColor: "rgba(0, 0, 0, 0.9)" },
            ]}
          >
            <Base size={50} isBold color={palette.white}>
              {progress === "yet" ? "오픈예정입니다." : "종료되었습니다."}
            </Base>
            {progress === "yet" && (
              <Base size={34} isBold color={palette.white}>
                {dayjs(startedAt).format("MM월DD일 HH시mm분")}
              </Base>
            )}
          </View>
        )}
      </View>
      <View style={classes("absolute top-n30 left-44")}>
        <Drawing
          shapes={flag}
          grid={[162, 196]}
          stroke={4}
          width={vw(162)}
          height={vw(196)}
          color={palette.red}
        />
        <Base
          size={44}
          isBold
          color={palette.white}
          style={classes("absolute top-22 w-140 text-center lh-54")}
        >
          {`${number}\n회차`}
        </Base>
      </View>
    </View>
  );
}
