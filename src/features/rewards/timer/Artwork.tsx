/*
 * Draws one of the timer feature's pictures in proportion to the screen: the two numbers of its
 * grid serve as width and height in `vw` units.
 */
import type { StyleProp, ViewStyle } from "react-native";

import { palette } from "@/core/palette";
import { vw } from "@/core/styles";
import { Drawing } from "@/ui/icons/Drawing";

import type { Picture } from "./pictures";

/** A picture at the size it was drawn for. */
export function Artwork({ picture, style }: { picture: Picture; style?: StyleProp<ViewStyle> }) {
  const [width, height] = picture.grid;
  return (
    <Drawing
      {...picture}
      width={vw(width)}
      height={vw(height)}
      color={palette.blue}
      style={style}
    />
  );
}
