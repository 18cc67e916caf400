/*
 * Draws a fixed badge as vector shapes with a text laid over them. The view box has the same 97 by
 * 74 proportions as the outer view, so the drawing scales without distortion. Crown and branches
 * are symmetric about x = 48.5: a point at x = 24 has its partner at 73. The text starts at 35,
 * just under the crown's base at 32, so moving one means moving the other.
 */
import { View } from "react-native";
import { Path, Rect, Svg } from "react-native-svg";

import { palette } from "@/core/palette";
import { classes } from "@/core/styles";
import { Base } from "@/ui/Base";

/** The mark of an official club: a crown between two branches, on a shade for bright pictures. */
export function OfficialSeal() {
  return (
    <View role="img" aria-label="공식 클럽" style={classes("w-97 h-74")}>
      <Svg width="100%" height="100%" viewBox="0 0 97 74">
        <Rect width={97} height={74} rx={16} fill={palette.black} opacity={0.35} />
        <Path d="M35 32L32 15L41.5 22L48.5 11L55.5 22L65 15L62 32Z" fill={palette.white} />
        <Path
          d="M24 64C11 54 10 31 21 16M15 47L8 42M14 36L9 29M17 25L14 17M19 57L11 55M73 64C86 54 87 31 76 16M82 47L89 42M83 36L88 29M80 25L83 17M78 57L86 55"
          fill="none"
          stroke={palette.white}
          strokeWidth={3}
          strokeLinecap="round"
        />
      </Svg>
      <View style={classes("position-absolute left-0 right-0 top-35 align-center")}>
        <Base size={22} isBold color="white" style={classes("lh-28")}>
          공식
        </Base>
      </View>
    </View>
  );
}
