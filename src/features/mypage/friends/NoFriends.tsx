/*
 * Fills an empty friend list with an illustration, a line of text and optional children such as a
 * link. The illustrations share one base, a figure on a round background, and differ only in the
 * small sign over its lower right.
 */
import type { ReactNode } from "react";
import { View } from "react-native";

import { palette } from "@/core/palette";
import { classes } from "@/core/styles";
import { Base } from "@/ui/Base";
import type { Shape } from "@/ui/icons/Drawing";
import { drawing } from "@/ui/icons/drawings";
import { ring } from "@/ui/icons/shapes";

/**
 * Head and shoulders joined into one path string, so the same shape can be filled first and
 * outlined after.
 */
const figure = ring(54, 44, 13) + "M28 88C28 73 39 65 54 65S80 73 80 88Z";

/** A member with a small sign at their shoulder. */
const withSign = (sign: Shape) =>
  drawing(
    220,
    [120, 120],
    2,
    [
      { area: ring(60, 60, 56), color: palette.sky100 },
      { area: figure, color: palette.white },
      { line: figure },
      { area: ring(83, 76, 15), color: palette.white },
      { line: ring(83, 76, 13), color: sign.color },
      sign,
    ],
    palette["deep-blue"],
  );

/**
 * Built once, outside the component: creating them during a render would give React a new
 * component type each time and remount the drawing. Signs are drawn around the point 83, 76, the
 * middle of their white disc; the plus runs from 77 to 89 and from 70 to 82.
 */
const pictures = {
  following: withSign({ line: "M83 70V82M77 76H89", color: palette.blue }),
  follower: withSign({
    area: "M83 83C78 79.5 76 77 76 74.5A3.8 3.8 0 0 1 83 72.5A3.8 3.8 0 0 1 90 74.5C90 77 88 79.5 83 83Z",
    color: palette["light-red"],
  }),
  search: withSign({ line: "M92.5 85.5L101 94M76 75A7 7 0 0 1 82 69", color: palette.blue }),
};

interface NoFriendsProps {
  kind: keyof typeof pictures;
  text: string;
  children?: ReactNode;
}

export function NoFriends({ kind, text, children }: NoFriendsProps) {
  const Illustration = pictures[kind];
  return (
    <View style={classes("align-center gap-30 py-90 px-30")}>
      <Illustration />
      <Base size={28} color={palette.gray200}>
        {text}
      </Base>
      {children}
    </View>
  );
}
