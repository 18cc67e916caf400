/*
 * Lays out a ten-pin game as a strip of columns with the final score beside it. A column takes its
 * background from its position and holds a row of marks above the frame's total. A mark is drawn
 * as an icon, as text, or as an empty cell.
 */
import { View } from "react-native";

import { classes } from "@/core/styles";
import { scoreColor } from "@/core/utils/score";
import { Base } from "@/ui/Base";

import type { Frame } from "../shared/laneGames";
import { RecordIcon } from "./RecordIcon";

const shades = ["#eff4fb", "#e2e9f4", "#d6dfef"];
/**
 * The keys are the marks as they stand in the data, the values the drawings that RecordIcon knows.
 */
const icons = { X: "strike", "/": "spare", "-": "gutter" } as const;

/**
 * An own-property check, since the in operator would also accept inherited names such as
 * "toString".
 */
const isIcon = (mark: string): mark is keyof typeof icons => Object.hasOwn(icons, mark);

interface FrameSheetProps {
  /** The ten of them. */
  frames: Frame[];
  finalScore: string;
}

/** A game ball by ball, as the lane monitor shows it. */
export function FrameSheet({ frames, finalScore }: FrameSheetProps) {
  // The tenth column, at index 9, is wider because it can hold three marks. The shades repeat
  // every three columns, so indexes 0, 3, 6 and 9 look alike.
  return (
    <View style={classes("flex-row align-center justify-space-between")}>
      <View style={classes("flex-row h-120 rounded-16 overflow-hidden")}>
        {frames.map(({ marks, total }, index) => (
          <View
            key={index}
            style={[
              classes(`h-120 pt-28 align-center gap-16 ${index === 9 ? "w-75" : "w-50"}`),
              { backgroundColor: shades[index % 3] },
            ]}
          >
            <Marks marks={marks} hasThird={index === 9} />
            <Base size={24} isBold>
              {total}
            </Base>
          </View>
        ))}
      </View>
      <Base size={36} isBold color={scoreColor(finalScore)}>
        {finalScore}
      </Base>
    </View>
  );
}

export function Marks({ marks, hasThird }: { marks: string[]; hasThird: boolean }) {
  // A lone mark stands in the middle; two or three are pushed to the edges.
  const spread = marks.length > 1 ? "justify-space-between" : "justify-center";
  return (
    <View style={classes(`flex-row align-center h-23 w-full px-8 ${spread}`)}>
      {marks.map((mark, index) => (
        <View key={index} style={classes("w-13 h-23 flex-center")}>
          {isIcon(mark) ? (
            <RecordIcon type={icons[mark]} />
          ) : (
            /\d/.test(mark) && (
              <Base size={22} style={classes("lh-23")}>
                {mark}
              </Base>
            )
          )}
        </View>
      ))}
      {hasThird && marks.length === 2 && <View style={classes("w-13")} />}
    </View>
  );
}
